import { Injectable, inject } from '@angular/core';
import { AlertService } from '../core/messages/alert.service';
import { LocalService, storedList } from '../core/storage/local.service';
import { CartCreation } from '../core/records/records';
import { Shape } from '../core/records/shapes';

/** Reads and writes the stored cart: lines of products, or Quirrel's packages. */
@Injectable({ providedIn: 'root' })
export class CartStorage {
  private readonly alerts = inject(AlertService);
  private readonly storage = inject(LocalService);
  private told = false;

  /** Nothing when no cart is stored, or none that can be read. */
  read<Line>(shape: Shape<Line>): readonly Line[] | undefined {
    return storedList(this.storage.get('cart'), shape);
  }

  /** The copy for the cart service, which keeps it under the browsing session: nothing without one. */
  copyOf(products: CartCreation['products'], total_quantity: number, sub_total: number): CartCreation | undefined {
    const session_id = this.storage.get('session_id');
    if (!session_id) return undefined;
    const userId = this.storage.text('UserId') ?? '';
    return { products, session_id, status: 'active', total_quantity, total_items: products.length, sub_total, userId };
  }

  write(lines: readonly unknown[]): void {
    if (this.storage.set('cart', JSON.stringify(lines)) || !lines.length || this.told) return;
    this.told = true;
    this.alerts.info('Your browser does not let us keep your cart. It lasts until you close or reload this page.', {
      keepAfterRouteChange: true,
    });
  }
}
