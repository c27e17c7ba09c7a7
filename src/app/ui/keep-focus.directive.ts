import { Directive, ElementRef, afterEveryRender, inject, input } from '@angular/core';

/**
 * When the control that has the focus goes, as a cart line does under its own remove button, the focus stays nearby
 * instead of falling back to the top of the page.
 */
@Directive({ selector: '[appKeepFocus]', host: { '(focusin)': 'remember($event)' } })
export class KeepFocusDirective {
  /** Selects one control a row; that of the row which moves up takes the focus. Without rows the first control does. */
  readonly appKeepFocus = input.required<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private held?: { control: Element; row: number };

  constructor() {
    afterEveryRender(() => {
      if (!this.held || this.held.control.isConnected) return;
      const { row } = this.held;
      this.held = undefined;
      if (document.activeElement !== document.body) return;
      const heirs = this.heirs();
      const heir = heirs[row] ?? heirs.at(-1) ?? this.host.querySelector<HTMLElement>('a[href], button:enabled');
      heir?.focus({ preventScroll: true });
    });
  }

  protected remember({ target }: Event): void {
    const control = target as Element;
    const row = this.heirs().findIndex((heir) => control.closest('li, tr')?.contains(heir));
    this.held = { control, row: Math.max(row, 0) };
  }

  private heirs(): HTMLElement[] {
    return Array.from(this.host.querySelectorAll<HTMLElement>(this.appKeepFocus()));
  }
}
