/*
 * Prints the measures of a card straight from the detail record. The template reads the record's
 * signal once into a local variable, and a new record redraws the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The size and weight of the card. */
@Component({
  selector: 'app-card-measures',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let card = page.newProductDetails();
    <h2>Dimensions</h2>
    <ul class="plain-list">
      <li><span>Width:</span> {{ card?.size_dimension?.width }}</li>
      <li><span>Height:</span> {{ card?.size_dimension?.height }}</li>
      <li><span>Length:</span> {{ card?.size_dimension?.length }}</li>
      <li><span>Card Weight:</span> {{ card?.card_weight }}</li>
    </ul>
  `,
  styles: `
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
    ul {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0.25rem 1rem;
    }
    span {
      color: var(--shop-muted);
    }
  `,
})
export class CardMeasuresComponent {
  /**
   * The labels stand even without a record: the optional steps yield undefined, which Angular
   * prints as empty text.
   */
  protected readonly page = inject(ProductDetailsPage);
}
