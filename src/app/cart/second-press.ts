import { DestroyRef, Injectable, inject } from '@angular/core';
import { doublePressMs } from '../core/messages/double-press';

/** How far a finger strays between two taps, in pixels. */
const reach = 24;
/** No control is narrower than this. */
const step = reach / 2;
const steps = [-2, -1, 0, 1, 2];

interface Press {
  readonly control: Element;
  readonly x: number;
  readonly y: number;
  /** What could be pressed around this spot: five rows of five points. */
  readonly around: readonly (readonly (Element | null)[])[];
}

/**
 * When a row comes into the cart or leaves it, another control takes the place of the one that was pressed: a stepper
 * that of "Add to Cart", or the next row's remove button that of its neighbour. The second press of a double click must
 * not act on it, nor the third and fourth of an impatient customer. A control that stood there all along works, and so
 * does the keyboard, which acts on the focused control.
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
   * Ignores presses on what is new where the customer has pressed, until they have had the time of a double click to see
   * it. A busy phone draws that late, and hands on late what was pressed meanwhile. Call it before scrolling the page.
   */
  shield(): void {
    const presses = this.presses.filter((press) => !hasMovedOn(press));
    const shielded: typeof this.shielded = { presses, until: Infinity };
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
    const control = controlOf(target);
    if (!detail || !control) return void (this.presses = []);
    const waiting = this.presses.filter((press) => press.control !== control && press.control.isConnected);
    this.presses = [...waiting, { control, x, y, around: controlsAround(x, y) }];
  }

  private isShielded({ target, clientX, clientY, timeStamp }: MouseEvent): boolean {
    if (!this.shielded) return false;
    const { presses, until, scrolled = scrollY } = this.shielded;
    if (timeStamp >= until || scrolled !== scrollY) return false;
    const press = presses
      .filter(({ control }) => control === presses.at(-1)?.control || !control.isConnected)
      .filter(({ x, y }) => Math.hypot(clientX - x, clientY - y) <= reach)
      .at(-1);
    if (!press) return false;
    const control = controlOf(target);
    const { x, y, around } = press;
    const stoodThere = around[2 + Math.round((clientY - y) / step)][2 + Math.round((clientX - x) / step)];
    return control !== press.control && control !== stoodThere;
  }
}

/** The control is still there, but elsewhere: the customer has scrolled, and has other goods under the finger. */
function hasMovedOn({ control, x, y }: Press): boolean {
  const { left, right, top, bottom } = control.getBoundingClientRect();
  return right > left && (x < left || x > right || y < top || y > bottom);
}

function controlOf(target: EventTarget | null): Element | null {
  return target instanceof Element ? (target.closest('button, a') ?? target) : null;
}

function controlsAround(x: number, y: number): Press['around'] {
  return steps.map((down) =>
    steps.map((across) => controlOf(document.elementFromPoint(x + across * step, y + down * step))),
  );
}
