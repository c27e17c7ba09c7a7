/*
 * Runs the checkout behind the screen. On creation it loads the flows of steps and gives
 * `StepFlow` the table for the customer's type; from then on the steps call `report`, which turns
 * each event into an alert, a step taken back, or a move to the next step. `StepFlow` holds which
 * steps are finished, while this class keeps the loaded flows, the customer's id and a round
 * number. When a known customer leaves or is replaced, the choices are dropped and the steps start
 * again in a new round.
 */
import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { FailureService, somethingBad } from '../../core/requests/failure.service';
import { Latest } from '../../core/requests/latest';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { CheckoutShippingService } from '../../order/delivery/checkout-shipping.service';
import { DeliveryChargeService } from '../../order/delivery/delivery-charge.service';
import { OrderInitiationApiService } from '../../order/sending/order-initiation-api.service';
import {
  CheckoutFlowEntry,
  CheckoutInitialdataService,
  stepsOf,
} from '../../order/settings/checkout-initialdata.service';
import { OrderSummaryService } from '../../order/summary/order-summary.service';
import { DeliveryMode } from './dialogs/delivery-mode';
import { DefaultOutlet } from './flow/default-outlet';
import { CheckoutStepEvent } from './flow/step-events';
import { StepFlow } from './flow/step-flow';
import { StepKey, positions, stepTable } from './flow/step-table';
import { ZipcodeTerms } from './steps/shipping/zipcode-terms';

