import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { OrderSummaryOrderService } from '../../../../order/holders/order-summary-order.service';
import { KeepFocusDirective } from '../../../../ui/keep-focus.directive';
import { MethodListComponent } from './method-list.component';
import { PaymentLogosComponent } from './payment-logos.component';
import { PaymentStep } from './payment-step';

/** The last step. It reports nothing to the page: a payment that succeeds leaves it. */
@Component({
  selector: 'app-checkout-payment',
  imports: [KeepFocusDirective, MethodListComponent, MoneyPipe, PaymentLogosComponent],
  providers: [PaymentStep],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div appKeepFocus>
      @if (step.shown().length) {
        <app-payment-logos />
        <app-payment-methods />
        @if (total(); as total) {
          <p class="total"><span>Total</span> {{ total | money: 'grouped' }}</p>
        }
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
        <p role="status">{{ step.loading() ? 'Loading…' : 'The payment methods could not be loaded.' }}</p>
        <button type="button" class="btn btn-primary" [attr.aria-disabled]="step.loading()" (click)="step.tryAgain()">
          Try again
        </button>
      }
    </div>
  `,
  styles: `
    .total {
      display: flex;
      justify-content: space-between;
      margin: 1rem 0 0;
      font-size: 1.125rem;
      font-weight: 700;
    }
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
    /* from here on the summary stands beside the button, not below it and out of sight */
    @media (min-width: 992px) {
      .total {
        display: none;
      }
    }
  `,
})
export class CheckoutPaymentComponent {
  protected readonly step = inject(PaymentStep);
  protected readonly total = inject(OrderSummaryOrderService).orderTotal;
}
