import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { CategoryListComponent } from '../filter/category-list.component';
import { ProductFilterComponent } from '../filter/product-filter.component';
import { ListingPage } from '../listing-page';

/** How many products there are, and the choices that narrow them. */
@Component({
  selector: 'app-listing-header',
  imports: [CategoryListComponent, IconComponent, ProductFilterComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (courses) {
      <nav aria-label="Breadcrumb">
        <a routerLink="/"><app-icon name="home" /> Home</a>
        @if (page.category()) {
          <span>{{ page.category() }}</span>
        }
      </nav>
    } @else if (counts) {
      <p [class.wide-only]="countsAboveGrid">
        <b>{{ found }}</b>{{ page.totalLength() === undefined ? '' : ' - ' + page.totalLength() }}
      </p>
    }
    @if (!companies) {
      <app-product-filter />
    }
    @if (companies || courses) {
      <app-category-list />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    nav {
      display: flex;
      gap: 1rem;
      margin-bottom: 1rem;
      overflow-wrap: anywhere;
    }
    @media (max-width: 600px) {
      app-product-filter + app-category-list {
        margin-top: 0.75rem;
      }
    }
    p {
      margin-bottom: 0.75rem;
      font-variant-numeric: tabular-nums;
    }
    @media (max-width: 1099.98px) {
      .wide-only {
        display: none;
      }
    }
  `,
})
export class ListingHeaderComponent {
  private readonly store = inject(Store);
  protected readonly page = inject(ListingPage);

  /** In narrow windows the count stands above the products. */
  protected readonly countsAboveGrid = this.store.is('Palvestro');
  protected readonly courses = this.store.is('Tovrin');
  protected readonly counts = !this.store.is('SorrelbyStore', 'Pelvandy');
  protected readonly companies = this.store.has('memberDirectory');
  protected readonly found = this.companies ? 'Companies found' : 'Items found';
}
