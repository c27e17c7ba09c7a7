import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { BandComponent } from '../../blocks/band.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

/** The company's profile and, unless the catalogue is empty, its featured products. */
@Component({
  selector: 'app-dunmerrow-welcome',
  imports: [BandComponent, ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="WELCOME TO THE WORLD OF WELDING SOLUTIONS" barred tinted>
      @for (paragraph of profile; track $index) {
        <p>{{ paragraph }}</p>
      }
      @if (page.productsAwaited() || page.totalLength() > 0) {
        <app-product-strip
          label="Welding solutions"
          [products]="page.products() && page.recommededProducts()"
          [options]="strip"
        >
          <ng-template let-product><app-product-tile [product]="product" button="BUY NOW" icon="cart" /></ng-template>
        </app-product-strip>
      }
    </app-band>
  `,
  styles: `
    p {
      max-width: 52rem;
      margin-inline: auto;
      font-size: clamp(1rem, 1.4vw, 1.125rem);
      text-align: center;
    }
    app-product-strip {
      margin-top: clamp(1.5rem, 3.5vw, 2.75rem);
      text-align: center;
    }
  `,
})
export class DunmerrowWelcomeComponent {
  protected readonly page = inject(HomePage);
  protected readonly profile = inject(Store).texts('home', { profile: [] }).profile;
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
