import { Injectable, inject } from '@angular/core';
import { AlertService } from '../core/alert.service';
import { LocalService, storedList } from '../core/local.service';

/** Where the cart lies between two visits: lines of products, or Quirrel's packages. */
@Injectable({ providedIn: 'root' })
export class CartStorage {
  private readonly alerts = inject(AlertService);
  private readonly storage = inject(LocalService);
  private told = false;

  /** Nothing when no cart is stored, or none that can be read. */
  read<Line>(): Line[] | undefined {
    return storedList(this.storage.get('cart'));
  }

  write(lines: readonly unknown[]): void {
    if (this.storage.set('cart', JSON.stringify(lines)) || !lines.length || this.told) return;
    this.told = true;
    this.alerts.info('Your browser does not let us keep your cart. It lasts until you close or reload this page.', { keepAfterRouteChange: true });
  }
}
