/*
 * Tells the price of the chosen variant and, unless the product is sold out, reminds the customer
 * to choose one. Both stand only while `showSize()` holds. The live region stays around the price
 * line when the price changes, so that a screen reader can announce the new one.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';
import { ProductPurchase } from '../../state/product-purchase';
import { PriceLineComponent } from '../price/price-line.component';

/** What the confirmed variant costs, and that one has to be chosen. */
@Component({
  selector: 'app-variant-note',
  imports: [PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.showSize()) {
      <div aria-live="polite"><app-price-line [price]="priceOfVariant()" /></div>
      @if (!purchase.soldOut()) {
        <p>Note: Please select option to add item in cart</p>
      }
    }
  `,
  styles: `
    p {
      margin: 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
  `,
})
export class VariantNoteComponent {
  private readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
  protected readonly purchase = inject(ProductPurchase);
  private readonly store = inject(Store);

  /**
   * Undefined at Salvinth, and elsewhere until a variant is chosen or when the chosen one has no
   * raw price.
   */
  protected readonly priceOfVariant = computed(() =>
    this.store.is('Salvinth') ? undefined : this.choice.sizeVariable()?.pricing?.raw?.price,
  );
}
