import { DestroyRef, ElementRef, Signal, computed, effect, inject, linkedSignal, signal } from '@angular/core';
import { afterFrame } from '../gradually';
import { WindowWidth } from '../window-width';
import { SliderOption, slidesInView } from './slider-options';

interface LongStrip {
  count: () => number;
  options: () => SliderOption;
  /** The position of the first slide in view. */
  first: () => number;
  /** The position of the slide with the most words. If it came later, what stands below the strip would move. */
  longest?: () => number | undefined;
  /** Slides near the first one come before the customer does: their words alone do not tell which is the tallest. */
  ahead?: () => boolean;
}

/** The position of the item with the longest text. */
export function longestOf<T>(items: readonly T[], text: (item: T) => string): number {
  const lengths = items.map((item) => text(item).length);
  return lengths.indexOf(Math.max(...lengths));
}

/** So many slides from the first one in view on are drawn. */
const ready = 12;
/** So many of them after each frame: on a phone, a card takes up to 20 ms. */
const step = 2;

/**
 * The positions of the slides that are to be drawn, of a strip that may have hundreds: those in view, and once the
 * calling component has come into the window, one after the other those that the customer can soon reach. The others
 * are empty, so that the strip has its length from the start. To be called in an injection context.
 */
export function drawnSlides({ count, options, first, longest, ahead }: LongStrip): Signal<ReadonlySet<number>> {
  const width = inject(WindowWidth).pixels;
  const inView = computed(() => slidesInView(options().items, width()));
  const seen = signal(false);
  const observer = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
    seen.set(true);
    observer.disconnect();
  });
  observer.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
  inject(DestroyRef).onDestroy(() => observer.disconnect());

  /** The positions of neighbours, counted from the first slide in view: a strip can go round. */
  const slides = (from: number, to: number) =>
    Array.from({ length: Math.min(to - from, count()) }, (_, at) => (first() + from + at + count()) % count());
  const reached = linkedSignal<number, ReadonlySet<number>>({ source: count, computation: () => new Set() });
  const drawn = computed(() => new Set([...reached(), ...slides(0, inView()), longest?.() ?? 0]));
  const missing = computed(() => {
    const before = Math.min(inView(), count());
    return seen() || ahead?.()
      ? [...slides(-before, 0), ...slides(0, ready)].filter((position) => !drawn().has(position))
      : [];
  });
  effect((onCleanup) => {
    const next = missing().slice(0, step);
    if (next.length) onCleanup(afterFrame(() => reached.set(new Set([...drawn(), ...next]))));
  });
  return drawn;
}
