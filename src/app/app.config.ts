import { ApplicationConfig, inject, provideAppInitializer, provideCheckNoChangesConfig } from '@angular/core';
import {
  Router,
  provideRouter,
  withComponentInputBinding,
  withHashLocation,
  withInMemoryScrolling,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { routeTable, routesFor } from './app-routing';
import { pageFailed } from './core/navigation/failed-page';
import { fetchFirstPage } from './core/navigation/first-page';
import { Store } from './core/shop/store';
import { PageFrame } from './frame/page-frame';

export const appConfig: ApplicationConfig = {
  providers: [
    // A development build reports NG0100 when a view shows something else than its state; journeys fail on that.
    // In a production build this provides nothing.
    provideCheckNoChangesConfig({ exhaustive: true, interval: 100 }),
    provideRouter(
      routeTable,
      withHashLocation(),
      withComponentInputBinding(),
      withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      withRouterConfig({ resolveNavigationPromiseOnError: true }),
      withNavigationErrorHandler(pageFailed),
    ),
    provideAppInitializer(() => inject(Router).resetConfig(routesFor(inject(Store).environment.orgId))),
    provideAppInitializer(fetchFirstPage),
    provideAppInitializer(() => inject(PageFrame).loadHeader()),
  ],
};
