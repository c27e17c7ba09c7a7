import { Directive, ElementRef, booleanAttribute, effect, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoaderService } from '../core/messages/loader.service';
import { clearWindow } from '../ui/window-edges';

/**
 * An entry of the header with something that drops down from it. It closes on Escape, on a press elsewhere, when the
 * focus moves on and when the customer goes back or forward. With `hover` it opens while the pointer rests on it or the
 * keyboard's focus is in it.
 */
@Directive({
  selector: '[appPopUp]',
  exportAs: 'popUp',
  host: {
    '(pointerenter)': 'rests($event)',
    '(pointerleave)': 'leaves($event)',
    '(focusin)': 'focused($event)',
    '(focusout)': 'blurred($event)',
    '(keydown.escape)': 'escaped($event)',
    '(document:keydown.escape)': 'escapedElsewhere($event)',
    '(document:pointerdown)': 'pressed($event)',
    '(window:popstate)': 'close()',
  },
})
export class PopUpDirective {
  readonly hover = input(false, { transform: booleanAttribute });
  readonly isOpen = signal(false);

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private returning = false;
  /** The loader of a page has taken the focus from a field in it or from its button, and will give it back. */
  private interrupted = false;

  constructor() {
    // once the loader has given the focus back
    inject(LoaderService)
      .complete.pipe(takeUntilDestroyed())
      .subscribe(() => queueMicrotask(() => this.resume()));
    effect((onCleanup) => {
      if (this.isOpen()) onCleanup(this.keepInWindow());
    });
  }

  open(): void {
    this.isOpen.set(true);
  }

  close(): void {
    this.isOpen.set(false);
  }

  toggle(): void {
    this.isOpen.update((open) => !open);
  }

  protected rests({ pointerType }: PointerEvent): void {
    if (this.hover() && pointerType === 'mouse') this.open();
  }

  /** Whoever is typing in it keeps it. */
  protected leaves({ pointerType }: PointerEvent): void {
    const typing = this.interrupted || this.element.querySelector(':focus-visible');
    if (this.hover() && pointerType === 'mouse' && !typing) this.close();
  }

  protected focused({ target, relatedTarget }: FocusEvent): void {
    // a dialog that closes, such as the search of a phone, gives the focus back to what has opened it
    const returned = (relatedTarget as Element | null)?.closest('dialog')?.contains(target as Node) === false;
    if (this.hover() && !this.returning && !returned && (target as HTMLElement).matches(':focus-visible')) this.open();
  }

  protected blurred({ target, relatedTarget }: FocusEvent): void {
    const inUse = (target as Element).matches('input, [aria-expanded="true"]');
    this.interrupted = inUse && !!(relatedTarget as Element | null)?.closest('app-loader');
    if (relatedTarget && !this.interrupted && !this.element.contains(relatedTarget as Node)) this.close();
  }

  /** With large letters, in a wrapped menu or with many entries, what drops down would stick out. Its content may come later. */
  private keepInWindow(): () => void {
    const box = this.element.querySelector<HTMLElement>('.header-pop-up');
    if (!box || typeof ResizeObserver === 'undefined') return () => undefined;
    const sizes = new ResizeObserver(() => {
      box.style.translate = '';
      const { left, right, top } = box.getBoundingClientRect();
      // the header may stay in place, so that nobody could scroll to what lies below the window
      box.style.maxHeight = `max(12rem, 100dvh - ${Math.max(0, top)}px - env(safe-area-inset-bottom) - 0.5rem)`;
      const clear = clearWindow();
      const shift = Math.max(clear.left - left, Math.min(0, clear.right - right));
      if (shift) box.style.translate = `${shift}px`;
    });
    sizes.observe(box);
    // the window, as when a tablet is turned
    sizes.observe(document.documentElement);
    return () => sizes.disconnect();
  }

  /** The pointer may have left it while the loader lay above. */
  private resume(): void {
    if (!this.interrupted) return;
    this.interrupted = false;
    if (this.hover() && !this.element.matches(':hover') && !this.element.querySelector(':focus-visible')) this.close();
  }

  protected escaped(event: Event): void {
    if (!this.isOpen() || event.defaultPrevented) return;
    event.preventDefault();
    this.close();
    this.returning = true;
    this.element.querySelector<HTMLElement>('a, button')?.focus();
    this.returning = false;
  }

  /** The pointer holds it open while the focus is anywhere else, and stays there. */
  protected escapedElsewhere(event: Event): void {
    if (!this.isOpen() || event.defaultPrevented) return;
    event.preventDefault();
    this.close();
  }

  protected pressed({ target }: Event): void {
    if (this.isOpen() && !this.element.contains(target as Node)) this.close();
  }
}
