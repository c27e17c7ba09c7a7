/*
 * Draws the card of one product together with the variant that is chosen of it. The picture, the
 * price row, the purchase row and the press on the name take the variant from the one `option`
 * signal, so they cannot speak of different sizes. Without a variant the price and the purchase
 * are left out, while the name, the picture and the colours stay.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { namesOf } from '../../../../catalogue/words/names-of';
import { ProductRecord } from '../../../../core/records/records';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { OptionRowComponent } from '../../cards/option-row.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListChoice } from '../../list-choice';
import { ListingPage } from '../../listing-page';
import { NameAndMaterialComponent } from './name-and-material.component';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/** Sells a size of a product whose colours are only named. */
@Component({
  selector: 'app-size-card',
  imports: [
    CardPictureComponent,
    CardPromotionsComponent,
    CardPurchaseComponent,
    LivePriceDirective,
    NameAndMaterialComponent,
    OptionRowComponent,
    PriceRowComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article appLivePrice class="card alone">
      <header>
        <app-name-and-material
          [product]="product()"
          (namePressed)="choice.openVariant(product(), option())"
          (badgePressed)="page.productDetails(product().id)"
        />
      </header>
      <div class="picture">
        <app-card-promotions [product]="product()" />
        <app-card-picture
          opens="variant"
          [product]="product()"
          [variant]="option() ?? {}"
          [missing]="noImage"
          [broken]="noImage"
        />
      </div>
      <div class="card-body">
        <app-option-row [product]="product()" />
        <p><b>Color:</b> {{ colours() }}</p>
        @if (option(); as option) {
          <app-price-row [price]="option.pricing?.raw?.price" [struck]="option.pricing?.raw?.full_price" />
          <app-card-purchase [product]="product()" [variant]="option" />
        }
      </div>
    </article>
  `,
  styleUrl: '../../cards/option-card.scss',
  styles: `
    p {
      min-height: 2.75rem;
      margin: 0;
      padding-top: 0.625rem;
      white-space: pre-line;
    }
  `,
})
export class SizeCardComponent {
  readonly product = input.required<ProductRecord>();

  protected readonly choice = inject(ListChoice);
  protected readonly page = inject(ListingPage);
  /**
   * Goes to the picture as both `missing` and `broken`, so the two cases look the same.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';
  /**
   * The template allows for undefined here: the picture gets an empty object instead, and
   * `openVariant` receives the undefined as it is.
   */
  protected readonly option = computed(() => chosenVariant(this.product()).option);
  /**
   * The line break shows only because the paragraph has `white-space: pre-line`; the default would
   * collapse it into a space. Red and Blue thus read "Red," on one line and "Blue" on the next.
   */
  protected readonly colours = computed(() => namesOf(this.product().color).join(',\n'));
}
