import { Injectable, inject } from '@angular/core';
import { RequestFailure } from '../../core/requests/request-failure';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, text } from '../../core/records/shapes';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';

const profileShape = firstOf(fields({ customer_type: text }));

/** The type of the signed-in customer, such as "business customer", by which some shops price. */
@Injectable({ providedIn: 'root' })
export class CustomerType {
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  private latest?: { readonly id: number; readonly type: Promise<string | undefined> };

  /** Reads the customer's record. Rejects when that has failed and the sign-in has not told the type either. */
  load(id: number): Promise<string | undefined> {
    const latest = { id, type: this.read(id) };
    this.latest = latest;
    latest.type.catch(() => this.latest === latest && (this.latest = undefined));
    return latest.type;
  }

  /** What the last `load` has found or is about to find; it loads for another customer, and after a failure. */
  of(id: number): Promise<string | undefined> {
    return this.latest?.id === id ? this.latest.type : this.load(id);
  }

  private async read(id: number): Promise<string | undefined> {
    const answer = await this.services.ask(
      'GET_CUSTOMER',
      { find: { id } },
      { read: profileShape, accept: 'lenient', onFailure: 'quiet' },
    );
    if (answer.ok && answer.data) return answer.data.customer_type;
    const signedIn = this.customers.getCustomerData();
    if (signedIn?.userid === id && signedIn.type) return signedIn.type;
    throw answer.ok ? new RequestFailure(0) : answer.failure;
  }
}
