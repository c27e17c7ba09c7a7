import { ElementRef, Signal, inject, signal } from '@angular/core';

/**
 * Width to height of the pictures inside the calling component that have come, by the URL that they were given. To be
 * called in an injection context.
 */
export function pictureRatios(): Signal<ReadonlyMap<string, number>> {
  const ratios = signal<ReadonlyMap<string, number>>(new Map());
  const measure = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || !target.naturalHeight) return;
    const [src, ratio] = [target.getAttribute('src') ?? '', target.naturalWidth / target.naturalHeight];
    if (ratios().get(src) !== ratio) ratios.update((before) => new Map(before).set(src, ratio));
  };
  // a picture's load event does not bubble
  inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('load', measure, true);
  return ratios.asReadonly();
}
