/*
 * Shows what AwaitedPayment knows as a dialog. An order that was found comes first, split into a
 * link that says it is paid, one that brings a reason for failure, and neither; without an order,
 * the text tells whether the service has failed to answer or is still being asked. Closing the
 * dialog calls tell(), which marks the payment as told and so turns shown() false. The buttons are
 * withheld while a link says paid, so that the customer is not led to pay twice.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { AwaitedPayment } from './awaited-payment';

/** Tells how a payment in the phone's browser has ended, on whatever page the app then shows. */
@Component({
  selector: 'app-awaited-payment',
  imports: [DialogComponent],
  providers: [AwaitedPayment],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      width="26rem"
      text="awaited-payment"
      [heading]="payment.heading()"
      [closeOnBackdrop]="false"
      [open]="payment.shown()"
      (openChange)="payment.tell()"
    >
      <ng-template>
        <div id="awaited-payment" role="status">
          @if (payment.found(); as order) {
            @if (payment.paid()) {
              <p>
                The shop has not heard of your payment for order{{ payment.named(order) }} yet. Please wait, and do not
                pay again: your confirmation opens by itself.
              </p>
            } @else if (payment.declined(); as reason) {
              <p class="mb-1">{{ reason }}</p>
              <p>Your order{{ payment.named(order) }} has not been paid. Your cart is still here.</p>
            } @else {
              <p>
                Your order{{ payment.named(order) }} has not been paid yet. If you have just paid, please wait: your
                confirmation opens by itself. If not, you can try again.
              </p>
            }
          } @else if (payment.unanswered()) {
            <p>The shop does not answer yet. Please wait, and do not pay again: it is asked until it answers.</p>
          } @else {
            <p>One moment, please.</p>
          }
        </div>
        @if (payment.found() && !payment.paid()) {
          <div class="dialog-actions">
            <button type="button" class="btn btn-outline-primary" (click)="payment.leaveFor('/')">Back to Home</button>
            <button type="button" class="btn btn-primary" (click)="payment.leaveFor('/checkout-new')">Try Again</button>
          </div>
        }
      </ng-template>
    </app-dialog>
  `,
})
export class AwaitedPaymentComponent {
  /**
   * Provided by this component, so it lives as long as the component does. It listens and looks
   * from its constructor on, also while the dialog is closed.
   */
  protected readonly payment = inject(AwaitedPayment);
}
