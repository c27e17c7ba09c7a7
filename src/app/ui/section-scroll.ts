import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { Subscription, filter, fromEvent, merge } from 'rxjs';
import { ModalStack } from '../core/messages/modal-stack';
import { drawAtOnce } from './gradually';

interface Arrival {
  /** Where in the window the section comes to stand. */
  block?: ScrollLogicalPosition;
  /** The selector of what takes the focus inside the section, if not the section itself. */
  focus?: string;
}

const inputs = ['mousedown', 'click', 'touchmove', 'wheel', 'keydown'];

/** A key that is held down, and the second half of a double press, belong to the press that asked for the section. */
const isNew = (input: Event) => !(input as KeyboardEvent).repeat && !((input as UIEvent).detail > 1);

/**
 * Scrolls to a place on the open page that may not be drawn yet. The customer then stays at that place while content
 * above and below it is still loading, until the next input or navigation.
 */
@Injectable({ providedIn: 'root' })
export class SectionScroll {
  private readonly drawAtOnce = inject(drawAtOnce);
  private readonly modals = inject(ModalStack);
  private readonly router = inject(Router);
  private journey?: Subscription;

  /**
   * Scrolls to a section and focuses it. `find` is called until it returns one, and whenever the page changes its
   * height.
   */
  to(find: () => HTMLElement | null | undefined, { block = 'start', focus }: Arrival = {}): void {
    let arrived = false;
    this.drawAtOnce.set(true);
    this.follow(() => {
      const section = find();
      const modal = this.modals.top();
      // nothing behind an open dialog can take the focus
      if (!section || (modal && !modal.contains(section))) return false;
      if (!arrived) (focus ? section.querySelector<HTMLElement>(focus) : section)?.focus({ preventScroll: true });
      arrived = true;
      section.scrollIntoView({ block });
      return true;
    });
  }

  /** Where the customer was before Back. The router scrolls there only once, when the page may still be too short. */
  backTo([left, top]: [number, number]): void {
    this.follow(() => {
      window.scrollTo(left, top);
      return true;
    });
  }

  /** For a page that takes the customer to another place itself. */
  end(): void {
    this.journey?.unsubscribe();
  }

  /** Whether the customer has done nothing yet since the page took them to a place. */
  following(): boolean {
    return this.journey?.closed === false;
  }

  private follow(arrive: () => boolean): void {
    const appearing = new MutationObserver(() => arrive() && appearing.disconnect());
    const moving = new ResizeObserver(arrive);
    this.end();
    this.journey = merge(
      this.router.events.pipe(filter((event) => event instanceof NavigationStart)),
      ...inputs.map((type) => fromEvent(window, type, { capture: true, passive: true }).pipe(filter(isNew))),
    ).subscribe(() => this.end());
    // the browser would stay with whatever stands there now, and follow a card that moves to another row
    const { style } = document.documentElement;
    style.setProperty('overflow-anchor', 'none');
    this.journey.add(() => {
      style.removeProperty('overflow-anchor');
      appearing.disconnect();
      moving.disconnect();
    });
    moving.observe(document.body);
    if (!arrive()) appearing.observe(document.body, { childList: true, subtree: true, attributeFilter: ['open'] });
  }
}
