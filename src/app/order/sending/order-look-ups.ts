import { Injectable, inject } from '@angular/core';
import { StoredCart } from '../../cart/stored-cart';
import { FailurePolicy, ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, flag, listOf, number, numberOrText, text } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';
import { Id } from '../record/id';
import { OrderCurrency, OrderStatusFlow, SystemLabel } from '../record/order-record';

export interface OrderStatus {
  readonly status: string;
  readonly status_id: Id;
}

/** A status that the shop has not set up is missing. */
export type OrderStatuses = Readonly<Partial<Record<SystemLabel, OrderStatus>>>;

const labels: readonly SystemLabel[] = ['Pending', 'Awaiting Payment', 'Confirmed'];
const statusShape = fields({ id: numberOrText, system_label: text, custom_label: text }, 'id', 'system_label');
const currencyShape = fields({ currency_code: text, static_conversion_rate: number });
const flowShape = fields({
  name: text,
  title: text,
  statuses: listOf(
    fields({
      status_id: numberOrText,
      status_name: text,
      system_label: text,
      custom_label: text,
      process: text,
      sequence: number,
      sms_notification: flag,
      email_notification: flag,
      push_notification: flag,
    }),
  ),
});

/** The shop's own names and ids, which every order contains. Each gives nothing when it cannot be read. */
@Injectable({ providedIn: 'root' })
export class OrderLookUps {
  private readonly cart = inject(StoredCart);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  async statuses(): Promise<OrderStatuses | undefined> {
    const answer = await this.statusList('log');
    if (!answer.ok) return undefined;
    const found: Partial<Record<SystemLabel, OrderStatus>> = {};
    for (const { id, system_label, custom_label = '' } of answer.data) {
      const label = labels.find((known) => known.toUpperCase() === system_label.toUpperCase());
      if (label) found[label] = { status: custom_label, status_id: id };
    }
    return found;
  }

  /** The shop's own word for one status, whose label is given in capitals. Empty where the shop has not set it up. */
  async getOrderStatus(label: string, onFailure: FailurePolicy): Promise<string | undefined> {
    const answer = await this.statusList(onFailure);
    if (!answer.ok) return undefined;
    const status = answer.data.find(({ system_label }) => system_label.toUpperCase() === label);
    return status?.custom_label || status?.system_label || '';
  }

  /** A shop without a currency leaves the fields empty. */
  async currency(): Promise<OrderCurrency | undefined> {
    const answer = await this.services.ask('GET_CURRENCIES', {}, { read: firstOf(currencyShape), onFailure: 'log' });
    if (!answer.ok) return undefined;
    const { currency_code: code = '', static_conversion_rate: rate = null } = answer.data ?? {};
    return { order_currency_code: code, base_currency_code: code, currency_exchange_rate: rate };
  }

  /** A flow without statuses is none. */
  async statusFlow(id: Id): Promise<OrderStatusFlow | undefined> {
    const find = { id: Number(id) };
    const answer = await this.services.ask(
      'ORDER_STATUS_FLOW',
      { find },
      { read: firstOf(flowShape), onFailure: 'log' },
    );
    const { name = '', title = '', statuses = [] } = (answer.ok && answer.data) || {};
    if (!statuses.length) return undefined;
    return {
      name,
      title,
      statuses: statuses.map((status) => ({
        name: '',
        title: '',
        status_id: status.status_id ?? '',
        status_name: status.status_name ?? '',
        status_system_label: status.system_label ?? '',
        status_custom_label: status.custom_label ?? '',
        process: status.process ?? '',
        sequence: status.sequence ?? 0,
        sms_notification: status.sms_notification ?? false,
        email_notification: status.email_notification ?? false,
        push_notification: status.push_notification ?? false,
      })),
    };
  }

  /** The cart's copy is sent without waiting for the reply, so the service may lack it: then it is sent again. */
  async getCartId(): Promise<Id | undefined> {
    const session_id = this.storage.text('session_id');
    if (!session_id) return undefined;
    const read = firstOf(fields({ id: numberOrText }, 'id'));
    const ask = () => this.services.ask('GETALLCARTITEMS', { find: { session_id } }, { read, onFailure: 'log' });
    let answer = await ask();
    if (answer.ok && !answer.data) answer = await this.cart.sendCopy().then(ask);
    return answer.ok ? answer.data?.id : undefined;
  }

  /** The id of the tax zone, which is stored when the app starts. */
  taxRateId(): Id | undefined {
    return this.storage.record('ORDERTAXLABELS', fields({ rateId: numberOrText }))?.rateId;
  }

  private statusList(onFailure: FailurePolicy) {
    return this.services.ask('GET_ORDERSTATUS', {}, { read: listOf(statusShape), onFailure });
  }
}
