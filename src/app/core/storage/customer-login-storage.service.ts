import { Injectable, inject } from '@angular/core';
import { CheckoutShippingEventsService } from '../messages/event-buses';
import { LocalService } from './local.service';
import { customerDataShape, customerObjectShape } from '../records/record-shapes';
import { CustomerData, CustomerObject } from '../records/records';

/** The two records of the signed-in customer: as pages use them, and as orders carry them. */
@Injectable({ providedIn: 'root' })
export class CustomerLoginStorageService {
  private readonly storage = inject(LocalService);
  private readonly shipping = inject(CheckoutShippingEventsService);

  setCustomerData(record: CustomerData | undefined): void {
    if (record) this.storage.set('CustomerData', JSON.stringify(record));
  }

  getCustomerData(): CustomerData | undefined {
    return this.storage.record('CustomerData', customerDataShape);
  }

  /** Not used by the app. */
  removeCustomerData(): void {
    this.storage.remove('CustomerData');
  }

  setCustomerObject(record: CustomerObject | undefined): void {
    if (!record) return;
    this.storage.set('CustomerObject', JSON.stringify(record));
    this.shipping.updateAdminFormEvent('getAddress');
  }

  getCustomer(): CustomerObject | undefined {
    return this.storage.record('CustomerObject', customerObjectShape);
  }

  /** Not used by the app. */
  removeCustomer(): void {
    this.storage.remove('CustomerObject');
  }
}
