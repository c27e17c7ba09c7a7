/*
 * Shows up to four featured products as tiles with their opening prices. The list comes from the
 * shared FeaturedProducts state, and with an empty list the heading is left out together with the
 * grid.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { priceOf } from '../../../../core/shop/price';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { FeaturedProducts } from '../../state/featured-products';

/** The first four of the shop's featured products. */
@Component({
  selector: 'app-related-plants',
  imports: [OpeningPricesPipe, PriceRowComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (plants().length) {
      <h2 class="section-heading">RELATED PRODUCTS</h2>
      <ul class="card-grid">
        @for (plant of plants(); track plant.id) {
          <li>
            <app-product-tile [product]="plant">
              @let raw = plant | openingPrices;
              <app-price-row form="decimals" [price]="priceOf(raw)" [struck]="raw?.msrp" />
            </app-product-tile>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    @media (min-width: 600.02px) {
      ul {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }
    }
  `,
})
export class RelatedPlantsComponent {
  private readonly featured = inject(FeaturedProducts);
  /**
   * A field, so that the template can call the imported function.
   */
  protected readonly priceOf = priceOf;
  /**
   * The slice copies, leaving the shared list untouched, and a shorter list is simply shown whole.
   * Four also matches the columns the grid has on wide screens, so changing one calls for changing
   * the other.
   */
  protected readonly plants = computed(() => this.featured.recommededProducts().slice(0, 4));
}
