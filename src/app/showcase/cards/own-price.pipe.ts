import { Pipe, PipeTransform } from '@angular/core';
import { ProductRecord } from '../../core/requests/records';
import { PricePipe, priceOf } from '../../core/shop/price';

/** What a product costs, without the range of its options. */
@Pipe({ name: 'ownPrice' })
export class OwnPricePipe implements PipeTransform {
  private readonly price = new PricePipe();

  transform({ pricing }: Pick<ProductRecord, 'pricing'>, gap: '' | ' ' = ''): string {
    return this.price.transform(priceOf(pricing?.raw), 'plain', gap);
  }
}
