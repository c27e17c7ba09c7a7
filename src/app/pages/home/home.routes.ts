/*
 * Loads the home page's component on demand and resolves the shop's blocks before the route opens.
 */
import { Routes } from '@angular/router';
import { blocksFor } from '../../core/shop/shop-blocks';
import { homeBlocks } from './shops';

export const homeRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: async () => (await import('./home-two.component')).HomeTwoComponent,
    resolve: { blocks: blocksFor(homeBlocks) },
  },
];
