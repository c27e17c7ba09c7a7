/*
 * Shows a form for a one-time code below the e-mail address or number that is signing in. The form
 * comes from `SignInForms` and the identifier from `SignInState`, both shared with the other
 * screens, and a submit is handed to `CodeSignIn`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CodeSignIn } from '../../../customer/sign-in/code-sign-in';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { AccountCodeComponent } from '../account-code.component';
import { IdentifierRowComponent } from '../identifier-row.component';

/** A code in place of the password. */
@Component({
  selector: 'app-code-screen',
  imports: [ReactiveFormsModule, AccountCodeComponent, IdentifierRowComponent, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="byCode.signinwithOTPPassword">
      <app-identifier-row [value]="state.mobileoremail()" />
      <app-account-code [control]="form.controls.otp" />
      <button type="submit" class="btn btn-primary w-100 mt-2">SIGN IN</button>
    </form>
  `,
})
export class CodeScreenComponent {
  /**
   * The template passes `signinwithOTPPassword` on uncalled, so it must not rely on `this` being
   * set by the caller.
   */
  protected readonly byCode = inject(CodeSignIn);
  protected readonly form = inject(SignInForms).requestOTPLoginForm;
  protected readonly state = inject(SignInState);
}
