import { Injectable, WritableSignal, effect, inject, linkedSignal } from '@angular/core';
import { AppService } from '../../core/requests/app.service';

/** Resets all parts of the order at once: when its customer signs out, in any tab, and when it has been placed. */
@Injectable({ providedIn: 'root' })
export class OrderParts {
  /** Counts the orders since the app was opened. A guest who signs in continues the same one. */
  private readonly order = linkedSignal<string | undefined, number>({
    source: inject(AppService).userId,
    computation: (_, before) => (before ? before.value + (before.source ? 1 : 0) : 0),
  });

  constructor() {
    // a linked signal is computed only when it is read: it could miss a sign-out before a new sign-in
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
