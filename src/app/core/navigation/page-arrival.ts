import { Injectable, inject } from '@angular/core';
import { NavigationCancel, NavigationEnd, NavigationError, NavigationStart, Router } from '@angular/router';
import { LoaderService } from '../messages/loader.service';
import { ModalStack } from '../messages/modal-stack';
import { focusHolder, focusSuccessor } from './focus-successor';
import { HistoryEntry } from './history-entry';
import { MetadataService } from './metadata.service';

/** What a customer does on a page. A scroll is none of it: the focus moves without one. */
const inputs = ['mousedown', 'touchstart', 'keydown', 'input'];

/** Pressed alone they ask for nothing: a screen reader falls silent at Control. */
const modifiers = ['Control', 'Shift', 'Alt', 'Meta', 'CapsLock', 'Insert'];

/** A page is its path, and the one thing that its query may name. All else in the query only sorts or filters. */
const pageOf = (url: string) => url.replace(/[?;#].*/, '') + (/[?&]id=[^&#]*/.exec(url)?.[0].slice(1) ?? '');

/** How to find a control once its page has been drawn anew: by its name, and its place among those of the same name. */
interface Pressed {
  readonly name: string;
  readonly place: number;
}

/**
 * Tells of a new page those who do not see it. The window is called by the page's heading, unless the page has described
 * itself, and the focus goes to that heading, or after Back to what was pressed there. The focus stays where it is on
 * the first page of a visit, when only the query changes, and once the customer has pressed or typed anything.
 */
@Injectable({ providedIn: 'root' })
export class PageArrival {
  private readonly entry = inject(HistoryEntry);
  private readonly metadata = inject(MetadataService);
  private readonly loader = inject(LoaderService);
  private readonly modals = inject(ModalStack);
  private readonly router = inject(Router);

  private readonly changes = new MutationObserver(() => this.look());
  /** The one that is open. */
  private page?: string;
  /** The one that has just opened, until it is looked at. It may change its own query before. */
  private next?: string;
  /** The customer may press a link in the header before the first page has come. */
  private hasPressed = false;
  /** What had the focus on the page before. */
  private leaving: Element | null = null;
  /** The heading of the page before, and its words: a page may stay, and show something else in a while. */
  private former?: { readonly heading?: HTMLElement; readonly words?: string };
  private pressed?: Pressed;
  /** What the focus has been moved to on this page. */
  private given?: HTMLElement;
  /** The customer has done nothing since they asked for the page. */
  private waits = false;
  /** On the way to another page. */
  private away = false;
  private arriving?: ReturnType<typeof setTimeout>;

  /** To be called once, when the app starts. */
  watch(): void {
    for (const type of inputs) addEventListener(type, (input) => this.acted(input), { capture: true, passive: true });
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) return this.leave(pageOf(event.url));
      if (event instanceof NavigationEnd) this.next = pageOf(event.urlAfterRedirects);
      else if (!(event instanceof NavigationCancel || event instanceof NavigationError)) return;
      const page = this.next;
      // some ways lead over another page, which is left at once
      if (page !== undefined) this.arriving = setTimeout(() => this.arrive(page));
    });
  }

  private acted(input: Event): void {
    // what happens in an open dialog or under the loader is not for the page behind
    if (this.modals.top() || this.loader.covers || modifiers.includes((input as KeyboardEvent).key)) return;
    if (input.type !== 'keydown' || (input as KeyboardEvent).key === 'Enter') this.hasPressed = true;
    // a key that is held down, and the second half of a double press, belong to what has opened the page
    if (!(input as KeyboardEvent).repeat && !((input as UIEvent).detail > 1)) this.waits = false;
  }

  private leave(page: string): void {
    clearTimeout(this.arriving);
    if (page === this.page || page === this.next || (this.page === undefined && !this.hasPressed)) return;
    this.changes.disconnect();
    this.leaving = document.activeElement;
    const heading = pageHeading();
    this.former = { heading, words: heading?.textContent };
    this.given = undefined;
    this.waits = true;
    this.away = true;
    const control = this.leaving?.closest<HTMLElement>('main :is(a, button)');
    // also without one: an earlier visit may have kept another control
    this.entry.keep({ pressed: control ? placeOf(control) : undefined });
  }

  private arrive(page: string): void {
    if (page === this.page && this.away) this.waits = false;
    this.away = false;
    this.page = page;
    this.next = undefined;
    this.pressed = this.entry.kept()['pressed'] as Pressed | undefined;
    this.changes.observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      // a dialog that closes
      attributeFilter: ['open'],
    });
    this.look();
  }

  private look(): void {
    const heading = pageHeading();
    if (!this.metadata.described()) this.metadata.nameAfter(heading?.textContent);
    else if (!this.waits) this.changes.disconnect();
    // nothing behind an open dialog can take the focus
    if (this.waits && heading && this.isNew(heading) && !this.modals.top()) this.moveFocus(heading);
  }

  private isNew(heading: HTMLElement): boolean {
    return heading !== this.former?.heading || heading.textContent !== this.former.words;
  }

  private moveFocus(heading: HTMLElement): void {
    const focused = focusHolder();
    // the page may have moved it itself, or a screen reader, which presses no key
    if (focused !== this.leaving && focused?.closest('main, footer') && !focused.contains(heading)) return;
    // out of the header only once: from then on a screen reader has put it there
    if (this.given?.isConnected && focused !== this.given && focused !== document.body) return;
    const control = this.pressed && controlsCalled(this.pressed.name)[this.pressed.place];
    // it may stand in a list that is folded again
    const goal = control?.getClientRects().length ? control : heading;
    this.given = goal;
    if (goal === focused) return;
    if (goal === heading) focusHeading(heading);
    else focusSuccessor(goal, { preventScroll: true });
  }
}

/** Where a page begins for those who do not see it. The page does not scroll there. */
export function focusHeading(heading = pageHeading()): void {
  if (heading) heading.tabIndex = -1;
  focusSuccessor(heading, { preventScroll: true });
}

/** The first one that shows: wide and narrow windows may have one each. */
function pageHeading(): HTMLElement | undefined {
  const headings = [...document.querySelectorAll<HTMLElement>('main h1')].filter(
    (heading) => !heading.closest('dialog'),
  );
  return headings.length > 1 ? headings.find((heading) => heading.getClientRects().length) : headings[0];
}

const nameOf = (control: Element) =>
  control.getAttribute('href') ?? control.getAttribute('aria-label') ?? control.textContent.trim();

function placeOf(control: HTMLElement): Pressed {
  const name = nameOf(control);
  return { name, place: controlsCalled(name).indexOf(control) };
}

const controlsCalled = (name: string) =>
  [...document.querySelectorAll<HTMLElement>('main :is(a, button)')].filter((control) => nameOf(control) === name);
