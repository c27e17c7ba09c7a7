/*
 * Asks for a reason and remarks in a dialog, for whatever question it is given. The question
 * brings its own form, texts and reasons, and the parent supplies what "Ok" sends. Whether the
 * dialog is open is shared both ways with the parent.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { DialogComponent } from '../../../ui/dialog/dialog.component';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { ReasonQuestion } from './item-requests';

/**
 * The form must have a control named by the question's field and another named remarks. Reasons
 * are tracked by their text, so they should be distinct. Without send the "Ok" button has the type
 * button, so pressing it does not submit the form.
 */
@Component({
  selector: 'app-reason-dialog',
  imports: [DialogComponent, FieldComponent, ReactiveFormsModule, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog width="34rem" [heading]="question().heading" [closeOnBackdrop]="false" [(open)]="open">
      <ng-template>
        <form [formGroup]="question().form" [appSubmit]="send() ?? nothing" [(marked)]="marked">
          <app-field [label]="question().label" [messages]="{ required: 'Please select the reason.' }">
            <select class="form-select" [formControlName]="question().field">
              <option value="">Please Select</option>
              @for (reason of question().reasons; track reason) {
                <option [value]="reason">{{ reason }}</option>
              }
            </select>
          </app-field>
          <app-field label="Remarks" [messages]="remarksMessages">
            <textarea class="form-control" rows="4" formControlName="remarks"></textarea>
          </app-field>
          <div class="dialog-actions">
            <button type="button" class="btn btn-outline-secondary" (click)="open.set(false)">Cancel</button>
            <button class="btn btn-primary px-4" [type]="send() ? 'submit' : 'button'">Ok</button>
          </div>
        </form>
      </ng-template>
    </app-dialog>
  `,
})
export class ReasonDialogComponent {
  readonly question = input.required<ReasonQuestion>();
  /** Without it "Ok" does nothing. That is so for a return, which no service accepts yet. */
  readonly send = input<() => unknown>();
  readonly open = model(false);
  /**
   * Bound both ways to the submit directive, so the parent can read and set the same flag.
   */
  readonly marked = model(false);

  /**
   * Gives the submit directive a function to call even when there is no send.
   */
  protected readonly nothing = () => undefined;
  /**
   * Only the wording is here. The limit is a validator of the question's form, and the two must
   * agree.
   */
  protected readonly remarksMessages = { maxlength: "Remarks Message can't be more than 1000 characters long." };
}
