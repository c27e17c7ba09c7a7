/*
 * Shows one of three states, and the order of the tests decides which: a spinner whenever loading
 * is true, else the failure text with its button, else the words for an empty result. It loads
 * nothing itself. A press on the button leaves through an output without a value, so the parent
 * must start the next attempt.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** Stands where orders would: while they load, when they could not be loaded, and when there is none. */
@Component({
  selector: 'app-nothing-yet',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (loading()) {
      <span class="spinner-border" aria-hidden="true"></span>
      <span class="visually-hidden">Loading...</span>
    } @else if (failed()) {
      The details could not be loaded.
      <button type="button" class="btn btn-outline-secondary" (click)="retry.emit()">Try again</button>
    } @else {
      Details not found.
    }
  `,
  host: { role: 'status' },
  styles: `
    :host {
      display: grid;
      place-content: center;
      place-items: center;
      gap: 0.75rem;
      min-height: 14rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
      color: var(--shop-muted);
    }
  `,
})
export class NothingYetComponent {
  readonly loading = input.required<boolean>();
  readonly failed = input.required<boolean>();
  readonly retry = output();
}
