/*
 * Lists the order pages, each loaded on demand. The closing map puts the needsCustomer guard on
 * every entry, including any added later.
 */
import { Routes } from '@angular/router';
import { needsCustomer } from '../../customer/account-holder';

export const orderRoutes: Routes = [
  { path: 'my-orders', loadComponent: () => import('./list/my-orders.component') },
  { path: 'my-order-details/:id', loadComponent: () => import('./details/my-order-details.component') },
  { path: 'add-review', loadComponent: () => import('./review/add-review.component') },
].map((route) => ({ ...route, canActivate: [needsCustomer] }));
