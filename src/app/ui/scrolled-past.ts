import { Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/** Whether the page is scrolled down by more than so many pixels. To be called in an injection context. */
export function scrolledPast(pixels: number): Signal<boolean> {
  const past = signal(window.scrollY > pixels);
  fromEvent(window, 'scroll')
    .pipe(takeUntilDestroyed())
    .subscribe(() => past.set(window.scrollY > pixels));
  return past;
}
