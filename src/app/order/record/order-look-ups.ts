import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, listOf, number, numberOrText, text } from '../../core/requests/shapes';
import { LocalService } from '../../core/storage/local.service';
import { Id, OrderCurrency, SystemLabel } from './order-record';

export interface OrderStatus {
  readonly status: string;
  readonly status_id: Id;
}

/** A status that the shop has not set up is missing. */
export type OrderStatuses = Readonly<Partial<Record<SystemLabel, OrderStatus>>>;

const labels: readonly SystemLabel[] = ['Pending', 'Awaiting Payment', 'Confirmed'];
const statusShape = fields({ id: numberOrText, system_label: text, custom_label: text }, 'id', 'system_label');
const currencyShape = fields({ currency_code: text, static_conversion_rate: number });

/** The shop's own names and ids that every order carries. Each gives nothing when it cannot be read. */
@Injectable({ providedIn: 'root' })
export class OrderLookUps {
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  async statuses(): Promise<OrderStatuses | undefined> {
    const answer = await this.services.ask('GET_ORDERSTATUS', {}, { read: listOf(statusShape), onFailure: 'log' });
    if (!answer.ok) return undefined;
    const found: Partial<Record<SystemLabel, OrderStatus>> = {};
    for (const { id, system_label, custom_label = '' } of answer.data) {
      const label = labels.find((known) => known.toUpperCase() === system_label.toUpperCase());
      if (label) found[label] = { status: custom_label, status_id: id };
    }
    return found;
  }

  /** A shop without a currency leaves the fields empty. */
  async currency(): Promise<OrderCurrency | undefined> {
    const answer = await this.services.ask('GET_CURRENCIES', {}, { read: firstOf(currencyShape), onFailure: 'log' });
    if (!answer.ok) return undefined;
    const { currency_code: code = '', static_conversion_rate: rate = null } = answer.data ?? {};
    return { order_currency_code: code, base_currency_code: code, currency_exchange_rate: rate };
  }

  /** The id of the tax zone, as the start of the app has stored it. */
  taxRateId(): Id | undefined {
    return this.storage.record('ORDERTAXLABELS', fields({ rateId: numberOrText }))?.rateId;
  }
}
