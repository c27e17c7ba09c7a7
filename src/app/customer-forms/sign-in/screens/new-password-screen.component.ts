/*
 * Asks for a code together with a new password in one form. The parent supplies the form and the
 * handler, so the same screen serves an account without a password and one whose password was
 * forgotten. The wording of the password errors depends on where the sign-in stands.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInPlace } from '../../../customer/sign-in/sign-in-place';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { PasswordFieldComponent } from '../../fields/password-field.component';
import { AccountCodeComponent } from '../account-code.component';
import { IdentifierRowComponent } from '../identifier-row.component';
import { newPasswordMessages, passwordMessages } from '../password-messages';

/** A code, and the password that it sets: the first one, or one in place of the forgotten. */
@Component({
  selector: 'app-new-password-screen',
  imports: [ReactiveFormsModule, AccountCodeComponent, IdentifierRowComponent, PasswordFieldComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form()" [appSubmit]="action()">
      <app-identifier-row [value]="state.mobileoremail()" />
      <app-account-code [control]="form().controls.otp" />
      <app-password-field
        label="Set Password"
        autocomplete="new-password"
        [control]="form().controls.password"
        [messages]="messages"
      />
      <button type="submit" class="btn btn-primary w-100 mt-2">SIGN IN</button>
    </form>
  `,
})
export class NewPasswordScreenComponent {
  protected readonly state = inject(SignInState);
  /**
   * Chosen once, when the screen is created. In checkout an empty password asks the customer to
   * set one for the account; the length errors read the same in both sets.
   */
  protected readonly messages = inject(SignInPlace).rules.inCheckout ? newPasswordMessages : passwordMessages;

  /**
   * Typed after `forgotPasswordForm`, but the panels also pass `otpLoginWithoutPswd`, so both
   * groups need the same `otp` and `password` controls.
   */
  readonly form = input.required<SignInForms['forgotPasswordForm']>();
  readonly action = input.required<() => unknown>();
}
