import { Directive, ElementRef, inject, input } from '@angular/core';
import { clearWindow } from '../../../ui/window-edges';

/**
 * Shows a bubble (`popover.scss`) at a button while the pointer or the focus is on it. Where a tap does nothing else, it
 * shows and hides the bubble too.
 */
@Directive({
  selector: 'button[appPopover]',
  host: {
    '(pointerenter)': "$event.pointerType === 'mouse' && show()",
    '(pointerleave)': "$event.pointerType === 'mouse' && hide()",
    '(focus)': "host.matches(':focus-visible') && show()",
    '(blur)': 'hide()',
    // the pointer opens it without the focus
    '(document:keydown.escape)': 'escaped($event)',
    '(click)': 'press($event)',
  },
})
export class PopoverDirective {
  readonly bubble = input.required<HTMLElement | undefined>({ alias: 'appPopover' });
  readonly tapToggles = input(true);

  protected readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected show(): void {
    const bubble = this.bubble();
    if (!bubble?.hidden) return;
    const place = this.host.getBoundingClientRect();
    bubble.hidden = false;
    // Before Chrome 114, Safari 17 and Firefox 125 there are no pop-overs: it is a fixed box there.
    // eslint-disable-next-line no-restricted-properties
    if ('showPopover' in HTMLElement.prototype) bubble.showPopover();
    window.addEventListener('scroll', () => this.hide(), { once: true, passive: true });
    const clear = clearWindow();
    const left = Math.min(place.left, clear.right - bubble.offsetWidth - 8);
    const above = place.top - bubble.offsetHeight - 6;
    bubble.style.left = `${Math.max(clear.left + 8, left)}px`;
    bubble.style.top = `${above > clear.top + 8 ? above : place.bottom + 6}px`;
  }

  protected hide(): void {
    const bubble = this.bubble();
    if (!bubble || bubble.hidden) return;
    if ('hidePopover' in HTMLElement.prototype) bubble.hidePopover();
    bubble.hidden = true;
  }

  protected escaped(event: Event): void {
    if (this.bubble()?.hidden === false) event.preventDefault();
    this.hide();
  }

  protected press(event: Event): void {
    if (!this.tapToggles() || (event as PointerEvent).pointerType === 'mouse') return;
    if (this.bubble()?.hidden) this.show();
    else this.hide();
  }
}
