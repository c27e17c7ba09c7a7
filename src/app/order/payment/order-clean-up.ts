import { Injectable, inject } from '@angular/core';
import { CartNewService } from '../../cart/cart-new.service';
import { CartService } from '../../cart/cart.service';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { AppService } from '../../core/requests/app.service';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOff, PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { CouponAmounts } from '../coupons/coupon-amounts';
import { OrderParts } from '../state/order-parts';
import { OrderLookUps } from '../sending/order-look-ups';
import { OrderedGoods, goodsIn, goodsOf, linesBeyond, packagesBeyond } from '../placed/ordered-goods';
import { StoredOrder, isPlaced } from '../placed/stored-order';
import { StoredOrders } from '../placed/stored-orders';

const known = (goods: OrderedGoods) => (goods.size ? goods : undefined);

/** Ends the checkout of an order that has been placed. Anybody can name an order, so it has to be this cart's. */
@Injectable({ providedIn: 'root' })
export class OrderCleanUp {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly coupons = inject(CouponAmounts);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly packages = inject(CartNewService);
  private readonly lookUps = inject(OrderLookUps);
  private readonly orders = inject(StoredOrders);
  private readonly parts = inject(OrderParts);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly repricing = inject(RepricingService);
  private readonly storage = inject(LocalService);

  /** For an order that has left from this browser: the hand-off record tells what was in it. */
  afterHandOff(orderId: number): void {
    const left = this.handOff.get();
    if (left?.orderId === orderId && !left.sentAgain) this.afterEarlierTry(orderId, left);
  }

  /** For an earlier order of the same goods, where the hand-off record is about the last one. */
  afterEarlierTry(orderId: number, { contents, session }: PaymentHandOff): void {
    // what was ordered has gone with its session, and the same goods in a newer cart are to be bought again
    const isFormerCart = session && session !== this.storage.text('session_id');
    this.end(orderId, isFormerCart ? new Map() : known(goodsIn(contents)));
  }

  /** For an order whose hand-off record is gone, as after a second attempt in another tab, or does not know its goods. */
  async afterReading(orderId: number, order: StoredOrder): Promise<void> {
    if (!isPlaced(order) || this.records.confirmedOrders().includes(orderId)) return;
    // Another tab may have signed the customer out meanwhile, which leaves the cart. Whoever has signed in since keeps it.
    const signedOut = !this.app.userId() && this.records.sentOrders().includes(orderId);
    if (!signedOut && !this.orders.isOwn(order)) return;
    if (signedOut || this.records.getOrderId() === orderId || (await this.cameFromThisCart(order)))
      this.end(orderId, known(goodsOf(order)));
  }

  /** An older order of the customer's, or one from another device, names another cart. */
  private async cameFromThisCart(order: StoredOrder): Promise<boolean> {
    const cartId = order.other_details?.cart_id;
    return !!cartId && String(cartId) === String(await this.lookUps.getCartId());
  }

  /**
   * Runs once for each order: when its confirmation is opened again, the cart may be a new one. All of the cart goes where
   * nobody knows what was ordered.
   */
  private end(orderId: number, ordered: OrderedGoods | undefined): void {
    if (this.records.confirmedOrders().includes(orderId)) return;
    // The order's own coupon went with its checkout, unless the phone has ended the app before. Any other that is applied
    // now belongs to another tab's.
    this.coupons.forgetFormer();
    if (this.handOff.get()?.couponCode === this.coupons.code()) this.coupons.end();
    else this.coupons.leave();
    this.handOff.forgetCoupon();
    // another tab may have filled the cart anew while this one was at the gateway
    const held = this.cart.lines();
    const lines = ordered ? linesBeyond(ordered, held) : [];
    const packages = ordered ? packagesBeyond(ordered, this.app.cartPackages()) : [];
    // the page tells what has become of the goods
    this.app.cartHasEnded.set(false);
    const former = this.storage.text('session_id');
    this.app.removeSession();
    this.app.createSession();
    if (lines.length || packages.length) this.handOff.followCart(former, orderId);
    if (lines.length) this.cart.updateCartItem(lines);
    // fewer pieces may have another promotion
    for (const line of lines) if (!held.includes(line)) void this.repricing.storeAndPrice(line, undefined, 'down');
    if (packages.length) this.packages.updateToCart(packages);
    this.parts.clear();
    this.records.clearOrderConfirmation();
    this.records.addConfirmedOrder(orderId);
  }
}
