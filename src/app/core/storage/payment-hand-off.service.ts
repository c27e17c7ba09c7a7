import { Injectable, computed, inject } from '@angular/core';
import { flag, number, record, text } from '../records/shapes';
import { LocalService, storedRecord } from './local.service';

/** The order that went to a payment page, and its customer. A URL that returns from there counts for these alone. */
export interface PaymentHandOff {
  readonly orderId: number;
  readonly customerId: number;
  /** The browsing session whose cart it was. */
  readonly session?: string;
  /** The cart's contents at that moment. What has been added since does not belong to the order. */
  readonly contents?: string;
  /** With other goods. The reply may have been lost, and then the shop alone knows what is in the order. */
  readonly sentAgain?: boolean;
  /**
   * For a payment in the phone's browser over the app: whether the customer has been told how it ended. It is looked up
   * until it is paid, whatever brings the customer back.
   */
  readonly told?: boolean;
  /** Another attempt can pay the same order. When the phone ends the app, nothing else remembers its id. */
  readonly payableAgain?: boolean;
  /** The coupon of that order, until its checkout is left. */
  readonly couponCode?: string;
}

const handOffShape = record<PaymentHandOff>(
  {
    orderId: number,
    customerId: number,
    session: text,
    contents: text,
    sentAgain: flag,
    told: flag,
    payableAgain: flag,
    couponCode: text,
  },
  'orderId',
  'customerId',
);

const key = 'paymentHandOff';

@Injectable({ providedIn: 'root' })
export class PaymentHandOffService {
  private readonly storage = inject(LocalService);
  private readonly stored = this.storage.watch(key);

  /** For views. A sign-out ends it, in whichever tab. */
  readonly current = computed(() => storedRecord(this.stored(), handOffShape));

  store(record: PaymentHandOff): void {
    this.storage.set(key, JSON.stringify(record));
  }

  get(): PaymentHandOff | undefined {
    return this.storage.record(key, handOffShape);
  }

  /** The customer has left the checkout, and takes up the coupon again herself if she wants it. */
  forgetCoupon(): void {
    const left = this.get();
    if (left?.couponCode) this.store({ ...left, couponCode: undefined });
  }

  /**
   * The cart goes on in a new browsing session, and so does a payment for it, but for the order that was `paid` with a
   * part of the cart. Where it is the session that has ended, so have its unpaid orders: another try is a new one.
   */
  followCart(former: string | undefined, paid?: number): void {
    const left = this.get();
    if (!former || !left || left.orderId === paid || left.session !== former) return;
    const payableAgain = paid ? left.payableAgain : undefined;
    this.store({ ...left, session: this.storage.text('session_id'), payableAgain });
  }

  remove(): void {
    this.storage.remove(key);
  }
}
