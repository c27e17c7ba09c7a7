import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductTileComponent } from '../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../ui/carousel/slider-options';
import { HomePage } from '../home-page';
import { ProductStripComponent } from '../../../showcase/product-strip.component';

/** The featured products below a maker's profile, unless its catalogue is empty. The button only opens the product. */
@Component({
  selector: 'app-buy-now-strip',
  imports: [ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.productsAwaited() || page.totalLength() > 0) {
      <app-product-strip [label]="label()" [products]="page.products() && page.recommededProducts()" [options]="strip">
        <ng-template let-product><app-product-tile [product]="product" button="BUY NOW" icon="cart" /></ng-template>
      </app-product-strip>
    }
  `,
  styles: `
    app-product-strip {
      margin-top: clamp(1.5rem, 3.5vw, 2.75rem);
      text-align: center;
    }
  `,
})
export class BuyNowStripComponent {
  readonly label = input.required<string>();
  protected readonly page = inject(HomePage);
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
