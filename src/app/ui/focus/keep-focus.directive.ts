import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { focusHolder, focusSuccessor, isLost } from '../../core/navigation/focus-successor';

/**
 * When the control that has the focus is replaced by another one inside this element, as an add button is by its
 * stepper, the focus goes there. A stepper takes it as a whole, so that a key pressed twice changes no quantity.
 */
@Directive({
  selector: '[appKeepFocus]',
  host: { '(focusin)': 'watch($event.target)', '(focusout)': 'leave($event.target)' },
})
export class KeepFocusDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = new MutationObserver(() => this.handOn());
  private focused?: Node;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.forget());
  }

  protected watch(control: EventTarget | null): void {
    this.focused = control as Node;
    this.changes.observe(this.host, { childList: true, subtree: true });
  }

  /** Chrome (156, too) fires `focusout` also for a control that is just being removed: that one stays remembered. */
  protected leave(control: EventTarget | null): void {
    queueMicrotask(() => {
      if (this.focused === control && this.focused?.isConnected && !this.cover()) this.forget();
    });
  }

  private handOn(): void {
    if (!this.focused || this.focused.isConnected) return;
    const cover = this.cover();
    if (cover) return cover.addEventListener('close', () => this.handOn(), { once: true });
    this.forget();
    if (!isLost(focusHolder())) return;
    const successor =
      this.host.querySelector<HTMLElement>('app-stepper') ??
      this.host.querySelector<HTMLElement>('button:enabled, a[href], [tabindex]');
    focusSuccessor(successor, { preventScroll: true });
  }

  /** An open dialog has the focus for now. When it closes, the control that had it before may be gone. */
  private cover(): Element | undefined {
    return Array.from(document.querySelectorAll('dialog[open]')).find((dialog) => !dialog.contains(this.host));
  }

  private forget(): void {
    this.focused = undefined;
    this.changes.disconnect();
  }
}
