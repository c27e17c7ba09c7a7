/*
 * Shows the current and the earlier price in decimal form, following the choice as it changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The price of the marked option, or of a book that has none. */
@Component({
  selector: 'app-book-price',
  imports: [PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box><app-price-line form="decimals" [price]="prices()?.price" [was]="prices()?.msrp" /></app-price-box>
  `,
})
export class BookPriceComponent {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);

  /**
   * The fallback picks a whole record, not a price: a flagged option without pricing gives
   * undefined, and the product's own price does not step in for it.
   */
  protected readonly prices = computed(() => (this.choice.flagged() ?? this.page.newProductDetails())?.pricing?.raw);
}
