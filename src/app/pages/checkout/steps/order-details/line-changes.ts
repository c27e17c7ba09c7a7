/*
 * Carries out changes and removals of order lines and renews the prices afterwards. CartLines
 * makes the change first, then the coupon and the line's price are renewed, then the summary, and
 * the delivery charge comes last, at once or after a pause. The running change is handed to the
 * summary and to the step. `chargeIsOld` and the timer in `rest` outlast a single change, so
 * several quick ones can end in one request for the charge.
 */
import { DestroyRef, Injectable, inject } from '@angular/core';
import { CartLines, QuantityIntent } from '../../../../cart/cart-lines.service';
import { LineChange } from '../../../../cart/promotions/repricing.service';
import { checkoutQuantities } from '../../../../cart/quantities/checkout-quantities';
import { doublePressMs } from '../../../../core/messages/double-press';
import { CheckoutShippingEventsService } from '../../../../core/messages/event-buses';
import { LoaderService } from '../../../../core/messages/loader.service';
import { CartItem } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { Coupon } from '../../../../order/coupons/coupon';
import { DeliveryChargeService } from '../../../../order/delivery/delivery-charge.service';
import { CheckoutShippingOrderService } from '../../../../order/delivery/checkout-shipping-order.service';
import { OrderSummaryService } from '../../../../order/summary/order-summary.service';
import { OrderDetails } from './order-details';

const typingRestMs = 1000;

/** Changes a line of the order, and renews every price that depends on it. */
@Injectable()
export class LineChanges {
  private readonly addresses = inject(CheckoutShippingOrderService);
  private readonly cartLines = inject(CartLines);
  private readonly charges = inject(DeliveryChargeService);
  private readonly coupon = inject(Coupon);
  private readonly destroyed = inject(DestroyRef);
  private readonly loader = inject(LoaderService);
  private readonly shipping = inject(CheckoutShippingEventsService);
  private readonly step = inject(OrderDetails);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);

  /**
   * Set by a change and cleared by the next refresh, so a refresh without a change before it
   * requests nothing.
   */
  private chargeIsOld = false;
  private rest?: ReturnType<typeof setTimeout>;

  constructor() {
    // Otherwise a timer that is still running would request a delivery charge after the step is
    // gone.
    this.destroyed.onDestroy(() => clearTimeout(this.rest));
  }

  async changeQuantity(line: Pick<CartItem, 'product_id'>, intent: QuantityIntent): Promise<void> {
    const change = this.step.changes.add(this.summary.waitFor(this.change(line, intent)));
    // an overlay would take the focus from a customer who is typing
    const covers = typeof intent === 'string' && !this.store.is('Elstoven');
    await (covers ? this.loader.cover(change, 'checkout', doublePressMs) : change);
  }

  private async change(line: Pick<CartItem, 'product_id'>, intent: QuantityIntent): Promise<void> {
    const rule = checkoutQuantities(this.store.title, Number(this.addresses.shippingAddress().zipcode));
    const outcome = await this.cartLines.changeOrRemove(line, intent, rule);
    // The step may be destroyed while CartLines is still working, and then nothing is reported or
    // priced any more. Without an outcome there is nothing to price either.
    if (outcome && !this.destroyed.destroyed) await this.priceAgain(outcome);
    // a new delivery charge takes several requests, too many for each keystroke
    clearTimeout(this.rest);
    // A named intent, a settled one and a removal refresh at once. If 1, 12 and 120 are typed and
    // each change ends within a second of the one before, the timer starts anew each time and only
    // the last one refreshes, 1000 ms later.
    if (typeof intent === 'string' || 'settled' in intent || outcome === 'removed') this.refreshDeliveryCharge();
    else if (!this.destroyed.destroyed) this.rest = setTimeout(() => this.refreshDeliveryCharge(), typingRestMs);
  }

  private async priceAgain(outcome: LineChange | 'removed'): Promise<void> {
    const stays = outcome !== 'removed';
    this.chargeIsOld = true;
    if (!this.step.itemCount()) this.step.reports.next('emptyCart');
    // Both must be finished before the summary updates its products, or it could work with old
    // prices. For a removed line the second entry is just false, which Promise.all accepts as
    // already done.
    await Promise.all([this.coupon.follow(), stays && outcome.priced]);
    if (!this.destroyed.destroyed) this.summary.updateProducts();
  }

  private refreshDeliveryCharge(): void {
    const wanted = this.chargeIsOld && this.step.itemCount() > 0 && this.charges.selectedLogistics() === 'DELHIVERY';
    // Cleared even if no charge is wanted, but only after `wanted` has read it. The next refresh
    // then needs a new change.
    this.chargeIsOld = false;
    if (wanted) this.shipping.updateAdminFormEvent('deliveryCharges');
  }
}
