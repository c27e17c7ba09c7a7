/*
 * Frames the payment step and shows one of three states: the methods, the message that there are
 * none, or the loading and retry view. The methods are tested first, so a list that exists is
 * shown whatever the loading flags say. CONTINUE appears only once a method is selected, so where
 * none is preselected the customer has to choose first.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { TotalDueComponent } from '../../summary/total-due.component';
import { MethodListComponent } from './method-list.component';
import { PaymentLogosComponent } from './payment-logos.component';
import { PaymentStep } from './payment-step';

/** The last step. It reports nothing to the page, because a successful payment leaves the checkout. */
@Component({
  selector: 'app-checkout-payment',
  imports: [KeepFocusDirective, MethodListComponent, PaymentLogosComponent, TotalDueComponent],
  providers: [PaymentStep],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div appKeepFocus>
      @if (step.shown().length) {
        <app-payment-logos />
        <app-payment-methods />
        <app-total-due />
        @if (step.selected()) {
          <button
            type="submit"
            class="btn btn-primary pay"
            [attr.aria-disabled]="step.paying()"
            (click)="step.processPayment()"
          >
            CONTINUE
          </button>
        }
      } @else if (step.loaded()) {
        <p class="mb-0">No payment method is available for this order.</p>
      } @else {
        <p aria-live="polite" aria-atomic="true">
          {{ step.loading() ? 'Loading…' : 'The payment methods could not be loaded.' }}
        </p>
        <button type="button" class="btn btn-primary" [attr.aria-disabled]="step.loading()" (click)="step.tryAgain()">
          Try again
        </button>
      }
    </div>
  `,
  styles: `
    .pay {
      width: 100%;
      margin-top: 1rem;
    }
    @media (min-width: 576px) {
      .pay {
        width: auto;
        min-width: 12rem;
      }
    }
  `,
})
export class CheckoutPaymentComponent {
  /**
   * Provided by this component, so the method list below shares this instance and each new visit
   * gets a new one. `aria-disabled` leaves the buttons focusable and clickable, so clicks during a
   * payment or while loading still reach its methods.
   */
  protected readonly step = inject(PaymentStep);
}
