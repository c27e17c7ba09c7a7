/*
 * Gets prices for sending the current cart by road or by air, and stores the shipment that was
 * chosen. `prepare` can send the request ahead; `getRates` takes that reply once, provided
 * shipment and cart still match, and otherwise asks anew. `keep` writes the choice and its costs
 * under separate storage keys.
 */
import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, number } from '../../core/records/shapes';
import { LocalService } from '../../core/storage/local.service';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { contentsOf } from '../totals/priced-cart';
import { Quote, quoteOf } from './carriers';

export type ShipmentMode = 'By Road' | 'By Air';

/** How a parcel travels. */
export interface Shipment {
  readonly shipment_by: ShipmentMode;
  readonly is_insured: boolean;
}

const costsShape = fields(
  { shipment_cost: number, shipment_cost_with_insurance: number, insurance_cost: number },
  'shipment_cost',
);

export type ShipmentCosts = Read<typeof costsShape>;

const costKeys = ['shipment_cost', 'shipment_cost_with_insurance', 'insurance_cost'] as const;

export interface ShipmentQuote extends Quote {
  readonly costs?: ShipmentCosts;
}

/** Ostrevy's prices for parcels by road and by air. */
@Injectable({ providedIn: 'root' })
export class ShipmentRateService {
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  private prepared?: { readonly question: string; readonly quote: Promise<ShipmentQuote> };

  /** Sends the request early, so that the reply is there when the customer has decided. */
  prepare(shipment: Shipment): void {
    // The question is recorded next to the pending reply, so that `getRates` can tell whether the
    // reply still fits. A second call replaces the first.
    this.prepared = { question: this.questionOf(shipment), quote: this.ask(shipment) };
  }

  /** For the current cart. */
  async getRates(shipment: Shipment = { shipment_by: 'By Road', is_insured: false }): Promise<ShipmentQuote> {
    const { prepared } = this;
    // Cleared before the first await, so that an early reply serves one call at most.
    this.prepared = undefined;
    // The questions are compared as JSON text, so the same shipment with its keys in another order
    // counts as a different one.
    const ahead = prepared?.question === this.questionOf(shipment) ? await prepared.quote : undefined;
    // An early reply without an amount leads to a second request; an amount of 0 is a valid price
    // and is returned.
    return ahead?.amount === undefined ? this.ask(shipment) : ahead;
  }

  /** Stores the shipment, for the next order to start from. Nothing of an earlier one stays. */
  keep(shipment?: Shipment, costs?: ShipmentCosts): void {
    const values: Partial<Record<string, number | string | boolean>> = { ...shipment };
    // Without `costs` each value is undefined, which removes its key below. With them, a missing
    // cost is stored as 0.
    for (const key of costKeys) values[key] = costs && (costs[key] ?? 0);
    for (const key of ['shipment_by', 'is_insured', ...costKeys] as const) {
      // Only undefined removes a key, so `is_insured: false` is stored as "false".
      if (values[key] === undefined) this.storage.remove(key);
      else this.storage.set(key, String(values[key]));
    }
  }

  private questionOf(shipment: Shipment): string {
    return JSON.stringify([shipment, contentsOf(this.holder.cart().lines)]);
  }

  private async ask(shipment: Shipment): Promise<ShipmentQuote> {
    const { lines } = this.holder.cart();
    const products = lines.map(({ product_id, product_name, quantity }) => ({ product_id, product_name, quantity }));
    const answer = await this.services.ask(
      'WRITERS_GET_RATES',
      { payload: { get_rates: { products, ...shipment } } },
      { read: costsShape, accept: 'lenient', onFailure: 'log' },
    );
    const costs = answer.ok ? answer.data : undefined;
    return { ...quoteOf(costs?.shipment_cost, answer.message), costs };
  }
}
