/*
 * Holds the state of the order page as signals and fills them from the route. Each change of the
 * route's parameters sets the id, clears the order and starts a load, which reads the id back from
 * its signal.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { FailureService } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { openPage } from '../../../core/navigation/open-page';
import { StoredOrder } from '../../../order/placed/stored-order';
import { StoredOrders } from '../../../order/placed/stored-orders';

/** The order that the URL names. The component is kept when only the id changes. */
@Injectable()
export class OrderDetailsPage {
  private readonly failures = inject(FailureService);
  private readonly orders = inject(StoredOrders);
  private readonly loads = new Latest();

  readonly id = signal('');
  readonly order = signal<StoredOrder | undefined>(undefined);
  readonly loading = signal(true);
  readonly failed = signal(false);

  constructor() {
    openPage({ clearSearchTerm: true });
    inject(DestroyRef).onDestroy(() => this.loads.void());
    inject(ActivatedRoute)
      .paramMap.pipe(takeUntilDestroyed())
      .subscribe((parameters) => {
        this.id.set(parameters.get('id') ?? '');
        // Cleared before the load, or the previous order would stand under the new id until the
        // answer came.
        this.order.set(undefined);
        void this.getAllOrderDetails();
      });
  }

  /** Loads this one order. After a failure, what is shown stays. */
  async getAllOrderDetails(): Promise<void> {
    this.loading.set(true);
    const answer = await this.loads.of(this.orders.ownById(this.id(), 'quiet'));
    // Without an answer no signal is touched, so loading stays true.
    if (!answer) return;
    this.loading.set(false);
    this.failed.set(!answer.ok);
    // A success can still carry undefined, as when the service returns another customer's order;
    // then failed is false and there is no order.
    if (answer.ok) this.order.set(answer.data);
    else await this.failures.show(answer.failure);
  }
}
