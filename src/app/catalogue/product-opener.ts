/*
 * Turns a product id into the address of its page, which `openProduct` navigates to and `urlOf`
 * hands out without navigating.
 */
import { Injectable, inject } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { Store } from '../core/shop/store';

@Injectable({ providedIn: 'root' })
export class ProductOpener {
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** Opens a product; the cards of the member directories open the member's page. */
  openProduct(id: number | string, from: 'card' | 'page' = 'page', url: string | null = 'Products'): Promise<boolean> {
    return this.router.navigateByUrl(this.urlOf(id, from, url));
  }

  urlOf(id: number | string, from: 'card' | 'page' = 'page', url: string | null = 'Products'): UrlTree {
    // Tested first, so `from` has no effect in this shop. This is also the only route that carries
    // `url`.
    if (this.store.is('Marvolt Cosmetics'))
      return this.router.createUrlTree(['/product-details'], { queryParams: { url, id } });
    // From a card id 7 gives /company-details1/7, from a page /product-details/7.
    if (from === 'card' && this.store.has('memberDirectory'))
      return this.router.createUrlTree(['/company-details1', id]);
    return this.router.createUrlTree(['/product-details', id]);
  }
}
