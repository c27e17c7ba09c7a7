import { subTotalOf } from '../../core/records/cart-sums';
import { CartItem } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { percentOf } from './order-sums';
import { PricedCart, amountOf, calculateSubTotal, sumOver } from './priced-cart';

/** What the shop gives for a delivery at the chosen date and time. */
export interface DeliveryDiscount {
  /** In percent, or an amount. */
  readonly discount: number;
  /** "PERCENTAGE" or "FIXED AMOUNT". */
  readonly type: string;
  readonly displayName: string;
  /** The banner, as markup. */
  readonly displayMsg: string;
}

export interface Discounts {
  readonly deliveryTime: number;
  readonly promotion: number;
  readonly coupon: number;
  readonly amount: number;
}

export interface DiscountTerms {
  readonly discount?: DeliveryDiscount;
  /** Vindrakol's promotion, in percent of the cart. */
  readonly discountValue?: number;
}

const onTheLine = (line: CartItem) => line.discount_amount;

/** Where each shop's re-pricing writes the promotion of a whole line. */
const promotions: Partial<Record<ShopTitle, (line: CartItem) => unknown>> = {
  Salvinth: ({ product }) => amountOf(product?.['discount_amount']) + amountOf(product?.['fixed_amount']),
  Pelvandy: ({ product }) => product?.['discount_amount'],
  Vospery: ({ product, quantity }) => amountOf(product?.pricing?.raw?.discount_amount) * amountOf(quantity),
  Dunmerrow: onTheLine,
  Harrowind: onTheLine,
  Yarrowin: onTheLine,
};

export function isPercentage(discount: DeliveryDiscount | undefined): boolean {
  return discount?.type === 'PERCENTAGE';
}

/** A negative discount counts as none, and no line costs less than 0. */
const gainOver = (lines: readonly CartItem[], amount: (line: CartItem) => unknown) =>
  sumOver(lines, (line) => Math.min(Math.max(0, amountOf(amount(line))), subTotalOf([line])));

export function discountsOf(cart: PricedCart, { discount, discountValue = 0 }: DiscountTerms): Discounts {
  const subTotal = calculateSubTotal(cart);
  const promotion =
    cart.shop === 'Vindrakol'
      ? (subTotal * Math.min(Math.max(0, discountValue), 100)) / 100
      : gainOver(cart.lines, (line) => promotions[cart.shop]?.(line));
  const coupon =
    cart.shop === 'Vospery' ? gainOver(cart.lines, ({ product }) => product?.pricing?.raw?.fixed_discount_amount) : 0;
  const given = Math.max(0, amountOf(discount?.discount));
  const forTheTime = isPercentage(discount) ? percentOf(subTotal, given) : given;
  // no more than the other discounts leave
  const deliveryTime = Math.min(forTheTime, Math.max(0, subTotal - promotion - coupon));
  return { deliveryTime, promotion, coupon, amount: deliveryTime + promotion + coupon };
}
