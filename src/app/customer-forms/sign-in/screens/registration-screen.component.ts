/*
 * Draws the sign-up form: the fixed code and password of `initial`, the customer type where
 * `Registration` offers a choice, and one field for each entry of `registration.fields()`. The
 * chosen type lives in the shared `SignInState`, not in a form control, and changes through
 * `getUserType`. A submit has two listeners: `appSubmit` with `registration.submit`, and
 * `pressed()`, which in checkout can lock the button until the business details are right.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { meantBy } from '../../../core/typing/meant-by';
import { CompanyAddress } from '../../../customer/sign-in/company-address';
import { Registration } from '../../../customer/sign-in/registration';
import { SignInForms } from '../../../customer/sign-in/sign-in-forms';
import { SignInPlace } from '../../../customer/sign-in/sign-in-place';
import { SignInState } from '../../../customer/sign-in/sign-in-state';
import { FieldComponent } from '../../../ui/form/field.component';
import { NumberDirective } from '../../../ui/form/number.directive';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';
import { PasswordFieldComponent } from '../../fields/password-field.component';
import { AccountCodeComponent } from '../account-code.component';
import { IdentifierRowComponent } from '../identifier-row.component';
import { newPasswordMessages, passwordMessages } from '../password-messages';

/** A new account: code and password, and the details that the shop demands of the chosen type. */
@Component({
  selector: 'app-registration-screen',
  imports: [
    ReactiveFormsModule,
    AccountCodeComponent,
    FieldComponent,
    IdentifierRowComponent,
    NumberDirective,
    PasswordFieldComponent,
    SubmitDirective,
    TypedDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form [formGroup]="form" [appSubmit]="registration.submit" (submit)="pressed()">
      <app-identifier-row label="Mobile No" [value]="state.mobile()" />
      @if (state.email(); as email) {
        <app-identifier-row label="Email" [value]="email" />
      }
      <app-account-code sentTo="Mobile Number" [control]="form.controls.initial.controls.otp" />
      <app-password-field
        label="Set Password"
        autocomplete="new-password"
        [control]="form.controls.initial.controls.password"
        [messages]="messages()"
      />
      @if (registration.offersTypes()) {
        <div class="types" role="radiogroup" aria-label="Customer type">
          @for (type of types; track type.value) {
            <label>
              <input
                class="form-check-input"
                type="radio"
                name="userType"
                [value]="type.value"
                [checked]="state.customerType() === type.value"
                (change)="registration.getUserType(type.value)"
              />
              {{ type.label }}
            </label>
          }
        </div>
      }
      @for (row of rows(); track row.control) {
        @let field = row.field;
        <app-field [label]="field.label" [messages]="field.messages ?? {}">
          @switch (field.kind) {
            @case ('long text') {
              <textarea
                class="form-control"
                rows="3"
                [autocomplete]="field.autocomplete ?? 'off'"
                [formControl]="row.control"
              ></textarea>
            }
            @case ('pincode') {
              <input
                #pincode
                class="form-control"
                appNumber="postcode"
                inputmode="numeric"
                [autocomplete]="field.autocomplete ?? 'off'"
                [formControl]="row.control"
                (change)="companyAddress.getlat_long(postcode(pincode.value))"
              />
            }
            @default {
              <input
                class="form-control"
                [appTyped]="field.kind ?? 'text'"
                [type]="field.kind === 'email' ? 'email' : 'text'"
                [autocomplete]="field.autocomplete ?? 'off'"
                [formControl]="row.control"
              />
            }
          }
        </app-field>
      }
      @if (registration.asksDetails()) {
        <ng-content />
      }
      <button type="submit" class="btn btn-primary w-100 mt-2" [disabled]="waiting()">
        @if (waiting()) {
          <span class="spinner-border spinner-border-sm" aria-hidden="true"></span>
        }
        {{ registration.byCodeAlone() ? 'SIGN IN' : 'SIGN UP' }}
      </button>
    </form>
  `,
  styles: `
    .types {
      display: flex;
      flex-wrap: wrap;
      gap: 0.5rem;
      margin-block: 1.25rem;
    }
    label {
      display: flex;
      flex: 1;
      align-items: center;
      gap: 0.5rem;
      min-height: 2.75rem;
      padding-inline: 0.625rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.5rem;
      white-space: nowrap;
      cursor: pointer;

      &:has(:checked) {
        border-color: var(--shop-accent);
        background: var(--shop-accent-soft);
      }
    }
    .form-check-input {
      margin: 0;
    }
  `,
})
export class RegistrationScreenComponent {
  /**
   * Gets the postcode on the input's `change` event, so when an entry is finished and not at each
   * keystroke.
   */
  protected readonly companyAddress = inject(CompanyAddress);
  protected readonly form = inject(SignInForms).registration;
  /**
   * `!!` turns an unset rule into false, as `pressed()` puts the result into a boolean signal.
   */
  private readonly inCheckout = !!inject(SignInPlace).rules.inCheckout;
  protected readonly registration = inject(Registration);
  protected readonly state = inject(SignInState);

  /**
   * `as const` keeps the values as literal types, so `getUserType` receives one of these two words
   * and not just any string.
   */
  protected readonly types = [
    { value: 'individual', label: 'Individual User' },
    { value: 'business', label: 'Business User' },
  ] as const;
  /**
   * Pairs each field with its control by `field.name`, so `fields()` and `details()` have to agree
   * on the names. The pairs are new objects at every recomputation, which is why the template
   * tracks `row.control`: a control that stays keeps its input element, and with it the focus.
   */
  protected readonly rows = computed(() =>
    this.registration.fields().map((field) => ({ field, control: this.registration.details().controls[field.name] })),
  );
  /**
   * Follows `asksDetails()` while the screen is open; in checkout the answer is fixed.
   */
  protected readonly messages = computed(() =>
    this.inCheckout || this.registration.asksDetails() ? newPasswordMessages : passwordMessages,
  );

  /**
   * A template reaches the members of its class but not its imports, hence this field.
   */
  protected readonly postcode = meantBy.postcode;
  /**
   * A form's validity is not a signal. This takes a new value with each event of the group, those
   * of its children included, so that `waiting` can follow it.
   */
  private readonly changes = toSignal(this.form.events);
  /**
   * Remembers an early press until the next submit. Details that turn invalid again in between
   * lock the button again.
   */
  private readonly signup2 = signal(false);
  /** In checkout a business's SIGN UP, once pressed too early, waits until the details are right. */
  protected readonly waiting = computed(() => {
    // Read for the dependency alone. Without it `waiting` would keep its answer from the moment of
    // the press, and the button would stay disabled after the last detail was put right.
    this.changes();
    return this.signup2() && this.form.controls.business.invalid;
  });

  /**
   * Runs on the form's submit event. A disabled submit button stops both a click and Enter, so a
   * lock set here is lifted by a change in the form, not by another press.
   */
  protected pressed(): void {
    const { initial, business } = this.form.controls;
    // In checkout, a valid code and password with a missing business detail give true, and the
    // button locks. Once the detail is valid the button opens, and the next press gives false. If
    // the code or password is wrong as well, the result is false and the button stays usable.
    this.signup2.set(this.inCheckout && initial.valid && business.invalid);
  }
}
