/*
 * Draws one product as a card with its picture, brand, linked name, price, rating and cart
 * control. The product comes in through the one input and is handed on to the child components;
 * only the text of the brand ribbon is worked out here. The card has no output and does not touch
 * the page's list of products.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { OptionPriceComponent } from '../../../../showcase/cards/option-price.component';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { ProductPictureComponent } from '../../../../showcase/cards/product-picture.component';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { IconComponent } from '../../../../ui/icon.component';
import { RatingComponent } from '../../../../ui/rating.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** It has no picker: a product with options is sold in its first one. */
@Component({
  selector: 'app-belquist-card',
  imports: [
    CartControlComponent,
    IconComponent,
    LivePriceDirective,
    OptionPriceComponent,
    ProductLinkDirective,
    ProductPictureComponent,
    RatingComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = this.product();
    <article appLivePrice class="card">
      <app-product-picture [product]="product" />
      @if (brandName()) {
        <span class="ribbon">{{ brandName() }}</span>
      }
      <div class="card-body">
        <h3 class="card-name text-truncate">
          <a [appProductLink]="product.id">{{ product.name }}</a>
        </h3>
        <app-option-price form="plain" [product]="product" />
        <div class="rating">
          <app-rating
            text="reviews"
            [average]="product.reviews?.average"
            [count]="product.reviews?.total_reviews ?? 0"
            [reviewsOf]="product.id"
          />
          <app-icon name="info" />
        </div>
        <app-cart-control variable="option" [product]="product" />
      </div>
    </article>
  `,
  styles: `
    :host {
      --picture-height: 16rem;
      display: block;
      height: 100%;
    }
    .ribbon {
      position: absolute;
      top: 0;
      left: 0;
      padding: 0.25rem 0.75rem;
      border-radius: 0.6875rem 0;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 0.8125rem;
      font-weight: 600;
    }
    .card-name {
      display: block;
      min-height: 1.35em;
    }
    .rating {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-bottom: 0.25rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
    app-cart-control {
      min-height: 2.875rem;
    }
  `,
})
export class BelquistCardComponent {
  readonly product = input.required<ProductRecord>();

  /**
   * The template reads this twice, for the condition and for the text, and the computed value is
   * kept until the product changes. A product without a brand or a brand name gives an empty
   * string, which is falsy, so no ribbon is drawn.
   */
  protected readonly brandName = computed(() => {
    const name = this.product().brand?.name ?? '';
    // Up to 13 characters a name stays whole; a longer one is cut to 11 and three dots, 14 in all.
    // 'Mountain Harvest' has 16 characters and becomes 'Mountain Ha...'.
    return name.length > 13 ? `${name.slice(0, 11)}...` : name;
  });
}
