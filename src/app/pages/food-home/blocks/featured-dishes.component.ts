/*
 * Shows the welcome and a strip of featured dishes from the food home page. Each dish gets a flip
 * card or a compact card, depending on whether the pointer can hover. Both cards project the same
 * `control` template, which receives the dish as its context, so the cart works alike on either.
 * The control shares `page.cartData` in both directions and reports an added dish to `added`.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { FlipCardComponent } from '../../../showcase/cards/flip-card.component';
import { CartControlComponent } from '../../../showcase/cart-control.component';
import { ProductStripComponent } from '../../../showcase/product-strip.component';
import { mediaMatches } from '../../../ui/window-width';
import { customOptions } from '../custom-options';
import { DishPromotions } from '../dish-promotions';
import { FoodHomePage } from '../food-home-page';
import { CompactCardComponent } from './compact-card.component';

/** The welcome, and the featured dishes on cards that turn; on plain ones where no pointer can rest on a card. */
@Component({
  selector: 'app-featured-dishes',
  imports: [CartControlComponent, CompactCardComponent, FlipCardComponent, NgTemplateOutlet, ProductStripComponent],
  providers: [DishPromotions],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center" [class.modest]="!store.is('Moribel')">
        Welcome to {{ store.config.name }}
      </h2>
      <app-product-strip label="Featured products" [products]="page.products()" [options]="customOptions">
        <ng-template let-dish>
          <article>
            @if (pointerRests()) {
              <app-flip-card linked [product]="dish">
                <ng-container *ngTemplateOutlet="control; context: { $implicit: dish }" />
              </app-flip-card>
            } @else {
              <app-compact-card [product]="dish">
                <ng-container *ngTemplateOutlet="control; context: { $implicit: dish }" />
              </app-compact-card>
            }
          </article>
        </ng-template>
      </app-product-strip>
    </section>

    <ng-template #control let-dish>
      <app-cart-control
        [product]="dish"
        [addsNew]="dish.stock_status === 'Available'"
        [(cartData)]="page.cartData"
        (added)="added($event)"
        >ADD TO CART</app-cart-control
      >
    </ng-template>
  `,
  styles: `
    article {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      height: 100%;
    }
    .modest {
      font-size: 1.25rem;
      font-style: italic;
      font-weight: 700;
    }
  `,
})
export class FeaturedDishesComponent {
  /**
   * The products and the cart data belong to this page object, not to the strip.
   */
  protected readonly page = inject(FoodHomePage);
  protected readonly store = inject(Store);
  /**
   * Provided by this component, so it lives as long as the block.
   */
  private readonly promotions = inject(DishPromotions);
  /**
   * A template sees class members alone, so the imported constant needs a field.
   */
  protected readonly customOptions = customOptions;
  /**
   * The template calls this to choose the card; a touch screen without hover could not turn a flip
   * card by resting on it.
   */
  protected readonly pointerRests = mediaMatches('(hover: hover)');

  /**
   * Runs on the cart control's `added` event. For shops other than Moribel nothing follows; the
   * promise is not awaited.
   */
  protected added(dish: ProductRecord): void {
    if (this.store.is('Moribel')) void this.promotions.getPromotionBanner(dish);
  }
}
