/*
 * Runs whole amounts, fractions, ranges and missing values through the money pipe, for shops whose
 * currency is a sign and for shops whose currency is letters.
 */
import { TestBed } from '@angular/core/testing';
import { MoneyForm, MoneyPipe } from './money';
import { ShopTitle } from './shop-settings';
import { openShop } from '../testing/shop-under-test';

// 3 * 33.3 is not exactly 99.9 in floating point, so that row proves the rounding to two decimals.
it.each<[ShopTitle, unknown, MoneyForm, '' | ' ', string]>([
  ['Kestrune', 1234.5, 'plain', '', '₹1234.50'],
  ['Kestrune', '1234.5', 'decimals', '', '₹1234.50'],
  ['Kestrune', 1234567.5, 'grouped', ' ', '₹ 1,234,567.50'],
  ['Kestrune', '100 - 200', 'grouped', '', '₹100 - 200'],
  ['Kestrune', '979.8-1040', 'plain', ' ', '₹ 979.80-1040.00'],
  ['Kestrune', undefined, 'grouped', '', ''],
  ['Kestrune', 3 * 33.3, 'plain', '', '₹99.90'],
  ['Kestrune', '1250.456', 'plain', '', '₹1250.46'],
  ['Trombey', 0, 'grouped', '', 'SR 0.00'],
  ['Belquist', 40, 'plain', ' ', 'SR 40'],
])('%s writes %s (%s)', (title, amount, form, gap, text) => {
  openShop(title);
  const pipe = TestBed.runInInjectionContext(() => new MoneyPipe());
  // The table is typed with plain blanks; the pipe writes a no-break space after the currency, so
  // the expected text is converted first.
  expect(pipe.transform(amount, form, gap)).toBe(text.replace(/^(₹|SR) /, '$1\u00a0'));
});
