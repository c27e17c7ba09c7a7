import { Directive, ElementRef, afterRenderEffect, inject, input } from '@angular/core';
import { focusHolder, focusSuccessor } from '../../core/navigation/focus-successor';
import { MovingRowsDirective } from '../moving-rows.directive';

/**
 * Keeps the keyboard's place in a list whose rows can go. When the control that has the focus goes or is disabled, the
 * focus passes to the row that now stands there, else to the last heading that can take it, or to the first button.
 * It passes to no control of that row, where a key that is pressed again would change a neighbour.
 *
 * Rows carry `data-row`; they and the heading have `tabindex="-1"`.
 */
@Directive({
  selector: '[appRowFocus]',
  hostDirectives: [MovingRowsDirective],
  host: { '(focusin)': 'note($event.target)' },
})
export class RowFocusDirective {
  /** Whatever the rows are drawn from. */
  readonly appRowFocus = input.required<unknown>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private last?: { control: Element; row: number };

  constructor() {
    afterRenderEffect(() => {
      this.appRowFocus();
      // after a card that moves the focus by itself
      queueMicrotask(() => this.recover());
    });
  }

  protected note(control: EventTarget | null): void {
    if (control instanceof Element) this.last = { control, row: this.rows().findIndex((row) => row.contains(control)) };
  }

  private recover(): void {
    if (!this.last) return;
    const { control, row } = this.last;
    if (control.isConnected && !control.matches(':disabled')) return;
    this.last = undefined;
    const focused = focusHolder();
    if (focused !== document.body && focused !== control) return;
    const rows = this.rows();
    const heading = [...this.host.querySelectorAll<HTMLElement>(':is(h1, h2)[tabindex="-1"]')].at(-1);
    focusSuccessor(rows[Math.min(row, rows.length - 1)] ?? heading ?? this.host.querySelector('button'), {
      preventScroll: true,
    });
  }

  private rows(): HTMLElement[] {
    return [...this.host.querySelectorAll<HTMLElement>('[data-row]')].filter((row) => row.offsetParent);
  }
}
