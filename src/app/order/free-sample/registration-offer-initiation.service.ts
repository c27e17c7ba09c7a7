import { Injectable, signal } from '@angular/core';
import type { SampleOrder } from './sample-order';

/** Holds a sample order from the saving of its address until its customer has registered. */
@Injectable({ providedIn: 'root' })
export class RegistrationOfferInitiationService {
  /** Complete except for its customer, or missing: a preparation that fails leaves no partial order. */
  readonly orderObj = signal<SampleOrder | undefined>(undefined);

  clearOrderObj(): void {
    this.orderObj.set(undefined);
  }
}
