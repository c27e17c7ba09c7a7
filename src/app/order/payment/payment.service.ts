import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { insidePhoneShell } from '../../core/phone-shell';
import { AppService } from '../../core/requests/app.service';
import { Busy } from '../../core/requests/busy';
import { FailureService, somethingBad } from '../../core/requests/failure.service';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { couponHasGone } from '../coupons/coupon-amounts';
import { OrderObstacle } from '../state/order-obstacle';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { goodsToPay } from '../placed/ordered-goods';
import { isSameOrder } from '../placed/stored-order';
import { OrderInitiationApiService } from '../sending/order-initiation-api.service';
import { OrderUpdationApiService } from '../sending/order-updation-api.service';
import { CompletedOrder, OrderUpdationValuesService } from '../sending/order-updation-values.service';
import { OrderSummaryService } from '../summary/order-summary.service';
import { CheckoutPaymentApiService } from './checkout-payment-api.service';
import { GatewayWindow } from './gateway-window';
import { Gateway, Gateways } from './gateways';
import { PaymentMethod } from './payment-methods';
import { NotPlaced, PaymentOutcome, Placed, failed, objection, withdrawn } from './payment-outcome';
import { PaymentSheet } from './payment-sheet';
import { SentOrders } from './sent-orders';

const orderHasChanged = 'The total of your order has changed. Please check it and try again.';

/** What the customer agrees to with a press. */
interface Agreed {
  readonly customer?: string;
  readonly contents: string;
  readonly total?: number;
  readonly couponCode?: string | null;
}

/** What is paid, now that all amounts are known, and the id of the order that will hold it. */
interface Agreement {
  readonly ended?: undefined;
  readonly orderId: number;
  readonly total: number;
  readonly agreed: Agreed;
}

/** Nobody is charged more than they were shown, nor for other goods, nor without the coupon that they were shown. */
function changeSince(shown: Agreed, { contents, total = 0, couponCode }: Agreed): string | undefined {
  if (contents !== shown.contents || shown.total === undefined) return orderHasChanged;
  if (shown.couponCode && shown.couponCode !== couponCode) return couponHasGone;
  return total > shown.total ? orderHasChanged : undefined;
}

