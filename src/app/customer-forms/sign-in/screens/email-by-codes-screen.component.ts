/*
 * Draws one form for two steps: both ask for a code sent to the e-mail address and another sent to
 * the number, and one of them also sets a password. The parent decides which by passing the form,
 * the handler and, if needed, the password control. The address and the number are shown from the
 * shared `SignInState`.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { PasswordFieldComponent } from '../../fields/password-field.component';
import { AccountCodeComponent } from '../account-code.component';
import { IdentifierRowComponent } from '../identifier-row.component';
import { passwordMessages } from '../password-messages';

/** Attaches an e-mail address to the account of a number, with a code for each. */
@Component({
  selector: 'app-email-by-codes-screen',
  imports: [ReactiveFormsModule, AccountCodeComponent, IdentifierRowComponent, PasswordFieldComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form()" [appSubmit]="action()">
      <app-identifier-row label="Email" [value]="state.email()" />
      <app-identifier-row label="Mobile No" [value]="state.mobile()" />
      <app-account-code sentTo="Email" [control]="form().controls.otp" />
      <app-account-code sentTo="Mobile Number" [control]="form().controls.mobileOtp" />
      @if (password(); as control) {
        <app-password-field
          label="Set Password"
          autocomplete="new-password"
          [control]="control"
          [messages]="messages"
        />
      }
      <button type="submit" class="btn btn-primary w-100 mt-2">SIGN IN</button>
    </form>
  `,
})
export class EmailByCodesScreenComponent {
  protected readonly state = inject(SignInState);
  protected readonly messages = passwordMessages;

  /**
   * The template reads just `otp` and `mobileOtp`, which both groups need to have. A password
   * control comes through its own input, and should belong to this same group so that it counts
   * towards the form's validity.
   */
  readonly form = input.required<SignInForms['updateEmailForm1' | 'updateEmailForm2']>();
  /** For an account that has none yet. */
  readonly password = input<FormControl<string>>();
  /**
   * Passed to `appSubmit` as a function, not called in the template.
   */
  readonly action = input.required<() => unknown>();
}
