/*
 * Shows a warning while the parent's flag is set and passes the click on its button back out;
 * loading again and clearing the flag are left to the parent.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** Says that a load has failed and offers it again. */
@Component({
  selector: 'app-load-failure',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (failed()) {
      <div class="alert alert-warning" role="alert">
        {{ what() }} could not be loaded.
        <button type="button" class="btn btn-outline-secondary" (click)="retry.emit()">Try again</button>
      </div>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .alert {
      display: flex;
      grid-column: 1 / -1;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0.75rem;
    }
  `,
})
export class LoadFailureComponent {
  /**
   * While false, nothing is rendered, and `display: contents` leaves no empty box in the parent's
   * layout.
   */
  readonly failed = input.required<boolean>();
  /**
   * Begins the sentence, hence the capital.
   */
  readonly what = input('These products');
  readonly retry = output();
}
