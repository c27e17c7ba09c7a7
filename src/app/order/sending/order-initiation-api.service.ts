import { Injectable, inject } from '@angular/core';
import { answerTo } from '../../core/requests/service-requests';
import { fields, firstOf, number } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { EncipheredRequests } from '../cipher/enciphered-requests';
import { OrderParts } from '../state/order-parts';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { CheckoutSettingsService } from '../settings/checkout-settings.service';
import { OrderRecord, OrderStatusValue } from '../record/order-record';
import { OrderValues } from './order-values';

/** Creates the pending order that a payment later completes, and stores its id. A failure is not reported. */
@Injectable({ providedIn: 'root' })
export class OrderInitiationApiService {
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly requests = inject(EncipheredRequests);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly store = inject(Store);
  private readonly values = inject(OrderValues);

  private readonly running = inject(OrderParts).hold<Promise<boolean> | undefined>(undefined);

  /**
   * Creates the order, unless the id of one is stored; it returns no object. Resolves with whether an id is stored now.
   * A second caller waits for the same request.
   */
  getorderInitationObject(): Promise<boolean> {
    if (this.records.getOrderId()) return Promise.resolve(true);
    const running = this.running();
    if (running) return running;
    const mine: Promise<boolean> = this.initiate().then((orderId) => {
      // the order of a customer who has signed out meanwhile is not the next one's
      if (this.running() !== mine) return false;
      this.running.set(undefined);
      // a coupon may have led the checkout back to an earlier order meanwhile
      if (this.records.getOrderId()) return true;
      if (orderId) this.records.setOrderId({ orderId });
      return !!orderId;
    });
    this.running.set(mine);
    return mine;
  }

  private async initiate(): Promise<number | undefined> {
    // Back after a purchase opens the checkout with an empty cart
    if (!this.records.getLocalCartItems()?.length) return undefined;
    const [shop, rates] = await Promise.all([this.values.lookUp(), this.settings.getTaxes()]);
    if (!shop?.statuses.Pending || !rates) return undefined;
    return this.orderInitiation(this.values.orderOf('initiation', this.holder.cart(), rates, shop));
  }

  private async orderInitiation(order: OrderRecord): Promise<number | undefined> {
    const new_value: OrderStatusValue = { status: order.status, system_label: 'Pending' };
    const old_value: OrderStatusValue = { status: '', system_label: '' };
    const reply = this.requests.post('ORDER_UPDATION', {
      domain_name: this.store.identity.DOMAIN_NAME,
      user_id: this.store.identity.USER_ID,
      timestamp: Date.now(),
      payload: { order, new_value, old_value },
      extras: { find: { id: '' } },
    });
    const answer = await answerTo(reply, { read: firstOf(fields({ id: number })) });
    return answer.ok ? answer.data?.id : undefined;
  }
}
