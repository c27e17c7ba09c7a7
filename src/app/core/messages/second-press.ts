import { DestroyRef, Injectable, inject } from '@angular/core';
import { doublePressMs } from './double-press';
import { LoaderService } from './loader.service';

/** How far a finger strays between two taps, in pixels. */
const reach = 24;
/** A mouse that has been this far away aims anew. */
const away = 100;
/** What has moved less than this stands where it was. */
const step = 16;
/** Hardly any control is narrower than `reach`, so these points find all that a stray finger can hit. */
const points = [-reach, 0, reach].flatMap((down) => [-reach, 0, reach].map((across) => [across, down] as const));

/** How long it takes to see something new and to choose it, in milliseconds. */
const seenMs = 700;
/** For how long an impatient customer goes on pressing what is no longer there, at most. */
const impatienceMs = 2000;
/** For how long a slow service can still bring something to the spot. */
const patienceMs = 15_000;
/** How often it is looked at while the page changes, and until what has come up has been seen. */
const beatMs = 100;

const controls = 'a, button, input, label, select, summary, textarea, [role="option"]';

/** A control at its place. */
interface Sight {
  readonly name: string;
  readonly left: number;
  readonly top: number;
  /** -Infinity: it stood there when the customer pressed. */
  readonly since: number;
}

/** Where the customer has pressed, and what can be pressed around it. */
interface Spot {
  readonly x: number;
  readonly y: number;
  readonly control: Element;
  readonly name: string;
  /** All controls of its kind on the page. */
  readonly kin: readonly Element[];
  sights: ReadonlyMap<Element, Sight>;
  /** The first and the last of several quick presses. */
  begunAt: number;
  pressedAt: number;
  /** The customer has turned to something else since. */
  isPast: boolean;
}

/** A finger that has come down. */
interface Down {
  readonly at: number;
  readonly x: number;
  readonly y: number;
  readonly control: Element | null;
  readonly ignored: boolean;
}

/**
 * Many people press everything twice, and some go on until something happens. By then something else may lie under the
 * finger: the next row's remove button, a stepper's minus, the payment. So a press counts for what stood there at the
 * press before, and for anything else once it has been on screen long enough to be seen and chosen. The keyboard and
 * screen readers act on what they name, and are left alone.
 */
@Injectable({ providedIn: 'root' })
export class SecondPress {
  private readonly destroyed = inject(DestroyRef);
  private readonly loader = inject(LoaderService);

  /** Latest last. While a service is slow, the customer may have pressed elsewhere. */
  private spots: readonly Spot[] = [];
  /** Where a finger has come down and no click has followed yet. A busy phone sends that after the next finger. */
  private downs: readonly Down[] = [];
  private readonly changes = new MutationObserver(() => this.changed());
  private changedAt = 0;
  private looking = false;
  private scrolledAt = -Infinity;

  /** To be called once, when the app starts, before anything else listens. */
  watch(): void {
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    addEventListener('pointerdown', (event) => this.come(event), options);
    // `mousedown` alone would focus a field, and open a phone's keyboard
    for (const type of ['mousedown', 'click'] as const) addEventListener(type, (event) => this.judge(event), options);

    // after scrolling, swiping and typing the customer means what is there now
    for (const type of ['wheel', 'pointercancel'] as const)
      addEventListener(type, (event) => this.scrolled(event), { ...options, passive: true });
    addEventListener('pointerup', (event) => this.lift(event), options);
    addEventListener('pointermove', (event) => this.move(event), options);
    addEventListener('keydown', () => this.forget(), options);

    // the page itself scrolls too, and so does a finger that has let go
    const isSwinging = ({ timeStamp }: Event) => timeStamp < this.scrolledAt + beatMs;
    addEventListener('scroll', (event) => (isSwinging(event) ? this.scrolled(event) : this.changed()), options);
    for (const type of ['load', 'resize']) addEventListener(type, () => this.changed(), options);
    this.destroyed.onDestroy(() => {
      listening.abort();
      this.forget();
    });
  }

  private come(event: PointerEvent): void {
    const { clientX: x, clientY: y, timeStamp: at } = event;
    const control = controlOf(event.target);
    const ignored = !this.counts(event);
    this.downs = [...this.downs.slice(-9), { at, x, y, control, ignored }];
    if (ignored) event.stopImmediatePropagation();
    else this.remember(event);
  }

  private judge(event: MouseEvent): void {
    const at = event.timeStamp;
    const down = this.downs.filter((one) => one.at <= at).at(-1);
    if (event.type === 'click') this.downs = this.downs.filter((one) => one.at > at);
    if (!event.detail || !down) return;
    // The press is for what the finger came down on, also if that has changed its words since: a field that is left can do
    // that, and a browser that translates the page.
    if (!down.ignored && (controlOf(event.target) === down.control || this.counts(event))) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }

  private counts({ target, clientX: x, clientY: y, timeStamp: at }: MouseEvent): boolean {
    const spot = this.spotNear(x, y);
    const control = controlOf(target);
    if (!spot || !control || isPressedAgain(control, spot)) return true;
    // what is too small to have been found came with the latest change at the latest
    const { since } = sightOf(control, spot.sights.get(control), this.looking ? Infinity : this.changedAt);
    // whoever presses on and on has not looked in between
    const isHasty = at - spot.pressedAt < doublePressMs;
    if (at - since >= (isHasty && since > spot.begunAt ? impatienceMs : seenMs)) return true;
    if (!isHasty) spot.begunAt = at;
    spot.pressedAt = at;
    return false;
  }