/** Pays the checkout's order. One payment runs at a time; one that fails says so and changes nothing. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly alerts = inject(AlertService);
  private readonly api = inject(CheckoutPaymentApiService);
  private readonly app = inject(AppService);
  private readonly failures = inject(FailureService);
  private readonly gateways = inject(Gateways);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly initiation = inject(OrderInitiationApiService);
  private readonly loader = inject(LoaderService);
  private readonly orders = inject(OrderUpdationApiService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly router = inject(Router);
  private readonly sent = inject(SentOrders);
  private readonly sheet = inject(PaymentSheet);
  private readonly storage = inject(LocalService);
  private readonly summary = inject(OrderSummaryService);
  private readonly values = inject(OrderUpdationValuesService);
  private readonly window = inject(GatewayWindow);

  private readonly busy = new Busy();

  /** From the press until the page has been left, or the payment has failed. */
  readonly paying = this.busy.running;

  /**
   * `mayPay` is asked at the press, before the order goes out and before a gateway opens: a step may have become undone
   * meanwhile, or the page left.
   * Gives what the customer has to do first, for the page to lead there.
   */
  processPayment(method: PaymentMethod, mayPay: () => boolean): Promise<OrderObstacle | undefined> {
    return this.pay(() => method, mayPay);
  }

  /** For a step that offers no choice: pays by the last of the shop's methods. */
  payNow(mayPay: () => boolean): Promise<OrderObstacle | undefined> {
    return this.pay(async () => (await this.methods())?.at(-1), mayPay);
  }

  /** The shop's methods, without gateways that the app cannot reach. Nothing when they cannot be read. */
  async methods(): Promise<readonly PaymentMethod[] | undefined> {
    const methods = await this.api.getPaymentMethods();
    return methods?.filter((method) => method.kind === 'Offline Method' || this.gateways.of(method));
  }

  private pay(
    chosen: () => PaymentMethod | Promise<PaymentMethod | undefined>,
    mayPay: () => boolean,
  ): Promise<OrderObstacle | undefined> {
    return this.busy.run(async () => {
      if (!this.holder.itemCount()) return void this.alerts.error('Oops! your Cart is empty!', briefly);
      if (!mayPay()) return undefined;
      // the day may have ended since it was sent, and its id goes with the session
      const begun = this.records.getOrderId();
      this.app.keepCart();
      const shown = this.onScreen();
      const placing = Promise.resolve(chosen()).then((method) =>
        method ? this.place(method, shown, mayPay, begun) : failed,
      );
      const outcome = await this.loader.cover(placing, 'Payment');
      switch (outcome.ended) {
        case 'placed':
          if (!outcome.placed.page || mayPay()) await this.handOver(outcome.placed);
          break;
        case 'obstacle':
          return outcome.obstacle;
        case 'objection':
          this.alerts.error(outcome.text);
          break;
        case 'deleted':
        case 'failed':
          await this.failures.show(outcome.failure, somethingBad);
          break;
        case 'withdrawn':
      }
      return undefined;
    });
  }

  private async place(
    method: PaymentMethod,
    shown: Agreed,
    mayPay: () => boolean,
    begun?: number,
  ): Promise<PaymentOutcome> {
    const before = begun && (await this.acceptedBefore(begun, method, shown));
    if (before) return before;
    const outcome = await this.complete(method, shown, mayPay);
    if (outcome.ended !== 'deleted') return outcome;
    // shops delete orders that stay unpaid, and a checkout can be open for days
    this.records.removeOrderId();
    return this.complete(method, shown, mayPay);
  }

  /** Completes the order whose id is stored; without one it starts an order first. */
  private async complete(method: PaymentMethod, shown: Agreed, mayPay: () => boolean): Promise<PaymentOutcome> {
    const gateway = method.kind === 'Online Method' ? this.gateways.of(method) : undefined;
    if (method.kind === 'Online Method' && !gateway) return failed;
    const agreement = await this.agree(shown, mayPay);
    if (agreement.ended) return agreement;

    const { orderId, total, agreed } = agreement;
    const { customer, contents } = agreed;
    const before = await this.sent.placedBefore(orderId);
    if (before === 'unknown') return failed;
    if (gateway?.prepare && !(await gateway.prepare(method, total))) return failed;
    const completed = await this.values.getOrderUpdationObj(method);
    if (!completed?.order.product_details.products.length || this.app.userId() !== customer) return failed;
    // another tab may have changed the cart meanwhile, and nobody has agreed to that order
    if (JSON.stringify(this.onScreen()) !== JSON.stringify(agreed)) return objection(orderHasChanged);
    if (!mayPay()) return withdrawn;

    const placed = { orderId, customerId: Number(completed.order.customer_id), customer, contents };
    if (before) return this.sent.closed(before, completed.order, placed);
    return this.send(completed, placed, total, gateway);
  }

  /**
   * The reply to this very order may have been lost. This comes before the amounts are asked for again: the accepted order
   * has used up its coupon. So nothing goes on either while nobody knows.
   */
  private async acceptedBefore(
    orderId: number,
    method: PaymentMethod,
    { customer, contents }: Agreed,
  ): Promise<PaymentOutcome | undefined> {
    const stored = await this.sent.accepted(orderId);
    if (stored === 'unknown') return failed;
    const now = stored && (await this.values.getOrderUpdationObj(method))?.order;
    if (!now || !isSameOrder(stored, now) || this.app.userId() !== customer) return undefined;
    return { ended: 'placed', placed: { orderId, customerId: Number(now.customer_id), customer, contents } };
  }

  private async send(
    completed: CompletedOrder,
    placed: Placed,
    total: number,
    gateway?: Gateway,
  ): Promise<PaymentOutcome> {
    const { orderId, contents } = placed;
    this.records.addSentOrder(orderId);
    const left = this.handOff.get();
    if (left?.orderId === orderId && left.contents !== contents) this.handOff.store({ ...left, sentAgain: true });
    // a guest's checkout may have created it
    this.records.setOrderId({ orderId });
    const answer = await this.orders.updateOrder(orderId, completed, gateway ? 'Online Method' : 'Offline Method');
    if (!answer.ok) return this.sent.afterFailure(answer.failure, completed.order, placed);
    if (!gateway) return { ended: 'placed', placed };
    const page = await gateway.page(orderId, total);
    return page ? { ended: 'placed', placed: { ...placed, page, usesUpOrder: gateway.usesUpOrder } } : failed;
  }

  /** Waits until all amounts are known, and holds them against what was on screen at the press. */
  private async agree(shown: Agreed, mayPay: () => boolean): Promise<Agreement | NotPlaced> {
    this.summary.updateProducts();
    if (!(await this.summary.settled({ paying: true }))) {
      const obstacle = this.summary.obstacle();
      return obstacle ? { ended: 'obstacle', obstacle } : failed;
    }
    if (!mayPay()) return withdrawn;
    if (this.app.userId() !== shown.customer || !(await this.initiation.getorderInitationObject())) return failed;
    const [orderId, agreed] = [this.records.getOrderId(), this.onScreen()];
    const { total } = agreed;
    if (!orderId || total === undefined || agreed.customer !== shown.customer) return failed;
    const change = changeSince(shown, agreed);
    return change ? objection(change) : { orderId, total, agreed };
  }

  private onScreen(): Agreed {
    const [{ lines, packages }, summary] = [this.holder.cart(), this.holder.orderSummary()];
    return {
      customer: this.app.userId(),
      contents: goodsToPay({ lines, packages }),
      total: summary?.order_total_amount,
      couponCode: summary?.coupon_code,
    };
  }

  private async handOver(placed: Placed): Promise<void> {
    const { orderId, customerId, customer, contents, page, usesUpOrder } = placed;
    if (page && insidePhoneShell()) return this.openSheet(placed, page.url);
    // whoever has signed out meanwhile, in another tab, is not signed in again by the return
    if (this.app.userId() === customer)
      this.handOff.store({ orderId, customerId, session: this.storage.text('session_id'), contents });
    if (usesUpOrder) this.records.removeOrderId();
    if (page) return this.window.leaveFor(page);
    await this.router.navigate(['/confirmation'], { queryParams: { id: orderId, customer_id: '' } });
    this.storage.remove('couponCode');
  }

  /** The checkout stays as it is behind the phone's browser. */
  private async openSheet({ orderId, customerId, contents, usesUpOrder }: Placed, url: string): Promise<void> {
    const couponCode = this.storage.text('couponCode');
    const session = this.storage.text('session_id');
    const left = { orderId, customerId, session, contents, couponCode, payableAgain: !usesUpOrder };
    // before it opens: from then on the phone may end the app at any moment
    this.handOff.store({ ...left, told: false });
    if (await this.loader.cover(this.sheet.open(url), 'Payment')) {
      if (usesUpOrder) this.records.removeOrderId();
    } else {
      // an earlier attempt may still be paid
      this.handOff.store({ ...left, payableAgain: true, told: true });
      await this.failures.tell(somethingBad);
    }
  }
}
