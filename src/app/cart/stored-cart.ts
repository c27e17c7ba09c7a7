import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent, merge } from 'rxjs';
import { Store } from '../core/shop/store';
import { CartNewService } from './cart-new.service';
import { CartService } from './cart.service';

/** Keeps this window's cart the one in storage, which every window of the shop shares. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly cart = inject(CartService);
  private readonly packages = inject(CartNewService);
  private readonly store = inject(Store);

  constructor() {
    const elsewhere = fromEvent<StorageEvent>(window, 'storage').pipe(
      filter(({ key }) => key === 'cart' || key === null),
    );
    // A page that comes back from the browser's memory has missed what happened meanwhile.
    const comeBack = fromEvent<PageTransitionEvent>(window, 'pageshow').pipe(filter(({ persisted }) => persisted));
    merge(elsewhere, comeBack)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.show());
  }

  /** Must run before the first page opens, which already shows and sends the cart. */
  restore(): void {
    if (this.store.is('Quirrel')) return this.resaveCart();
    this.cart.updateCartDetails();
  }

  /** Stores, counts and sends the stored cart as it is; the copy in memory may be older. */
  resaveCart(): void {
    if (!this.store.is('Quirrel')) return this.cart.updateCartItem(this.cart.lines());
    const lines = this.packages.getCartItems();
    if (lines) this.packages.updateToCart(lines);
  }

  /** Shows and counts what is stored, without sending it. */
  show(): void {
    if (this.store.is('Quirrel')) this.packages.showStored();
  }
}
