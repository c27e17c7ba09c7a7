import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { Shipment, ShipmentMode, ShipmentRateService } from '../../../order/delivery/shipment-rate.service';
import { CheckoutFlowEntry } from '../../../order/settings/checkout-initialdata.service';

/**
 * The dialog in which Ostrevy's customers choose road or air, insured or not, before an address is confirmed. The
 * choice holds for that address.
 */
@Injectable()
export class DeliveryMode {
  private readonly rates = inject(ShipmentRateService);

  private answer?: (shipment: Shipment | undefined) => void;
  private confirmed?: Shipment;

  readonly asking = signal(false);
  /** The shop's labels for air and road, in this order. */
  readonly deliveryMethod = signal<readonly string[]>([]);
  readonly selectedDelivery = signal<ShipmentMode | undefined>(undefined);
  readonly is_insured = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.close());
  }

  /** Opens the dialog. Resolves with the choice after "Done", and with nothing when it is closed in another way. */
  choose(): Promise<Shipment | undefined> {
    this.answer?.(undefined);
    this.asking.set(true);
    return new Promise((answer) => (this.answer = answer));
  }

  /** Takes the labels from the shop's flows. */
  deliverBasedOn(flows: readonly CheckoutFlowEntry[]): void {
    this.deliveryMethod.set(flows.at(1)?.steps?.at(1)?.delivery_types ?? []);
  }

  changed(insured: boolean): void {
    this.is_insured.set(insured);
  }

  /** Requests the rate at once, so that it is there when the address is confirmed. */
  onItemChange(mode: ShipmentMode): void {
    this.selectedDelivery.set(mode);
    this.rates.prepare(this.selected());
  }

  /** "Done" in the dialog. */
  deliverhere(): void {
    this.end(this.selected());
  }

  close(): void {
    this.end();
    this.returnTo(this.confirmed);
  }

  /** Drops the choice, for a pick-up or another customer. */
  forget(): void {
    this.returnTo(undefined);
    this.close();
  }

  /** Selects what the order holds. */
  returnTo(shipment: Shipment | undefined): void {
    this.confirmed = shipment;
    this.selectedDelivery.set(shipment?.shipment_by);
    this.is_insured.set(!!shipment?.is_insured);
  }

  private selected(): Shipment {
    return { shipment_by: this.selectedDelivery() ?? 'By Road', is_insured: this.is_insured() };
  }

  private end(shipment?: Shipment): void {
    this.asking.set(false);
    this.answer?.(shipment);
    this.answer = undefined;
  }
}
