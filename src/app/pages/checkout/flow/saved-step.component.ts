/*
 * Lays out a step's summary, projected by the parent, next to a button that asks to edit it. The
 * component keeps no state and does not open the editor: it emits edit, and the parent decides
 * what follows.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { StepKey } from './step-table';

/** The summary of a finished step, with "CHANGE" beside it. */
@Component({
  selector: 'app-saved-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div><ng-content /></div>
    <button
      type="button"
      class="btn btn-outline-primary"
      [attr.aria-describedby]="step() + '-card'"
      (click)="edit.emit()"
    >
      CHANGE
    </button>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      align-items: center;
      gap: 1rem;
      overflow-wrap: anywhere;
    }
    /* beside the card's heading, so that the text has the card's whole width */
    @media (max-width: 600px) {
      :host {
        display: block;
      }
      button {
        padding-inline: 0;
        border: 0;
        font-size: 0.875rem;
      }
      /* very large letters need that room for the heading */
      @container step-card (min-width: 16rem) {
        button {
          position: absolute;
          top: 0.375rem;
          right: 0.375rem;
          padding-inline: 0.625rem;
        }
      }
    }
  `,
})
export class SavedStepComponent {
  /**
   * Builds the id of the heading in StepCardComponent: 'delivery' gives 'delivery-card'. That
   * heading describes the button, which otherwise reads "CHANGE" in each step, so the suffix must
   * stay the same in both places.
   */
  readonly step = input.required<StepKey>();
  readonly edit = output();
}
