import { ProductTaxEntry } from './product-tax-entry';

/**
 * Half a cent mostly goes up, also where its binary fraction falls just short of it: 1.005 gives 1.01. From 2 on the
 * correction can be too small: 4.015 gives 4.01.
 */
export function roundTwoDecimals(amount: number): number {
  return Math.round((amount + Number.EPSILON) * 100) / 100;
}

/** Without the errors of binary fractions: 0.1 and 0.2 are 0.3. */
export function sumOf(...amounts: number[]): number {
  return Number(amounts.reduce((sum, amount) => sum + amount, 0).toFixed(6));
}

/** The nearest value with two decimals to the binary fraction as it is, so 1.005 gives 1.00. */
export function fixedTwoDecimals(amount: number): number {
  return Number(amount.toFixed(2));
}

/** A tax, a discount or a fee in percent, as money. */
export function percentOf(amount: number, percent: number): number {
  return roundTwoDecimals((amount * percent) / 100);
}

/** Any type but "PERCENTAGE" is a fixed fee. */
export function calculateHandlingFee(subTotal: number, discount: number, type: string, rate: number): number {
  return type.toUpperCase() === 'PERCENTAGE' ? percentOf(subTotal - discount, rate) : rate;
}

/** Rounded once, over all lines. `catalogPrices` is the tax setting: prices that include their tax add none. */
export function calculateProductTax(taxList: readonly ProductTaxEntry[], catalogPrices: string): number {
  if (catalogPrices.toUpperCase() === 'INCLUDING TAX') return 0;
  const taxed = (entry: ProductTaxEntry) => (entry.free ? 0 : (entry.rawSalvinthCost ?? entry.quantity * entry.price));
  return roundTwoDecimals(taxList.reduce((sum, entry) => sum + (taxed(entry) * entry.taxrate) / 100, 0));
}

/** Whether a tax setting, such as `shipping_prices`, says that the tax comes on top. */
export function excludesTax(setting: string): boolean {
  return setting.toUpperCase() === 'EXCLUDING TAX';
}

export interface Taxable {
  readonly amount: number;
  /** In percent. */
  readonly rate: number;
  /** True unless said. */
  readonly taxed?: boolean;
}

export interface OrderTaxes {
  readonly productTax: number;
  readonly handlingFeeTax: number;
  readonly shippingChargesTax: number;
  readonly discountTax: number;
  /** Not rounded, as the order records it. */
  readonly totalTax: number;
  /** Rounded, as it is shown and charged. */
  readonly tax: number;
}

/** A discount lowers the tax, at the rate of the shop's default product class. */
export function calculateTotalTax(
  productTax: number,
  others: { readonly handlingFee: Taxable; readonly shipping: Taxable; readonly discount?: Taxable },
): OrderTaxes {
  const taxOn = (part?: Taxable) => (part && part.taxed !== false ? percentOf(part.amount, part.rate) : 0);
  const handlingFeeTax = taxOn(others.handlingFee);
  const shippingChargesTax = taxOn(others.shipping);
  const discountTax = taxOn(others.discount);
  const totalTax = productTax + handlingFeeTax + shippingChargesTax - discountTax;
  return { productTax, handlingFeeTax, shippingChargesTax, discountTax, totalTax, tax: roundTwoDecimals(totalTax) };
}

/** In whole units, a half going up. */
export function calculateTotal(
  subTotal: number,
  discount: number,
  handlingFee: number,
  shipping: number,
  tax: number,
): number {
  return Math.round(sumOf(subTotal, -(discount || 0), handlingFee, shipping, tax));
}
