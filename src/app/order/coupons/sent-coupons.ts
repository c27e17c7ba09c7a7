import { Injectable, inject } from '@angular/core';
import { CartItem } from '../../core/records/records';
import { Failed } from '../../core/requests/service-requests';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { StoredLine, StoredOrder, canBeCompleted, isCancelled, isPlaced } from '../placed/stored-order';
import { StoredOrders } from '../placed/stored-orders';
import { sumOf } from '../totals/order-sums';
import { amountOf } from '../totals/priced-cart';
import { Amounts, promotionOf } from './coupon-amounts';

/** An order that was sent with a coupon. */
export type SentOrder = StoredOrder & {
  readonly id: number;
  readonly product_details: { readonly coupon_code: string };
};

/** How many of the customer's latest orders are searched. */
const latest = 30;

const spelling = (code: string) => code.trim().toUpperCase();

/**
 * A code that is good for one order is refused once an order has been sent with it, even if that is never paid. The order
 * may have left from another tab or device, so the order service is asked for it.
 */
@Injectable({ providedIn: 'root' })
export class SentCoupons {
  private readonly orders = inject(StoredOrders);
  private readonly records = inject(CheckoutLocalStorageService);

  /** The customer's own unpaid order with this code: one with these goods, if there is any. */
  async holderOf(code: string, lines: readonly CartItem[]): Promise<{ order?: SentOrder; failed?: Failed }> {
    const answer = await this.orders.newest(latest, 'quiet');
    // the service may refuse a customer without orders
    if (!answer.ok) return answer.failure.refusal ? {} : { failed: answer };
    const holders = answer.data.filter(
      (order): order is SentOrder =>
        !!order.id && this.isUnpaid(order) && spelling(order.product_details?.coupon_code ?? '') === spelling(code),
    );
    return { order: holders.find((order) => amountsIn(order, lines)) ?? holders.at(0) };
  }

  /**
   * One that was only started has used no coupon. A status that is not known here may belong to an order that is paid, such
   * as "Refunded", and a checkout that went on with it would write over its record: only the checkout's own may have one.
   */
  private isUnpaid(order: StoredOrder): boolean {
    if (isPlaced(order) || isCancelled(order) || order.system_label?.toUpperCase() === 'PENDING') return false;
    return canBeCompleted(order) || order.id === this.records.getOrderId();
  }
}

/**
 * What the order's coupon takes off these lines. Nothing if the order has other goods or prices: only the service could
 * tell. The order records the coupon together with the promotion of its day, so `given` holds where this browser knows
 * that line.
 */
export function amountsIn(
  { product_details }: StoredOrder,
  lines: readonly CartItem[],
  given: (ordered: StoredLine) => number | undefined = () => undefined,
): Amounts | undefined {
  const ordered = product_details?.products ?? [];
  const amounts = lines.map((line) => {
    const same = ordered.find(
      ({ product_id, quantity, price }) =>
        Number(product_id) === line.product_id && quantity === Number(line.quantity) && price === amountOf(line.cost),
    );
    const amount = same && (given(same) ?? sumOf(same.discount_amount ?? 0, -promotionOf(line)));
    return [line.product_id, amount] as const;
  });
  const isSame = ordered.length === lines.length && amounts.every(([, amount]) => amount !== undefined);
  return isSame ? Object.fromEntries(amounts) : undefined;
}
