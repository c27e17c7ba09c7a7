import { Injectable, inject } from '@angular/core';
import { LocalService, storedRecord } from './local.service';
import { DeliveryInfoRecord } from '../requests/records';

/** The delivery or pick-up choice of the checkout. */
@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryStorageService {
  private readonly storage = inject(LocalService);

  setDeliveryInfo(record: DeliveryInfoRecord): void {
    this.storage.set('deliveryInfo', JSON.stringify(record));
  }

  getDeliveryInfo(): DeliveryInfoRecord | undefined {
    return storedRecord(this.storage.get('deliveryInfo'));
  }

  removeDeliveryInfo(): void {
    this.storage.remove('deliveryInfo');
  }
}
