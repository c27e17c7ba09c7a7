import { Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationCancel, NavigationError, NavigationStart, Router } from '@angular/router';

/** The URL of the page that is on its way, else of the open one; nothing before that. For use where `inject` is allowed. */
export function urlAhead(): Signal<string | undefined> {
  const router = inject(Router);
  // the router says "/" before any page has opened, too
  const openUrl = () => (router.lastSuccessfulNavigation() ? router.url : undefined);
  // a header that comes back with a page is created before the router has arrived there
  const ahead = router.currentNavigation();
  const url = signal(ahead ? router.serializeUrl(ahead.extractedUrl) : openUrl());
  router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
    if (event instanceof NavigationStart) url.set(event.url);
    // the page that was asked for does not open
    if (event instanceof NavigationError || event instanceof NavigationCancel) url.set(openUrl());
  });
  return url;
}
