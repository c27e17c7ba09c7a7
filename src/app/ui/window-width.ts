import { DestroyRef, Signal, inject, signal } from '@angular/core';

/** Whether the window is at most so many pixels wide, now and later. For use where `inject` is allowed. */
export function windowUpTo(pixels: number): Signal<boolean> {
  return mediaMatches(`(max-width: ${pixels}px)`);
}

/** The same for any media query. */
export function mediaMatches(media: string): Signal<boolean> {
  const query = matchMedia(media);
  const matches = signal(query.matches);
  const follow = () => matches.set(query.matches);
  query.addEventListener('change', follow);
  inject(DestroyRef).onDestroy(() => query.removeEventListener('change', follow));
  return matches;
}