/** Loads the shop's flow of steps, and handles what the steps report. */
@Injectable()
export class CheckoutPage {
  private readonly alerts = inject(AlertService);
  private readonly charges = inject(DeliveryChargeService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly defaultOutlet = inject(DefaultOutlet);
  private readonly deliveryMode = inject(DeliveryMode);
  private readonly failures = inject(FailureService);
  private readonly flow = inject(StepFlow);
  private readonly initial = inject(CheckoutInitialdataService);
  private readonly loader = inject(LoaderService);
  private readonly outlets = inject(CheckoutShippingService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly summary = inject(OrderSummaryService);
  private readonly terms = inject(ZipcodeTerms);

  private readonly storedCustomer = inject(LocalService).watch('CustomerData');
  /**
   * Guards the lookup of a default outlet, so that one begun before a change does not move the
   * flow on afterwards.
   */
  private readonly addresses = new Latest();
  private readonly round = signal(0);
  /**
   * Kept after loading, because a sign-in can select the other customer type's table without a new
   * request.
   */
  private flows: readonly CheckoutFlowEntry[] = [];
  /** The customer whose checkout this is. Empty for a guest, who keeps the checkout after signing in. */
  private customerId = this.storedCustomerId();

  readonly loading = signal(false);
  /**
   * Stays false during the first load, because `load` raises `loading` before it waits for
   * anything.
   */
  readonly unreadable = computed(() => !this.loading() && !this.flow.cards().length);
  readonly cartEmptied = signal(false);
  /** The ids change with the customer, so that all steps are created anew. */
  readonly positions = computed(() => positions.map((sequence) => ({ sequence, id: `${this.round()}.${sequence}` })));

  constructor() {
    void this.load();
    this.summary.require(this.terms);
    // a failure needs no alert, because payment creates the order if there is none by then
    void inject(OrderInitiationApiService).getorderInitationObject();
    // The first run finds the same id as before and changes nothing. What `followCustomer` reads
    // is untracked, so only the stored customer triggers it.
    effect(() => {
      this.storedCustomer();
      untracked(() => this.followCustomer());
    });
  }

  async load(): Promise<void> {
    // A second call during a load returns at once and does not wait for the first.
    if (this.loading()) return;
    this.loading.set(true);
    this.alerts.clear();
    this.flows = (await this.initial.getCheckoutFlows()) ?? [];
    // Has to come before `getCheckoutFlow`, since `unreadable` is false while loading and an empty
    // flow would pass without an alert.
    this.loading.set(false);
    this.deliveryMode.deliverBasedOn(this.flows);
    this.getCheckoutFlow(this.initial.getCustomerDetails().type);
  }

  report(from: StepKey, event: CheckoutStepEvent): void {
    // The plain strings are tested first, because `in` throws on a string.
    if (event === 'emptyCart') this.cartEmptied.set(true);
    else if (event === 'unconfirmed') this.flow.undo(from);
    else if (event === 'undeliverable') this.flow.askDeliveryFirst();
    else if ('msgType' in event && event.msgType === 'error') void this.failures.tell(event.msg ?? '');
    else if ('msgType' in event) this.alerts[event.msgType](event.msg ?? '', briefly);
    else if ('name' in event) {
      // A sign-in returns here; the other named events reopen a step.
      if (event.name === 'checkoutflow') return this.signedIn(event.type);
      this.addresses.void();
      this.flow.closeRemaining(from);
    } else if (event.step === 'next') void this.next(from, event.type);
    else this.flow.goOn();
  }

  private async next(from: StepKey, type?: string): Promise<void> {
    // Marks the step as finished before any waiting. For shipping, the move to the next step may
    // come later or not at all.
    this.flow.saved(from);
    if (from === 'delivery') {
      const pickUp = type === 'PickUp In Store';
      const outlet = this.outlets.chosenOutlet();
      if (pickUp) {
        // A pick-up has no charge and no way of shipping, so those of an earlier delivery are
        // removed.
        this.endShipping();
        this.terms.askFor();
      }
      // The second argument tells whether the accepted charge was asked for from this very outlet.
      // If not, a confirmed address has to be confirmed again.
      this.flow.deliveryChosen(pickUp, !!outlet && this.charges.startsFrom(outlet));
    }
    if (from === 'shipping') {
      this.alerts.clear();
      const hasDeliveryStep = this.flow.cards().some(({ key }) => key === 'delivery');
      // Only a flow without a delivery step needs the default outlet. Finding none does not stop
      // the flow, but a lookup that was voided meanwhile does.
      if (!hasDeliveryStep && !(await this.addresses.of(this.defaultOutlet.assignDefaultOutletValues()))) return;
    }
    this.flow.goOnFrom(from);
  }

  private signedIn(type: string): void {
    // The type may bring another table, so it is set before the sign-in is marked and the flow
    // goes on.
    this.getCheckoutFlow(type);
    this.flow.saved('customer');
    this.flow.goOn();
  }

  private getCheckoutFlow(customerType = ''): void {
    // Any other type, also a missing one, counts as an individual customer.
    const type = customerType.toUpperCase() === 'BUSINESS CUSTOMER' ? 'BUSINESS CUSTOMER' : 'INDIVIDUAL CUSTOMER';
    // The customer's own table comes first and the individual one second, and the first that is
    // not empty is used. For individuals both are the same.
    const tables = ([type, 'INDIVIDUAL CUSTOMER'] as const).map((name) => stepTable(stepsOf(this.flows, name) ?? []));
    // not every shop sets up a flow for businesses
    this.flow.checkoutFlowObj.set(tables.find(({ length }) => length) ?? []);
    if (this.unreadable()) void this.failures.tell(somethingBad);
    // a flow without a sign-in step has no sign-in that would open its first step
    else if (!this.flow.cards().some(({ key }) => key === 'customer')) this.flow.goOn();
  }

  /** After a sign-out, here or in another tab, nothing counts that was chosen for the former customer. */
  private followCustomer(): void {
    const before = this.customerId;
    this.customerId = this.storedCustomerId();
    // From '' to '5' a guest has signed in and keeps the checkout. From '5' to '' or '6'
    // everything below is reset.
    if (!before || before === this.customerId) return;
    // Otherwise an outlet lookup for the former customer could still move the new flow on.
    this.addresses.void();
    this.endShipping();
    // the order's id is in this tab's session storage, which a sign-out in another tab does not clear
    this.records.removeOrderId();
    this.flow.startOver();
    this.loader.uncover();
    // Turns ids such as 0.1 into 1.1, which makes the steps new ones without the former customer's
    // input.
    this.round.update((round) => round + 1);
  }

  private endShipping(): void {
    this.summary.removeShipping();
    this.deliveryMode.forget();
  }

  private storedCustomerId(): string {
    // As text, so that a stored number and its string compare as equal, and a missing customer is
    // ''.
    return String(this.customers.getCustomerData()?.userid ?? '');
  }
}
