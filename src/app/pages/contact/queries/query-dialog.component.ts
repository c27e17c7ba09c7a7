/*
 * Shows the form for writing a query, whether about an order or a general one. It keeps no state
 * of its own: the dialog is open exactly while the HelpCentre holds a query, and closing it in
 * whatever way clears that query. The form belongs to the query, so a new query brings its own
 * form with it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Store } from '../../../core/shop/store';
import { DialogComponent } from '../../../ui/dialog/dialog.component';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { HelpCentre } from './help-centre';
import { SignInPromptComponent } from './sign-in-prompt.component';

/**
 * A click beside the dialog does not close it, so half-written text is not put away by accident.
 * Submit hands over sendData itself, not a call, which works because it is an arrow function that
 * keeps its HelpCentre. When a guest submits, sendData sends nothing and the sign-in prompt
 * appears inside the form.
 */
@Component({
  selector: 'app-query-dialog',
  imports: [DialogComponent, FieldComponent, ReactiveFormsModule, SignInPromptComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      heading="Write Query"
      closeOnBack
      [closeOnBackdrop]="false"
      [open]="!!help.query()"
      (openChange)="help.cancelData()"
    >
      <ng-template>
        @if (help.query(); as query) {
          <form [formGroup]="query.form" [appSubmit]="help.sendData" [(marked)]="help.validateForm">
            <app-field
              [label]="query.order ? 'Your query about order ' + query.order.id : 'Your query'"
              [messages]="{
                required: 'Please enter the queries.',
                minlength: 'queries should be greater than 3 characters.',
              }"
            >
              <!-- eslint-disable-next-line @angular-eslint/template/no-autofocus -->
              <textarea class="form-control" rows="5" autofocus formControlName="queries"></textarea>
            </app-field>
            @if (takesImage) {
              <app-field label="Image">
                <input class="form-control" type="file" accept="image/*" formControlName="queryimage" />
              </app-field>
            }
            @if (help.needsSignIn()) {
              <app-sign-in-prompt role="alert" [withQuery]="true" />
            }
            <div class="dialog-actions">
              <button type="button" class="btn btn-outline-secondary" (click)="help.cancelData()">Cancel</button>
              <button type="submit" class="btn btn-primary">Submit Query</button>
            </div>
          </form>
        }
      </ng-template>
    </app-dialog>
  `,
  styles: ':host { display: contents; } app-dialog { position: absolute; }',
})
export class QueryDialogComponent {
  /**
   * The instance from the query area, which is why this component must stand inside one.
   */
  protected readonly help = inject(HelpCentre);
  /** Only the text of the file input is sent, not the file. */
  protected readonly takesImage = inject(Store).is('Dunmerrow');
}
