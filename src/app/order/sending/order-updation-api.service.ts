/*
 * Posts a filled order under the id of the pending one, together with the status it leaves and the
 * one it takes. The kind of payment selects the new status, which is written into a copy of the
 * record and repeated beside it.
 */
import { Injectable, inject } from '@angular/core';
import { Answer, answerTo } from '../../core/requests/service-requests';
import { Store } from '../../core/shop/store';
import { EncipheredRequests } from '../cipher/enciphered-requests';
import { OrderRecord, OrderStatusValue } from '../record/order-record';
import { CompletedOrder } from './order-updation-values.service';

export type PaymentKind = 'Offline Method' | 'Online Method';

/** Turns the pending order into the one that is paid for. */
@Injectable({ providedIn: 'root' })
export class OrderUpdationApiService {
  private readonly requests = inject(EncipheredRequests);
  private readonly store = inject(Store);

  /** Only an offline method confirms: an order that is paid online is confirmed by its gateway. */
  updateOrder(id: number, { order: filled, statuses }: CompletedOrder, kind: PaymentKind): Promise<Answer<undefined>> {
    const system_label = kind === 'Offline Method' ? 'Confirmed' : 'Awaiting Payment';
    // A status that the shop has not set up gives empty texts, and the order is still sent.
    const { status = '', status_id = '' } = statuses[system_label] ?? {};
    // The status members come after the spread because orderOf has already filled them for
    // 'Awaiting Payment', which would otherwise stay on an offline order.
    const order: OrderRecord = {
      ...filled,
      status,
      status_id,
      system_label,
      orderConfirmDate: new Date().toISOString(),
    };
    const new_value: OrderStatusValue = { status, system_label };
    const old_value: OrderStatusValue = { status: statuses.Pending?.status ?? '', system_label: 'Pending' };
    const reply = this.requests.post('ORDER_UPDATION', {
      domain_name: this.store.identity.DOMAIN_NAME,
      user_id: this.store.identity.USER_ID,
      payload: { order, new_value, old_value, timestamp: Date.now() },
      extras: { find: { id } },
    });
    return answerTo(reply, {});
  }
}
