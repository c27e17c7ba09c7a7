/*
 * Puts picture, name, price and cart controls of one product into a card, handing the whole record
 * to each of those parts. One flag, `plain`, is settled at creation and decides the variations
 * together: without it there is a heart, a rating and a space as the price's gap; with it these
 * go, and the cart controls are told to take typed input. The rating also needs a review count, so
 * a count of 0 or a missing one leaves it out. The heart's state lives in `select`, which a press
 * turns over.
 */
import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { RatingComponent } from '../../../ui/rating.component';
import { CardNameComponent } from './card-name.component';
import { CardPictureComponent } from './card-picture.component';
import { CardPriceComponent } from './card-price.component';
import { CartControlsComponent } from './cart-controls.component';

/** The card of every shop without a card of its own. */
@Component({
  selector: 'app-product-card',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPriceComponent,
    CartControlsComponent,
    IconComponent,
    RatingComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card">
      <app-card-picture [product]="product()" />
      @if (!plain) {
        <button
          type="button"
          class="plain-button heart"
          [class.chosen]="select()"
          [attr.aria-pressed]="select()"
          [attr.aria-label]="'Favourite: ' + (product().name ?? product().id)"
          (click)="select.set(!select())"
        >
          <app-icon name="heart" [filled]="true" />
        </button>
      }
      <div class="card-body">
        <app-card-name [product]="product()" />
        @let reviews = product().reviews;
        @if (!plain && reviews?.total_reviews) {
          <app-rating [average]="reviews?.average" [count]="reviews?.total_reviews" text="reviews" />
        }
        <app-card-price [product]="product()" [gap]="plain ? '' : ' '" />
        <app-cart-controls [product]="product()" [typed]="plain" />
      </div>
    </article>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
    .card {
      position: relative;
    }
    .heart {
      position: absolute;
      z-index: 1;
      top: 0.25rem;
      right: 0.25rem;
      display: grid;
      place-items: center;
      width: 2.75rem;
      height: 2.75rem;
      color: #dcdcdc;
      font-size: 1.375rem;
    }
    /* its light colour is seen on a light picture, too */
    .heart app-icon {
      filter: drop-shadow(0 0 1px rgb(0 0 0 / 80%)) drop-shadow(0 0 1px rgb(0 0 0 / 60%));
    }
    .heart.chosen {
      color: #bdc62b;
    }
    app-rating {
      font-size: 0.875rem;
    }
  `,
})
export class ProductCardComponent {
  /**
   * Also the source of `select`: a new record object, even one with the same id, puts the heart
   * back to unmarked, while the same object given again leaves it as it is. `select` is worked out
   * when first read, so it may name this required input before a value has arrived.
   */
  readonly product = input.required<ProductRecord>();
  /** Elstoven's cards have neither heart nor stars, and a quantity to type. */
  protected readonly plain = inject(Store).is('Elstoven');
  /** The heart's mark is neither stored nor sent: it goes with the loaded record. */
  protected readonly select = linkedSignal({ source: this.product, computation: () => false });
}
