/*
 * Asks for the password of the account that a number belongs to, so that an e-mail address can be
 * attached to it. A submit goes to `PasswordSignIn`; the button below it goes to `CodeSignIn` for
 * a code instead. Address and number are shown from the shared `SignInState`, and the password is
 * held in a group of the shared `SignInForms`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CodeSignIn } from '../../../customer/sign-in/code-sign-in';
import { PasswordSignIn } from '../../../customer/sign-in/password-sign-in';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { PasswordFieldComponent } from '../../fields/password-field.component';
import { IdentifierRowComponent } from '../identifier-row.component';
import { passwordMessages } from '../password-messages';
import { RequestCodeComponent } from '../request-code.component';

/** Attaches an e-mail address to the account of a number, with its password. */
@Component({
  selector: 'app-email-by-password-screen',
  imports: [ReactiveFormsModule, IdentifierRowComponent, PasswordFieldComponent, RequestCodeComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="byPassword.signinupdateEmailForm3">
      <app-identifier-row label="Email" [value]="state.email()" />
      <app-identifier-row label="Mobile No" [value]="state.mobile()" />
      <app-password-field
        label="Password"
        autocomplete="current-password"
        [control]="form.controls.password"
        [messages]="messages"
      />
      <button type="submit" class="btn btn-primary w-100 mt-2">SIGN IN</button>
      <app-request-code [request]="byCode.requesttogetOTPpswd" />
    </form>
  `,
})
export class EmailByPasswordScreenComponent {
  /**
   * Here the request is `requesttogetOTPpswd`, while the plain password screen uses
   * `requesttogetOTP`; the two are not interchangeable by type alone. The button that runs it sits
   * inside the form but has `type="button"`, so it does not submit the password.
   */
  protected readonly byCode = inject(CodeSignIn);
  protected readonly byPassword = inject(PasswordSignIn);
  protected readonly form = inject(SignInForms).updateEmailForm3;
  protected readonly state = inject(SignInState);
  protected readonly messages = passwordMessages;
}
