import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CheckoutShippingEventsService } from '../../../../core/messages/event-buses';
import { pointIn } from '../../../../core/maps/point';
import { LoaderService } from '../../../../core/messages/loader.service';
import { somethingBad } from '../../../../core/requests/failure.service';
import { Store } from '../../../../core/shop/store';
import { SavedAddress } from '../../../../customer/addresses/customer-address';
import { ApprovalService } from '../../../../customer/approval.service';
import { CheckoutShippingApiService } from '../../../../order/delivery/checkout-shipping-api.service';
import { CheckoutShippingService } from '../../../../order/delivery/checkout-shipping.service';
import { Shipment } from '../../../../order/delivery/shipment-rate.service';
import { CheckoutShippingOrderService } from '../../../../order/delivery/checkout-shipping-order.service';
import { CheckoutInitialdataService } from '../../../../order/settings/checkout-initialdata.service';
import { OrderSummaryService } from '../../../../order/summary/order-summary.service';
import { wrongZipcode } from '../../../../ui/address-entry/address-entry';
import { DeliveryMode } from '../../dialogs/delivery-mode';
import { onCommands } from '../../flow/step-events';
import { AddressChoice, Chosen } from './address-choice';
import { Deliverability } from './deliverability';
import { AddressForms } from './forms/address-forms';
import { MissingZipcode, noZipcode } from './missing-zipcode';
import { ShippingReports } from './shipping-reports';
import { ZipcodeTerms } from './zipcode-terms';

const isSame = (one: Chosen | undefined, other: Chosen) =>
  one?.address === other.address && one.billing === other.billing && one.sameAsShipping === other.sameAsShipping;

/** The choice that the order holds. */
interface Confirmed extends Chosen {
  readonly shipment?: Shipment;
}

/**
 * DELIVER HERE: tests the customer's approval and the selected address, prices the delivery, and only then puts the
 * address into the order.
 */
@Injectable()
export class ShippingStep {
  private readonly api = inject(CheckoutShippingApiService);
  private readonly approval = inject(ApprovalService);
  private readonly choice = inject(AddressChoice);
  private readonly deliverability = inject(Deliverability);
  private readonly deliveryMode = inject(DeliveryMode);
  private readonly forms = inject(AddressForms);
  private readonly loader = inject(LoaderService);
  private readonly order = inject(CheckoutShippingOrderService);
  private readonly outlets = inject(CheckoutShippingService);
  private readonly reports = inject(ShippingReports);
  private readonly start = inject(CheckoutInitialdataService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);
  private readonly terms = inject(ZipcodeTerms);
  private readonly zipcodes = inject(MissingZipcode);

  /** The newest run of DELIVER HERE. What an earlier one still receives is dropped. */
  private run?: { readonly chosen: Chosen };
  private readonly editing = signal(true);

  readonly confirmed = signal<Confirmed | undefined>(undefined);
  readonly readOnlyAddress = computed(() => !!this.confirmed() && !this.editing());
  readonly billingAddressEnable = signal(false);
  /** Whether the shop has said so. */
  private billingSettled = this.billingAddressEnabled();

  constructor() {
    onCommands(inject(CheckoutShippingEventsService), {
      getAddress: () => this.choice.getAddresses(),
      editShipping: () => this.editShippingAddress(),
      resetShipping: () => this.resetShipping(),
      deliveryCharges: () => this.readOnlyAddress() && this.summary.waitFor(this.confirm(this.confirmed(), false)),
    });
    this.choice.changes.pipe(takeUntilDestroyed()).subscribe(() => {
      this.endRun();
      this.confirmed.set(undefined);
    });
    this.choice.edited.pipe(takeUntilDestroyed()).subscribe((id) => this.unconfirm(id));
    inject(DestroyRef).onDestroy(() => this.endRun());
  }

  async deliverHere(): Promise<void> {
    const asksHow = this.store.is('Ostrevy');
    // the dialog opens again, so a run with its former answer no longer counts
    if (asksHow) this.endRun();
    const shipment = asksHow ? await this.deliveryMode.choose() : undefined;
    const chosen = this.choice.chosen();
    // a second press for the same addresses is ignored, unless it comes with a new way of shipping
    if (!chosen || (asksHow ? !shipment : isSame(this.run?.chosen, chosen))) return;
    await this.loader.cover(this.confirm({ ...chosen, shipment }), 'checkout');
  }

