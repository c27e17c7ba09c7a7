/*
 * Shows a breadcrumb with a link home, then the product filter and the category list. The
 * component holds no state: the category comes from ListingPage and is read again whenever the
 * template is checked.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconComponent } from '../../../../ui/icon.component';
import { CategoryListComponent } from '../../filter/category-list.component';
import { ProductFilterComponent } from '../../filter/product-filter.component';
import { ListingPage } from '../../listing-page';

/** The way here, and the choices that narrow the courses. */
@Component({
  selector: 'app-course-header',
  imports: [CategoryListComponent, IconComponent, ProductFilterComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav aria-label="Breadcrumb">
      <a routerLink="/"><app-icon name="home" /> Home</a>
      @if (page.category()) {
        <span>{{ page.category() }}</span>
      }
    </nav>
    <app-product-filter />
    <app-category-list />
  `,
  styles: `
    nav {
      display: flex;
      gap: 1rem;
      margin-bottom: 1rem;
      overflow-wrap: anywhere;
    }
    @media (max-width: 600px) {
      app-category-list {
        margin-top: 0.75rem;
      }
    }
  `,
})
export class CourseHeaderComponent {
  /**
   * Protected because the template reads it. With no category the second crumb is left out and
   * Home stands alone.
   */
  protected readonly page = inject(ListingPage);
}
