/*
 * Fetches a customer's record by id and, if it arrives, has `RepricingService` price the whole
 * cart in one request. The promise resolves with nothing, so a caller can't tell from it whether
 * prices have changed.
 */
import { Injectable, inject } from '@angular/core';
import { customerProfileShape } from '../../core/requests/record-shapes';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/requests/shapes';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';
import { CartService } from '../cart.service';
import { RepricingService } from './repricing.service';

/** Re-prices the cart for the group of a customer who has just signed in. A failure changes nothing. */
@Injectable({ providedIn: 'root' })
export class CustomerPrices {
  private readonly cart = inject(CartService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);

  async reprice(id: number): Promise<void> {
    if (!this.cart.lines().length) return;
    const answer = await this.services.ask(
      'GET_CUSTOMER',
      { find: { id } },
      { read: firstOf(customerProfileShape), onFailure: 'quiet' },
    );
    // The sign-in may have changed while the record was on its way: asked for 7 with 9 signed in
    // by now, the answer is dropped.
    if (!answer.ok || !answer.data || Number(this.customer.userId) !== id) return;
    await this.repricing.repriceAll({ customer: { customer_id: id, customer_type: answer.data.customer_type } });
  }
}
