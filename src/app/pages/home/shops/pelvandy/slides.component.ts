import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ProductRecord } from '../../../../core/requests/records';
import { MoneyPipe } from '../../../../core/shop/money';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { priceLineOf } from './price-line';

/** Products with picture, name and price: two in view on a phone, else four. */
@Component({
  selector: 'app-pelvandy-slides',
  imports: [MoneyPipe, ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-product-strip [label]="label()" [products]="products()" [options]="strip">
      <ng-template let-product>
        <app-product-tile [product]="product">
          @if (priceLineOf(product); as line) {
            <p class="price">
              <s>{{ line.msrp | money }}</s> {{ line.price | money: 'decimals' : ' ' }}
            </p>
          }
        </app-product-tile>
      </ng-template>
    </app-product-strip>
  `,
  styles: `
    .price {
      font-size: clamp(0.9375rem, 1.5vw, 1.125rem);
    }
  `,
})
export class PelvandySlidesComponent {
  readonly label = input.required<string>();
  readonly products = input.required<readonly ProductRecord[] | undefined>();
  protected readonly strip = { ...SliderOptions.ProductSliderConfig5, items: { 0: 2, 601: 4 }, gap: 12 };
  protected readonly priceLineOf = priceLineOf;
}
