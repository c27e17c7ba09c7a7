/*
 * Renders a product card on which an option can be picked and put into the cart. The card holds no
 * choice itself: price, picker and cart control all receive the same product record, and the price
 * looks up the goods chosen for that record. A pick is also passed on to the parent. Once focus
 * enters the article, its price is marked so that screen readers announce later changes.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ProductRecord } from '../../core/records/records';
import { IconComponent } from '../../ui/icon.component';
import { RatingComponent } from '../../ui/rating.component';
import { CartControlComponent } from '../cart-control.component';
import { PickedVariant, SharedVariantsComponent } from '../variant-picker.component';
import { OptionPriceComponent } from './option-price.component';
import { ProductLinkDirective } from './product-link.directive';
import { ProductPictureComponent } from './product-picture.component';
import { LivePriceDirective } from './live-price.directive';

/** Gorvella's and Zorvik's card: an option is picked and bought right on it. */
@Component({
  selector: 'app-option-card',
  imports: [
    CartControlComponent,
    IconComponent,
    LivePriceDirective,
    OptionPriceComponent,
    ProductLinkDirective,
    ProductPictureComponent,
    RatingComponent,
    SharedVariantsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = this.product();
    <article appLivePrice class="card">
      <app-product-picture missing="assets/images/gorvella/NoImage.png" [product]="product" [eager]="eager()" />
      <div class="card-body">
        <h3 class="card-name">
          <a [appProductLink]="product.id">{{ product.name }}</a>
        </h3>
        <app-option-price [product]="product" />
        @if (note()) {
          <small>{{ note() }}</small>
        }
        <app-shared-variants [product]="product" (selectEmitter)="picked.emit($event)" />
        <app-rating
          text="reviews"
          [average]="product.reviews?.average"
          [count]="product.reviews?.total_reviews ?? 0"
          [reviewsOf]="product.id"
        />
        <app-cart-control variable="option" [product]="product"><app-icon name="cart" /> ADD </app-cart-control>
      </div>
    </article>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
    app-shared-variants:empty {
      display: none;
    }
    app-rating,
    small {
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
    app-rating {
      margin-bottom: 0.25rem;
    }
  `,
})
export class OptionCardComponent {
  /**
   * Without reviews the rating gets a count of 0 and no average. A picker that renders nothing is
   * hidden by the `:empty` rule, so it takes up no gap in the card.
   */
  readonly product = input.required<ProductRecord>();
  /** A line below the price. */
  readonly note = input<string>();
  /**
   * Handed to the product picture unchanged.
   */
  readonly eager = input(false);
  /**
   * Repeats the picker's event as it comes. The card does not act on it, so a parent may leave it
   * unbound.
   */
  readonly picked = output<PickedVariant>();
}
