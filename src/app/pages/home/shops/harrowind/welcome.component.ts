/*
 * Shows a band of products under the shop's welcome text. The products come from the injected
 * HomePage and go through the strip into one tile each, with the stars of the reviews inside the
 * tile.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { StarsComponent } from '../../../../ui/stars.component';
import { BandComponent } from '../../blocks/band.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

/**
 * The strip gets undefined while products are awaited and an empty list when the wait is over
 * without any, so that waiting and nothing stay apart. Stars need a truthy average: 4.5 shows
 * them, 0 or a missing review does not.
 */
@Component({
  selector: 'app-harrowind-welcome',
  imports: [BandComponent, ProductStripComponent, ProductTileComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band [heading]="heading" barred tinted>
      <app-product-strip
        class="text-center"
        label="Papers"
        [products]="page.productsAwaited() ? undefined : (page.products() ?? [])"
        [options]="strip"
      >
        <ng-template let-product>
          <app-product-tile [product]="product" button="BUY NOW" icon="cart">
            @if (product.reviews?.average; as average) {
              <app-stars class="mx-auto mb-1" [value]="average" />
            }
          </app-product-tile>
        </ng-template>
      </app-product-strip>
    </app-band>
  `,
})
export class HarrowindWelcomeComponent {
  protected readonly page = inject(HomePage);
  protected readonly heading = inject(Store).texts('home').welcome;
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
