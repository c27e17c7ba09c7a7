import { DestroyRef, Injectable, inject } from '@angular/core';

/** How long operating systems wait for the second press of a double click. */
const doublePressMs = 500;
/** How far a finger strays between two taps, in pixels. */
const reach = 24;

/**
 * When a row comes into the cart or leaves it, another control takes the place of the one that was pressed: a stepper
 * that of "Add to Cart", or the next row's remove button that of its neighbour. The second press of a double click must
 * not act on it. Presses elsewhere still work, and so does the keyboard, which acts on the focused control.
 */
@Injectable({ providedIn: 'root' })
export class SecondPress {
  private last?: { x: number; y: number };
  private shielded?: { until: number; scrolled?: number };

  constructor() {
    const judge = (event: MouseEvent) => this.judge(event);
    // `mousedown` alone would focus a quantity field, and open a phone's keyboard
    const types = ['mousedown', 'click'] as const;
    for (const type of types) window.addEventListener(type, judge, true);
    inject(DestroyRef).onDestroy(() => types.forEach((type) => window.removeEventListener(type, judge, true)));
  }

  /** Ignores presses on the spot that was pressed last, for as long as a double click may take. */
  shield(): void {
    const shielded: typeof this.shielded = { until: performance.now() + doublePressMs };
    this.shielded = shielded;
    // A page that has become shorter scrolls by itself. After any other scrolling the customer means the new control.
    requestAnimationFrame(() => (shielded.scrolled = scrollY));
  }

  private judge(event: MouseEvent): void {
    if (event.detail && this.isShielded(event)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (event.type === 'click') {
      this.last = event.detail ? { x: event.clientX, y: event.clientY } : undefined;
      this.shielded = undefined;
    }
  }

  private isShielded({ clientX, clientY, timeStamp }: MouseEvent): boolean {
    if (!this.last || !this.shielded) return false;
    const { until, scrolled = scrollY } = this.shielded;
    return (
      timeStamp < until && scrolled === scrollY && Math.hypot(clientX - this.last.x, clientY - this.last.y) <= reach
    );
  }
}
