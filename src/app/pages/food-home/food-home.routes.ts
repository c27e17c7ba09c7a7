/*
 * Maps the empty path to the lazily loaded home page and resolves `blocks`, the name of that
 * component's required input.
 */
import { Routes } from '@angular/router';
import { blocksFor } from '../../core/shop/shop-blocks';
import { foodHomeBlocks } from './shops';

export const foodHomeRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: async () => (await import('./home.component')).HomeComponent,
    resolve: { blocks: blocksFor(foodHomeBlocks) },
  },
];
