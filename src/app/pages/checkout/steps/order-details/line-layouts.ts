/*
 * Maps a shop title to the way its order lines are laid out: headings, kind of quantity control,
 * caption and, for two shops, a function that splits a line into amounts. `lineLayoutOf` is the
 * way in, and a title without an entry gets the plain five-column layout. The breakdown functions
 * take a line and a tax rate, and leave the amounts that depend on the tax `undefined` until the
 * rate is known.
 */
import { plainTotal } from '../../../../cart/promotions/promotions';
import { CartItem } from '../../../../core/records/records';
import { MoneyForm } from '../../../../core/shop/money';
import { wholePercent } from '../../../../core/shop/price';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { amountOf, discountedOrPlain } from '../../../../order/totals/priced-cart';

/** One amount of a line; it is missing while the tax is unknown. */
export interface Figure {
  readonly label: string;
  readonly amount?: number;
  /**
   * The dialog prints it in brackets after the label. `undefined` leaves the brackets out, while 0
   * would print "(0%)".
   */
  readonly percentage?: number;
  readonly form?: MoneyForm;
}

/** The amounts beside a line's total: columns on wide screens, a dialog on narrow ones. */
export interface Breakdown {
  readonly columns: readonly Figure[];
  readonly details: readonly Figure[];
}

export interface LineLayout {
  /** The headings of all columns: picture, name, price, quantity and the amounts. */
  readonly headings: readonly string[];
  /** "pictures": the quantity is the number of uploaded pictures, which changes on the product page. */
  readonly quantity: 'steps' | 'typed' | 'pictures';
  /** Replaces the line's category. */
  readonly caption?: string;
  readonly totalWithoutSign?: boolean;
  readonly breakdown?: (line: CartItem, taxrate: number | undefined) => Breakdown;
}

const discounts = 'Discounts(-)';

function salvinthBreakdown(line: CartItem, taxrate: number | undefined): Breakdown {
  const { product } = line;
  const subtotal = discountedOrPlain(product?.['discount_value'], line);
  // The tax comes on top of the subtotal: a rate of 18 on 200 gives 36 and a net amount of 236. A
  // rate of 0 is a known rate and gives 0, hence the test for `undefined` and not for a falsy
  // value.
  const tax = taxrate === undefined ? undefined : (taxrate * subtotal) / 100;
  // The order has to match the last four headings of Salvinth.
  const columns: Figure[] = [
    {
      label: discounts,
      amount: amountOf(product?.['discount_amount']) + amountOf(product?.['fixed_amount']),
      percentage: amountOf(product?.['discount_percentage']) || undefined,
    },
    { label: 'Sub Total', amount: subtotal, form: 'plain' },
    { label: 'Tax Amt', amount: tax, percentage: taxrate },
    { label: 'Net Amt', amount: tax === undefined ? undefined : subtotal + tax },
  ];
  return { columns, details: columns };
}

function vosperyBreakdown(line: CartItem, taxrate: number | undefined): Breakdown {
  const raw = line.product?.pricing?.raw;
  // The discount is per piece: 5 off at a quantity of 3 gives 15, which leaves 285 of a plain
  // total of 300.
  const amount = amountOf(raw?.discount_amount) * amountOf(line.quantity);
  const percentage = wholePercent(raw?.discount_percentage) ?? 0;
  const left = plainTotal(line) - amount;
  // The rate adds nothing here. It only decides whether the amount is shown yet.
  const net = { label: 'Net Amt', amount: taxrate === undefined ? undefined : left };
  // 'Sub Total' is the amount after the discount in the columns, but the plain total before it in
  // the dialog, where the discount follows as a row of its own.
  return {
    columns: [{ label: discounts, amount, percentage }, { label: 'Sub Total', amount: left }, net],
    details: [
      { label: 'Sub Total', amount: plainTotal(line) },
      { label: discounts, amount, percentage: percentage || undefined },
      net,
    ],
  };
}

const others: LineLayout = { headings: ['ITEMS', '', 'PRICE', 'QTY', 'SUB TOTAL'], quantity: 'steps' };
const typed: LineLayout = { ...others, quantity: 'typed' };
const itemised = ['Image', 'Name', 'Price', 'Qty', 'Basic Amt', 'Discounts (-)', 'Sub Total'];

/**
 * Each entry spreads its base first, so that what follows overrides it. An empty `caption` blanks
 * the category, because the table falls back to the category only on `undefined`.
 */
const layouts: Partial<Record<ShopTitle, LineLayout>> = {
  Salvinth: { ...typed, headings: [...itemised, 'Tax Amt', 'Net Amt'], breakdown: salvinthBreakdown },
  Vospery: { ...others, headings: [...itemised, 'Net Amt'], breakdown: vosperyBreakdown },
  Quirrel: { ...others, headings: [...others.headings, 'EDIT'] },
  Yarrowin: { ...others, quantity: 'pictures' },
  Elstoven: typed,
  Dristafel: { ...typed, caption: '' },
  Harrowind: { ...typed, caption: '' },
  Dunmerrow: { ...typed, totalWithoutSign: true },
  Pelvandy: { ...others, totalWithoutSign: true },
  Hestimor: { ...others, caption: 'Shirt' },
};

export function lineLayoutOf(title: ShopTitle): LineLayout {
  return layouts[title] ?? others;
}