  private remember({ target, clientX: x, clientY: y, timeStamp: at }: MouseEvent): void {
    const control = controlOf(target);
    if (!control) return;
    const before = this.spotNear(x, y);
    this.turnFrom(x, y, reach);
    this.spots = [
      ...this.spots.filter((spot) => spot !== before).slice(-2),
      {
        x,
        y,
        control,
        name: nameOf(control),
        kin: [...document.getElementsByTagName(control.tagName)],
        sights: sightsAt(x, y, before?.sights, before ? performance.now() : -Infinity),
        begunAt: before && at - before.pressedAt < doublePressMs ? before.begunAt : at,
        pressedAt: at,
        isPast: false,
      },
    ];
    this.changes.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  }

  private spotNear(x: number, y: number): Spot | undefined {
    return this.spots.filter((spot) => Math.hypot(x - spot.x, y - spot.y) <= reach && !isAtRest(spot)).at(-1);
  }

  /** What comes up there now is for another press, unless it takes the place of a control that has waited for its reply. */
  private turnFrom(x: number, y: number, distance: number): void {
    const isFar = (spot: Spot) => !spot.isPast && Math.hypot(x - spot.x, y - spot.y) > distance;
    const far = this.spots.filter(isFar);
    if (!far.length) return;
    for (const spot of far) spot.isPast = true;
    this.spots = this.spots.filter((spot) => !far.includes(spot) || isShown(spot.control));
  }

  private move({ clientX, clientY, pointerType }: PointerEvent): void {
    if (pointerType === 'mouse') this.turnFrom(clientX, clientY, away);
  }

  private lift({ clientX, clientY }: PointerEvent): void {
    const down = this.downs.at(-1);
    if (down && Math.hypot(clientX - down.x, clientY - down.y) > reach) this.forget();
  }

  private scrolled({ timeStamp }: Event): void {
    this.scrolledAt = timeStamp;
    this.forget();
  }

  private forget(): void {
    this.spots = [];
    this.changes.disconnect();
  }

  private changed(): void {
    this.changedAt = performance.now();
    if (!this.looking && this.spots.length) this.lookSoon();
  }

  /** After a frame, so that it has been drawn, and the browser need not do that sooner than it would. */
  private lookSoon(): void {
    this.looking = true;
    requestAnimationFrame(() => setTimeout(() => this.look()));
  }

  private look(): void {
    const now = performance.now();
    this.spots = this.spots.filter(({ pressedAt }) => now - pressedAt < patienceMs);
    if (!this.spots.length) this.forget();
    // the loader takes nothing away
    const changing = this.loader.covers ? [] : this.spots.filter((spot) => !isAtRest(spot));
    for (const spot of changing) spot.sights = sightsAt(spot.x, spot.y, spot.sights, now);
    this.looking = this.spots.length > 0 && now - this.changedAt < seenMs;
    if (this.looking) setTimeout(() => this.lookSoon(), beatMs);
    else this.spots = this.spots.filter((spot) => !spot.isPast || isShown(spot.control));
  }
}

function sightsAt(x: number, y: number, before: Spot['sights'] | undefined, now: number): Spot['sights'] {
  const found = new Set(points.map(([across, down]) => controlOf(document.elementFromPoint(x + across, y + down))));
  const sights = new Map<Element, Sight>();
  for (const control of found) if (control) sights.set(control, sightOf(control, before?.get(control), now));
  return sights;
}

/** What has moved, or stands for something else, has just come up. */
function sightOf(control: Element, former: Sight | undefined, now: number): Sight {
  const { left, top } = control.getBoundingClientRect();
  const name = nameOf(control);
  const isSame = former?.name === name && Math.hypot(left - former.left, top - former.top) < step;
  return isSame ? former : { name, left, top, since: now };
}

const isShown = (control: Element) => control.getClientRects().length > 0;

/** Nothing has taken the place of what was pressed there. */
const isAtRest = ({ isPast, control }: Spot) => isPast && isShown(control);

/** It may have been drawn anew since. In a list that has lost a row, the next row's control looks the same. */
function isPressedAgain(control: Element, { control: pressed, name, kin }: Spot): boolean {
  if (nameOf(control) !== name) return false;
  if (control === pressed) return true;
  const isAlike = (other: Element) => other.className === pressed.className && nameOf(other) === name;
  if (!name || pressed.isConnected || kin.includes(control) || !isAlike(control)) return false;
  // a question that follows another one
  if (control.closest('dialog') !== pressed.closest('dialog')) return false;
  const alike = [...document.getElementsByTagName(pressed.tagName)].filter(isAlike);
  return alike.length === kin.filter(isAlike).length;
}

/** Browsers that translate a page put `<font>` elements around its words. */
function controlOf(target: EventTarget | null): Element | null {
  if (!(target instanceof Element)) return null;
  const control = target.closest(controls) ?? target.closest(':not(font)');
  return (control instanceof HTMLLabelElement && control.control) || control;
}

/** The same button can stand for something else, as in a list of pages that moves on. */
function nameOf(control: Element): string {
  return control.matches(controls) ? `${control.getAttribute('aria-label') ?? ''} ${control.textContent}`.trim() : '';
}
