import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LocalService } from '../../core/storage/local.service';
import { piecesIn } from '../../core/requests/cart-sums';
import { CartItem } from '../../core/requests/records';

/** How many pieces the whole cart may hold. */
@Injectable({ providedIn: 'root' })
export class CartLimit {
  private readonly alerts = inject(AlertService);
  private readonly storage = inject(LocalService);

  /** Read afresh at every press: the setting arrives some time after the start. */
  get max(): number {
    return Number(this.storage.get('max_cart_qty')) || 10;
  }

  isReached(lines: readonly CartItem[]): boolean {
    return piecesIn(lines) >= this.max;
  }

  tell({ inTheCart = false, staysInPlace = false } = {}): void {
    if (!staysInPlace) window.scrollTo(0, 0);
    this.alerts.error(`Maximum allowed quantity ${inTheCart ? 'in the cart ' : ''}is ${this.max} only`, briefly);
  }

  /** Tells of the limit in the checkout's words. */
  apologise(): void {
    this.alerts.error(`Sorry, you can not add more than ${this.max} items.`, briefly);
  }
}
