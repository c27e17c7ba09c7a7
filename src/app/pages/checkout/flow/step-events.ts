import { Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '../../../core/messages/event-bus';

/** What a step tells the page through its `notify` output. */
export type CheckoutStepEvent =
  /** The cart has no line left. */
  | 'emptyCart'
  /** What the step has saved no longer holds. */
  | 'unconfirmed'
  /** Nothing can be delivered there, from the outlet that is chosen or taken by default. */
  | 'undeliverable'
  /** Without `msg` it clears the alert. */
  | { readonly type: 'alert'; readonly msgType: 'success' | 'warn' | 'error'; readonly msg?: string }
  /** The step is saved and shows its summary. The delivery step names its choice; the shipping step's clears the alert. */
  | { readonly step: 'next'; readonly type?: 'Delivery' | 'PickUp In Store' }
  /** The step shows its editor again. */
  | { readonly name: 'closeRemaining' }
  /** A customer of this type is signed in. */
  | { readonly name: 'checkoutflow'; readonly step: number; readonly type: string }
  /** The signed-in customer goes on. The page itself finds the step that is due. */
  | { readonly step: number };

@Injectable({ providedIn: 'root' })
export class CustomerLoginEventsService extends EventBus<'resetLogin'> {}

@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryEventsService extends EventBus<'editDelivery' | 'resetDelivery'> {}

@Injectable({ providedIn: 'root' })
export class CheckoutOrderdetailsEventsService extends EventBus<'editOrder' | 'resetOrder'> {}

@Injectable({ providedIn: 'root' })
export class CheckoutPaymentService extends EventBus<'submitPayment'> {}

/** For a step's constructor: obeys the words of its bus while it lives, and none from before. */
export function obey<Word extends string>(bus: EventBus<Word>, commands: Partial<Record<Word, () => unknown>>): void {
  bus.clearEvent();
  bus.currentData.pipe(takeUntilDestroyed()).subscribe((word) => word && commands[word]?.());
}
