import { DestroyRef, Injectable, inject } from '@angular/core';
import { doublePressMs } from '../core/messages/double-press';

/** How far a finger strays between two taps, in pixels. */
const reach = 24;

interface Press {
  readonly control: Element;
  readonly x: number;
  readonly y: number;
}

/**
 * When a row comes into the cart or leaves it, another control takes the place of the one that was pressed: a stepper
 * that of "Add to Cart", or the next row's remove button that of its neighbour. The second press of a double click must
 * not act on it, nor the third and fourth of an impatient customer. Presses elsewhere still work, and so does the
 * keyboard, which acts on the focused control.
 */
@Injectable({ providedIn: 'root' })
export class SecondPress {
  /** The last press, and before it those whose control may still give way, as while a service is slow. */
  private presses: readonly Press[] = [];
  private shielded?: { presses: readonly Press[]; until: number; scrolled?: number };
  private ignoring = false;

  constructor() {
    const judge = (event: MouseEvent) => this.judge(event);
    // `mousedown` alone would focus a quantity field, and open a phone's keyboard
    const types = ['pointerdown', 'mousedown', 'click'] as const;
    for (const type of types) window.addEventListener(type, judge, true);
    inject(DestroyRef).onDestroy(() => types.forEach((type) => window.removeEventListener(type, judge, true)));
  }

  /**
   * Ignores presses on the spot that was pressed last, until the customer has had the time of a double click to see what
   * stands there now. A busy phone draws that late, and hands on late what was pressed meanwhile.
   */
  shield(): void {
    const shielded: typeof this.shielded = { presses: this.presses, until: Infinity };
    this.shielded = shielded;
    // the next frame draws the new control, so it is on screen when the one after that begins
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        shielded.until = performance.now() + doublePressMs;
        // A page that has become shorter scrolls by itself. After any other scrolling the customer means the new control.
        shielded.scrolled = scrollY;
      }),
    );
  }

  private judge(event: MouseEvent): void {
    // what holds when the finger comes down holds for the whole press
    if (event.type === 'pointerdown') this.ignoring = this.isShielded(event);
    else if (event.detail && this.ignoring) {
      event.preventDefault();
      event.stopImmediatePropagation();
      // whoever goes on pressing has not looked yet
      if (this.shielded) this.shielded.until = Math.max(this.shielded.until, event.timeStamp + doublePressMs);
    } else if (event.type === 'click') this.remember(event);
    if (event.type === 'click') this.ignoring = false;
  }

  private remember({ detail, target, clientX: x, clientY: y }: MouseEvent): void {
    const control = target instanceof Element && (target.closest('button, a') ?? target);
    const waiting = this.presses.filter((press) => press.control !== control && press.control.isConnected);
    this.presses = detail && control ? [...waiting, { control, x, y }] : [];
  }

  private isShielded({ clientX, clientY, timeStamp }: MouseEvent): boolean {
    if (!this.shielded) return false;
    const { presses, until, scrolled = scrollY } = this.shielded;
    return (
      timeStamp < until &&
      scrolled === scrollY &&
      presses.some(
        ({ control, x, y }) =>
          (control === presses.at(-1)?.control || !control.isConnected) &&
          Math.hypot(clientX - x, clientY - y) <= reach,
      )
    );
  }
}
