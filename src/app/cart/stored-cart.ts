import { Injectable, inject } from '@angular/core';
import { Store } from '../core/shop/store';
import { CartNewService } from './cart-new.service';
import { CartService } from './cart.service';

/** Hands the stored cart, whichever kind the shop has, to the service that keeps this kind. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly cart = inject(CartService);
  private readonly packages = inject(CartNewService);
  private readonly store = inject(Store);

  /** At the start the cart service gets a copy of what the last visit has left. */
  restore(): void {
    if (this.store.has('packageCart')) this.resaveCart();
    else this.cart.updateCartDetails();
  }

  /** Ends when the cart service has answered, or has failed to. */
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
