import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CheckoutShippingEventsService } from '../../../../core/messages/event-buses';
import { LoaderService } from '../../../../core/messages/loader.service';
import { Store } from '../../../../core/shop/store';
import { ApprovalService } from '../../../../customer/approval.service';
import { DeliveryChargeService } from '../../../../order/delivery/delivery-charge.service';
import { CheckoutShippingOrderService } from '../../../../order/holders/checkout-shipping-order.service';
import { CheckoutInitialdataService } from '../../../../order/settings/checkout-initialdata.service';
import { OrderSummaryService } from '../../../../order/totals/order-summary.service';
import { DeliveryMode } from '../../dialogs/delivery-mode';
import { obey } from '../../flow/step-events';
import { AddressChoice, Chosen } from './address-choice';
import { Deliverability } from './deliverability';
import { AddressForms } from './forms/address-forms';
import { ShippingReports } from './shipping-reports';
import { ZipcodeTerms } from './zipcode-terms';

/** Turns the marked address into the order's: approval, deliverability, hand-over, delivery charge. */
@Injectable()
export class ShippingStep {
  private readonly approval = inject(ApprovalService);
  private readonly charges = inject(DeliveryChargeService);
  private readonly choice = inject(AddressChoice);
  private readonly deliverability = inject(Deliverability);
  private readonly deliveryMode = inject(DeliveryMode);
  private readonly forms = inject(AddressForms);
  private readonly loader = inject(LoaderService);
  private readonly order = inject(CheckoutShippingOrderService);
  private readonly reports = inject(ShippingReports);
  private readonly start = inject(CheckoutInitialdataService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryService);
  private readonly terms = inject(ZipcodeTerms);

  /** The one run of DELIVER HERE that still counts. */
  private run?: { readonly chosen: Chosen; covers?: boolean };
  /** For which address the zipcode's terms were asked last. */
  private termsFor?: Chosen;
  private readonly editing = signal(true);

  /** What the order holds. */
  readonly confirmed = signal<Chosen | undefined>(undefined);
  readonly readOnlyAddress = computed(() => !!this.confirmed() && !this.editing());
  readonly billingAddressEnable = signal(false);

  constructor() {
    obey(inject(CheckoutShippingEventsService), {
      getAddress: () => this.choice.getAddresses(),
      editShipping: () => this.editShippingAddress(),
      resetShipping: () => this.resetShipping(),
      deliveryCharges: () => this.readOnlyAddress() && this.summary.waitFor(this.confirm(this.confirmed(), false)),
    });
    this.choice.changes.pipe(takeUntilDestroyed()).subscribe(() => {
      this.endRun();
      this.confirmed.set(undefined);
    });
    inject(DestroyRef).onDestroy(() => this.endRun());
    void this.billingAddressEnabled();
  }

  async deliverHere(): Promise<void> {
    if (this.store.is('Ostrevy') && !(await this.deliveryMode.choose())) return;
    const chosen = this.choice.chosen();
    if (this.run?.chosen.address !== chosen?.address) await this.confirm(chosen);
  }

  editShippingAddress(): void {
    this.endRun();
    this.editing.set(true);
    this.reports.events.next({ name: 'closeRemaining' });
  }

  private resetShipping(): void {
    const confirmed = this.confirmed();
    if (!confirmed || !this.editing()) return;
    this.endRun();
    this.choice.returnTo(confirmed);
    this.forms.followMark();
    this.editing.set(false);
    // an address that was tried since, and refused, has left its own
    if (this.termsFor !== confirmed) this.askTerms(confirmed);
  }

  /** Unless `pressed`, the customer is busy in the order's review: nothing is covered, and no step has been finished. */
  private async confirm(chosen: Chosen | undefined, pressed = true): Promise<void> {
    if (!chosen) return;
    this.endRun();
    const run = (this.run = { chosen });
    // until the overlay is up another card can be marked
    const counts = () => this.run === run && this.choice.selectedAddress()?.id === chosen.address.id;
    try {
      if (!(await this.approval.isApproved({})) || !counts()) return;
      if (pressed && !this.store.is('Ostrevy')) this.cover();
      this.forms.closeAddressForm();
      this.askTerms(chosen);
      const verdict = await this.deliverability.isDeliverable(chosen.address);
      if (!counts()) return;
      this.choice.is_exist_deliverable.set(verdict?.deliverable === false);
      if (!verdict) this.reports.failure();
      if (!verdict?.deliverable) return;
      if (pressed) this.cover();
      this.handOver(chosen);
      const charged = this.charges.decide({ ...verdict, address: chosen.address });
      if (pressed) this.reports.events.next({ step: 'next' });
      await charged;
    } finally {
      if (this.run === run) this.endRun();
    }
  }

  private handOver(chosen: Chosen): void {
    const { address, sameAsShipping, billing } = chosen;
    this.order.setShippingandBillingAddress(address, sameAsShipping, this.billingAddressEnable());
    if (!sameAsShipping && this.billingAddressEnable()) this.order.setBillingAddress(billing);
    this.confirmed.set(chosen);
    this.editing.set(false);
  }

  private askTerms(chosen: Chosen): void {
    this.termsFor = chosen;
    this.terms.askFor(chosen.address.zipcode);
  }

  private cover(): void {
    if (!this.run || this.run.covers) return;
    this.run.covers = true;
    this.loader.emitLoading('checkout');
  }

  private endRun(): void {
    if (this.run?.covers) this.loader.emitComplete();
    this.run = undefined;
  }

  private async billingAddressEnabled(): Promise<void> {
    this.billingAddressEnable.set(!!(await this.start.getCheckoutSettings())?.is_billing_address_enabled);
  }
}
