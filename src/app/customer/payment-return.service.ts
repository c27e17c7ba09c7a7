import { Injectable, inject } from '@angular/core';
import { CustomerLoginStorageService } from '../core/storage/customer-login-storage.service';
import { FailureService } from '../core/requests/failure.service';
import { PaymentHandOffService } from '../core/storage/payment-hand-off.service';
import { customerProfileShape } from '../core/records/record-shapes';
import { ServiceRequests } from '../core/requests/service-requests';
import { firstOf } from '../core/records/shapes';
import { SignedInCustomerService } from './signed-in-customer.service';

/** Signs the customer in again who comes back from a payment page. */
@Injectable({ providedIn: 'root' })
export class PaymentReturnService {
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);

  async signIn(url: string): Promise<void> {
    const named = paymentReturn(url);
    if (!named || !this.mayBe(named)) return;
    const before = this.customer.userId;
    const answer = await this.services.ask(
      'GET_CUSTOMER_DETAILS',
      { find: { id: named.customer } },
      { read: firstOf(customerProfileShape), onFailure: 'quiet' },
    );
    // A sign-out meanwhile, in whichever tab, has removed the records that `mayBe` checks; a newer sign-in is kept.
    const now = this.customer.userId;
    if (!this.mayBe(named) || (now !== before && Number(now) !== named.customer)) return;
    if (!answer.ok) {
      if (!answer.failure.refusal) await this.failures.show(answer.failure);
    } else if (answer.data?.id === named.customer) {
      this.customer.storeOutlet(answer.data);
      this.customer.storeCustomer(answer.data);
    }
  }

  /** Anybody can write such a URL. It counts for the order that was to be paid, or for the customer known here. */
  private mayBe({ order, customer }: { order: number; customer: number }): boolean {
    const left = this.handOff.get();
    if (left && Number(left.orderId) === order && Number(left.customerId) === customer) return true;
    const known = [
      this.customer.userId,
      this.records.getCustomer()?.customer_id,
      this.records.getCustomerData()?.userid,
    ];
    return known.some((id) => Number(id) === customer);
  }
}

/** Order and customer in the URL of a payment return: "confirmation" names the customer second, "cancellation" third. */
function paymentReturn(url: string): { order: number; customer: number } | undefined {
  const [page, query] = url.split('/')[1]?.split('?') ?? [];
  const place = page?.startsWith('confirmation') ? 1 : page?.startsWith('cancellation') ? 2 : undefined;
  if (place === undefined || !query) return undefined;
  const value = query.split('&')[place]?.split('=')[1];
  const order = Number(new URLSearchParams(query).get('id'));
  return value && /^[1-9]\d*$/.test(value) ? { order, customer: Number(value) } : undefined;
}
