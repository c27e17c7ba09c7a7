/*
 * Asks for a mobile number to go with the e-mail address already given, and submits it to
 * `Identification.verifyUserDetails`. The address is shown from the shared `SignInState`, and the
 * number is kept in the shared `mobileForm`. The panels show this screen while the state is still
 * at its `initial` step, so it has no screen type of its own there.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Identification } from '../../../customer/sign-in/identification';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';
import { IdentifierRowComponent } from '../identifier-row.component';

/** The number that goes with an e-mail address which no account has. */
@Component({
  selector: 'app-mobile-screen',
  imports: [ReactiveFormsModule, FieldComponent, IdentifierRowComponent, SubmitDirective, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="identification.verifyUserDetails">
      <app-identifier-row [value]="state.email()" />
      <app-field label="Mobile No" [required]="true" [messages]="messages">
        <input
          class="form-control"
          appTyped="mobile"
          type="tel"
          inputmode="numeric"
          autocomplete="tel-national"
          formControlName="mobile"
        />
      </app-field>
      <button type="submit" class="btn btn-primary w-100 mt-2">CONTINUE</button>
    </form>
  `,
})
export class MobileScreenComponent {
  protected readonly form = inject(SignInForms).mobileForm;
  protected readonly identification = inject(Identification);
  protected readonly state = inject(SignInState);
  /**
   * Neither key comes from Angular's built-in validators: the code that rejects a number has to
   * set `incorrect` or `exists` on the control by exactly these names for the text to be found.
   */
  protected readonly messages = {
    incorrect: 'Please enter a valid Mobile Number.',
    exists: 'This Mobile Number already registered with us. Try to Login!',
  };
}
