import { ApplicationConfig, inject, provideAppInitializer, provideCheckNoChangesConfig } from '@angular/core';
import {
  Router,
  UrlSerializer,
  provideRouter,
  withComponentInputBinding,
  withDisabledInitialNavigation,
  withHashLocation,
  withInMemoryScrolling,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { routesFor } from './app-routing';
import { pageFailed } from './core/navigation/failed-page';
import { fetchFirstPage } from './core/navigation/first-page';
import { SpellingUrlSerializer } from './core/navigation/spelling-url-serializer';
import { Store } from './core/shop/store';
import { PageFrame } from './frame/page-frame';
import { WindowWidth } from './ui/window-width';

export const appConfig: ApplicationConfig = {
  providers: [
    // A development build reports NG0100 when a view shows something else than its state; journeys fail on that.
    // In a production build this provides nothing.
    provideCheckNoChangesConfig({ exhaustive: true, interval: 100 }),
    provideRouter(
      [],
      withHashLocation(),
      // AppComponent starts it
      withDisabledInitialNavigation(),
      withComponentInputBinding(),
      withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      withRouterConfig({ resolveNavigationPromiseOnError: true }),
      withNavigationErrorHandler(pageFailed),
    ),
    { provide: UrlSerializer, useClass: SpellingUrlSerializer },
    provideAppInitializer(() => inject(Router).resetConfig(routesFor(inject(Store).environment.orgId))),
    provideAppInitializer(fetchFirstPage),
    // measured once, before there is a page that it would lay out
    provideAppInitializer(() => void inject(WindowWidth)),
    provideAppInitializer(() => inject(PageFrame).loadHeader()),
  ],
};
