/*
 * Decides whether the order review may be left, and holds its state. `saveOrderDetails` waits for
 * whatever can still change the cart or its total, then tests the minimums, keeps the texts and
 * reports the next step, while `processPayment` goes to the payment directly. `editorderData`
 * tells whether the review is open; once it is closed, the summary can ask for the minimums again
 * through the obstacle registered in the constructor. The page learns of results through
 * `reports`.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { Subject } from 'rxjs';
import { somethingBad } from '../../../../core/requests/failure.service';
import { piecesIn } from '../../../../core/records/cart-sums';
import { Running } from '../../../../core/requests/running';
import { StartUpSettings } from '../../../../core/requests/start-up-settings';
import { ApprovalService } from '../../../../customer/approval.service';
import { Coupon } from '../../../../order/coupons/coupon';
import { CheckoutOrderdetailsOrderService } from '../../../../order/state/checkout-orderdetails-order.service';
import { CheckoutOrdersdetailsStorageService } from '../../../../order/state/checkout-ordersdetails-storage.service';
import { OrderObstacle } from '../../../../order/state/order-obstacle';
import { OrderSummaryOrderService } from '../../../../order/totals/order-summary-order.service';
import { PaymentService } from '../../../../order/payment/payment.service';
import { CheckoutInitialdataService } from '../../../../order/settings/checkout-initialdata.service';
import { sumOver } from '../../../../order/totals/priced-cart';
import { OrderSummaryService } from '../../../../order/summary/order-summary.service';
import { CheckoutOrderdetailsEventsService, CheckoutStepEvent, onCommands } from '../../flow/step-events';
import { StepFlow } from '../../flow/step-flow';

/** The review of an order: the customer's two texts, and whether the order may go on. */
@Injectable()
export class OrderDetails {
  private readonly approval = inject(ApprovalService);
  private readonly coupon = inject(Coupon);
  private readonly destroyed = inject(DestroyRef);
  private readonly flow = inject(StepFlow);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly initial = inject(CheckoutInitialdataService);
  private readonly order = inject(CheckoutOrderdetailsOrderService);
  private readonly payment = inject(PaymentService);
  private readonly settings = inject(StartUpSettings);
  private readonly stored = inject(CheckoutOrdersdetailsStorageService);
  private readonly summary = inject(OrderSummaryService);

  /**
   * Events sent before the page subscribes are lost, because a plain `Subject` keeps none.
   */
  readonly reports = new Subject<CheckoutStepEvent>();
  /** Quantity changes whose requests are still running. */
  readonly changes = new Running();
  /**
   * True while the review is open. Saving and the `resetOrder` command close it, and
   * `editOrderDetails` opens it again.
   */
  readonly editorderData = signal(true);
  readonly showOrderComments = signal(false);
  readonly itemCount = this.holder.itemCount;
  readonly form = inject(NonNullableFormBuilder).group({
    orderInstructions: ['', Validators.maxLength(1000)],
    orderNotes: ['', Validators.maxLength(1000)],
  });

  constructor() {
    onCommands(inject(CheckoutOrderdetailsEventsService), {
      editOrder: () => this.editOrderDetails(),
      resetOrder: () => this.editorderData.set(false),
    });
    // another tab may have changed the cart since the review was done
    this.summary.require({ obstacle: () => this.laterShortfall() });
    // Not awaited, so the comments stay hidden until the settings arrive, and also if these are
    // missing or do not allow them.
    void this.initial.getCheckoutSettings().then((settings) => this.showOrderComments.set(!!settings?.allow_comments));
  }

  editOrderDetails(): void {
    this.editorderData.set(true);
    this.reports.next({ name: 'closeRemaining' });
  }

