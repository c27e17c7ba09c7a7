/*
 * Switches between a spinner and a "not found" text by one input. The role status on the host lets
 * screen readers announce the change.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Stands where orders would: while they load, and when there is none. */
@Component({
  selector: 'app-nothing-yet',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (loading()) {
      <span class="spinner-border" aria-hidden="true"></span>
      <span class="visually-hidden">Loading...</span>
    } @else {
      Details not found.
    }
  `,
  host: { role: 'status' },
  styles: `
    :host {
      display: grid;
      place-items: center;
      min-height: 14rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
      color: var(--shop-muted);
    }
  `,
})
export class NothingYetComponent {
  /**
   * False shows "Details not found." at once, so keep it true until the answer is there.
   */
  readonly loading = input.required<boolean>();
}
