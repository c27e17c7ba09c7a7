/*
 * Shows the registration form and supplies its error texts, while the form itself, its checks and
 * its requests belong to `MemberRegistrationPage`. That service and `OneTimeCodes` are provided
 * here, so each opening of the page starts with new instances.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { CodeFieldComponent } from '../../customer-forms/fields/code-field.component';
import { PasswordFieldComponent } from '../../customer-forms/fields/password-field.component';
import { WelcomeSheetComponent } from '../../customer-forms/welcome-sheet.component';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { FieldComponent } from '../../ui/form/field.component';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';
import { MemberRegistrationPage } from './member-registration-page';

@Component({
  selector: 'app-member-register',
  imports: [
    AlertsComponent,
    CodeFieldComponent,
    FieldComponent,
    PasswordFieldComponent,
    ReactiveFormsModule,
    SubmitDirective,
    WelcomeSheetComponent,
    TypedDirective,
  ],
  providers: [MemberRegistrationPage, OneTimeCodes],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './member-register.component.html',
})
export default class MemberRegisterComponent {
  /**
   * Because the component provides it, the service's `DestroyRef` fires when this component goes,
   * which is what stops its timer for leaving the page.
   */
  protected readonly page = inject(MemberRegistrationPage);

  /**
   * The outer keys are control names, the inner ones the error keys of their validators. For
   * `mobile`, `pattern` also stands for a number other than the one in the member's record, and
   * `verifyMobileNumber` puts it in place of whatever else is wrong, so an empty number then reads
   * as invalid.
   */
  protected readonly messages = {
    memberId: { required: 'Please enter MemberId.' },
    nameOfOrganization: { required: 'Please enter Name Of Organization.' },
    ownerName: { required: 'Please enter Owner Name.' },
    mobile: {
      required: 'Please enter Mobile.',
      maxlength: "Mobile can't be more than 10 characters long.",
      pattern: 'Mobile Number is invalid.',
    },
    email: {
      required: 'Please enter Email.',
      maxlength: "Email can't be more than 100 characters long.",
      pattern: 'Invalid email.',
    },
    password: { required: 'Please enter Password.' },
  };
}
