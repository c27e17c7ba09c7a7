/*
 * Builds lazily loaded routes; contentRoutes puts its kind into the route data, where the content
 * page reads it.
 */
import { Routes } from '@angular/router';
import type { ContentKind } from './content-rows';

export const contentRoutes = (kind: ContentKind): Routes => [
  { path: '', data: { kind }, loadComponent: () => import('./content-page.component') },
];

export const servicesRoutes: Routes = [{ path: '', loadComponent: () => import('./services.component') }];
