import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';
import { MenuPage } from './menu-page';

/** A column on wide screens, else rows of chips. Only the chosen category shows its subcategories. */
@Component({
  selector: 'app-menu-categories',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav aria-label="Menu categories">
      @for (category of page.allCategories(); track $index) {
        @let selected = category.name === page.selectedCategory()?.name;
        @let subcategories = category.subcategories ?? [];
        <button
          type="button"
          class="list-row"
          [attr.aria-current]="selected || null"
          [attr.aria-expanded]="subcategories.length ? selected : null"
          (click)="page.getSelectedCategory(category)"
        >
          @if (category.category_icon) {
            <img alt="" width="30" height="30" [src]="category.category_icon" />
          }
          {{ category.name }}
          @if (subcategories.length) {
            <app-icon name="chevron-down" />
          }
        </button>
        @if (selected && subcategories.length) {
          <div role="group" [attr.aria-label]="category.name">
            @for (subcategory of subcategories; track $index) {
              <button
                type="button"
                class="list-row"
                [attr.aria-current]="subcategory.name === page.selectedSubCategory()?.name || null"
                (click)="page.getSubCategory(subcategory)"
              >
                {{ subcategory.name }}
              </button>
            }
          </div>
        }
      }
    </nav>
  `,
  styles: `
    nav,
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0.375rem;
    }
    div {
      width: 100%;
    }
    img {
      border-radius: 50%;
      object-fit: cover;
    }
    app-icon {
      margin-left: auto;
    }
    nav > [aria-current] {
      background: var(--shop-accent);
      color: var(--shop-on-accent);
    }
    div > [aria-current] {
      background: var(--shop-accent-soft);
      box-shadow: inset 0 0 0 1px var(--shop-accent);
      color: var(--shop-accent-text);
    }
    @media (max-width: 999.98px) {
      /* many of them leave the dishes in sight; the room at the sides is for focus rings */
      nav {
        max-height: 17rem;
        margin: -0.375rem;
        padding: 0.375rem;
        overflow-y: auto;
      }
      button {
        width: auto;
        padding-inline: 0.5rem 0.75rem;
        border: 1px solid var(--shop-line);
        border-radius: 1.5rem;
        font-size: 0.9375rem;
      }
      /* below all chips, so that none of them moves */
      div {
        position: sticky;
        bottom: -0.375rem;
        order: 1;
        padding-block: 0.375rem;
        max-height: 7.5rem;
        overflow-y: auto;
        border-top: 1px solid var(--shop-line);
        background: #fff;
      }
      div > button {
        padding-inline: 1rem;
      }
    }
    @media (min-width: 1000px) {
      :host {
        position: sticky;
        top: calc(var(--header-height) + 1rem);
        max-height: calc(100vh - var(--header-height) - 2rem);
        margin: -0.375rem;
        padding: 0.375rem;
        overflow-y: auto;
      }
      div {
        margin-left: 1.625rem;
        padding-left: 0.75rem;
        border-left: 2px solid var(--shop-line);
      }
    }
  `,
})
export class MenuCategoriesComponent {
  protected readonly page = inject(MenuPage);
}
