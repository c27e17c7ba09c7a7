import { Injectable, signal } from '@angular/core';
import { whenCustomerGoes } from '../../../core/storage/when-customer-goes';

/** What a customer remarks on the cart. It outlives the page, so that a guest finds it again after signing in. */
@Injectable({ providedIn: 'root' })
export class CartRemarks {
  readonly text = signal('');

  constructor() {
    whenCustomerGoes(() => this.text.set(''));
  }
}
