import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { StarsComponent } from '../../../../ui/stars.component';
import { BandComponent } from '../../blocks/band.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

@Component({
  selector: 'app-dunmerrow-featured',
  imports: [BandComponent, ProductStripComponent, ProductTileComponent, StarsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="Our Featured Products" barred>
      <app-product-strip
        class="text-center"
        label="Featured products"
        [products]="page.recommededProducts()"
        [options]="strip"
      >
        <ng-template let-product>
          <app-product-tile [product]="product">
            @if (product.reviews?.average; as average) {
              <app-stars class="mx-auto" [value]="average" />
            }
          </app-product-tile>
        </ng-template>
      </app-product-strip>
    </app-band>
  `,
})
export class DunmerrowFeaturedComponent {
  /**
   * The list is undefined until its reply arrives and empty if the load fails, and the strip is
   * passed either as it is.
   */
  protected readonly page = inject(HomePage);
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
