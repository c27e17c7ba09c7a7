import { Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '../../../core/messages/event-bus';

/** What a step reports to the page through its `notify` output. */
export type CheckoutStepEvent =
  /** The cart has no line left. */
  | 'emptyCart'
  /** What the step has saved no longer counts. */
  | 'unconfirmed'
  /** The chosen outlet, or the default one, does not deliver to the address. */
  | 'undeliverable'
  /** Without `msg` it clears the alert. */
  | { readonly type: 'alert'; readonly msgType: 'success' | 'warn' | 'error'; readonly msg?: string }
  /** The step is saved and shows its summary. `type` is the choice of the delivery step. */
  | { readonly step: 'next'; readonly type?: 'Delivery' | 'PickUp In Store' }
  /** The step shows its editor again, so the others have to close. */
  | { readonly name: 'closeRemaining' }
  /** A customer of this type is signed in. The page ignores the number and opens the first unfinished step. */
  | { readonly name: 'checkoutflow'; readonly step: number; readonly type: string }
  /** The signed-in customer has pressed CONTINUE. The number is ignored here, too. */
  | { readonly step: number };

// The page publishes its commands to the steps on these buses, and on `CheckoutShippingEventsService`.

@Injectable({ providedIn: 'root' })
export class CustomerLoginEventsService extends EventBus<'resetLogin'> {}

@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryEventsService extends EventBus<'editDelivery' | 'resetDelivery'> {}

@Injectable({ providedIn: 'root' })
export class CheckoutOrderdetailsEventsService extends EventBus<'editOrder' | 'resetOrder'> {}

/** For a payment that is started from outside its step. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class CheckoutPaymentService extends EventBus<'submitPayment'> {}

/**
 * Subscribes a step to its bus until the step is destroyed. Call it in the step's constructor. A command that was
 * published earlier is dropped.
 */
export function onCommands<Command extends string>(
  bus: EventBus<Command>,
  handlers: Partial<Record<Command, () => unknown>>,
): void {
  bus.clearEvent();
  bus.currentData.pipe(takeUntilDestroyed()).subscribe((command) => command && handlers[command]?.());
}
