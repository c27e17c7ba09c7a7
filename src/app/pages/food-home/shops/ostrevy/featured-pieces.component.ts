/*
 * Puts the featured products into a strip of Ostrevy cards under a heading from the shop's texts.
 * The cards change the same list through the page's `showPrice`, so a picked option comes back to
 * this block through the signal and reaches the strip as its new input.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { customOptions } from '../../custom-options';
import { FoodHomePage } from '../../food-home-page';
import { OstrevyCardComponent } from './ostrevy-card.component';

@Component({
  selector: 'app-featured-pieces',
  imports: [OstrevyCardComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">{{ heading }}</h2>
      <app-product-strip label="Featured products" [products]="products()" [options]="customOptions">
        <ng-template let-product><app-ostrevy-card [product]="product" /></ng-template>
      </app-product-strip>
    </section>
  `,
})
export class FeaturedPiecesComponent {
  protected readonly heading = inject(Store).texts('home').featuredHeading;
  /**
   * Called in the template and not here: a call at this point would fix the strip to whatever the
   * list holds when the block is created.
   */
  protected readonly products = inject(FoodHomePage).products;
  protected readonly customOptions = customOptions;
}
