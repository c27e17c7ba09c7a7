import { Pipe, PipeTransform, inject } from '@angular/core';
import { text as readText } from '../records/shapes';
import { Store } from './store';

/**
 * `plain`: a whole amount as "450", any other as "37.50". `decimals`: always with two, so 450 is "450.00". `grouped`: two,
 * and commas between thousands.
 */
export type MoneyForm = 'plain' | 'decimals' | 'grouped';

const grouped = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** The amount alone, or a range of two. What is no number, such as "Enquiry", stays as it is. */
export function amountText(amount: unknown, form: MoneyForm = 'plain'): string {
  const text = readText(amount) ?? '';
  if (text.trim() === '' || !Number.isFinite(Number(text))) {
    const [, from, gap, to] = /^([\d.]+)( *- *)([\d.]+)$/.exec(text) ?? [];
    return gap && text.includes('.') ? amountText(from, 'decimals') + gap + amountText(to, 'decimals') : text;
  }
  const exact = grouped.format(Number(text));
  if (form === 'grouped') return exact;
  const digits = exact.replaceAll(',', '');
  return form === 'plain' ? digits.replace(/\.00$/, '') : digits;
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
    const currency = this.currency + (this.currency.endsWith(' ') ? '' : gap);
    // no line of a narrow column ends between the two
    return text && currency.replace(' ', '\u00a0') + text;
  }
}
