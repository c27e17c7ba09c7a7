import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

/** The firm in a few words, and its featured seals. */
@Component({
  selector: 'app-seals-introduction',
  imports: [ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <header>
        <h2 class="section-heading">Shop By Seals</h2>
        <p class="tagline">India's Largest Manufacturer of Mechanical Seals</p>
        <p class="company">{{ company }}</p>
      </header>
      @if (page.productsAwaited() || page.totalLength() > 0) {
        <app-product-strip
          label="Featured products"
          [options]="strip"
          [products]="page.productsAwaited() ? undefined : page.recommededProducts()"
        >
          <ng-template let-product><app-product-tile [product]="product" button="BUY NOW" icon="cart" /></ng-template>
        </app-product-strip>
      }
    </section>
  `,
  styles: `
    header {
      max-width: 48rem;
      margin: 0 auto clamp(1.5rem, 3vw, 2.5rem);
      text-align: center;
    }
    header::before {
      content: '';
      display: block;
      width: 4rem;
      height: 4px;
      margin: 0 auto 1rem;
      border-radius: 2px;
      background: var(--shop-accent);
    }
    h2 {
      margin-bottom: 0.375rem;
    }
    .tagline {
      margin-bottom: 0.75rem;
      color: var(--shop-accent-text);
      font-size: 1.125rem;
      font-weight: 600;
    }
    .company {
      margin: 0;
      color: var(--shop-muted);
    }
  `,
})
export class IntroductionComponent {
  protected readonly page = inject(HomePage);
  protected readonly company = inject(Store).texts('home').company;
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
