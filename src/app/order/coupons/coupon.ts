import { DestroyRef, Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { AppService } from '../../core/requests/app.service';
import { subTotalOf } from '../../core/records/cart-sums';
import { FailureService, reasonOf } from '../../core/requests/failure.service';
import { CartItem } from '../../core/records/records';
import { Failed, ServiceRequests } from '../../core/requests/service-requests';
import { fields, listOf, number } from '../../core/records/shapes';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { OrderCondition, OrderObstacle } from '../state/order-obstacle';
import { goodsToPay } from '../placed/ordered-goods';
import { OrderSummaryService } from '../summary/order-summary.service';
import { Amounts, CouponAmounts, couponHasGone, promotionOf } from './coupon-amounts';
import { SentCoupons, SentOrder, amountsIn } from './sent-coupons';

const replyShape = fields({
  discount_summary: listOf(fields({ product_id: number, discount_amount: number }, 'product_id')),
});

/** The service has said no, and why. */
const isRefused = ({ failure, message }: Pick<Failed, 'failure' | 'message'>) => !!failure.refusal && !!message;

const isWorthSomething = (amounts: Amounts) => Object.values(amounts).some((amount = 0) => amount > 0);

/** A line's price may change during a checkout: another tab or the product's page buys at the one that it shows. */
const pricedAs = (line: CartItem) => [line.quantity, line.cost, promotionOf(line)].map(Number).join(' x ');

const goodsIn = (lines: readonly CartItem[]) => lines.map((line) => `${line.product_id}: ${pricedAs(line)}`).join();

/**
 * The coupon of one checkout. Its amounts follow the cart, and end with the component that provides it, with the page
 * and with the customer. The service decides what a code is worth.
 */
@Injectable()
export class Coupon implements OrderCondition {
  private readonly amounts = inject(CouponAmounts);
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly failures = inject(FailureService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly sent = inject(SentCoupons);
  private readonly services = inject(ServiceRequests);
  private readonly summary = inject(OrderSummaryService);

  /** What the amounts on the lines were given for, by product id. */
  private priced: ReadonlyMap<number, string> = new Map();
  /** The latest request. Replies to older ones are ignored. */
  private newest?: { readonly code: string; readonly contents: string };
  /** Some lines go without the coupon because the service did not answer. */
  private incomplete = false;
  /** The code with which the customer has confirmed the order. */
  private confirmed?: string;

  readonly code = this.amounts.code;
  readonly former = this.amounts.former;
  readonly appliedCoupon = computed(() => !!this.code());
  /** The service has refused the code. */
  readonly errorCoupon = signal(false);
  /** The number of the customer's unpaid order that has used the refused code for other goods. */
  readonly unpaidOrder = signal('');

  constructor() {
    // one may be left of an earlier checkout whose browser was closed by force
    this.amounts.leave();
    this.summary.require(this);
    // the phone may have ended the app during a payment: for the same goods the checkout goes on as it was
    const { couponCode, contents } = this.records.awaitedPayment() ?? {};
    const goesOn = couponCode === this.former() && contents === goodsToPay({ lines: this.cart.lines(), packages: [] });
    if (couponCode && goesOn) void this.applyCoupon(couponCode);
    let hidden: string | undefined;
    const hide = () => {
      hidden = this.code();
      this.leave();
    };
    // Back from a gateway may show the page as it was left
    const showAgain = () => hidden && void this.applyCoupon(hidden);
    window.addEventListener('pagehide', hide);
    window.addEventListener('pageshow', showAgain);
    inject(DestroyRef).onDestroy(() => {
      window.removeEventListener('pagehide', hide);
      window.removeEventListener('pageshow', showAgain);
      this.leave();
      this.handOff.forgetCoupon();
    });
    // the cart may change, and the customer sign out, in another tab too
    effect(() => {
      this.app.cartProducts.results();
      untracked(() => void this.follow());
    });
    effect(() => {
      if (!this.appliedCoupon()) untracked(() => this.priced.size && this.end());
    });
  }

  applyCoupon(code: string): Promise<void> {
    this.errorCoupon.set(false);
    this.unpaidOrder.set('');
    return this.summary.waitFor(this.ask(code));
  }

  /** Asks again if the cart is no longer the one that was asked for. */
  async follow(): Promise<void> {
    const { newest } = this;
    if (newest && newest.contents !== goodsIn(this.cart.lines())) await this.summary.waitFor(this.ask(newest.code));
  }

  /** The customer has seen the order as it stands. */
  confirm(): void {
    this.confirmed = this.code();
  }

  /**
   * Payment always asks again, because the coupon may have ended while the page was open, and another tab may have taken
   * it off or applied its own. No order names a coupon without its discount, so a second failure for changed lines ends
   * the coupon.
   */
  retry(paying: boolean): void {
    const last = paying && this.incomplete;
    const code = this.newest?.code ?? (paying ? (this.confirmed ?? this.code()) : undefined);
    if (code && (paying || this.incomplete)) void this.summary.waitFor(this.ask(code, last));
  }

  /** The review tells in its coupon box what has become of the coupon, so that one opens. */
  obstacle(): OrderObstacle | undefined {
    return this.confirmed && this.confirmed !== this.code() ? { at: 'orderinfo', why: couponHasGone } : undefined;
  }

  private async ask(code: string, last = false): Promise<void> {
    const lines = this.cart.lines();
    if (!lines.length) return this.end();
    const request = { code, contents: goodsIn(lines) };
    this.newest = request;
    const changed = lines.filter((line) => this.priced.get(line.product_id) !== pricedAs(line));
    this.amounts.takeOff(changed);
    const customer = this.app.userId();
    const answer = await this.askService(code, lines);
    const { order, failed } = !answer.ok && isRefused(answer) ? await this.sent.holderOf(code, lines) : {};

    if (this.newest !== request) return;
    if (this.app.userId() !== customer) return this.end();
    if (request.contents !== goodsIn(this.cart.lines())) return this.ask(code, last);
    if (!answer.ok) {
      if (order) return this.goOnWith(order, lines);
      const reason = failed ?? answer;
      const sameOrder = code === this.code() && !changed.length && this.priced.size === lines.length;
      if (sameOrder && !this.incomplete && !isRefused(reason)) return;
      this.incomplete = true;
      return this.notAccepted(reason, last);
    }
    const entries = (answer.data?.discount_summary ?? []).filter(({ product_id }) =>
      lines.some((line) => line.product_id === product_id),
    );
    const amounts = Object.fromEntries(entries.map((entry) => [entry.product_id, entry.discount_amount]));
    // accepted, but worth nothing for these goods
    if (!isWorthSomething(amounts)) return this.refuse();
    this.accept(code, lines, amounts);
  }

  /** The service gives the code to no other order, so the checkout completes this one. */
  private goOnWith(order: SentOrder, lines: readonly CartItem[]): void {
    const code = order.product_details.coupon_code;
    const amounts = amountsIn(order, lines, (ordered) => this.amounts.given(code, ordered));
    if (!amounts || !isWorthSomething(amounts)) {
      this.refuse();
      return this.unpaidOrder.set(order.order_number || String(order.id));
    }
    this.records.setOrderId({ orderId: order.id });
    // it may have left from another device, and the payment asks first whether it has been paid meanwhile
    this.records.addSentOrder(order.id);
    this.newest = { code, contents: goodsIn(lines) };
    this.accept(code, lines, amounts, true);
  }

  private accept(code: string, lines: readonly CartItem[], amounts: Amounts, goesOn = false): void {
    this.incomplete = false;
    this.priced = new Map(lines.map((line) => [line.product_id, pricedAs(line)]));
    this.amounts.apply(code, amounts, goesOn);
  }

  /** Always for the whole order: the service may spread one amount over the lines. */
  private askService(coupon_code: string, lines: readonly CartItem[]) {
    const products = lines.map(({ product_id, cost, quantity }) => ({ product_id, product_cost: cost, quantity }));
    const customer_id = this.customers.getCustomerData()?.userid;
    return this.services.ask(
      'GETALL_COUPONCODES',
      { find: { coupon_code, customer_id, total_amount: subTotalOf(lines), products } },
      { read: replyShape, onFailure: 'quiet' },
    );
  }

  /** A refusal is about the whole order. After a failure only the changed lines go without, until payment or the next change. */
  private notAccepted({ failure, message }: Failed, last: boolean): void {
    if (isRefused({ failure, message })) return this.refuse();
    if (last || !this.appliedCoupon()) this.leave();
    void this.failures.show(failure, reasonOf(failure));
  }

  private refuse(): void {
    this.end();
    this.unpaidOrder.set('');
    this.amounts.forgetFormer();
    this.errorCoupon.set(true);
  }

  private leave(): void {
    if (!this.newest) return;
    this.amounts.leave();
    this.end();
  }

  private end(): void {
    this.newest = undefined;
    this.incomplete = false;
    this.priced = new Map();
    this.amounts.end();
  }
}
