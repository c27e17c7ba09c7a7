/*
 * Draws the first checkout step in one of three views, picked by the step's `screenType`. A stored
 * customer is shown as a finished step, or as an opened panel after pressing edit; without a
 * customer the value matches neither case and the sign-in panels appear. The state lives in
 * `SignInStep`, and this component passes that step's reports on to its parent through `notify`.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { provideFreeSample } from '../../../../customer-forms/free-sample/free-sample';
import { FreeSampleComponent } from '../../../../customer-forms/free-sample/free-sample.component';
import { SignInPanelsComponent } from '../../../../customer-forms/sign-in/sign-in-panels.component';
import { CustomerLoginService } from '../../../../customer/sign-in/customer-login.service';
import { provideSignIn } from '../../../../customer/sign-in/provide-sign-in';
import { SavedStepComponent } from '../../flow/saved-step.component';
import { SignInStep } from './sign-in-step';

/**
 * `change()` makes the view 'loggedOut' and `nextTab()` makes it 'loggedIn' again; neither touches
 * the stored customer, which is left to `checkoutLogout()`.
 */
@Component({
  selector: 'app-checkout-login',
  imports: [FreeSampleComponent, SavedStepComponent, SignInPanelsComponent],
  providers: [provideSignIn(SignInStep), provideFreeSample({ keepsBusinessAddressOnly: ['Salvinth'] })],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @switch (step.screenType()) {
      @case ('loggedIn') {
        <app-saved-step step="customer" (edit)="step.change()">{{ step.emailormobile() }}</app-saved-step>
      }
      @case ('loggedOut') {
        <div class="panel">
          <p class="mb-1">
            {{ step.userIdType() === 'email' ? 'Email' : 'Mobile' }} <strong>{{ step.emailormobile() }}</strong>
          </p>
          <button type="button" class="btn btn-link px-0 text-start" (click)="login.checkoutLogout()">
            SignOut and Signin to another account
          </button>
          <button type="button" class="btn btn-primary w-100 mt-2" (click)="step.nextTab()">CONTINUE</button>
        </div>
      }
      @default {
        <app-sign-in-panels class="panel"><app-free-sample /></app-sign-in-panels>
      }
    }
  `,
  styles: `
    .panel {
      max-width: 26rem;
    }
    p {
      overflow-wrap: anywhere;
    }
  `,
})
export class CheckoutLoginComponent {
  protected readonly login = inject(CustomerLoginService);
  protected readonly step = inject(SignInStep);

  /**
   * `reports` is a plain Subject and replays nothing, so a report sent before the parent listens
   * is lost. This field must stay below `step`, which its initializer reads.
   */
  readonly notify = outputFromObservable(this.step.reports);

  constructor() {
    // the report changes the page's cards, which must not happen while they are being rendered
    afterNextRender(() => this.step.verifyUserLoggedIn());
  }
}
