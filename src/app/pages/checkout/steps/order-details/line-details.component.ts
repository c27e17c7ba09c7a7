/*
 * Lists a line's figures as label and amount pairs in a dialog whose visibility follows the input.
 * It keeps no open state of its own: the button and the dialog's own `openChange` both just emit
 * `closed`, and the dialog stays open until the parent passes `undefined`.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { Figure } from './line-layouts';

/** The amounts of a line that have no columns on a narrow screen. The dialog is open while it has `figures`. */
@Component({
  selector: 'app-line-details',
  imports: [DialogComponent, MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Details" width="24rem" [dismissible]="false" [open]="!!figures()" (openChange)="closed.emit()">
      <ng-template>
        <dl>
          @for (figure of figures(); track figure.label) {
            <div>
              <dt>{{ figure.label }}{{ figure.percentage === undefined ? '' : ' (' + figure.percentage + '%)' }}</dt>
              <dd>{{ figure.amount === undefined ? '' : (figure.amount | money: 'grouped') }}</dd>
            </div>
          }
        </dl>
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="closed.emit()">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  styleUrl: './figures.scss',
})
export class LineDetailsComponent {
  /**
   * An empty array still opens the dialog, with no rows in it, because an array is truthy whatever
   * its length.
   */
  readonly figures = input<readonly Figure[]>();
  readonly closed = output();
}
