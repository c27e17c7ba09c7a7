/*
 * Decides whether a card shows a price and leaves the amount, or the range, to
 * GoodsPriceComponent. The host keeps its minimum height even when nothing is drawn, so a card
 * without a price does not lose that line.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProductFieldDefinitions } from '../../../catalogue/product-field-definitions';
import { ProductRecord } from '../../../core/records/records';
import { GoodsPriceComponent } from '../../../showcase/cards/goods-price.component';

/**
 * Picked by position, so reordering the definitions would tie the price to the visibility of
 * another field.
 */
const priceField = ProductFieldDefinitions.groups[0].fields[3];

/** The price, or the range of a product with options. */
@Component({
  selector: 'app-card-price',
  imports: [GoodsPriceComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (shown()) {
      <p class="price"><app-goods-price range [gap]="gap()" [goods]="product()" /></p>
    }
  `,
  styles: ':host { display: block; min-height: 1.5em; font-size: 1.125rem; }',
})
export class CardPriceComponent {
  readonly product = input.required<ProductRecord>();
  /** Stands between the currency and the amount. */
  readonly gap = input<'' | ' '>(' ');

  /**
   * For a `product_type` of 'Variable' the field's visibility is not asked: with `type` 'Variable'
   * the price shows, with any other `type` it does not. The remaining products follow the
   * visibility alone.
   */
  protected readonly shown = computed(() => {
    const { product_type, type } = this.product();
    return product_type === 'Variable' ? type === 'Variable' : priceField.visibility;
  });
}
