/*
 * Shows the featured products in a strip, giving it a template that draws a Belquist card for the
 * product it receives. The products come from the FoodHomePage that the home component provides,
 * so this block sends no request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { customOptions } from '../../custom-options';
import { FoodHomePage } from '../../food-home-page';
import { BelquistCardComponent } from './belquist-card.component';

@Component({
  selector: 'app-featured-groceries',
  imports: [BelquistCardComponent, ProductStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Featured Products</h2>
      <app-product-strip label="Featured Products" [products]="products()" [options]="customOptions">
        <ng-template let-product><app-belquist-card [product]="product" /></ng-template>
      </app-product-strip>
    </section>
  `,
})
export class FeaturedGroceriesComponent {
  /**
   * This is the signal and not its value: it is undefined until the reply arrives, and the
   * template follows when the page sets it.
   */
  protected readonly products = inject(FoodHomePage).products;
  protected readonly customOptions = customOptions;
}
