/*
 * Draws the best-sellers block of the home page: a heading, the recommended products of the
 * injected HomePage and, where the shop has one, a closing picture. One list of products feeds
 * both renderings, and narrow() decides between them at a window width of 600. Crossing that width
 * destroys one branch and builds the other, so nothing that a strip holds inside itself carries
 * over.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductBoxOneComponent } from '../../../../showcase/cards/product-box-one.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { windowUpTo } from '../../../../ui/window-width';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';
import { PelvandyHeadingComponent } from './heading.component';
import { PelvandySlidesComponent } from './slides.component';

/** The featured products, as cards on a phone and else as plain slides, and the picture that closes the page. */
@Component({
  selector: 'app-pelvandy-best-sellers',
  imports: [PelvandyHeadingComponent, PelvandySlidesComponent, ProductBoxOneComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-pelvandy-heading text="BEST SELLERS" [picture]="texts.logo">{{
        texts.bestSellersLine
      }}</app-pelvandy-heading>
      @if (narrow()) {
        <app-product-strip label="Best sellers" [products]="page.recommededProducts()" [options]="strip">
          <ng-template let-product><app-product-box-one [product]="product" /></ng-template>
        </app-product-strip>
      } @else {
        <app-pelvandy-slides label="Best sellers" [products]="page.recommededProducts()" />
      }
    </section>
    @if (texts.closing) {
      <img [src]="texts.closing" alt="" loading="lazy" />
    }
  `,
  styles: `
    img {
      display: block;
      width: 100%;
      height: clamp(4rem, 7.5vw, 12rem);
      margin-bottom: 1rem;
      object-fit: cover;
    }
  `,
})
export class PelvandyBestSellersComponent {
  protected readonly page = inject(HomePage);
  /**
   * No fallback is passed here, and the template reads logo and bestSellersLine straight from this
   * object. Only closing is tested first, so that a shop without it gets no empty img.
   */
  protected readonly texts = inject(Store).texts('home');
  /**
   * Kept uncalled: the template calls it, so the choice of branch can follow a change of width.
   */
  protected readonly narrow = windowUpTo(600);
  protected readonly strip = SliderOptions.ProductSliderConfig;
}
