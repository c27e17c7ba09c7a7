import { Injectable, inject } from '@angular/core';
import { Store } from '../core/shop/store';
import { CartNewService } from './cart-new.service';
import { CartService } from './cart.service';

/** The stored cart, for callers that need not know whether the shop sells products or packages. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly cart = inject(CartService);
  private readonly packages = inject(CartNewService);
  private readonly store = inject(Store);

  /** Sends the cart of the last visit to the cart service. Called when the app starts. */
  restore(): void {
    if (this.store.has('packageCart')) this.resaveCart();
    else this.cart.updateCartDetails();
  }

  /** Resolves when the cart service has answered or the request has failed. */
  sendCopy(): Promise<void> {
    return this.store.has('packageCart') ? this.packages.sendCopy() : this.cart.sendCopy();
  }

  /** Stores and sends the stored cart as it is. */
  resaveCart(): void {
    if (!this.store.has('packageCart')) return this.cart.updateCartItem(this.cart.lines());
    const lines = this.packages.getCartItems();
    if (lines) this.packages.updateToCart(lines);
  }
}
