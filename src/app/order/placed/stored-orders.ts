import { Injectable, computed, inject } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { RequestExtras } from '../../core/records/records';
import { Answer, FailurePolicy, ServiceRequests } from '../../core/requests/service-requests';
import { firstOf, listOf, number } from '../../core/records/shapes';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { StoredOrder, storedOrderShape } from './stored-order';

/** Asks for one page of orders, the newest first. Here `pageSize` is its number; in the catalogue `limit` is. */
export const pageOfOrders = (find: RequestExtras['find'], limit: number, pageSize = 1): RequestExtras => ({
  find,
  pagination: true,
  paginationDetails: { limit, pageSize },
  sorting: true,
  sortingDetails: { id: -1 },
});

/** Reads orders back. The service gives any order to whoever names its id, so a page asks `isOwn` before it shows one. */
@Injectable({ providedIn: 'root' })
export class StoredOrders {
  private readonly app = inject(AppService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  private readonly customerRecords = [this.storage.watch('CustomerData'), this.storage.watch('CustomerObject')];
  private readonly customerIds = computed(() => {
    for (const record of this.customerRecords) record();
    const ids = [
      this.app.userId(),
      this.customers.getCustomerData()?.userid,
      this.customers.getCustomer()?.customer_id,
    ];
    return ids.map(Number).filter(Boolean);
  });

  /** An unknown id is answered without an order. */
  byId(id: number | string, onFailure: FailurePolicy): Promise<Answer<StoredOrder | undefined>> {
    return this.services.ask('GETORDERDETAILS', { find: { id } }, { read: firstOf(storedOrderShape), onFailure });
  }

  /** One of the signed-in customer's orders. Somebody else's is answered like an unknown id: without an order. */
  async ownById(orderId: string, onFailure: FailurePolicy): Promise<Answer<StoredOrder | undefined>> {
    // an id that is no number would travel as `null`, which a service may take for "any"
    const id = number(orderId) ?? 0;
    const answer = await this.services.ask(
      'GETALL_ORDERS',
      { find: { customer_id: this.customerId(), id } },
      { read: firstOf(storedOrderShape), accept: 'lenient', onFailure },
    );
    return answer.ok && answer.data && !(answer.data.id === id && this.isOwn(answer.data))
      ? { ...answer, data: undefined }
      : answer;
  }

  /** The signed-in customer's latest orders. */
  async newest(count: number, onFailure: FailurePolicy): Promise<Answer<readonly StoredOrder[]>> {
    const answer = await this.services.ask(
      'GETALL_ORDERS',
      { extras: pageOfOrders({ customer_id: this.customerId() }, count) },
      { read: listOf(storedOrderShape), accept: 'lenient', onFailure },
    );
    return answer.ok ? { ...answer, data: answer.data.filter((order) => this.isOwn(order)) } : answer;
  }

  /** As it is stored, for the service to find the customer's orders by. Never absent, which would find everybody's. */
  customerId(): number | string {
    return this.customers.getCustomerData()?.userid || this.app.userId() || 0;
  }

  /** Whether the order is the stored customer's. It follows sign-in and sign-out like a signal. */
  isOwn({ customer_id, customer }: StoredOrder): boolean {
    return this.customerIds().includes(customer_id || customer?.customer_id || 0);
  }
}
