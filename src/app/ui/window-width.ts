import { DestroyRef, Injectable, Signal, inject, signal } from '@angular/core';

/** Whether the window is at most so many pixels wide, now and later. To be called in an injection context. */
export function windowUpTo(pixels: number): Signal<boolean> {
  return mediaMatches(`(max-width: ${pixels}px)`);
}

/** Whether a media query matches, now and later. To be called in an injection context. */
export function mediaMatches(media: string): Signal<boolean> {
  const query = matchMedia(media);
  const matches = signal(query.matches);
  const follow = () => matches.set(query.matches);
  query.addEventListener('change', follow);
  inject(DestroyRef).onDestroy(() => query.removeEventListener('change', follow));
  return matches;
}

/** The window's width in pixels. Reading it forces a layout of the page, so it is read once for all. */
@Injectable({ providedIn: 'root' })
export class WindowWidth {
  private readonly measured = signal(window.innerWidth);
  readonly pixels = this.measured.asReadonly();

  constructor() {
    const measure = () => this.measured.set(window.innerWidth);
    window.addEventListener('resize', measure);
    inject(DestroyRef).onDestroy(() => window.removeEventListener('resize', measure));
  }
}
