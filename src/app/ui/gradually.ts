import { InjectionToken, Signal, computed, effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';

/** Set when the customer wants to go to a section, which may not be drawn yet: every list is then drawn whole. */
export const drawAtOnce = new InjectionToken('drawAtOnce', { factory: () => signal(false) });

/**
 * The first items of a list, and after each frame some more: drawn all at once, the page that the app starts on would
 * keep a phone from answering. Later pages are drawn whole, so that Back finds its place. For use where `inject` is allowed.
 */
export function gradually<T>(items: () => readonly T[], first: () => number, step: number): Signal<readonly T[]> {
  const router = inject(Router);
  const starting = (router.currentNavigation() ?? router.lastSuccessfulNavigation())?.id === 1;
  const atOnce = inject(drawAtOnce);
  const more = signal(starting ? 0 : Infinity);
  const count = computed(() => (atOnce() ? Infinity : first() + more()));
  if (starting) {
    effect((onCleanup) => {
      if (count() >= items().length) return;
      let timer: number | undefined;
      const frame = requestAnimationFrame(() => (timer = window.setTimeout(() => more.update((n) => n + step))));
      onCleanup(() => {
        cancelAnimationFrame(frame);
        clearTimeout(timer);
      });
    });
  }
  return computed(() => (count() < items().length ? items().slice(0, count()) : items()));
}
