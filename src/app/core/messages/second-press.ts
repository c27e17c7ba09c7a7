import { Injectable } from '@angular/core';

/** How long after a tap another one can be its second half, in milliseconds, and how far a finger strays, in pixels. */
const [secondTapMs, reach] = [700, 24];
const controls = 'a, button, input, label, select, summary, textarea, [role="option"]';

interface Press {
  readonly at: number;
  readonly x: number;
  readonly y: number;
  readonly control: Element | null;
  readonly name: string;
  /** All controls of its kind on the page. */
  readonly kin: readonly Element[];
}

/**
 * Many people press everything twice, and by then something else may lie there: the payment, or a stepper's minus. So the
 * second half of a double press counts only while what the first half was for is still there. The keyboard and screen
 * readers press without a pointer, and always count.
 */
@Injectable({ providedIn: 'root' })
export class SecondPress {
  private last?: Press;
  private isMouse = true;
  private ignores = false;

  /** To be called once, when the app starts, before anything else listens. */
  watch(): void {
    addEventListener('pointerdown', ({ pointerType }) => (this.isMouse = pointerType === 'mouse'), true);
    // whoever has scrolled means what lies there now
    addEventListener('pointercancel', () => (this.last = undefined), true);
    // by a finger it comes only once the tap is complete; without it a field would get the focus
    addEventListener('mousedown', (event) => this.come(event), true);
    addEventListener('click', (event) => this.judge(event), true);
  }

  private come(event: MouseEvent): void {
    const { last } = this;
    const control = controlOf(event.target);
    this.ignores = !!last && this.isSecond(event, last) && !isStill(control, last) && !isStill(lyingAt(last), last);
    // whoever presses on and on still means the first control
    this.last = last && this.ignores ? { ...last, at: event.timeStamp } : pressOn(control, event);
    this.judge(event);
  }

  private isSecond({ detail, timeStamp, clientX, clientY }: MouseEvent, { at, x, y }: Press): boolean {
    // a mouse counts its double clicks itself
    if (this.isMouse) return detail > 1;
    // a busy phone answers late, and hears of the next tap late too
    const lateMs = performance.now() - timeStamp;
    return timeStamp - at < secondTapMs + lateMs && Math.hypot(clientX - x, clientY - y) <= reach;
  }

  private judge(event: MouseEvent): void {
    if (!this.ignores || !event.detail) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}

function pressOn(control: Element | null, { timeStamp: at, clientX: x, clientY: y }: MouseEvent): Press {
  const kin = control ? [...document.getElementsByTagName(control.tagName)] : [];
  return { at, x, y, control, name: nameOf(control), kin };
}

const lyingAt = ({ x, y }: Press) => controlOf(document.elementFromPoint(x, y));

/** The control that was pressed, or the same one drawn anew. One that has changed its words stands for something else. */
function isStill(control: Element | null, { control: pressed, name, kin }: Press): boolean {
  if (nameOf(control) !== name) return false;
  if (control === pressed) return true;
  return !!name && !pressed?.isConnected && !!control && !kin.includes(control);
}

/** Browsers that translate a page put `<font>` elements around its words. */
function controlOf(target: EventTarget | null): Element | null {
  const control = target instanceof Element ? (target.closest(controls) ?? target.closest(':not(font)')) : null;
  return (control instanceof HTMLLabelElement && control.control) || control;
}

const nameOf = (control: Element | null) =>
  control?.matches(controls) ? `${control.getAttribute('aria-label') ?? ''} ${control.textContent}`.trim() : '';
