/*
 * Shows the two steps of a password change, switched by the page's `codeSentTo`. While it is
 * empty, the password form has its button; once a number is set, the button goes and the code form
 * appears below. The password fields stay in the second step because `confirm` checks them again
 * before it uses the code.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PasswordFieldComponent } from '../../../customer-forms/fields/password-field.component';
import { AccountCodes } from '../../../customer/codes/account-codes';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { StepFocusDirective } from '../../../ui/focus/step-focus.directive';
import { CodeFormComponent } from '../code-form.component';
import { ChangePasswordPage } from './change-password-page';

/**
 * The keys are Angular's own error names, all in lower case. The limits 6 and 20 repeat those of
 * the page's validators and must change together with them.
 */
const messagesFor = (word: string) => ({
  required: `${word} Password is required.`,
  minlength: `${word} password can't be less than 6 characters long.`,
  maxlength: `${word} password can't be more than 20 characters long.`,
});

/**
 * With the providers here, each pane has its own page, which drops its pending steps when the pane
 * is destroyed. `data-step-start` is on the heading or on the code form, not on both: null removes
 * the attribute, '' sets it.
 */
@Component({
  selector: 'app-change-password',
  imports: [CodeFormComponent, PasswordFieldComponent, ReactiveFormsModule, StepFocusDirective, SubmitDirective],
  providers: [AccountCodes, ChangePasswordPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let form = page.changePasswordForm;
    <div [appStepFocus]="page.codeSentTo()">
      <header><h2 tabindex="-1" [attr.data-step-start]="page.codeSentTo() ? null : ''">Change Password</h2></header>
      <form [formGroup]="form" [appSubmit]="page.formCheck" [(marked)]="page.marked">
        <app-password-field
          label="New Password"
          autocomplete="new-password"
          placeholder="******"
          [control]="form.controls.new_password"
          [messages]="newMessages"
        />
        <app-password-field
          label="Confirm Password"
          autocomplete="new-password"
          placeholder="******"
          [control]="form.controls.confirm_password"
          [messages]="confirmMessages"
        />
        @if (!page.codeSentTo()) {
          <button type="submit" class="btn btn-primary" [disabled]="page.noPassword()">Reset Password</button>
        }
      </form>
      @if (page.codeSentTo()) {
        <app-code-form
          data-step-start
          [form]="page.otpLoginForm"
          [confirm]="page.confirm"
          (resend)="page.resendCode()"
        />
      }
    </div>
  `,
  styles: `
    @use '../pane';

    form {
      max-width: 26rem;
    }
  `,
})
export class ChangePasswordComponent {
  /**
   * Public because MyAccountComponent calls `page.open()` when the tab is chosen.
   */
  readonly page = inject(ChangePasswordPage);

  protected readonly newMessages = messagesFor('New');
  protected readonly confirmMessages = messagesFor('Confirm');
}
