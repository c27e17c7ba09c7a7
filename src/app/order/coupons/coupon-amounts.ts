import { Injectable, inject } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { plainTotal } from '../../cart/promotions/promotions';
import { CartItem } from '../../core/records/records';
import { dictionaryOf, number } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';
import { StoredLine } from '../placed/stored-order';
import { sumOf } from '../totals/order-sums';
import { amountOf } from '../totals/priced-cart';

export const couponHasGone = 'Your coupon could not be applied again. Please check the total and try again.';

/** By product id. */
export type Amounts = Readonly<Record<string, number | undefined>>;

const amountOn = ({ product }: CartItem) => product?.pricing?.raw?.fixed_discount_amount ?? 0;

/** What Vospery takes off the whole line without any coupon. */
export const promotionOf = ({ product, quantity }: CartItem) =>
  (product?.pricing?.raw?.discount_amount ?? 0) * Number(quantity);

/**
 * A line as an order records it. `discount_amount` is all that was taken off it, the promotion of that day included, so
 * another quantity, price, promotion or worth of the coupon makes it another line.
 */
type RecordedLine = Pick<StoredLine, 'product_id' | 'quantity' | 'price' | 'discount_amount'>;

const keyOf = ({ product_id, quantity, price, discount_amount = 0 }: RecordedLine) =>
  `${product_id}: ${quantity} x ${price} - ${sumOf(discount_amount)}`;

const recorded = (line: CartItem, amount: number): RecordedLine => ({
  product_id: line.product_id,
  quantity: amountOf(line.quantity),
  price: amountOf(line.cost),
  discount_amount: sumOf(amount, promotionOf(line)),
});

/** Writes a coupon's amounts onto the stored lines, and keeps the catalogue's own so that they can be put back. */
@Injectable({ providedIn: 'root' })
export class CouponAmounts {
  private readonly cart = inject(CartService);
  private readonly storage = inject(LocalService);

  /** The applied code, in whichever tab. */
  readonly code = this.storage.watch('couponCode');
  /** The code that went with the customer's last checkout, as after a declined payment. */
  readonly former = this.storage.watch('formerCoupon');

  /**
   * A line for which no amount is given has its own again. `goesOn`: the amounts are those of an order, whose record
   * stays as it is until the next payment.
   */
  apply(code: string, amounts: Amounts, goesOn = false): void {
    const lines = this.cart.lines();
    const own = { ...Object.fromEntries(lines.map((line) => [line.product_id, amountOn(line)])), ...this.before() };
    this.storage.set('couponCode', code);
    this.forgetFormer();
    this.storage.set('amountsBeforeCoupon', JSON.stringify(own));
    const given = lines.map((line) => {
      const amount = withinPrice(line, amounts[line.product_id]) ?? own[line.product_id] ?? 0;
      return { line, amount, key: keyOf(recorded(line, amount)) };
    });
    const former = goesOn ? this.allGiven()?.[code] : {};
    const latest = Object.fromEntries(given.map(({ key, amount }) => [key, amount]));
    this.storage.set('couponGiven', JSON.stringify({ [code]: { ...former, ...latest } }));
    this.write(Object.fromEntries(given.map(({ line, amount }) => [line.product_id, amount])));
  }

  /** What this code took off a line of an order, if that was in this browser. */
  given(code: string, ordered: RecordedLine): number | undefined {
    return this.allGiven()?.[code]?.[keyOf(ordered)];
  }

  takeOff(lines: readonly CartItem[]): void {
    const before = this.before();
    this.write(Object.fromEntries(lines.map(({ product_id }) => [product_id, before[product_id]])));
  }

  /** The checkout is left. Its code is kept, so that the next one can tell that it no longer counts. */
  leave(): void {
    const code = this.code();
    if (code) this.storage.set('formerCoupon', code);
    this.end();
  }

  forgetFormer(): void {
    this.storage.remove('formerCoupon');
  }

  /** Nothing of the coupon stays. */
  end(): void {
    this.write(this.before());
    this.storage.remove('amountsBeforeCoupon');
    this.storage.remove('couponCode');
  }

  private allGiven() {
    return this.storage.record('couponGiven', dictionaryOf(dictionaryOf(number)));
  }

  private before(): Amounts {
    return this.storage.record('amountsBeforeCoupon', dictionaryOf(number)) ?? {};
  }

  private write(amounts: Amounts): void {
    const lines = this.cart.lines();
    const written = lines.map((line) => withAmount(line, amounts[line.product_id]));
    if (written.some((line, index) => line !== lines[index])) this.cart.updateCartItem(written);
  }
}

/** A coupon adds nothing to a line's price, and takes off no more than its promotion has left. */
function withinPrice(line: CartItem, amount: number | undefined): number | undefined {
  return amount && Math.max(0, Math.min(amount, plainTotal(line) - promotionOf(line)));
}

function withAmount(line: CartItem, fixed_discount_amount = amountOn(line)): CartItem {
  if (fixed_discount_amount === amountOn(line)) return line;
  const { product = { id: line.product_id } } = line;
  const pricing = { ...product.pricing, raw: { ...product.pricing?.raw, fixed_discount_amount } };
  return { ...line, product: { ...product, pricing } };
}
