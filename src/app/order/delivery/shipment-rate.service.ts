import { Injectable, inject } from '@angular/core';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, number } from '../../core/requests/shapes';
import { LocalService } from '../../core/storage/local.service';
import { OrderParts } from '../holders/order-parts';
import { OrderSummaryOrderService } from '../holders/order-summary-order.service';

export type ShipmentMode = 'By Road' | 'By Air';

interface RateRequest {
  readonly shipment_by: ShipmentMode;
  readonly is_insured: boolean | string | null;
  failed?: boolean;
}

const ratesShape = fields(
  { shipment_cost: number, shipment_cost_with_insurance: number, insurance_cost: number },
  'shipment_cost',
);

const storedCosts = ['shipment_cost', 'shipment_cost_with_insurance', 'insurance_cost'] as const;

/** Ostrevy's rate by road or air, which becomes the delivery charge. A failed request changes nothing. */
@Injectable({ providedIn: 'root' })
export class ShipmentRateService {
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  /** Only its answer counts. */
  private readonly newest = inject(OrderParts).hold<RateRequest | undefined>(undefined);

  /** The mode is stored together with its rate. */
  choose(shipment_by: ShipmentMode, is_insured: boolean): Promise<void> {
    this.storage.set('is_insured', String(is_insured));
    return this.holder.running.add(this.ask({ shipment_by, is_insured }));
  }

  /** For changed quantities. Nothing is asked before a mode is chosen, nor during pick-up. */
  async askAgain(): Promise<void> {
    const chosen = this.newest();
    if (!chosen) return;
    const request = { shipment_by: chosen.shipment_by, is_insured: this.storage.get('is_insured') };
    return this.holder.running.add(this.ask(request));
  }

  failed(): boolean {
    return !!this.newest()?.failed;
  }

  retry(): void {
    if (this.failed()) void this.askAgain();
  }

  end(): void {
    this.newest.set(undefined);
  }

  /** An order repeats these from storage, so one that is picked up would carry the last shipment's. */
  forgetCosts(): void {
    for (const key of storedCosts) this.storage.remove(key);
  }

  private async ask(request: RateRequest): Promise<void> {
    this.newest.set(request);
    const products = this.holder
      .cart()
      .lines.map(({ product_id, product_name, quantity }) => ({ product_id, product_name, quantity }));
    const answer = await this.services.ask(
      'WRITERS_GET_RATES',
      { payload: { get_rates: { products, ...request } } },
      { read: ratesShape, accept: 'lenient', onFailure: 'log' },
    );
    if (this.newest() !== request) return;
    const rates = answer.ok ? answer.data : undefined;
    request.failed = !rates || rates.shipment_cost < 0;
    if (!rates || request.failed) return;
    for (const key of storedCosts) this.storage.set(key, String(rates[key] ?? 0));
    this.storage.set('shipment_by', request.shipment_by);
    this.holder.change({ charge: { amount: rates.shipment_cost } });
  }
}
