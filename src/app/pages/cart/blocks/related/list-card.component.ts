/*
 * Draws a related product as a card on which an option can be chosen without leaving the cart. A
 * choice in the variant picker goes to `RelatedProducts.showPrice`, while the control at the
 * bottom is set to sell the option, so it judges the chosen goods and not the product as a whole.
 * Picture and control are given the same slide as the price and the rating, which keeps the whole
 * card on one product.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { batterYield } from '../../../../showcase/cards/batter-yield';
import { OptionPriceComponent } from '../../../../showcase/cards/option-price.component';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { SharedVariantsComponent } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { RatingComponent } from '../../../../ui/rating.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { RelatedProducts } from '../../state/related-products';
import { SlideControlComponent } from './slide-control.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** Gorvella's card: an option is picked and bought right here. */
@Component({
  selector: 'app-list-card',
  imports: [
    IconComponent,
    LivePriceDirective,
    OptionPriceComponent,
    PictureComponent,
    ProductLinkDirective,
    RatingComponent,
    SharedVariantsComponent,
    SlideControlComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let slide = this.slide();
    <a [appProductLink]="slide.id"
      ><app-picture
        [alt]="slide.name || 'Product'"
        [src]="slide.img"
        [placeholder]="store.picture('assets/images/vendor/No_Image_old.png')"
    /></a>
    <div appLivePrice class="card-body">
      <h3 class="card-name">{{ slide.name }}</h3>
      <app-option-price rangeForm="decimals" [product]="slide" />
      @if (batterYield(slide); as line) {
        <small>{{ line }}</small>
      }
      <app-shared-variants [product]="slide" (selectEmitter)="related.showPrice($event)" />
      <app-rating
        text="reviews"
        [average]="slide.reviews?.average"
        [count]="slide.reviews?.total_reviews ?? 0"
        [reviewsOf]="slide.id"
      />
      <app-slide-control pictured sells="option" [slide]="slide"><app-icon name="cart" /> ADD</app-slide-control>
    </div>
  `,
  host: { class: 'card' },
  styles: `
    app-rating {
      font-size: 0.875rem;
    }
    small {
      color: var(--shop-muted);
      font-size: 0.875rem;
      font-weight: 400;
    }
  `,
})
export class ListCardComponent {
  readonly slide = input.required<RelatedProductSlide>();

  protected readonly store = inject(Store);
  /**
   * The cart page provides this service, so the cards below it share one instance with the list of
   * slides. Providing it again on the card would send the chosen option's price to a separate
   * copy.
   */
  protected readonly related = inject(RelatedProducts);
  /**
   * The yield line is left out when this returns something falsy, such as an empty string, so no
   * blank `small` element stays behind.
   */
  protected readonly batterYield = batterYield;
}
