/*
 * Shows a round button once the page is scrolled far down; a click scrolls back up and moves the
 * focus to a heading. The host is sticky and has no height, so the button floats over the page
 * without taking room in it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { focusHeading } from '../core/navigation/page-arrival';
import { IconComponent } from '../ui/icon.component';
import { scrolledPast } from '../ui/scrolled-past';

@Component({
  selector: 'app-go-to-top',
  imports: [IconComponent],
  template: `
    @if (farDown()) {
      <button type="button" id="myBtn" title="Go to top" aria-label="Go to top" (click)="topFunction()">
        <app-icon name="arrow-up" />
      </button>
    }
  `,
  styles: `
    /* Stays within the page area, so that it never covers the footer's links. A long footer pushes it below the header. */
    :host {
      position: sticky;
      bottom: calc(env(safe-area-inset-bottom) + 1.25rem);
      z-index: 600;
      display: block;
      height: 0;
    }
    button {
      position: absolute;
      right: 1rem;
      bottom: 0;
      display: grid;
      place-items: center;
      width: 48px;
      height: 48px;
      border: 0;
      border-radius: 50%;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      box-shadow: 0 0.25rem 1rem rgb(0 0 0 / 25%);
      font-size: 1.5rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoToTopComponent {
  /**
   * While this is false the button is not in the page at all, so it cannot be reached with the
   * keyboard either.
   */
  protected readonly farDown = scrolledPast(1200);

  topFunction(): void {
    // The smooth scroll only starts here and runs on after the call, so the focus moves before
    // `farDown` turns false.
    window.scrollTo({ top: 0, behavior: 'smooth' });
    // the button goes, and would take the focus with it
    focusHeading();
  }
}
