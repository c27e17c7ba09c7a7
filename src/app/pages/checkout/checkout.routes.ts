/*
 * Loads the checkout page's code only when its route is opened.
 */
import { Routes } from '@angular/router';

export const checkoutRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./checkout-new.component')).CheckoutNewComponent },
];
