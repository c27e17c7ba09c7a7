/*
 * Answers the router with true when the locally kept cart has items, and otherwise with a UrlTree
 * that sends the customer to the product page.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router, UrlTree } from '@angular/router';
import { CheckoutLocalStorageService } from '../storage/checkout-local-storage.service';
import { LocalService } from '../storage/local.service';

/**
 * In milliseconds, to add to `Date.now()`: 24 minutes, or 1,440,000.
 */
const checkoutLength = 24 * 60 * 1000;

/** Lets into the checkout only with something in the cart. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class CheckoutGuard implements CanActivate {
  private readonly storage = inject(LocalService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly router = inject(Router);

  canActivate(): boolean | UrlTree {
    this.storage.set('InCheckout', 'true');
    this.storage.set('session_expiry', String(Date.now() + checkoutLength));
    // A missing list counts like an empty one.
    return this.records.getLocalCartItems()?.length ? true : this.router.parseUrl('/product');
  }
}
