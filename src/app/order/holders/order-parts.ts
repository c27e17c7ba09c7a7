import { Injectable, WritableSignal, effect, inject, linkedSignal } from '@angular/core';
import { AppService } from '../../core/requests/app.service';

/** Ends all that is held of an order at once: when its customer goes, in whichever tab, and when it has been placed. */
@Injectable({ providedIn: 'root' })
export class OrderParts {
  /** Counts the orders of this run. A guest who signs in goes on with the same one. */
  private readonly order = linkedSignal<string | undefined, number>({
    source: inject(AppService).userId,
    computation: (_, before) => (before ? before.value + (before.source ? 1 : 0) : 0),
  });

  constructor() {
    // unread, it would miss a sign-out that the same customer's sign-in has followed
    effect(() => this.order());
  }

  /** A signal that goes back to `empty` when the order ends. */
  hold<T>(empty: T): WritableSignal<T> {
    return linkedSignal({ source: this.order, computation: () => empty });
  }

  clear(): void {
    this.order.update((count) => count + 1);
  }
}
