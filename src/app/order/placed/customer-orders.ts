import { DestroyRef, computed, inject, signal } from '@angular/core';
import { Latest } from '../../core/requests/latest';
import { FailurePolicy, ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { StoredOrder, storedOrderShape } from './stored-order';
import { StoredOrders, pageOfOrders } from './stored-orders';

export interface OrderListRule {
  /** What the service is asked for beside the customer. */
  readonly find?: Readonly<Record<string, readonly string[]>>;
  /** System labels, in capitals, that are left out of the page that the service has sent. */
  readonly hidden?: readonly string[];
  readonly onFailure: FailurePolicy;
}

export type ListedOrder = StoredOrder & { readonly id: number };

interface LoadedPage {
  readonly page: number;
  readonly total: number;
  readonly rows: readonly ListedOrder[];
  readonly failed?: true;
}

/** The signed-in customer's orders, newest first, a page at a time. Create it in an injection context. */
export class CustomerOrders {
  private readonly orders = inject(StoredOrders);
  private readonly services = inject(ServiceRequests);
  private readonly loads = new Latest();

  private readonly marked = signal(1);
  private readonly loaded = signal<LoadedPage | undefined>(undefined);

  readonly countPerPage = 5;
  /** The marked page, from 1. */
  readonly page = this.marked.asReadonly();
  readonly total_count = computed(() => this.loaded()?.total ?? 0);
  /** The orders of the marked page; nothing while they are loading. */
  readonly data = computed(() => (this.loaded()?.page === this.page() ? this.loaded()?.rows : undefined));
  /** No load has succeeded yet, so the empty list does not mean that there are no orders. */
  readonly failed = computed(() => !!this.loaded()?.failed);

  constructor(private readonly rule: OrderListRule) {
    inject(DestroyRef).onDestroy(() => this.loads.void());
  }

  /** After a failure the list is as it was, with its page marked again. */
  async load(page = this.page()): Promise<void> {
    const { find, hidden = [], onFailure } = this.rule;
    this.marked.set(page);
    if (this.failed()) this.loaded.set(undefined);
    const extras = pageOfOrders({ customer_id: this.orders.customerId(), ...find }, this.countPerPage, page);
    const answer = await this.services.ask(
      'GETALL_ORDERS',
      { extras },
      { read: listOf(storedOrderShape), accept: 'lenient', onFailure, latest: this.loads },
    );
    if (!answer) return;
    if (answer.ok) {
      const rows = answer.data
        .filter((order): order is ListedOrder => order.id !== undefined && this.orders.isOwn(order))
        .filter(({ system_label = '' }) => !hidden.includes(system_label.toUpperCase()));
      this.loaded.set({ page, total: answer.totalCount ?? answer.total, rows });
    } else {
      const before = this.loaded() ?? { page, total: 0, rows: [], failed: true };
      this.loaded.set(before);
      this.marked.set(before.page);
    }
  }
}
