import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LocalService } from '../../core/storage/local.service';
import { piecesIn } from '../../core/records/cart-sums';
import { CartItem } from '../../core/records/records';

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

  /** `most`: of one size, where that has a limit of its own. */
  tell({ most = this.max, inTheCart = false, staysInPlace = false } = {}): void {
    this.refuse(`Maximum allowed quantity ${inTheCart ? 'in the cart ' : ''}is ${most} only`);
    // a browser brings the field back into view as soon as the event of the keystroke is over
    if (!staysInPlace) setTimeout(() => window.scrollTo(0, 0));
  }

  /** Tells of the limit in the checkout's words. */
  apologise(): void {
    this.refuse(`Sorry, you can not add more than ${this.max} items.`);
  }

  private refuse(message: string): void {
    // a phone's keys may cover the message, and the next digit would lead back to the field
    const field = document.activeElement?.closest('app-stepper input');
    field?.closest<HTMLElement>('app-stepper')?.focus({ preventScroll: true });
    this.alerts.error(message, briefly);
  }
}
