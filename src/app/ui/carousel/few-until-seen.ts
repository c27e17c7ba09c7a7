import { DestroyRef, ElementRef, Signal, computed, inject, signal } from '@angular/core';

/**
 * The first slides of a long strip, and all of them once the calling component has come into view: a page that opens
 * draws nothing that the customer may never scroll to. To be called in an injection context.
 */
export function fewUntilSeen<T>(slides: () => readonly T[]): Signal<readonly T[]> {
  // one more than a strip has in view
  const few = matchMedia('(max-width: 600px)').matches ? 3 : 5;
  const seen = signal(false);
  const observer = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
    seen.set(true);
    observer.disconnect();
  });
  observer.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
  inject(DestroyRef).onDestroy(() => observer.disconnect());
  return computed(() => (seen() ? slides() : slides().slice(0, few)));
}
