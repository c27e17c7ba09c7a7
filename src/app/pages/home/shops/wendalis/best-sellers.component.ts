/*
 * Shows the products fixed in the home texts as plant tiles under a heading, in the order of the
 * list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WendalisHeadingComponent } from './heading.component';
import { PlantTileComponent } from './plant-tile.component';

/**
 * The least tile width is a column's share less 1.5rem, the largest gap, so the wanted number fits
 * but no further one. For 4 columns in 1000px that is 226px. The floor of 7rem lets the columns
 * drop when letters are large.
 */
@Component({
  selector: 'app-plant-best-sellers',
  imports: [PlantTileComponent, WendalisHeadingComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-wendalis-heading heading="BEST SELLER" line="Best Seller Product This Week" />
      <ul class="plain-list">
        @for (plant of plants; track plant) {
          <li><app-plant-tile [plant]="plant" /></li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(100% / var(--columns, 2) - 1.5rem, 7rem), 1fr));
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    @media (min-width: 640px) {
      ul {
        --columns: 4;
      }
    }
  `,
})
export class BestSellersComponent {
  protected readonly plants = inject(Store).texts('home', { fixedProducts: [] }).fixedProducts;
}
