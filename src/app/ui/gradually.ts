import { InjectionToken, Signal, computed, effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';

/** Set when the customer wants to go to a section, which may not be drawn yet: every list is then drawn whole. */
export const drawAtOnce = new InjectionToken('drawAtOnce', { factory: () => signal(false) });

/** How many lists are not drawn whole yet. What stands below the page waits for them, or it would be pushed away. */
export const unfinishedLists = new InjectionToken('unfinishedLists', { factory: () => signal(0) });

/** Does something when the next frame is painted. Returns what cancels it. */
export function afterFrame(work: () => void): () => void {
  let timer: number | undefined;
  const frame = requestAnimationFrame(() => (timer = window.setTimeout(work)));
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

/**
 * The first items of a list, and after each frame some more: drawn all at once, the page that the app starts on would
 * keep a phone from answering. Later pages are drawn whole, so that Back finds its place. A `long` list, which keeps the
 * places of its items free, is drawn whole only after Back. For use where `inject` is allowed.
 */
export function gradually<T>(
  items: () => readonly T[],
  first: () => number,
  step: number,
  long = false,
): Signal<readonly T[]> {
  const router = inject(Router);
  const navigation = router.currentNavigation() ?? router.lastSuccessfulNavigation();
  const slowly = navigation?.id === 1 || (long && navigation?.trigger !== 'popstate');
  const atOnce = inject(drawAtOnce);
  const unfinished = inject(unfinishedLists);
  const more = signal(slowly ? 0 : Infinity);
  const count = computed(() => (atOnce() && !long ? Infinity : first() + more()));
  if (slowly) {
    effect((onCleanup) => {
      if (count() >= items().length) return;
      unfinished.update((lists) => lists + 1);
      const cancel = afterFrame(() => more.update((n) => n + step));
      onCleanup(() => {
        unfinished.update((lists) => lists - 1);
        cancel();
      });
    });
  }
  return computed(() => (count() < items().length ? items().slice(0, count()) : items()));
}
