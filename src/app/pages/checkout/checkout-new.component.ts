/*
 * Puts the checkout screen together from the sign-in, delivery, shipping, review and payment
 * steps, the order summary and the dialogs. It holds no state of its own: `CheckoutPage` loads the
 * flow and handles what the steps report, and `StepFlow` knows which step is open. The template
 * reads both, and they live as long as this component.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { MissingPartComponent } from '../../ui/missing-part.component';
import { CheckoutPage } from './checkout-page';
import { DeliveryMode } from './dialogs/delivery-mode';
import { DeliveryModeDialogComponent } from './dialogs/delivery-mode-dialog.component';
import { EmptyCartDialogComponent } from './dialogs/empty-cart-dialog.component';
import { DefaultOutlet } from './flow/default-outlet';
import { StepCardComponent } from './flow/step-card.component';
import { StepFlow } from './flow/step-flow';
import { CheckoutHeaderComponent } from './header/checkout-header.component';
import { CheckoutOrderdetailsComponent } from './steps/order-details/checkout-orderdetails.component';
import { CheckoutPaymentComponent } from './steps/payment/checkout-payment.component';
import { CheckoutShippingComponent } from './steps/shipping/checkout-shipping.component';
import { CheckoutDeliveryComponent } from './steps/delivery/checkout-delivery.component';
import { CheckoutLoginComponent } from './steps/sign-in/checkout-login.component';
import { OrderSummaryComponent } from './summary/order-summary.component';

/**
 * `CheckoutPage` injects the other three providers, and the components inside this one get the
 * same instances. Moving one of them into a step's own providers would give that step a separate
 * state.
 */
@Component({
  selector: 'app-checkout-new',
  imports: [
    AlertsComponent,
    CheckoutDeliveryComponent,
    CheckoutHeaderComponent,
    CheckoutLoginComponent,
    CheckoutOrderdetailsComponent,
    CheckoutPaymentComponent,
    CheckoutShippingComponent,
    DeliveryModeDialogComponent,
    EmptyCartDialogComponent,
    MissingPartComponent,
    OrderSummaryComponent,
    StepCardComponent,
  ],
  providers: [CheckoutPage, StepFlow, DefaultOutlet, DeliveryMode],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.wide-steps]': 'store.is("Salvinth", "Vospery")' },
  templateUrl: './checkout-new.component.html',
  styleUrl: './checkout-new.component.scss',
})
export class CheckoutNewComponent {
  protected readonly flow = inject(StepFlow);
  /**
   * Creating the page object starts the loading of the flow, without a call from here.
   */
  protected readonly page = inject(CheckoutPage);
  protected readonly store = inject(Store);
}
