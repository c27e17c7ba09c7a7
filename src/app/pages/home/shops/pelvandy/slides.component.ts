/*
 * Turns a list of products into a strip of tiles, which other blocks of this shop reuse. The strip
 * is given a template that draws one product, and the price row in it takes the raw prices of the
 * chosen variant's option, or of the product when there is no option. Without pricing, both the
 * price and the struck msrp are passed as undefined.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../../core/records/records';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';

/** Products with picture, name and price: two in view on a phone, else four. */
@Component({
  selector: 'app-pelvandy-slides',
  imports: [PriceRowComponent, ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-product-strip [label]="label()" [products]="products()" [options]="strip">
      <ng-template let-product>
        <app-product-tile [product]="product">
          @let prices = (chosenVariant(product).option ?? product).pricing?.raw;
          <app-price-row form="decimals" [price]="prices?.price" [struck]="prices?.msrp" [struckFirst]="true" />
        </app-product-tile>
      </ng-template>
    </app-product-strip>
  `,
  styles: `
    app-price-row {
      --price-size: clamp(0.9375rem, 1.5vw, 1.125rem);
    }
  `,
})
export class PelvandySlidesComponent {
  readonly label = input.required<string>();
  /**
   * Must be bound, but may be undefined; that value goes on to the strip unchanged.
   */
  readonly products = input.required<readonly ProductRecord[] | undefined>();
  /**
   * The spread comes first so that items and gap win over the preset, which itself stays
   * unchanged. Width 600 still gives two tiles, 601 gives four.
   */
  protected readonly strip = { ...SliderOptions.ProductSliderConfig5, items: { 0: 2, 601: 4 }, gap: 12 };
  /**
   * A template reaches only members of its class, so the imported function needs a field.
   */
  protected readonly chosenVariant = chosenVariant;
}
