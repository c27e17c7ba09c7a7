import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { CustomerLoginStorageService } from '../core/storage/customer-login-storage.service';
import { FailureService } from '../core/requests/failure.service';
import { LocalService } from '../core/storage/local.service';
import { PaymentHandOffService } from '../core/storage/payment-hand-off.service';
import { CustomerProfile } from '../core/requests/records';
import { Store } from '../core/shop/store';
import { SignedInCustomerService } from './signed-in-customer.service';

/** Signs the customer in again who comes back from a payment page. */
@Injectable({ providedIn: 'root' })
export class PaymentReturnService {
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  async signIn(address: string): Promise<void> {
    const named = paymentReturn(address);
    if (!named || !this.mayBe(named)) return;
    try {
      const body = this.app.envelope({ extras: { find: { id: named.customer } } });
      const reply = await this.app.postApiCall<CustomerProfile[]>(body, this.store.endpoints.GET_CUSTOMER_DETAILS);
      const profile = reply.success === 1 ? reply.result?.data?.[0] : undefined;
      if (!profile || Number(profile.id) !== named.customer) return;
      this.customer.storeOutlet(profile);
      this.customer.storeCustomer(profile);
    } catch (failure) {
      await this.failures.show(failure);
    }
  }

  /** Anybody can write an address: it names the customer only of the order that left from here, or the one already here. */
  private mayBe({ order, customer }: { order: number; customer: number }): boolean {
    const left = this.handOff.get();
    if (left && Number(left.orderId) === order && Number(left.customerId) === customer) return true;
    const known = [
      this.storage.text('UserId'),
      this.records.getCustomer()?.customer_id,
      this.records.getCustomerData()?.userid,
    ];
    return known.some((id) => Number(id) === customer);
  }
}

/** Order and customer in the address of a payment return: "confirmation" names the customer second, "cancellation" third. */
function paymentReturn(address: string): { order: number; customer: number } | undefined {
  const [page, query] = address.split('/')[1]?.split('?') ?? [];
  const place = page?.startsWith('confirmation') ? 1 : page?.startsWith('cancellation') ? 2 : undefined;
  if (place === undefined || !query) return undefined;
  const value = query.split('&')[place]?.split('=')[1];
  const order = Number(new URLSearchParams(query).get('id'));
  return value && /^[1-9]\d*$/.test(value) ? { order, customer: Number(value) } : undefined;
}
