/*
 * Splits the tax for the order's record into amounts with and without tax and two equal halves.
 * `taxBreakdownOf` picks the shop's formula from `shares`, applies it to each line at the rate
 * found in the tax list, and rounds line by line before it adds up. A shop without a formula keeps
 * the shown tax and records 0 for the rest.
 */
import { plainTotal } from '../../cart/promotions/promotions';
import { CartItem } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { OrderSummaryRecord } from '../record/order-amounts';
import { fixedTwoDecimals } from './order-sums';
import { ProductTaxEntry } from './product-tax-entry';
import { PricedCart, afterPromotion, amountOf, sumOver } from './priced-cart';
import { taxRateOf } from './product-tax-list';

type Breakdown = Pick<
  OrderSummaryRecord,
  'tax' | 'sub_total_ex_tax' | 'sub_total_discounted_ex_tax_amount' | 'cgst' | 'sgst'
>;

interface LineShare {
  readonly withTax: number;
  readonly exTax: number;
  readonly discountedExTax: number;
  /** Where the amounts are those of one piece and the tax counts for all. */
  readonly pieces?: number;
}

/**
 * Takes out a tax that the amount already includes: 118 at 18 percent gives 100. At a rate of 0
 * the amount stays as it is.
 */
const net = (amount: number, rate: number) => amount / (1 + rate / 100);

const included = (price: number, discounted: number, rate: number): LineShare => ({
  withTax: price,
  exTax: net(price, rate),
  discountedExTax: net(discounted, rate),
});

/** The shops whose invoices split the tax line by line, each by its own formulas. */
const shares: Partial<Record<ShopTitle, (line: CartItem, rate: number) => LineShare>> = {
  Hestimor: (line, rate) => included(plainTotal(line), afterPromotion(line), rate),
  'Marvolt Cosmetics': (line, rate) => included(plainTotal(line), 0, rate),
  Yarrowin: (line, rate) => included(afterPromotion(line), afterPromotion(line), rate),
  Wendalis: (line, rate) => {
    const cost = amountOf(line.cost);
    // `exTax` must come after the spread to replace the included one. A cost of 100 at 18 percent
    // gives 82 here, while `discountedExTax` stays at 84.75.
    return { ...included(cost, cost, rate), exTax: cost - (cost * rate) / 100 };
  },
  // A cost of 100 with 10 off at 18 percent gives 90 without and 106.2 with tax. That is 16 of tax
  // for one piece, and 32 in `tax` for a quantity of 2.
  Vospery: ({ product, cost, quantity }, rate) => {
    const discount_amount = product?.pricing?.raw?.discount_amount ?? 0;
    const exTax = amountOf(cost) - discount_amount;
    const withTax = exTax + (exTax * rate) / 100;
    return { withTax, exTax, discountedExTax: net(discount_amount, rate), pieces: amountOf(quantity) };
  },
};

/** For the order's record: the checkout neither shows nor charges it. */
export function taxBreakdownOf(cart: PricedCart, taxList: readonly ProductTaxEntry[], shownTax: number): Breakdown {
  const shareOf = shares[cart.shop];
  if (!shareOf) return { tax: shownTax, sub_total_ex_tax: 0, sub_total_discounted_ex_tax_amount: 0, cgst: 0, sgst: 0 };
  const lines = cart.lines.map((line) => shareOf(line, taxRateOf(taxList, line)));
  // The amount with tax is rounded to whole units, the other to two decimals: 118.4 at 18 percent
  // gives 118 - 100.34, so 17.66.
  const taxOf = ({ withTax, exTax }: LineShare) => Math.round(withTax) - fixedTwoDecimals(exTax);
  const total = (amount: (line: LineShare) => number) => fixedTwoDecimals(sumOver(lines, amount));
  const half = fixedTwoDecimals(sumOver(lines, taxOf) / 2);
  return {
    tax: total((line) => taxOf(line) * (line.pieces ?? 1)),
    sub_total_ex_tax: total(({ exTax }) => fixedTwoDecimals(exTax)),
    sub_total_discounted_ex_tax_amount: total(({ discountedExTax }) => fixedTwoDecimals(discountedExTax)),
    cgst: half,
    sgst: half,
  };
}
