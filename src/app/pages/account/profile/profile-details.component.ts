/*
 * Shows the customer's profile form and hands the work on it to a page object that lives as long
 * as the component. The component itself holds fixed choices and error texts. Loading, editing,
 * code confirmation and saving run through `page`, whose signals and forms carry the state.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { AccountCodes } from '../../../customer/codes/account-codes';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';
import { IconComponent } from '../../../ui/icon.component';
import { StepFocusDirective } from '../../../ui/focus/step-focus.directive';
import { CodeFormComponent } from '../code-form.component';
import { ProfilePage } from './profile-page';
import { ProfileRequests } from './profile-requests';

/**
 * The three providers are created anew for each instance of this component and destroyed with it.
 * A half-finished edit or an awaited code therefore does not outlive the component, and
 * ProfilePage's destroy hook drops the step under way.
 */
@Component({
  selector: 'app-profile-details',
  imports: [
    CodeFormComponent,
    FieldComponent,
    IconComponent,
    ReactiveFormsModule,
    StepFocusDirective,
    SubmitDirective,
    TypedDirective,
  ],
  providers: [AccountCodes, ProfilePage, ProfileRequests],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './profile-details.component.html',
  styles: `
    @use '../pane';

    .fields {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(19rem, 100%), 1fr));
      column-gap: 1.5rem;
    }
    .number {
      display: flex;
      flex-wrap: wrap;
      column-gap: 0.5rem;
    }
    .number app-field {
      flex: 1 1 9rem;
    }
    .number app-field:first-child {
      flex: none;
      width: 7.5rem;
    }
    legend {
      float: none;
      font-size: 1rem;
    }
    fieldset {
      margin-bottom: 1rem;
    }
    fieldset label {
      display: inline-flex;
      align-items: center;
      gap: 0.5rem;
      min-height: 2.75rem;
      margin-right: 1.5rem;
    }
    .form-check-input {
      margin: 0;
    }
  `,
})
export class ProfileDetailsComponent {
  readonly page = inject(ProfilePage);

  /**
   * These strings are the values offered for `gender`, which has no validator in the form and
   * starts out empty.
   */
  protected readonly genders = ['Male', 'Female'];
  /**
   * The outer keys are control names and the inner keys are Angular's error keys, so both must
   * match the rules in ProfilePage. A nine-digit number breaks `pattern` and `minlength` together,
   * which is why both carry the same words.
   */
  protected readonly messages = {
    name: {
      minlength: "First name can't be less than 3 characters long.",
      maxlength: "First name can't be more than 40 characters long.",
      pattern: 'First name is invalid.',
      required: 'First name is required.',
    },
    email: {
      email: 'Enter correct Email Id.',
      pattern: 'Enter correct Email Id.',
      maxlength: "Email can't be more than 50 characters long.",
      required: 'Email is required.',
    },
    phone_number: {
      pattern: 'Enter correct Mobile number.',
      minlength: 'Enter correct Mobile number.',
      maxlength: "Mobile number can't be more than 10 characters long.",
      required: 'Mobile number is required',
    },
  };
}
