import { Pipe, PipeTransform, inject } from '@angular/core';
import { text as readText } from '../requests/shapes';
import { Store } from './store';

/**
 * `plain`: as stored. `rounded`: at most two decimals, so 37.5 stays "37.5". `decimals`: always two, so 450 is "450.00".
 * `grouped`: two, and commas between thousands.
 */
export type MoneyForm = 'plain' | 'rounded' | 'decimals' | 'grouped';

const grouped = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** The amount alone. What is no number, such as "Enquiry", stays as it is. */
export function amountText(amount: unknown, form: MoneyForm = 'plain'): string {
  const text = readText(amount) ?? '';
  if (form === 'plain' || text.trim() === '' || !Number.isFinite(Number(text))) return text;
  const value = Number(text);
  if (form === 'rounded') return String(Number(grouped.format(value).replaceAll(',', '')));
  return form === 'grouped' ? grouped.format(value) : value.toFixed(2);
}

/** Amounts that stand side by side have one form: where one of them shows a fraction, all have two decimals. */
export function commonForm(...amounts: unknown[]): MoneyForm {
  return amounts.some((amount) => amountText(amount).includes('.')) ? 'decimals' : 'plain';
}

/** An amount behind the shop's currency; `gap` stands between them, and after letters, as in "SR 450", there always is one. Nothing for no amount. */
@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  private readonly currency = inject(Store).currency;

  transform(amount: unknown, form: MoneyForm = 'plain', gap: '' | ' ' = ''): string {
    const text = amountText(amount, form);
    return text && this.currency + (this.currency.endsWith(' ') ? '' : gap) + text;
  }
}
