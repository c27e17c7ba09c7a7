import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { LocalService } from '../../../core/storage/local.service';
import { ShipmentMode, ShipmentRateService } from '../../../order/delivery/shipment-rate.service';
import { CheckoutFlowEntry } from '../../../order/settings/checkout-initialdata.service';

/** Ostrevy's question before an address is confirmed: by road or by air, insured or not. */
@Injectable()
export class DeliveryMode {
  private readonly rates = inject(ShipmentRateService);
  private readonly storage = inject(LocalService);

  private answer?: (done: boolean) => void;

  readonly asking = signal(false);
  /** The shop's words for air and road, in this order. */
  readonly deliveryMethod = signal<readonly string[]>([]);
  readonly selectedDelivery = signal<ShipmentMode | undefined>(undefined);
  readonly is_insured = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.close());
  }

  /** Opens the dialog. True after "Done", which does not wait for the rate; false when it is closed in any other way. */
  choose(): Promise<boolean> {
    this.answer?.(false);
    this.asking.set(true);
    return new Promise((answer) => (this.answer = answer));
  }

  deliverBasedOn(flows: readonly CheckoutFlowEntry[]): void {
    this.deliveryMethod.set(flows.at(1)?.steps?.at(1)?.delivery_types ?? []);
  }

  /** The flag travels with the next rate request. */
  changed(insured: boolean): void {
    this.is_insured.set(insured);
    this.storage.set('is_insured', String(insured));
  }

  onItemChange(mode: ShipmentMode): void {
    this.selectedDelivery.set(mode);
    void this.rates.choose(mode, this.is_insured());
  }

  deliverhere(): void {
    if (!this.selectedDelivery()) {
      this.onItemChange('By Road');
      this.storage.set('shipment_by', 'By Road');
    }
    this.close(true);
  }

  /** For a pick-up or another customer, with which the rate ends: the next "Done" has to ask for one again. */
  forget(): void {
    this.selectedDelivery.set(undefined);
    this.close();
  }

  close(done = false): void {
    this.asking.set(false);
    this.answer?.(done);
    this.answer = undefined;
  }
}
