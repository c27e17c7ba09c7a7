/*
 * Guards the account and wishlist pages with `needsCustomer` and loads their components on demand.
 */
import { Routes } from '@angular/router';
import { needsCustomer } from '../../customer/account-holder';

export const accountRoutes: Routes = [
  {
    path: '',
    canActivate: [needsCustomer],
    loadComponent: async () => (await import('./my-account.component')).MyAccountComponent,
  },
];

/**
 * Both paths share one definition, so the guard holds with and without an id.
 */
export const wishlistRoutes: Routes = ['wishlist', 'wishlist/:id'].map((path) => ({
  path,
  canActivate: [needsCustomer],
  loadComponent: async () => (await import('./wishlist.component')).WishlistComponent,
}));
