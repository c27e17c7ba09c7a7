import { Pipe, PipeTransform } from '@angular/core';
import { RawPrice } from '../records/records';
import { MoneyForm, MoneyPipe } from './money';

type Amount = RawPrice['price'];

/** Every card, every page and the cart ask here what goods cost. Without a price above 0 they are sold on enquiry. */
export function isPrice(amount: unknown): boolean {
  const price = Number(amount);
  return Number.isFinite(price) && price > 0;
}

/** A product's own price, or that of its cheapest option; nothing for goods that are sold on enquiry. */
export function priceOf(raw: RawPrice | undefined): NonNullable<Amount> | undefined {
  return isPrice(raw?.price) ? (raw?.price ?? undefined) : pricesIn(raw).at(0);
}

/** The options of a product cost different amounts, so there is a range to tell. */
export function hasRange(raw: RawPrice | undefined): boolean {
  return pricesIn(raw).length > 1;
}

/** There is an amount to tell: a price, or a range of prices as text. */
export function isTold(price: Amount): boolean {
  return isPrice(price) || hasRange({ price_range: String(price) });
}

/** What a card without a choice of options tells: the range of a product's prices, or its one price. */
export function rangeOrPrice(raw: RawPrice | undefined): Amount {
  return (hasRange(raw) && raw?.price_range) || priceOf(raw);
}

/** The list price, where the price undercuts it. */
export function struckPrice(price: Amount, listPrice: Amount): Amount {
  return isPrice(price) && Number(listPrice) > Number(price) ? listPrice : undefined;
}

/** A discount as a card tells it, in whole per cent; nothing where the price is not lower for it. */
export function wholePercent(discount = 0): number | undefined {
  return discount >= 0.5 ? Math.round(discount) : undefined;
}

/** A price or a range of prices behind the shop's currency, or that the goods are sold on enquiry. */
@Pipe({ name: 'price' })
export class PricePipe implements PipeTransform {
  private readonly money = new MoneyPipe();

  transform(price: Amount, form: MoneyForm = 'plain', gap: '' | ' ' = ''): string {
    return isTold(price) ? this.money.transform(price, form, gap) : 'Enquiry';
  }
}

/** The different prices that the range of a record names, the lowest first. */
function pricesIn(raw: RawPrice | undefined): number[] {
  // a template gives null where a record ends early
  const { price_range = '', price_range_from, price_range_to } = raw ?? {};
  const named = (price_range.match(/\d[\d.,]*/g) ?? []).map((amount) => Number(amount.replaceAll(',', '')));
  const prices = [price_range_from, price_range_to, ...named].filter((price) => price !== undefined && isPrice(price));
  return [...new Set(prices as number[])].sort((one, other) => one - other);
}
