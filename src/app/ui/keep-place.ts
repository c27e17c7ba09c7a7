import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart, Router, Scroll } from '@angular/router';
import { debounceTime, filter, fromEvent, merge } from 'rxjs';
import { HistoryEntry } from '../core/navigation/history-entry';
import { SectionScroll } from './section-scroll';

/**
 * Takes the customer back to the place in a long list after a reload, and with Back after one: the router remembers
 * places only until then. For use where `inject` is allowed.
 */
export function keepPlace(): void {
  const entry = inject(HistoryEntry);
  const events = inject(Router).events.pipe(takeUntilDestroyed());
  const scroll = inject(SectionScroll);

  const atRest = fromEvent(window, 'scroll', { passive: true }).pipe(debounceTime(150), takeUntilDestroyed());
  merge(atRest, events.pipe(filter((event) => event instanceof NavigationStart))).subscribe(() => {
    // on the way to a place the page may still be too short for it
    if (!scroll.following()) entry.keep({ place: [scrollX, scrollY] });
  });
  events.subscribe((event) => {
    if (!(event instanceof Scroll && event.routerEvent instanceof NavigationEnd)) return;
    const place = entry.kept()['place'] as [number, number] | undefined;
    if (place) scroll.backTo(place);
  });
}
