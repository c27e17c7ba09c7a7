import { DestroyRef, Signal, inject, signal } from '@angular/core';

/** Whether the window is at most so many pixels wide, now and later. For use where `inject` is allowed. */
export function windowUpTo(pixels: number): Signal<boolean> {
  const query = matchMedia(`(max-width: ${pixels}px)`);
  const matches = signal(query.matches);
  const follow = () => matches.set(query.matches);
  query.addEventListener('change', follow);
  inject(DestroyRef).onDestroy(() => query.removeEventListener('change', follow));
  return matches;
}
