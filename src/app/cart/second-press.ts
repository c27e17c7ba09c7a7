import { DestroyRef, Injectable, inject } from '@angular/core';
import { doublePressMs, impatienceMs } from '../core/messages/double-press';

/** How far a finger strays between two taps, in pixels. */
const reach = 24;
/** No control is narrower than this. */
const step = reach / 2;
const steps = [-2, -1, 0, 1, 2];

/** Whoever presses again within this time has not looked in between, in milliseconds. */
const hastyMs = 400;
/** How long it takes to notice something new and to press it. */
const reactionMs = 150;

interface Press {
  readonly control: Element;
  readonly x: number;
  readonly y: number;
  /** What could be pressed around this spot: five rows of five points. */
  readonly around: readonly (readonly (Element | null)[])[];
}

interface Shielded {
  readonly presses: readonly Press[];
  readonly goesOn: boolean;
  drawnAt: number;
  ignoredAt: number;
  scrolled?: number;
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
  private shielded?: Shielded;
  /** Where a finger has come down and no click has followed yet. A busy phone sends that after the next finger. */
  private downs: readonly { readonly at: number; readonly pause: number; readonly ignored: boolean }[] = [];
  private lastDownAt = 0;

  constructor() {
    const judge = (event: MouseEvent) => this.judge(event);
    // `mousedown` alone would focus a quantity field, and open a phone's keyboard
    const types = ['pointerdown', 'mousedown', 'click'] as const;
    for (const type of types) window.addEventListener(type, judge, true);
    inject(DestroyRef).onDestroy(() => types.forEach((type) => window.removeEventListener(type, judge, true)));
  }

  /**
   * Ignores presses on what is new where the customer has pressed, until they have had the time to see it. A busy phone
   * draws that late, and hands on late what was pressed meanwhile. Call it before scrolling the page.
   *
   * `goesOn`: whoever presses quickly may go on with the same thing, with more pieces or with the next row. That is for
   * the cart alone, where another press puts it right. A deleted address does not come back.
   */
  shield({ goesOn = false } = {}): void {
    const presses = this.presses.filter((press) => !hasMovedOn(press));
    const shielded: Shielded = { presses, goesOn, drawnAt: Infinity, ignoredAt: -Infinity };
    this.shielded = shielded;
    // the next frame draws the new control, so it is on screen when the one after that begins
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        shielded.drawnAt = performance.now();
        // A page that has become shorter scrolls by itself. After any other scrolling the customer means the new control.
        shielded.scrolled = scrollY;
      }),
    );
  }

  private judge(event: MouseEvent): void {
    const at = event.timeStamp;
    if (event.type === 'pointerdown') {
      const pause = at - this.lastDownAt;
      const ignored = this.isShielded(event, pause);
      this.downs = [...this.downs.slice(-9), { at, pause, ignored }];
      this.lastDownAt = at;
      if (ignored && this.shielded) this.shielded.ignoredAt = at;
      return;
    }
    const down = this.downs.filter((one) => one.at <= at).at(-1);
    // what is ignored when the finger comes down is so for the whole press
    if (event.detail && (down?.ignored || this.isShielded(event, down?.pause))) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else if (event.type === 'click') this.remember(event);
    if (event.type === 'click') this.downs = this.downs.filter((one) => one.at > at);
  }

  private remember({ detail, target, clientX: x, clientY: y }: MouseEvent): void {
    const control = controlOf(target);
    if (!detail || !control) return void (this.presses = []);
    const waiting = this.presses.filter((press) => press.control !== control && press.control.isConnected);
    this.presses = [...waiting, { control, x, y, around: controlsAround(x, y) }];
  }

  /** `pause`: how long after the press before it. */
  private isShielded({ target, clientX, clientY, timeStamp }: MouseEvent, pause = Infinity): boolean {
    if (!this.shielded) return false;
    const { presses, goesOn, drawnAt, ignoredAt, scrolled = scrollY } = this.shielded;
    const seenFor = timeStamp - drawnAt;
    if (seenFor >= impatienceMs || scrolled !== scrollY) return false;
    const press = presses
      .filter(({ control }) => control === presses.at(-1)?.control || !control.isConnected)
      .filter(({ x, y }) => Math.hypot(clientX - x, clientY - y) <= reach)
      .at(-1);
    if (!press) return false;
    const control = controlOf(target);
    const { x, y, around } = press;
    const stoodThere = around[2 + Math.round((clientY - y) / step)][2 + Math.round((clientX - x) / step)];
    if (!control || control === press.control || control === stoodThere) return false;
    const isNext = goesOn && isNextRow(control, press.control);
    if (seenFor < doublePressMs) return !isNext || seenFor < reactionMs || pause < hastyMs;
    // whoever goes on pressing has not looked yet
    return timeStamp < ignoredAt + doublePressMs && !isNext && !(goesOn && isPlus(control));
  }
}

/** The same button in the row that has moved up: the customer clears one row after the other. */
function isNextRow(control: Element, pressed: Element): boolean {
  const row = 'li, tr, [data-row]';
  return control.className === pressed.className && !!control.closest(row) && !!pressed.closest(row);
}

function isPlus(control: Element): boolean {
  return control.matches('app-stepper > button:last-of-type');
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
