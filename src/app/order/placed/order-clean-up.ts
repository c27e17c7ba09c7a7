import { Injectable, inject } from '@angular/core';
import { CartService } from '../../cart/cart.service';
import { plainTotal, withoutDiscounts } from '../../cart/promotions/promotions';
import { AppService } from '../../core/requests/app.service';
import { CartItem } from '../../core/requests/records';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { OrderParts } from '../holders/order-parts';
import { contentsOf } from '../totals/priced-cart';
import { OrderLookUps } from '../record/order-look-ups';
import { StoredOrder, isPlaced } from './stored-order';
import { StoredOrders } from './stored-orders';

/** Ends the checkout of an order that has been placed. Anybody can name an order, so it has to be this cart's. */
@Injectable({ providedIn: 'root' })
export class OrderCleanUp {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly lookUps = inject(OrderLookUps);
  private readonly orders = inject(StoredOrders);
  private readonly parts = inject(OrderParts);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly storage = inject(LocalService);

  /** For an order that has left from this browser: the hand-off record tells what was in it. */
  afterHandOff(orderId: number): void {
    const left = this.handOff.get();
    if (left?.orderId === orderId) this.end(orderId, left.contents);
  }

  /** For an order whose hand-off record is gone, as after a second attempt in another tab. */
  async afterReading(orderId: number, order: StoredOrder): Promise<void> {
    if (!isPlaced(order) || this.records.confirmedOrders().includes(orderId)) return;
    // somebody else may have signed in meanwhile, in another tab
    if (!this.orders.isOwn(order)) return;
    if (this.records.getOrderId() === orderId || (await this.cameFromThisCart(order)))
      this.end(orderId, contentsOf(order.product_details?.products ?? []));
  }

  /** An older order of the customer's, or one from another device, names another cart. */
  private async cameFromThisCart(order: StoredOrder): Promise<boolean> {
    const cartId = order.other_details?.cart_id;
    return !!cartId && String(cartId) === String(await this.lookUps.getCartId());
  }

  /** Runs once for each order: when its confirmation is opened again, the cart may be a new one. */
  private end(orderId: number, ordered = ''): void {
    if (this.records.confirmedOrders().includes(orderId)) return;
    // another tab may have filled the cart anew while this one was at the gateway
    const others = ordered ? beyond(ordered, this.cart.lines()) : [];
    // only the hand-off record names an order's packages, as JSON
    const packages = ordered.startsWith('[')
      ? this.app.cartPackages().filter((one) => !ordered.includes(JSON.stringify(one)))
      : [];
    this.app.removeSession();
    this.app.createSession();
    if (others.length) this.cart.updateCartItem(others);
    if (packages.length) this.storage.set('cart', JSON.stringify(packages));
    this.parts.clear();
    this.records.clearOrderConfirmation();
    for (const key of ['couponCode', 'amountsBeforeCoupon', 'formerCoupon'] as const) this.storage.remove(key);
    this.records.addConfirmedOrder(orderId);
  }
}

/** What the lines hold beyond the contents of an order. A line of which a part was ordered stands at its plain price. */
function beyond(ordered: string, lines: readonly CartItem[]): CartItem[] {
  const quantities = new Map(ordered.split(',').map((entry) => entry.split('x') as [string, string]));
  return lines.flatMap((line) => {
    const taken = Number(quantities.get(String(line.product_id)) ?? 0);
    const quantity = Number(line.quantity) - taken;
    if (!taken) return line;
    const rest = withoutDiscounts({ ...line, quantity, uploaded_images: line.uploaded_images?.slice(taken) });
    return quantity > 0 ? { ...rest, sub_total: plainTotal(rest) } : [];
  });
}
