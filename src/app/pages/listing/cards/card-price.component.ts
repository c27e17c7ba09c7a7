import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { MetaDataMapService } from '../../../catalogue/metadata-map.service';
import { MoneyPipe } from '../../../core/shop/money';
import { ProductFieldDefinitions } from '../../../catalogue/product-field-definitions';
import { ProductRecord } from '../../../core/requests/records';

const priceField = ProductFieldDefinitions.groups[0].fields[3];

/** The price, or the range of a product with options; a price of nothing reads "Enquiry". */
@Component({
  selector: 'app-card-price',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (price() !== undefined && price() !== null) {
      <p class="price">{{ price() | money: 'plain' : gap() }}</p>
    }
  `,
  styles: ':host { display: block; min-height: 1.5em; font-size: 1.125rem; }',
})
export class CardPriceComponent {
  readonly product = input.required<ProductRecord>();
  /** Stands between the currency and the amount. */
  readonly gap = input<'' | ' '>(' ');

  private readonly fields = inject(MetaDataMapService);
  protected readonly price = computed(() => {
    const { product_type, type, pricing } = this.product();
    if (product_type === 'Variable' && type !== 'Variable') return undefined;
    if (product_type === 'Variable' && pricing?.raw?.price_range) return pricing.raw.price_range;
    return priceField.visibility ? this.fields.findData(this.product(), priceField.nestedinfo) : undefined;
  });
}
