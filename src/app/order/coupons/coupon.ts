import { DestroyRef, Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { subTotalOf } from '../../core/requests/cart-sums';
import { reasonOf } from '../../core/requests/failure.service';
import { CartItem } from '../../core/requests/records';
import { Failed, ServiceRequests } from '../../core/requests/service-requests';
import { fields, listOf, number } from '../../core/requests/shapes';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { OrderCondition } from '../holders/order-obstacle';
import { OrderSummaryService } from '../totals/order-summary.service';
import { contentsOf } from '../totals/priced-cart';
import { CouponAmounts } from './coupon-amounts';

const replyShape = fields({
  discount_summary: listOf(fields({ product_id: number, discount_amount: number }, 'product_id')),
});

/**
 * The coupon of one checkout. Its amounts follow the cart, and end with the component that provides it, with the page
 * and with the customer. The service decides what a code is worth.
 */
@Injectable()
export class Coupon implements OrderCondition {
  private readonly alerts = inject(AlertService);
  private readonly amounts = inject(CouponAmounts);
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  private readonly summary = inject(OrderSummaryService);

  /** The quantities that the amounts on the lines were given for, by product id. */
  private readonly priced = new Map<number, number>();
  /** The latest request. Replies to older ones are ignored. */
  private newest?: { readonly code: string; readonly contents: string };
  /** Some lines go without the coupon because the service did not answer. */
  private incomplete = false;

  readonly code = this.amounts.code;
  readonly appliedCoupon = computed(() => !!this.code());
  /** The service has refused the code. */
  readonly errorCoupon = signal(false);

  constructor() {
    // one may be left of an earlier checkout whose browser was closed by force
    this.amounts.end();
    this.summary.require(this);
    const leave = () => this.newest && this.end();
    window.addEventListener('pagehide', leave);
    inject(DestroyRef).onDestroy(() => {
      window.removeEventListener('pagehide', leave);
      leave();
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
    return this.summary.waitFor(this.ask(code));
  }

  /** Asks again if the cart is no longer the one that was asked for. */
  async follow(): Promise<void> {
    const { newest } = this;
    if (newest && newest.contents !== contentsOf(this.cart.lines())) await this.summary.waitFor(this.ask(newest.code));
  }

  /** No order names a coupon without its discount, so a failure at payment ends the coupon. */
  retry(paying: boolean): void {
    if (this.incomplete && this.newest) void this.summary.waitFor(this.ask(this.newest.code, paying));
  }

  private async ask(code: string, last = false): Promise<void> {
    const lines = this.cart.lines();
    if (!lines.length) return this.end();
    const request = { code, contents: contentsOf(lines) };
    this.newest = request;
    const changed = lines.filter(({ product_id, quantity }) => this.priced.get(product_id) !== Number(quantity));
    for (const { product_id } of changed) if (this.priced.has(product_id)) this.priced.set(product_id, 0);
    this.amounts.takeOff(changed);
    // after a removal the rest may be too little for the coupon
    const asked = changed.length ? changed : lines;
    const customer = this.app.userId();
    const answer = await this.askService(code, asked, subTotalOf(lines));

    if (this.newest !== request) return;
    if (this.app.userId() !== customer) return this.end();
    if (request.contents !== contentsOf(this.cart.lines())) return this.ask(code, last);
    this.incomplete = !answer.ok;
    if (!answer.ok) return this.notAccepted(answer, last);
    const entries = (answer.data?.discount_summary ?? []).filter(({ product_id }) =>
      asked.some((line) => line.product_id === product_id),
    );
    const hasOthers = this.appliedCoupon() && asked.length < lines.length;
    if (!hasOthers && !entries.some(({ discount_amount = 0 }) => discount_amount > 0)) {
      // accepted, but worth nothing for these goods
      this.end();
      return this.errorCoupon.set(true);
    }
    for (const { product_id, quantity } of asked) this.priced.set(product_id, Number(quantity));
    this.amounts.apply(code, Object.fromEntries(entries.map((entry) => [entry.product_id, entry.discount_amount])));
  }

  private askService(coupon_code: string, lines: readonly CartItem[], total_amount: number) {
    const products = lines.map(({ product_id, cost, quantity }) => ({ product_id, product_cost: cost, quantity }));
    const customer_id = this.customers.getCustomerData()?.userid;
    return this.services.ask(
      'GETALL_COUPONCODES',
      { find: { coupon_code, customer_id, total_amount, products } },
      { read: replyShape, onFailure: 'quiet' },
    );
  }

  /** A refusal is about the whole order. After a failure only the changed lines go without, until payment or the next change. */
  private notAccepted({ failure, message }: Failed, last: boolean): void {
    const refused = !!failure.refusal && !!message;
    if (refused || last || !this.appliedCoupon()) this.end();
    if (refused) this.errorCoupon.set(true);
    else this.alerts.error(reasonOf(failure), briefly);
  }

  private end(): void {
    this.newest = undefined;
    this.incomplete = false;
    this.priced.clear();
    this.amounts.end();
  }
}
