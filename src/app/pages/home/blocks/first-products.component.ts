import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductTileComponent } from '../../../showcase/cards/product-tile.component';
import { CarouselComponent } from '../../../ui/carousel/carousel.component';
import { SliderOptions } from '../../../ui/carousel/slider-options';
import { HomePage } from '../home-page';

/** A plain row of featured products, for shops without rows of products of their own. */
@Component({
  selector: 'app-first-products',
  imports: [CarouselComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.recommededProducts(); as products) {
      @if (products.length) {
        <section class="container section">
          <h2 class="section-heading text-center">Our Featured Products</h2>
          <app-carousel label="Featured products" [options]="strip">
            @for (product of products; track product) {
              <app-product-tile [product]="product" button="BUY NOW" icon="cart" />
            }
          </app-carousel>
        </section>
      }
    } @else {
      <div class="waiting" aria-hidden="true"></div>
    }
  `,
  styles: `
    app-carousel {
      --carousel-arrow-inset: clamp(-1.375rem, -2vw, -0.75rem);
    }
    .waiting {
      height: 34rem;
    }
  `,
})
export class FirstProductsComponent {
  protected readonly page = inject(HomePage);
  protected readonly strip = { ...SliderOptions.ProductSliderConfig2, gap: 24 };
}
