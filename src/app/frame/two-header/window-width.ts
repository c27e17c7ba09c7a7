/*
 * Turns two min-width media queries into signals that hold the current match from the start and
 * follow each later change.
 */
import { Injectable, Signal, signal } from '@angular/core';

/** The window widths at which headers change their form. */
@Injectable({ providedIn: 'root' })
export class WindowWidth {
  readonly from1100 = atLeast(1100);
  readonly from1200 = atLeast(1200);
}

function atLeast(pixels: number): Signal<boolean> {
  const query = matchMedia(`(min-width: ${pixels}px)`);
  const matches = signal(query.matches);
  // The listener is never removed, which fits signals of a root service.
  query.addEventListener('change', () => matches.set(query.matches));
  return matches;
}
