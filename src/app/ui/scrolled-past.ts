import { Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/** Whether the page is scrolled down by more than so many pixels. To be called in an injection context. */
export function scrolledPast(pixels: number): Signal<boolean> {
  const past = signal(false);
  const look = () => past.set(window.scrollY > pixels);
  // asked at once, the window would lay out a page that is still being drawn
  requestAnimationFrame(look);
  fromEvent(window, 'scroll').pipe(takeUntilDestroyed()).subscribe(look);
  return past;
}
