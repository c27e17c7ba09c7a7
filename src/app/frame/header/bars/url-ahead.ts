import { Location } from '@angular/common';
import { Signal, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationCancel, NavigationError, NavigationStart, Router } from '@angular/router';

/** The URL of the page that is being opened, else of the open one. For use where `inject` is allowed. */
export function urlAhead(): Signal<string | undefined> {
  const router = inject(Router);
  // the router says "/" before any page has opened, too
  const openUrl = () => (router.lastSuccessfulNavigation() ? router.url : undefined);
  // the header of a page that follows one without a header is created while the router is still opening the page
  const ahead = router.currentNavigation();
  // and that of the first page before that
  const first = inject(Location).path() || '/';
  const url = signal<string | undefined>(ahead ? router.serializeUrl(ahead.extractedUrl) : (openUrl() ?? first));
  router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
    if (event instanceof NavigationStart) url.set(event.url);
    // the other page did not open
    if (event instanceof NavigationError || event instanceof NavigationCancel) url.set(openUrl());
  });
  return url;
}
