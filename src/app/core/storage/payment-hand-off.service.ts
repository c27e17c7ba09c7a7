import { Injectable, inject } from '@angular/core';
import { LocalService, storedRecord } from './local.service';

/** Whose order went to a payment page: only this pair is believed when an address comes back from there. */
export interface PaymentHandOff {
  orderId: number;
  customerId: number;
}

const key = 'paymentHandOff';

@Injectable({ providedIn: 'root' })
export class PaymentHandOffService {
  private readonly storage = inject(LocalService);

  store(record: PaymentHandOff): void {
    this.storage.set(key, JSON.stringify(record));
  }

  get(): PaymentHandOff | undefined {
    return storedRecord(this.storage.get(key));
  }

  remove(): void {
    this.storage.remove(key);
  }
}
