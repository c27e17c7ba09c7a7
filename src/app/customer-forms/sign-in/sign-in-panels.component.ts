/*
 * Shows one sign-in screen at a time, picked from the shared `SignInState`, and hands forms and
 * handlers to the screens that serve more than one step. The screens don't report back to this
 * component: a change in that state is what swaps them. It also starts the sign-in over when the
 * customer goes, and moves the focus into each screen that follows the first.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, computed, inject } from '@angular/core';
import { focusSuccessor } from '../../core/navigation/focus-successor';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { CodeSignIn } from '../../customer/sign-in/code-sign-in';
import { Identification } from '../../customer/sign-in/identification';
import { PasswordSignIn } from '../../customer/sign-in/password-sign-in';
import { Registration } from '../../customer/sign-in/registration';
import { SignInForms } from '../../customer/sign-in/sign-in-forms';
import { SignInState } from '../../customer/sign-in/sign-in-state';
import { CodeScreenComponent } from './screens/code-screen.component';
import { EmailByCodesScreenComponent } from './screens/email-by-codes-screen.component';
import { EmailByPasswordScreenComponent } from './screens/email-by-password-screen.component';
import { IdentifierScreenComponent } from './screens/identifier-screen.component';
import { MobileScreenComponent } from './screens/mobile-screen.component';
import { NewPasswordScreenComponent } from './screens/new-password-screen.component';
import { PasswordScreenComponent } from './screens/password-screen.component';
import { RegistrationScreenComponent } from './screens/registration-screen.component';

/** The current panel of the sign-in that `provideSignIn` provides. Its content is shown above SIGN UP. */
@Component({
  selector: 'app-sign-in-panels',
  imports: [
    CodeScreenComponent,
    EmailByCodesScreenComponent,
    EmailByPasswordScreenComponent,
    IdentifierScreenComponent,
    MobileScreenComponent,
    NewPasswordScreenComponent,
    PasswordScreenComponent,
    RegistrationScreenComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @switch (panel()) {
      @case ('initial') {
        <app-identifier-screen />
      }
      @case ('mobile') {
        <app-mobile-screen />
      }
      @case ('login') {
        <app-password-screen />
      }
      @case ('requestOTPLoginForm') {
        <app-code-screen />
      }
      @case ('otploginwithoutpswd') {
        <app-new-password-screen [form]="forms.otpLoginWithoutPswd" [action]="byCode.signinwithOTPWTPassword" />
      }
      @case ('forgotPassword') {
        <app-new-password-screen [form]="forms.forgotPasswordForm" [action]="byPassword.forgotPassword" />
      }
      @case ('initialRegistration') {
        <app-registration-screen><ng-content /></app-registration-screen>
      }
      @case ('updateEmailForm1') {
        <app-email-by-codes-screen
          [form]="forms.updateEmailForm1"
          [password]="forms.updateEmailForm1.controls.password"
          [action]="byCode.signinupdateEmailForm1"
        />
      }
      @case ('updateEmailForm2') {
        <app-email-by-codes-screen [form]="forms.updateEmailForm2" [action]="byCode.signinupdateEmailForm2" />
      }
      @case ('updateEmailForm3') {
        <app-email-by-password-screen />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class SignInPanelsComponent {
  protected readonly byCode = inject(CodeSignIn);
  protected readonly byPassword = inject(PasswordSignIn);
  protected readonly forms = inject(SignInForms);
  /**
   * The search for an input to focus stays within this element, so the rest of the page is left
   * alone.
   */
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly identification = inject(Identification);
  private readonly state = inject(SignInState);

  /**
   * The `initial` step has two screens: with `hideMobile()` true it asks for the identifier, with
   * false it becomes `mobile`. Other types pass through unchanged, and one without a case in the
   * template, such as `loggedIn`, draws nothing.
   */
  protected readonly panel = computed(() => {
    const screen = this.state.screenType();
    return screen === 'initial' && !this.state.hideMobile() ? 'mobile' : screen;
  });

  constructor() {
    // Started at once and not awaited, so the first screen is drawn without waiting for the
    // settings.
    void inject(Registration).getBusinessSettings();
    whenCustomerGoes(() => {
      // whoever signs in here takes the place of the one before
      if (this.state.screenType() === 'loggedIn') return;
      // Both calls are needed for a fresh start: the forms are shared and outlast the screens, so
      // going back alone could leave one customer's entries for the next.
      this.identification.startOver();
      this.forms.resetAll();
    });
    // not on the first panel: a phone's keyboard would cover the page that has just opened
    let shown = this.panel();
    // Runs after rendering, when the new screen's inputs are in the page; a search made before
    // that could still find the old screen.
    afterRenderEffect(() => {
      // Ends the first run, where nothing has changed yet, but still reads `panel()`, so that the
      // effect runs again when it changes.
      if (shown === this.panel()) return;
      // From `initial` to `login`, for example, this becomes `login`, and the step after that is
      // compared with it.
      shown = this.panel();
      // Skips read-only inputs, so the focus lands where the customer can type. The search gives
      // null on a screen without such an input.
      focusSuccessor(this.host.querySelector<HTMLElement>('input:not([readonly])'));
    });
  }
}
