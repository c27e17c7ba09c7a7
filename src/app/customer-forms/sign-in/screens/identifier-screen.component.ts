/*
 * Takes a single text that may be an e-mail address or a mobile number and submits it to
 * `Identification.verifyUser`. The input is bound by name to the `email` control of the shared
 * `initialForm`, whichever of the two is typed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Identification } from '../../../customer/sign-in/identification';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';

/** The first step: an e-mail address or a mobile number. */
@Component({
  selector: 'app-identifier-screen',
  imports: [ReactiveFormsModule, FieldComponent, SubmitDirective, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="identification.verifyUser">
      <app-field label="Email/Mobile No" [messages]="messages">
        <input
          class="form-control"
          appTyped="mobile"
          type="text"
          inputmode="email"
          autocomplete="username"
          autocapitalize="none"
          spellcheck="false"
          formControlName="email"
        />
      </app-field>
      <button type="submit" class="btn btn-primary w-100 mt-2">CONTINUE</button>
    </form>
  `,
})
export class IdentifierScreenComponent {
  /**
   * The control has to keep the name `email`, since `formControlName` looks it up by that string.
   */
  protected readonly form = inject(SignInForms).initialForm;
  protected readonly identification = inject(Identification);
  /**
   * Keyed by error name. `required` is the key that Angular's own validator sets; `incorrect` is
   * not one of Angular's, so whatever sets it must use the same word.
   */
  protected readonly messages = {
    required: 'Please enter Email/Mobile Number.',
    incorrect: 'Please enter a valid Email/Mobile Number.',
  };
}
