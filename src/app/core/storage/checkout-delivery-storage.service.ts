import { Injectable, inject } from '@angular/core';
import { LocalService } from './local.service';
import { DeliveryInfoRecord } from '../records/records';
import { fields } from '../records/shapes';

/** The delivery or pick-up choice of the checkout. It is written for others to read: the app itself never does. */
@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryStorageService {
  private readonly storage = inject(LocalService);

  setDeliveryInfo(record: DeliveryInfoRecord): void {
    this.storage.set('deliveryInfo', JSON.stringify(record));
  }

  /** Not used by the app. */
  getDeliveryInfo(): DeliveryInfoRecord | undefined {
    return this.storage.record('deliveryInfo', fields({}));
  }

  /** Not used by the app. */
  removeDeliveryInfo(): void {
    this.storage.remove('deliveryInfo');
  }
}