  editShippingAddress(): void {
    this.endRun();
    this.editing.set(true);
    this.reports.events.next({ name: 'closeRemaining' });
  }

  private resetShipping(): void {
    this.endRun();
    // the address was refused for one outlet, and the customer may be about to choose another
    this.choice.is_exist_deliverable.set(false);
    const confirmed = this.confirmed();
    if (!confirmed || !this.editing()) return;
    this.choice.returnTo(confirmed);
    this.deliveryMode.returnTo(confirmed.shipment);
    this.forms.followSelection();
    this.editing.set(false);
  }

  /** An edited address has to be confirmed again, even if DELIVER HERE was pressed before the edit was saved. */
  private unconfirm(id: number): void {
    const holds = (chosen?: Chosen) => chosen?.address.id === id || chosen?.billing?.id === id;
    if (holds(this.run?.chosen)) this.endRun();
    if (!holds(this.confirmed())) return;
    this.confirmed.set(undefined);
    this.reports.events.next('unconfirmed');
  }

  /**
   * The order keeps the address confirmed before until this one is tested and priced. Without `pressed` only the charge
   * is renewed, while the customer changes quantities in the review: no overlay, no alert, and no report of a finished
   * step.
   */
  private async confirm(chosen: Confirmed | undefined, pressed = true): Promise<void> {
    if (!chosen) return;
    this.endRun();
    const run = (this.run = { chosen });
    const counts = () => this.run === run && this.choice.selectedAddress()?.id === chosen.address.id;
    try {
      if (!(await this.approval.isApproved({})) || !counts()) return;
      this.forms.closeAddressForm();
      const address = await this.zipcodes.completed(chosen.address);
      if (!counts()) return;
      if (!address) return pressed ? this.askForZipcode(chosen) : undefined;
      const verdict = await this.deliverability.isDeliverable(address);
      if (!counts()) return;
      this.choice.is_exist_deliverable.set(verdict?.deliverable === false && !this.lacksPoint(address));
      if (!verdict?.deliverable) {
        if (pressed) this.refuse(chosen, verdict ? undefined : somethingBad);
        return;
      }
      if (!(await this.billingSettled)) await (this.billingSettled = this.billingAddressEnabled());
      const { shipment } = chosen;
      const stands = () => counts() && this.outlets.isStill(verdict.outlet);
      const priced = await this.summary.deliveryCharges({ ...verdict, address, shipment }, stands);
      if (typeof priced === 'string' && pressed) this.refuse(chosen, priced);
      if (priced !== true) return;
      this.handOver({ ...chosen, address });
      if (pressed) this.reports.events.next({ step: 'next' });
    } finally {
      if (this.run === run) this.endRun();
    }
  }

  private refuse({ address }: Chosen, why?: string): void {
    const { noPoint } = this.api;
    const reason = why ?? (this.lacksPoint(address) ? noPoint : undefined);
    // another outlet does not help after a failed request, nor with an address that has no point on the map
    if (reason !== somethingBad && reason !== noPoint) this.reports.events.next('undeliverable');
    if (reason) this.reports.failure(reason);
  }

  /** So nobody can tell yet whether it is too far away. */
  private lacksPoint(address: SavedAddress): boolean {
    return !pointIn(address) && !this.store.is('Quirrel');
  }

  private askForZipcode({ address }: Chosen): void {
    this.forms.askForZipcode(address);
    this.reports.failure(address.zipcode ? wrongZipcode : noZipcode);
  }

  private handOver(chosen: Confirmed): void {
    const { address, sameAsShipping, billing, shipment } = chosen;
    this.order.setShippingandBillingAddress(address, sameAsShipping, this.billingAddressEnable());
    if (!sameAsShipping && this.billingAddressEnable()) this.order.setBillingAddress(billing);
    this.deliveryMode.returnTo(shipment);
    this.terms.askFor(address.zipcode);
    this.confirmed.set(chosen);
    this.editing.set(false);
  }

  private endRun(): void {
    this.run = undefined;
  }

  private async billingAddressEnabled(): Promise<boolean> {
    const settings = await this.start.getCheckoutSettings();
    if (settings) this.billingAddressEnable.set(!!settings.is_billing_address_enabled);
    return !!settings;
  }
}
