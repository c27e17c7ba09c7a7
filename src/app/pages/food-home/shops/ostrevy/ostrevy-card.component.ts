/*
 * Draws one Ostrevy product with its picture, linked name, price and option picker, and with
 * dimensions and a cart control if it can be shipped. The card does not keep the picked option
 * itself: it goes to the page's `showPrice`, and the updated record returns through the `product`
 * input. Price, dimensions and cart control all receive that one record.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { DimensionsComponent } from '../../../../showcase/cards/dimensions.component';
import { OptionPriceComponent } from '../../../../showcase/cards/option-price.component';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { ProductPictureComponent } from '../../../../showcase/cards/product-picture.component';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { SharedVariantsComponent } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { FoodHomePage } from '../../food-home-page';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** A piece that cannot be shipped cannot be bought from here. */
@Component({
  selector: 'app-ostrevy-card',
  imports: [
    CartControlComponent,
    DimensionsComponent,
    IconComponent,
    LivePriceDirective,
    OptionPriceComponent,
    ProductLinkDirective,
    ProductPictureComponent,
    SharedVariantsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let piece = product();
    <article appLivePrice class="card">
      <app-product-picture missing="assets/images/ostrevy/no img.png" [product]="piece" />
      <div class="card-body">
        <h3 class="card-name">
          <a [appProductLink]="piece.id">{{ piece.name }}</a>
        </h3>
        <app-option-price [product]="piece" />
        <app-shared-variants [product]="piece" (selectEmitter)="page.showPrice($event)" />
        @if (piece.shipping) {
          <div class="d-grid gap-2">
            <app-dimensions [product]="piece" [labels]="['H-', 'W-', 'L-']" />
            <app-cart-control variable="option" [product]="piece">ADD <app-icon name="cart" /></app-cart-control>
          </div>
        }
      </div>
    </article>
  `,
  styles: ':host { display: block; height: 100%; }',
})
export class OstrevyCardComponent {
  /**
   * A record whose `shipping` is missing or false loses its dimensions along with the cart
   * control, while the price and the picker stay.
   */
  readonly product = input.required<ProductRecord>();
  /**
   * FoodHomePage is not provided in the root, so this card can only be created below a component
   * that provides it. `showPrice` goes by the product's id and not by the card, so a product that
   * is repeated to fill four places changes on each copy.
   */
  protected readonly page = inject(FoodHomePage);
}
