import { Pipe, PipeTransform } from '@angular/core';
import { ProductRecord } from '../../core/requests/records';
import { MoneyPipe } from '../../core/shop/money';

/** A product's own price as the catalogue gives it. Without one it is sold on enquiry, and not free of charge. */
@Pipe({ name: 'ownPrice' })
export class OwnPricePipe implements PipeTransform {
  private readonly money = new MoneyPipe();

  transform({ pricing }: ProductRecord, gap: '' | ' ' = ''): string {
    const price = pricing?.raw?.price;
    return Number(price) > 0 ? this.money.transform(price, 'plain', gap) : 'Enquiry';
  }
}
