import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { AppService } from '../../core/requests/app.service';
import { Busy } from '../../core/requests/busy';
import { FailureService, somethingBad } from '../../core/requests/failure.service';
import { RequestFailure } from '../../core/requests/request-failure';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { CouponAmounts, couponHasGone } from '../coupons/coupon-amounts';
import { OrderObstacle } from '../holders/order-obstacle';
import { OrderSummaryOrderService } from '../holders/order-summary-order.service';
import { goodsToPay } from '../placed/ordered-goods';
import { StoredOrder, canBeCompleted, isCancelled, isNobodys, isPlaced, isSameOrder } from '../placed/stored-order';
import { StoredOrders } from '../placed/stored-orders';
import { OrderInitiationApiService } from '../record/order-initiation-api.service';
import { OrderRecord } from '../record/order-record';
import { OrderUpdationApiService } from '../record/order-updation-api.service';
import { OrderUpdationValuesService } from '../record/order-updation-values.service';
import { OrderSummaryService } from '../totals/order-summary.service';
import { CheckoutPaymentApiService } from './checkout-payment-api.service';
import { GatewayPage, GatewayWindow } from './gateway-window';
import { Gateway, Gateways } from './gateways';
import { PaymentMethod } from './payment-methods';

const orderHasChanged = 'The total of your order has changed. Please check it and try again.';

/** What the customer agrees to with a press. */
interface Agreed {
  readonly customer?: string;
  readonly contents: string;
  readonly total?: number;
  readonly couponCode?: string | null;
}

/** An order that the service has accepted. Without a gateway's page it is confirmed already. */
interface Placed {
  readonly orderId: number;
  readonly customerId: number;
  /** Who has pressed, as `Agreed` names them. */
  readonly customer?: string;
  readonly contents: string;
  readonly page?: GatewayPage;
  readonly usesUpOrder?: boolean;
}

/**
 * What the customer has to do first, a failure of a service, a message for the customer (empty when they have been told
 * already), or nothing but that it failed.
 */
type NotPlaced = OrderObstacle | RequestFailure | string | undefined;

/** The service did reply: it has no such order, or does not take this one. */
const saysNo = ({ refusal, status }: RequestFailure) => !!refusal || status === 404 || status === 410;

