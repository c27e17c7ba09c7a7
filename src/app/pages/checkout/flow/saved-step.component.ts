import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { StepKey } from './step-table';

/** What a done step shows: its content, and beside it "CHANGE". */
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
  `,
})
export class SavedStepComponent {
  readonly step = input.required<StepKey>();
  readonly edit = output();
}
