import { Pipe, PipeTransform, inject } from '@angular/core';
import { openingGoods } from '../../cart/variants/opening-goods';
import { ProductRecord, RawPrice } from '../../core/records/records';
import { Store } from '../../core/shop/store';

/** The prices that the page of a product opens with, for a card that leads there. */
@Pipe({ name: 'openingPrices' })
export class OpeningPricesPipe implements PipeTransform {
  private readonly title = inject(Store).title;

  transform(product: ProductRecord): RawPrice | undefined {
    return openingGoods(product, this.title).pricing?.raw;
  }
}