/** Nobody is charged more than they were shown, nor for other goods, nor without the coupon that they were shown. */
function objection(shown: Agreed, { contents, total = 0, couponCode }: Agreed): string | undefined {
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
  private readonly coupons = inject(CouponAmounts);
  private readonly failures = inject(FailureService);
  private readonly gateways = inject(Gateways);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly holder = inject(OrderSummaryOrderService);
  private readonly initiation = inject(OrderInitiationApiService);
  private readonly loader = inject(LoaderService);
  private readonly orders = inject(OrderUpdationApiService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly router = inject(Router);
  private readonly storage = inject(LocalService);
  private readonly stored = inject(StoredOrders);
  private readonly summary = inject(OrderSummaryService);
  private readonly values = inject(OrderUpdationValuesService);
  private readonly window = inject(GatewayWindow);

  private readonly busy = new Busy();

  /** From the press until the page has been left, or the payment has failed. */
  readonly paying = this.busy.running;

  /**
   * `mayPay` is asked at the press and again before the order goes out: a step may have become undone meanwhile.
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
      const shown = this.onScreen();
      const placing = Promise.resolve(chosen()).then((method) => method && this.place(method, shown, mayPay));
      const placed = await this.loader.cover(placing, 'Payment');
      if (typeof placed === 'string') return void (placed && this.alerts.error(placed));
      if (!placed || placed instanceof RequestFailure) await this.failures.show(placed, somethingBad);
      else if ('why' in placed) return placed;
      else await this.handOver(placed);
      return undefined;
    });
  }

  private async place(
    method: PaymentMethod,
    shown: Agreed,
    mayPay: () => boolean,
    again = false,
  ): Promise<Placed | NotPlaced> {
    const gateway: Gateway | undefined = method.kind === 'Online Method' ? this.gateways.of(method) : undefined;
    if (method.kind === 'Online Method' && !gateway) return undefined;
    this.summary.updateProducts();
    if (!(await this.summary.settled({ paying: true }))) return this.summary.obstacle();
    if (!mayPay()) return '';
    if (this.app.userId() !== shown.customer || !(await this.initiation.getorderInitationObject())) return undefined;

    const [orderId, agreed] = [this.records.getOrderId(), this.onScreen()];
    if (!orderId || agreed.total === undefined || agreed.customer !== shown.customer) return undefined;
    const changed = objection(shown, agreed);
    if (changed) return changed;
    const before = await this.paidBefore(orderId);
    if (before === 'unknown') return undefined;
    if (gateway?.prepare && !(await gateway.prepare(method, agreed.total))) return undefined;
    const completed = await this.values.getOrderUpdationObj(method);
    if (!completed?.order.product_details.products.length || this.app.userId() !== agreed.customer) return undefined;
    // another tab may have changed the cart meanwhile, and nobody has agreed to that order
    if (JSON.stringify(this.onScreen()) !== JSON.stringify(agreed)) return orderHasChanged;
    if (!mayPay()) return '';

    const customerId = Number(completed.order.customer_id);
    const placed = { orderId, customerId, customer: agreed.customer, contents: agreed.contents };
    if (before) return this.closed(before, completed.order, placed);
    this.records.addSentOrder(orderId);
    // a guest's checkout may have created it
    this.records.setOrderId({ orderId, coupon: this.coupons.inForce() });
    const answer = await this.orders.updateOrder(orderId, completed, method.kind);
    if (!answer.ok) {
      // this update or an earlier one may have been accepted, and only its reply lost
      const now = await this.readBack(orderId);
      const refused = saysNo(answer.failure);
      if (!now && refused && !again) {
        // shops delete orders that stay unpaid, and a checkout can be open for days
        this.records.removeOrderId();
        return this.place(method, shown, mayPay, true);
      }
      const over = now && now !== 'unknown' && (isPlaced(now) || isCancelled(now) || (refused && !canBeCompleted(now)));
      return over ? this.closed(now, completed.order, placed) : answer.failure;
    }
    if (!gateway) return placed;
    const page = await gateway.page(orderId, agreed.total);
    return page && { ...placed, page, usesUpOrder: gateway.usesUpOrder };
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

  /** An earlier order may have been accepted or paid although its reply was lost. Nothing is ordered twice. */
  private async paidBefore(orderId: number): Promise<StoredOrder | 'unknown' | undefined> {
    const read = async () => {
      const orders = await Promise.all(this.records.sentOrders().map((id) => this.readBack(id)));
      const placed = orders.find((order) => order && order !== 'unknown' && isPlaced(order));
      return placed ?? (orders.includes('unknown') ? 'unknown' : undefined);
    };
    const before = await read();
    if (before !== 'unknown' || (await this.readBack(orderId)) === 'unknown') return before;
    // A service that answers for this order but never for an old one must not block every further purchase. The old one
    // is asked for last, because the connection may have come back only now.
    const placed = await read();
    return placed === 'unknown' ? undefined : placed;
  }

  /** Nothing when it is another customer's. An order that a guest's checkout has created has no customer yet. */
  private async readBack(orderId: number): Promise<StoredOrder | 'unknown' | undefined> {
    const answer = await this.stored.byId(orderId, 'quiet');
    if (!answer.ok) return saysNo(answer.failure) ? undefined : 'unknown';
    const order = answer.data;
    return order && (isNobodys(order) || this.stored.isOwn(order)) ? order : undefined;
  }

  /**
   * The stored order can no longer be updated. If it equals the one that was tried, it is confirmed; else the customer
   * is told, once.
   */
  private closed(stored: StoredOrder, tried: OrderRecord, placed: Placed): Placed | string {
    const isThis = stored.id === undefined || stored.id === placed.orderId;
    if (isThis && isPlaced(stored) && isSameOrder(stored, tried)) return placed;
    this.records.removeSentOrders();
    if (isThis) this.records.removeOrderId();
    const number = stored.order_number || (stored.id ?? placed.orderId);
    const became = isPlaced(stored) ? 'already been placed' : isCancelled(stored) ? 'been cancelled' : 'been closed';
    return `Your earlier order ${number} has ${became}. Go on only if you want this cart as a new order.`;
  }

  private async handOver({ orderId, customerId, customer, contents, page, usesUpOrder }: Placed): Promise<void> {
    // whoever has signed out meanwhile, in another tab, is not signed in again by the return
    if (this.app.userId() === customer) this.handOff.store({ orderId, customerId, contents });
    if (usesUpOrder) this.records.removeOrderId();
    if (page) return this.window.leaveFor(page);
    await this.router.navigate(['/confirmation'], { queryParams: { id: orderId, customer_id: '' } });
    this.storage.remove('couponCode');
  }
}
