import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { CheckoutShippingEventsService } from '../../../core/messages/event-buses';
import { FailureService } from '../../../core/requests/failure.service';
import {
  CheckoutDeliveryEventsService,
  CheckoutOrderdetailsEventsService,
  CustomerLoginEventsService,
} from './step-events';
import { PlacedStep, StepKey } from './step-table';

/** "stale": the step holds saved data, but has to be confirmed again before payment. */
type Saved = Readonly<Partial<Record<StepKey, 'confirmed' | 'stale'>>>;

/**
 * They save only when a request has succeeded, and the customer may open another step meanwhile. So they are reset even
 * if they hold no saved data yet.
 */
const savesLate: readonly StepKey[] = ['delivery', 'shipping'];

/** Which step the customer is at, and which are done. One step at a time shows its editor. */
@Injectable()
export class StepFlow {
  private readonly alerts = inject(AlertService);
  private readonly failures = inject(FailureService);
  private readonly page = inject(DestroyRef);
  private readonly login = inject(CustomerLoginEventsService);
  private readonly delivery = inject(CheckoutDeliveryEventsService);
  private readonly shipping = inject(CheckoutShippingEventsService);
  private readonly orderdetails = inject(CheckoutOrderdetailsEventsService);

  private readonly send: Partial<Record<StepKey, (command: 'edit' | 'reset') => void>> = {
    customer: (command) => command === 'reset' && this.login.updateAdminFormEvent('resetLogin'),
    delivery: (command) => this.delivery.updateAdminFormEvent(`${command}Delivery`),
    orderinfo: (command) => this.orderdetails.updateAdminFormEvent(`${command}Order`),
    shipping: (command) => this.shipping.updateAdminFormEvent(`${command}Shipping`),
  };

  /** The steps that hold saved data. */
  private readonly dataAddedObj = signal<Saved>({});
  private readonly at = signal<StepKey>('customer');
  private readonly pickupinstore = signal(false);

  /** The steps of the flow for the customer's type. */
  readonly checkoutFlowObj = signal<readonly PlacedStep[]>([]);
  readonly current = this.at.asReadonly();
  /** The steps that are shown. */
  readonly cards = computed(() =>
    this.checkoutFlowObj().filter(({ key }) => key !== 'shipping' || !this.pickupinstore()),
  );

  isOpen(step: StepKey): boolean {
    return step === 'customer' || step === this.at() || !!this.dataAddedObj()[step];
  }

  isDone(step: StepKey): boolean {
    return step !== this.at() && this.dataAddedObj()[step] === 'confirmed';
  }

  /**
   * Whether the order may be paid from this step. The step that pays asks at the press, and again before the order is
   * sent. If another step is unfinished, that one opens.
   */
  mayPay(from: 'payment' | 'orderinfo'): boolean {
    // the browser's Back works under the overlay, and leaving the page removes coupon and delivery charge
    if (this.page.destroyed || this.at() !== from) return false;
    const owed = this.undone().find((key) => key !== from);
    if (owed) this.reopen(owed, 'Please confirm this step again.');
    return !owed;
  }

  saved(step: StepKey): void {
    this.dataAddedObj.update((saved) => ({ ...saved, [step]: 'confirmed' }));
  }

  /** The step's saved data no longer counts. */
  undo(step: StepKey): void {
    this.dataAddedObj.update((saved) => ({ ...saved, [step]: undefined }));
  }

  /** Opens a step in which something has to be done before the order can be paid. */
  reopen(step: StepKey, why: string): void {
    if (this.cards().some(({ key }) => key === step)) {
      this.dataAddedObj.update((saved) => ({ ...saved, [step]: saved[step] && 'stale' }));
      this.open(step);
    }
    void this.failures.tell(why);
  }

  /**
   * For a refused address. Where the flow asks for the address before the outlet, it was tested for the default outlet.
   * Another outlet or a pick-up may be possible, so the delivery step opens first.
   */
  askDeliveryFirst(): void {
    // with an address that was confirmed before, the customer can go on
    if (this.dataAddedObj().shipping || !this.awaitsDelivery()) return;
    this.send.shipping?.('reset');
    this.open('delivery');
    this.alerts.error("Sorry, We can't deliver to your Location", briefly);
  }

  /** The customer is entering an address, and will choose the outlet only after it. */
  awaitsDelivery(): boolean {
    return this.at() === 'shipping' && this.undone().includes('delivery');
  }

  /**
   * An address is tested and priced for one outlet, so another outlet needs a new confirmation. A pick-up needs no
   * address.
   */
  deliveryChosen(pickUp: boolean, sameOutlet: boolean): void {
    this.pickupinstore.set(pickUp);
    if (pickUp) {
      // a confirmation may still be running
      this.send.shipping?.('reset');
      this.undo('shipping');
    } else if (!sameOutlet) this.dataAddedObj.update((saved) => ({ ...saved, shipping: saved.shipping && 'stale' }));
  }

  /** Does nothing if the customer has opened another step while this one was saving. */
  goOnFrom(step: StepKey): void {
    if (this.at() === step || !this.cards().some(({ key }) => key === this.at())) this.goOn();
  }

  /** Opens the first unfinished step, or payment when there is none. No finished step opens again by itself. */
  goOn(): void {
    const next = this.undone().at(0) ?? 'payment';
    if (this.cards().some(({ key }) => key === next)) this.open(next);
  }

  /** A step shows its editor: the others close, or go back to their summaries. */
  closeRemaining(step: StepKey): void {
    this.at.set(step);
    // a new quantity counts at once, without a save, so the order's limits have to be tested again
    if (step === 'orderinfo')
      this.dataAddedObj.update((saved) => ({ ...saved, orderinfo: saved.orderinfo && 'stale' }));
    for (const other of Object.keys(this.send) as StepKey[])
      if (other !== step && (this.dataAddedObj()[other] || savesLate.includes(other))) this.send[other]?.('reset');
  }

  startOver(): void {
    this.dataAddedObj.set({});
    this.pickupinstore.set(false);
    this.at.set('customer');
  }

  private undone(): StepKey[] {
    return this.cards()
      .map(({ key }) => key)
      .filter((key) => key !== 'payment' && this.dataAddedObj()[key] !== 'confirmed');
  }

  private open(step: StepKey): void {
    this.at.set(step);
    if (this.dataAddedObj()[step]) this.send[step]?.('edit');
  }
}
