import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { MoneyPipe, amountText } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { SharedVariantsComponent } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { RatingComponent } from '../../../../ui/rating.component';
import { RelatedProductSlide } from '../../state/related-product-slide';
import { RelatedProducts } from '../../state/related-products';
import { SlideControlComponent } from './slide-control.component';

/** Gorvella's card: an option is picked and bought right here. */
@Component({
  selector: 'app-list-card',
  imports: [
    IconComponent,
    MoneyPipe,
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
    <div class="card-body">
      <h3 class="card-name">{{ slide.name }}</h3>
      <p class="price">
        {{ price() | money: 'decimals' }}
        @if (range(); as range) {
          <small>{{ range | money }}</small>
        }
      </p>
      @if (slide.shipping; as shipping) {
        <small>{{ shipping.weight === 5000 ? 'Yields 12.5kg batter' : 'Yields 2.5kg batter' }}</small>
      }
      <app-shared-variants [product]="slide" (selectEmitter)="related.showPrice($event)" />
      <app-rating
        text="reviews"
        [average]="slide.reviews?.average"
        [count]="slide.reviews?.total_reviews ?? 0"
        [reviewsOf]="slide.id"
      />
      <app-slide-control sells="option" [slide]="slide"><app-icon name="cart" /> ADD</app-slide-control>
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
  protected readonly related = inject(RelatedProducts);

  protected readonly price = computed(() => {
    const { pricee, sizeVariable, pricing } = this.slide();
    return pricee ?? (sizeVariable ? sizeVariable.pricing : pricing)?.raw?.price;
  });

  protected readonly range = computed(() => {
    const { product_type, pricing } = this.slide();
    const ends = [pricing?.raw?.price_range_from, pricing?.raw?.price_range_to];
    if (product_type !== 'Variable' || ends.includes(undefined)) return undefined;
    return ends.map((end) => amountText(end, 'decimals')).join('-');
  });
}
