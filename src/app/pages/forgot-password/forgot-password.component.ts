import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { CodeFieldComponent } from '../../customer-forms/fields/code-field.component';
import { PasswordFieldComponent } from '../../customer-forms/fields/password-field.component';
import { ResendLineComponent } from '../../customer-forms/fields/resend-line.component';
import { AccountCodes } from '../../customer/codes/account-codes';
import { FieldComponent } from '../../ui/form/field.component';
import { NumberDirective } from '../../ui/form/number.directive';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { StepFocusDirective } from '../../ui/focus/step-focus.directive';
import { ForgotPasswordPage } from './forgot-password-page';

@Component({
  selector: 'ecommerce-user-forgot-password',
  imports: [
    AlertsComponent,
    CodeFieldComponent,
    FieldComponent,
    NumberDirective,
    PasswordFieldComponent,
    ReactiveFormsModule,
    ResendLineComponent,
    RouterLink,
    StepFocusDirective,
    SubmitDirective,
  ],
  providers: [AccountCodes, ForgotPasswordPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './forgot-password.component.html',
  styles: `
    :host {
      display: block;
      max-width: 30rem;
      margin-inline: auto;
      padding: clamp(1.5rem, 5vw, 3.5rem) 1rem;
    }
    @media (min-width: 600.02px) {
      section {
        padding: 2rem;
        border: 1px solid var(--shop-line);
        border-radius: 0.75rem;
      }
    }
    header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      margin-bottom: 1rem;
    }
    h1 {
      flex: 1 1 8rem;
      margin: 0;
      font-size: 1.5rem;
    }
    a {
      padding-block: 0.625rem;
      font-weight: 600;
    }
    app-resend-line {
      justify-content: center;
      margin-top: 0.75rem;
    }
    .code {
      animation: reveal 0.5s;
    }
    @keyframes reveal {
      from {
        clip-path: inset(0 -1rem 100%);
      }
      to {
        clip-path: inset(0 -1rem);
      }
    }
  `,
})
export class UserForgotPasswordComponent {
  protected readonly page = inject(ForgotPasswordPage);

  protected readonly messages = {
    guest_mobile: { required: 'Please enter the Mobile Number.', pattern: 'Please enter a valid Mobile Number' },
    otpp: { required: 'Please enter the OTP.' },
    passwordp: {
      required: 'Please add New Password.',
      minlength: 'Password atleast should have 6 charachters',
      maxlength: 'Password should not have more than 20 charachters',
    },
    confirmPswd: {
      required: 'Please enter Confirm Password.',
      incorrect: 'Confirm password should match with New Password',
    },
  };
}
