/*
 * Chooses the about-us blocks by shop before the component is created, and imports each shop's
 * list only on demand.
 */
import { Routes } from '@angular/router';
import { Blocks, blocksFor } from '../../core/shop/shop-blocks';

const blocks = blocksFor<Blocks>({
  Dunmerrow: () => import('./shops/dunmerrow'),
  Trelmont: () => import('./shops/trelmont'),
  Trombey: () => import('./shops/trombey'),
  Yestrum: () => import('./shops/yestrum'),
  others: () => import('./shops/others'),
});

/**
 * The key `blocks` must match the component's required input of that name.
 */
export const aboutUsRoutes: Routes = [
  { path: '', loadComponent: () => import('./about-us.component'), resolve: { blocks } },
];

export const pomberlinAboutUsRoutes: Routes = [
  { path: '', loadComponent: () => import('./shops/pomberlin/pomberlin-about-us.component') },
];
