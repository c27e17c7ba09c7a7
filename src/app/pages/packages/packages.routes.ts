/*
 * Maps an empty path to the menu and another to the cart page, each fetched only when its route is
 * opened.
 */
import { Routes } from '@angular/router';

export const packageMenuRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./menu/menu.component')).ProductListCustomizeComponent },
];

export const packageCartRoutes: Routes = [
  { path: '', loadComponent: async () => (await import('./cart/cart-new.component')).CartNewComponent },
];