  async saveOrderDetails(): Promise<void> {
    // An empty cart is reported by `hasLines`; a missing approval ends the method without a report
    // from here.
    if (!this.hasLines() || !(await this.approval.isApproved())) return;
    await this.settings.replaceGuesses();
    // the minimums apply to the cart as the last change leaves it
    await this.changes.ended();
    // Only the minimum amount needs the total, so without one the customer does not wait for it.
    // The wait comes after the quantity changes have ended, because they alter the total.
    if (this.initial.getOrderValidations().minOrderAmount > 0) await this.summary.settled();
    // All of this may have changed during the waits: the step can be gone, or the last change can
    // have emptied the cart. After two quick clicks the first call closes the review, and this
    // test stops the second from reporting `next` again. No wait follows, so the result holds to
    // the end of the method.
    if (this.destroyed.destroyed || !this.editorderData() || !this.hasLines()) return;
    const msg = this.shortfall();
    if (msg) {
      this.reports.next({ type: 'alert', msgType: 'error', msg });
      return window.scrollTo({ top: 0, behavior: 'smooth' });
    }
    // Comes before the review is closed, because a text that is too long has to leave it open.
    if (!this.keepTexts()) return;
    this.coupon.confirm();
    this.editorderData.set(false);
    this.reports.next({ step: 'next' });
  }

  /** PAY NOW, which replaces CONTINUE and the payment step. It tests no minimum. */
  async processPayment(): Promise<void> {
    if (!this.hasLines() || !this.keepTexts()) return;
    // The permission is passed as a function, so that `payNow` can ask for it at the moment it
    // needs the answer. A returned obstacle names the step to reopen and the reason.
    const obstacle = await this.payment.payNow(() => this.flow.mayPay('orderinfo'));
    if (obstacle) this.flow.reopen(obstacle.at, obstacle.why);
  }

  /** Fills the fields with the texts that were saved last; the step opens with empty ones. Not used by the app. */
  orderDetailsExists(): void {
    const record = this.stored.getOrderInstructions();
    if (!record) return;
    // `setValue` throws if a control is left out, so a missing text is passed as an empty string.
    this.form.setValue({ orderInstructions: record.orderInstrcutions ?? '', orderNotes: record.orderComments ?? '' });
  }

  /** Also reports an empty cart to the page. */
  private hasLines(): boolean {
    if (!this.itemCount()) this.reports.next('emptyCart');
    return this.itemCount() > 0;
  }

  /**
   * Stays silent while the review is open, since saving will test the minimums anyway. Afterwards
   * a shortfall names this step as the one to go back to.
   */
  private laterShortfall(): OrderObstacle | undefined {
    const why = this.editorderData() ? undefined : this.shortfall();
    return why ? { at: 'orderinfo', why } : undefined;
  }

  /**
   * Gives the message for the first minimum that is not met, or `undefined` if the order may go
   * on.
   */
  private shortfall(): string | undefined {
    const { minOrderQuantity, minOrderAmount } = this.initial.getOrderValidations();
    const { lines, packages } = this.holder.cart();
    // Lines and packages count towards one common minimum.
    const pieces = piecesIn(lines) + sumOver(packages, (one) => one.package_quantity);
    if (pieces < minOrderQuantity) return `Sorry, to order atleast you should add ${minOrderQuantity}items.`;
    // A minimum amount of 0 or less means that there is none, and then an unknown total does not
    // matter.
    if (minOrderAmount <= 0) return undefined;
    const total = this.holder.orderTotal();
    // An unknown total has to refuse the order here: `undefined < minOrderAmount` is false, so the
    // comparison below would let it pass.
    if (total === undefined) return somethingBad;
    return total < minOrderAmount ? `Minimum Amount to order is${minOrderAmount}` : undefined;
  }

  /**
   * Returns false and keeps nothing if either text exceeds 1000 characters. Otherwise both texts
   * go to the storage and to the signals of the running order.
   */
  private keepTexts(): boolean {
    if (this.form.invalid) return false;
    const { orderInstructions, orderNotes } = this.form.getRawValue();
    // `orderDetailsExists` reads the key `orderInstrcutions` in this same spelling, so the two
    // places have to change together.
    this.stored.setOrderInstractions({ orderInstrcutions: orderInstructions, orderComments: orderNotes });
    this.order.deliveryInstructions.set(orderInstructions);
    this.order.deliveryNotes.set(orderNotes);
    return true;
  }
}
