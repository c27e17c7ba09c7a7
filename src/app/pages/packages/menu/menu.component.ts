/*
 * Lays out the menu page from the state in MenuPage, which it provides together with MenuCart, so
 * that the categories, the cards and this template share one instance of each, gone when the page
 * is left. Until the first load has ended only the alerts stand here, and a failed opening of the
 * menu puts the notice in place of the columns. An empty category keeps the category list and the
 * cart column, so the customer can choose another. The pager's presses go to getPageProducts, and
 * the new dishes come back through the signals.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { Store } from '../../../core/shop/store';
import { PagerComponent } from '../../../ui/pager.component';
import { CartColumnComponent } from './cart-column.component';
import { DishCardComponent } from './dish-card.component';
import { MenuCart } from './menu-cart';
import { MenuCategoriesComponent } from './menu-categories.component';
import { MenuPage, pageSize } from './menu-page';

/** Quirrel's menu: categories, dishes and the cart side by side. */
@Component({
  selector: 'app-product-list-customize',
  imports: [AlertsComponent, CartColumnComponent, DishCardComponent, MenuCategoriesComponent, PagerComponent],
  providers: [MenuPage, MenuCart],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    @if (page.loadErroPage()) {
      <div class="notice" role="alert">
        <img alt="" width="240" height="160" [src]="store.picture('assets/images/errorpage.png')" />
        <h1 class="section-heading">Something Went Wrong!</h1>
        <p>Please try again to load the data.</p>
        <button type="button" class="btn btn-primary" (click)="page.reloadCurrentRoute()">Try Again</button>
      </div>
    } @else if (page.selectedCategoryProducts(); as products) {
      <div class="container columns">
        <app-menu-categories />
        @if (products.length) {
          <section>
            <h1 class="section-heading">
              @if (page.shownCategory()?.category_icon; as icon) {
                <img alt="" width="44" height="44" [src]="icon" />
              }
              {{ page.shownCategory()?.name }}
            </h1>
            <ul class="plain-list">
              @for (dish of dishes(); track dish.id) {
                <li><app-dish-card [dish]="dish" [eager]="$index < 4" /></li>
              }
            </ul>
            <app-pager
              [total]="page.pageCount()"
              [pageSize]="pageSize"
              [page]="page.page()"
              (pageChange)="page.getPageProducts($event)"
            />
          </section>
        } @else {
          <div class="notice">
            <img alt="No result found" width="240" height="160" [src]="store.picture('CommonAsset/noresult.jpeg')" />
          </div>
        }
        <app-cart-column />
      </div>
    }
  `,
  styles: `
    /* keeps the footer out of view until the menu is loaded */
    :host {
      display: block;
      min-height: 100vh;
    }
    .columns {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-items: start;
      gap: 1.5rem clamp(1.25rem, 3vw, 2.5rem);
      padding-block: clamp(1rem, 3vw, 2rem) 3rem;
    }
    section h1 {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      margin-bottom: 0.25rem;
    }
    h1 img {
      border-radius: 50%;
      object-fit: cover;
    }
    .notice {
      display: grid;
      justify-items: center;
      padding: 3rem 1rem;
      text-align: center;
    }
    @media (min-width: 680px) {
      .columns {
        grid-template-columns: minmax(0, 1fr) 17rem;
      }
      app-menu-categories {
        grid-column: 1 / -1;
      }
    }
    @media (min-width: 1000px) {
      .columns {
        grid-template-columns: 14rem minmax(0, 1fr) 19rem;
      }
      app-menu-categories {
        grid-column: auto;
      }
    }
  `,
})
export class ProductListCustomizeComponent {
  /**
   * Injecting it starts the first load, because its constructor subscribes to the query parameters
   * and they arrive at once.
   */
  protected readonly page = inject(MenuPage);
  protected readonly store = inject(Store);
  /**
   * A template reads only members of its class, hence this field for the constant. The requests
   * use the same number, so the pager and the service cut pages alike: 120 products make pages of
   * 50, 50 and 20.
   */
  protected readonly pageSize = pageSize;

  /**
   * Configurable products arrive with the page but get no card, and the pager's numbers are not
   * adjusted for them: of 50 loaded with 3 Configurable, 47 cards appear. The template's index
   * counts after this filter, so the first four cards shown are the eager ones.
   */
  protected readonly dishes = computed(() =>
    this.page.selectedCategoryProducts()?.filter(({ product_type }) => product_type !== 'Configurable'),
  );
}
