/*
 * Serves `product`: the component is loaded on demand, and the resolver supplies the shop's blocks
 * for its `blocks` input.
 */
import { Routes } from '@angular/router';
import { blocksFor } from '../../core/shop/shop-blocks';
import { simpleListBlocks } from './shops';

export const simpleListRoutes: Routes = [
  {
    path: 'product',
    loadComponent: async () => (await import('./product-list.component')).ProductListComponent,
    resolve: { blocks: blocksFor(simpleListBlocks) },
  },
];
