import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { SignInCodes } from '../../customer/sign-in/sign-in-codes';
import { SignInState } from '../../customer/sign-in/sign-in-state';
import { CodeFieldComponent } from '../fields/code-field.component';

/** A code field of the panels, with "Resend?" and the line that says where the code went. */
@Component({
  selector: 'app-account-code',
  imports: [CodeFieldComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-code-field [control]="control()" [hint]="hint()" [resend]="codes.resendCode" />',
})
export class AccountCodeComponent {
  protected readonly codes = inject(SignInCodes);
  private readonly state = inject(SignInState);

  readonly control = input.required<FormControl<string>>();
  /** Without it, the code went to what the account was found by. */
  readonly sentTo = input<'Email' | 'Mobile Number'>();

  protected readonly hint = computed(() => {
    const registered = this.state.userIdType() === 'email' ? 'Registered Email' : 'Registered Mobile Number';
    return `Please enter the OTP that has been sent to your ${this.sentTo() ?? registered}`;
  });
}
