/*
 * Asks for the password and offers two ways round it: setting a new one or requesting a code. SIGN
 * IN and the forgotten password go to `PasswordSignIn`, the code to `CodeSignIn`. What is typed is
 * held in the shared `passwordForm`, and the identifier above it comes from the shared
 * `SignInState`.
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

/** The password, or a new one or a code in its place. */
@Component({
  selector: 'app-password-screen',
  imports: [ReactiveFormsModule, IdentifierRowComponent, PasswordFieldComponent, RequestCodeComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="byPassword.signinwithPassword">
      <app-identifier-row [value]="state.mobileoremail()" />
      <app-password-field
        label="Password"
        autocomplete="current-password"
        [control]="form.controls.password"
        [messages]="messages"
      />
      <div class="forgot">
        <button type="button" class="btn btn-link" (click)="byPassword.askForNewPassword()">Forgot password?</button>
      </div>
      <button type="submit" class="btn btn-primary w-100 mt-2">SIGN IN</button>
      <app-request-code [request]="byCode.requesttogetOTP" />
    </form>
  `,
  styles: `
    .forgot {
      margin-top: -0.75rem;
      text-align: right;
    }
    .btn-link {
      padding-inline: 0.75rem;
      text-decoration: none;
    }
  `,
})
export class PasswordScreenComponent {
  /**
   * Its `requesttogetOTP` is handed to the button below SIGN IN as a function, to be called on a
   * click.
   */
  protected readonly byCode = inject(CodeSignIn);
  /**
   * Serves two buttons. "Forgot password?" stands before SIGN IN in the form, and its
   * `type="button"` matters: as a submit button it would become the form's default, and Enter in
   * the password field would press it in place of SIGN IN.
   */
  protected readonly byPassword = inject(PasswordSignIn);
  protected readonly form = inject(SignInForms).passwordForm;
  protected readonly state = inject(SignInState);
  protected readonly messages = passwordMessages;
}
