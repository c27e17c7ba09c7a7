import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { CheckoutShippingEventsService } from '../../../core/messages/event-buses';
import {
  CheckoutDeliveryEventsService,
  CheckoutOrderdetailsEventsService,
  CustomerLoginEventsService,
} from './step-events';
import { PlacedStep, StepKey } from './step-table';

/** "stale": the step holds saved data, but has to be confirmed again before payment. */
type Saved = Readonly<Partial<Record<StepKey, 'confirmed' | 'stale'>>>;

/** Their saves wait for services, also the first one, and the customer may turn to another step meanwhile. */
const savesLate: readonly StepKey[] = ['delivery', 'shipping'];

/** Which step the customer is at, and which are done. One step at a time shows its editor. */
@Injectable()
export class StepFlow {
  private readonly alerts = inject(AlertService);
  private readonly page = inject(DestroyRef);
  private readonly login = inject(CustomerLoginEventsService);
  private readonly delivery = inject(CheckoutDeliveryEventsService);
  private readonly shipping = inject(CheckoutShippingEventsService);
  private readonly orderdetails = inject(CheckoutOrderdetailsEventsService);

  private readonly words: Partial<Record<StepKey, (command: 'edit' | 'reset') => void>> = {
    customer: (command) => command === 'reset' && this.login.updateAdminFormEvent('resetLogin'),
    delivery: (command) => this.delivery.updateAdminFormEvent(`${command}Delivery`),
    orderinfo: (command) => this.orderdetails.updateAdminFormEvent(`${command}Order`),
    shipping: (command) => this.shipping.updateAdminFormEvent(`${command}Shipping`),
  };

  private readonly dataAddedObj = signal<Saved>({});
  private readonly at = signal<StepKey>('customer');
  private readonly pickUp = signal(false);

  /** The steps of the flow for the customer's type. */
  readonly checkoutFlowObj = signal<readonly PlacedStep[]>([]);
  readonly current = this.at.asReadonly();
  readonly pickupinstore = this.pickUp.asReadonly();
  readonly cards = computed(() => this.checkoutFlowObj().filter(({ key }) => key !== 'shipping' || !this.pickUp()));

  isOpen(step: StepKey): boolean {
    return step === 'customer' || step === this.at() || !!this.dataAddedObj()[step];
  }

  isDone(step: StepKey): boolean {
    return step !== this.at() && this.dataAddedObj()[step] === 'confirmed';
  }

  /**
   * To be asked by the step that pays, at the press and again before the order is sent. While another step is open or
   * undone the answer is no, and an undone one opens.
   */
  mayPay(from: 'payment' | 'orderinfo'): boolean {
    // Back works under the overlay, and coupon and charge end with the page
    if (this.page.destroyed || this.at() !== from) return false;
    const owed = this.undone().find((key) => key !== from);
    if (owed) this.reopen(owed, 'Please confirm this step again.');
    return !owed;
  }

  saved(step: StepKey): void {
    this.dataAddedObj.update((saved) => ({ ...saved, [step]: 'confirmed' }));
  }

  /** What the step had saved no longer holds. */
  undo(step: StepKey): void {
    this.dataAddedObj.update((saved) => ({ ...saved, [step]: undefined }));
  }

  /** Leads the customer back to where something has to be done before the order can be paid. */
  reopen(step: StepKey, why: string): void {
    if (this.cards().some(({ key }) => key === step)) {
      this.dataAddedObj.update((saved) => ({ ...saved, [step]: saved[step] && 'stale' }));
      this.open(step);
    }
    this.alerts.error(why, briefly);
  }

  /**
   * Where the address comes first, it is judged by an outlet that nobody has chosen yet. Another outlet or a pick-up may
   * do, so the customer gets to choose; the address follows.
   */
  askDeliveryFirst(): void {
    // an address that is confirmed already stands, so the customer has something to go on with
    if (this.dataAddedObj().shipping || !this.awaitsDelivery()) return;
    this.words.shipping?.('reset');
    this.open('delivery');
    this.alerts.error("Sorry, We can't deliver to your Location", briefly);
  }

  /** The customer is at an address, and will choose only later from where it is delivered. */
  awaitsDelivery(): boolean {
    return this.at() === 'shipping' && this.undone().includes('delivery');
  }

  /** Deliverability and charge of an address hold for one outlet, and a pick-up drops both. */
  deliveryChosen(pickUp: boolean, sameOutlet: boolean): void {
    this.pickUp.set(pickUp);
    if (pickUp) {
      // an address may be on its way
      this.words.shipping?.('reset');
      this.undo('shipping');
    } else if (!sameOutlet) this.dataAddedObj.update((saved) => ({ ...saved, shipping: saved.shipping && 'stale' }));
  }

  /** A step whose answer comes after the customer has turned to another one moves nothing. */
  goOnFrom(step: StepKey): void {
    if (this.at() === step || !this.cards().some(({ key }) => key === this.at())) this.goOn();
  }

  /** Opens the first step that is not done, and payment when all are. No finished step opens again by itself. */
  goOn(): void {
    const next = this.undone().at(0) ?? 'payment';
    if (this.cards().some(({ key }) => key === next)) this.open(next);
  }

  /** The step shows its editor: the others close, or go back to their summaries. */
  closeRemaining(step: StepKey): void {
    this.at.set(step);
    // quantities change at once, so the order's limits have to be tested again
    if (step === 'orderinfo')
      this.dataAddedObj.update((saved) => ({ ...saved, orderinfo: saved.orderinfo && 'stale' }));
    for (const other of Object.keys(this.words) as StepKey[])
      if (other !== step && (this.dataAddedObj()[other] || savesLate.includes(other))) this.words[other]?.('reset');
  }

  startOver(): void {
    this.dataAddedObj.set({});
    this.pickUp.set(false);
    this.at.set('customer');
  }

  private undone(): StepKey[] {
    return this.cards()
      .map(({ key }) => key)
      .filter((key) => key !== 'payment' && this.dataAddedObj()[key] !== 'confirmed');
  }

  private open(step: StepKey): void {
    this.at.set(step);
    if (this.dataAddedObj()[step]) this.words[step]?.('edit');
  }
}
