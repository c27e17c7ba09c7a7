import { DestroyRef, Injectable, inject } from '@angular/core';

/** As long as the systems give a double click. */
const doublePressMs = 500;
/** How far a finger strays between two taps, in pixels. */
const reach = 24;

/**
 * When a row comes into the cart or leaves it, another control takes the place of the one that was pressed: a stepper
 * that of "Add to Cart", the next row's remove button that of its neighbour. The second half of a double press must not
 * land on it. Presses elsewhere count, and so do those of the keyboard, which goes where the focus is.
 */
@Injectable({ providedIn: 'root' })
export class SecondPress {
  private last?: { x: number; y: number };
  private shielded?: { until: number; scrolled?: number };

  constructor() {
    const judge = (event: MouseEvent) => this.judge(event);
    // the button's going down would already put the focus into a quantity field, and a phone's keys onto the screen
    const types = ['mousedown', 'click'] as const;
    for (const type of types) window.addEventListener(type, judge, true);
    inject(DestroyRef).onDestroy(() => types.forEach((type) => window.removeEventListener(type, judge, true)));
  }

  /** For a moment, the spot that was pressed last takes no press. */
  shield(): void {
    const shielded: typeof this.shielded = { until: performance.now() + doublePressMs };
    this.shielded = shielded;
    // A page that has become shorter scrolls by itself. Whoever scrolls it after that is aiming anew.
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
