import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/**
 * The bar that stays at the top of the window. Its height differs by shop and width, so it is measured: the style rules
 * that keep things out from under it read `--header-height`.
 */
@Directive({ selector: 'header[appHeaderBar]', host: { class: 'header-bar' } })
export class HeaderBarDirective {
  constructor() {
    if (typeof ResizeObserver === 'undefined') return;
    const bar = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const { style } = document.documentElement;
    const sizes = new ResizeObserver(() => {
      const stays = getComputedStyle(bar).position === 'sticky';
      style.setProperty('--header-height', `calc(env(safe-area-inset-top) + ${stays ? bar.offsetHeight : 0}px)`);
    });
    sizes.observe(bar);
    inject(DestroyRef).onDestroy(() => {
      sizes.disconnect();
      style.removeProperty('--header-height');
    });
  }
}
