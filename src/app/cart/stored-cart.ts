import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/app.service';
import { LocalService, storedList } from '../core/local.service';
import { CartItem } from '../core/records';
import { Store } from '../core/store';
import { CartNewService } from './cart-new.service';
import { CartService } from './cart.service';

/** Brings the stored cart back after a start, and hands it on unchanged when a page opens. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly packages = inject(CartNewService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** Must run before the first page opens: a page that saves the cart would else save an empty one. */
  restore(): void {
    if (this.store.is('Quirrel')) return this.resaveCart();
    this.app.cartProducts.results = storedList<CartItem>(this.storage.get('cart')) ?? [];
    this.app.totalCartItems = this.cart.totalCartItems();
    this.cart.calculateSubTotal();
    this.cart.updateCartDetails();
  }

  /** Stores, counts and sends the cart as it is. */
  resaveCart(): void {
    if (!this.store.is('Quirrel')) return this.cart.updateCartItem(this.app.cartProducts.results);
    const lines = this.packages.getCartItems();
    if (lines) this.packages.updateToCart(lines);
  }
}
