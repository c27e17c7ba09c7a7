/*
 * Chooses the route for a product by shop and by where the press came from; the first matching
 * rule wins.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from './store';

@Injectable({ providedIn: 'root' })
export class ProductOpener {
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** Opens a product; the cards of the member directories open the member's page. */
  openProduct(id: number | string, from: 'card' | 'page' = 'page', url: string | null = 'Products'): Promise<boolean> {
    // This shop takes the id as a query parameter, from cards too. Only here is `url` used; the
    // other routes ignore it.
    if (this.store.is('Marvolt Cosmetics')) return this.router.navigate(['/product-details'], { queryParams: { url, id } });
    if (from === 'card' && this.store.is('Quelmar', 'Umbrel')) return this.router.navigate(['/company-details1', id]);
    return this.router.navigate(['/product-details', id]);
  }
}
