import { Injectable, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';
import { openPage } from '../../core/navigation/open-page';
import { Latest } from '../../core/requests/latest';
import { number } from '../../core/records/shapes';
import { StoredOrder } from '../../order/placed/stored-order';
import { StoredOrders } from '../../order/placed/stored-orders';

/**
 * A gateway may tell the shop of a payment only after it has sent the customer back, and a busy shop may not know a new
 * order at once. Each look waits twice as long.
 */
const firstLookMs = 4000;

/** The order that the URL of a return page names. The component is kept when only the query changes. */
@Injectable()
export class ReturnedOrder {
  private readonly orders = inject(StoredOrders);
  private readonly query = inject(ActivatedRoute).queryParamMap;
  private readonly loads = new Latest();

  /** 0 where the URL names none. */
  readonly ids = this.query.pipe(map((query) => number(query.get('id')) ?? 0));
  readonly id = signal(0);
  readonly reason = signal('');
  readonly order = signal<StoredOrder | undefined>(undefined);
  readonly loading = signal(true);
  readonly loadFailed = signal(false);

  constructor() {
    openPage({ scrollToTop: true, clearSearchTerm: true });
    this.query.pipe(takeUntilDestroyed()).subscribe((query) => this.reason.set(query.get('reason') ?? ''));
    this.ids.pipe(takeUntilDestroyed()).subscribe((id) => void this.getAllOrderDetails(id));
  }

  /** Loads this one order. */
  async getAllOrderDetails(id: number): Promise<void> {
    this.id.set(id);
    this.order.set(undefined);
    this.loading.set(true);
    this.loadFailed.set(false);
    const answer = await this.loads.of(this.orders.byId(id, 'log'));
    if (!answer) return;
    this.loading.set(false);
    if (answer.ok) this.order.set(answer.data);
    else if (id) this.loadFailed.set(true);
  }

  /** Goes on looking whether the order has changed, as long as what is shown `mayChange`. */
  watchWhile(mayChange: () => boolean): void {
    effect((ended) => {
      if (!mayChange() || !this.id()) return;
      let over = false;
      let timer: ReturnType<typeof setTimeout>;
      const lookIn = (wait: number) => {
        timer = setTimeout(async () => {
          await this.readAgain();
          if (!over) lookIn(wait * 2);
        }, wait);
      };
      lookIn(firstLookMs);
      ended(() => {
        over = true;
        clearTimeout(timer);
      });
    });
  }

  /** A failure leaves what is known. */
  private async readAgain(): Promise<void> {
    const answer = await this.loads.of(this.orders.byId(this.id(), 'log'));
    if (answer?.ok && answer.data) this.order.set(answer.data);
  }
}
