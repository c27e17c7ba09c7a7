import { Injectable, inject } from '@angular/core';
import { number, record } from '../requests/shapes';
import { LocalService } from './local.service';

/** Whose order went to a payment page: only this pair is believed when a URL comes back from there. */
export interface PaymentHandOff {
  readonly orderId: number;
  readonly customerId: number;
}

const handOffShape = record<PaymentHandOff>({ orderId: number, customerId: number }, 'orderId', 'customerId');

const key = 'paymentHandOff';

@Injectable({ providedIn: 'root' })
export class PaymentHandOffService {
  private readonly storage = inject(LocalService);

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
