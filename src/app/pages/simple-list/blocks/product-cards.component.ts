/*
 * Shows the current page of products as a grid of option cards. ListedProducts cuts the page, at
 * most 24 cards, and a variant picked on a card goes back to its showPrice, which updates the
 * products and through them the cards.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { batterYield } from '../../../showcase/cards/batter-yield';
import { OptionCardComponent } from '../../../showcase/cards/option-card.component';
import { ListedProducts } from '../listed-products';

@Component({
  selector: 'app-product-cards',
  imports: [OptionCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (!gorvella || listed.totalLength()) {
      <ul class="card-grid">
        @for (product of listed.cards(); track $index + ':' + product.id) {
          <li>
            <app-option-card
              [product]="product"
              [note]="noteOn(product)"
              [eager]="$index < 4"
              (picked)="listed.showPrice($event)"
            />
          </li>
        }
      </ul>
    }
  `,
  styles: ':host { --card-width: 12.5rem; }',
})
export class ProductCardsComponent {
  protected readonly listed = inject(ListedProducts);
  /**
   * For Gorvella the grid also waits for a total above zero; the other shops get the list element
   * even while it is empty.
   */
  protected readonly gorvella = inject(Store).is('Gorvella');

  protected noteOn(product: ProductRecord): string | undefined {
    // The match is case-sensitive: 'Rice Flour' gets a note, while 'rice flour' or a missing name
    // gives undefined.
    return this.gorvella && product.name?.includes('Flour') ? batterYield(product) : undefined;
  }
}
