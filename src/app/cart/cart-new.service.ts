import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { EventBus } from '../core/messages/event-bus';
import { packagesIn, packagesSubTotal } from '../core/records/cart-sums';
import { packageItemShape } from '../core/records/record-shapes';
import { PackageCartItem } from '../core/records/records';
import { CartStorage } from './cart-storage';

export interface CartData {
  type: 'cartData';
  value: readonly PackageCartItem[];
}

/**
 * The package cart: what `CartService` is for products, this is for Quirrel's packages, under the same storage key.
 * It publishes every change as an event bus, but nobody subscribes: views follow `AppService.cartPackages`.
 */
@Injectable({ providedIn: 'root' })
export class CartNewService extends EventBus<CartData> {
  private readonly app = inject(AppService);
  private readonly stored = inject(CartStorage);

  updateToCart(lines: readonly PackageCartItem[]): void {
    this.stored.write(lines);
    this.updateAdminFormEvent({ type: 'cartData', value: lines });
    this.updateAPICartDetails();
  }

  getCartItems(): readonly PackageCartItem[] | undefined {
    return this.stored.read(packageItemShape);
  }

  updateAPICartDetails(): void {
    void this.sendCopy();
  }

  /** Unlike `CartService.sendCopy` it tells the customer of no refusal, and sends an empty cart too. */
  async sendCopy(): Promise<void> {
    const lines = this.getCartItems();
    if (!lines) return;
    const quantity = packagesIn(lines);
    const cart_creation = this.stored.copyOf(lines, quantity, this.findTotalAmount(lines));
    if (cart_creation)
      await this.app.sendCartDetails(this.app.envelope({ payload: { cart_creation } })).catch(() => undefined);
  }

  findTotalAmount(lines: readonly PackageCartItem[]): number {
    return packagesSubTotal(lines);
  }
}
