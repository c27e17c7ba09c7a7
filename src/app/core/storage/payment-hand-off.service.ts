import { Injectable, computed, inject } from '@angular/core';
import { number, record, text } from '../requests/shapes';
import { LocalService, storedRecord } from './local.service';

/** Whose order went to a payment page: only this pair is believed when a URL comes back from there. */
export interface PaymentHandOff {
  readonly orderId: number;
  readonly customerId: number;
  /** The cart's contents as they left. What has come into the cart since is not the order's. */
  readonly contents?: string;
}

const handOffShape = record<PaymentHandOff>(
  { orderId: number, customerId: number, contents: text },
  'orderId',
  'customerId',
);

const key = 'paymentHandOff';

@Injectable({ providedIn: 'root' })
export class PaymentHandOffService {
  private readonly storage = inject(LocalService);
  private readonly stored = this.storage.watch(key);

  /** For views: it ends with a sign-out, in whichever tab. */
  readonly current = computed(() => storedRecord(this.stored(), handOffShape));

  store(record: PaymentHandOff): void {
    this.storage.set(key, JSON.stringify(record));
  }

  get(): PaymentHandOff | undefined {
    return this.storage.record(key, handOffShape);
  }

  remove(): void {
    this.storage.remove(key);
  }
}
