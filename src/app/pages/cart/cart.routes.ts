import { inject } from '@angular/core';
import { CanActivateFn, Router, Routes } from '@angular/router';
import { cartUrl } from '../../cart/cart-url';
import { blocksFor } from '../../core/shop/shop-blocks';
import { Store } from '../../core/shop/store';
import { cartBlocks } from './shops';

/** A cart of packages has a page of its own. This one would show it as empty. */
const holdsProducts: CanActivateFn = () => {
  const url = cartUrl(inject(Store));
  return url === '/cart' || inject(Router).parseUrl(url);
};

export const cartRoutes: Routes = [
  {
    path: '',
    canActivate: [holdsProducts],
    loadComponent: async () => (await import('./cart-page.component')).CartPageComponent,
    resolve: { blocks: blocksFor(cartBlocks) },
  },
];
