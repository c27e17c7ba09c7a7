/*
 * Builds the part of an order record that both sendings share. A caller first awaits lookUp, which
 * gathers what the services know, and hands its result to orderOf. That second step awaits
 * nothing, so cart, customer and shipment terms cannot change halfway through the record. Shops
 * with package carts get their lines from packages and the catalogue, others from the cart's
 * lines.
 */
import { Injectable, inject } from '@angular/core';
import { piecesIn } from '../../core/records/cart-sums';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { TaxRates } from '../settings/tax-settings';
import { getBundledProductTaxList, productIn } from '../totals/bundled-tax-list';
import { CheckoutTaxService } from '../totals/checkout-tax.service';
import { PricedCart, amountOf, itemCountOf, sumOver } from '../totals/priced-cart';
import { getProductTaxList, taxRateOf, taxedPackageShape } from '../totals/product-tax-list';
import { emptyOrder } from '../record/empty-order';
import { Id } from '../record/id';
import { OrderSending, orderLineOf, packageLineOf } from './line-builders';
import { OrderLine } from '../record/order-line';
import { OrderLookUps, OrderStatuses } from './order-look-ups';
import { OrderCurrency, OrderRecord } from '../record/order-record';

/** What every order needs from the services. */
export interface ShopValues {
  /**
   * May lack a label that the shop has not set up, so a reader must allow for undefined.
   */
  readonly statuses: OrderStatuses;
  readonly currency: OrderCurrency;
  readonly cartId: Id;
  /** Empty but where the cart holds packages. */
  readonly catalogue: readonly ProductRecord[];
}

/** Fills what an initiation and an update have in common: customer, status, currency, lines and cart id. */
@Injectable({ providedIn: 'root' })
export class OrderValues {
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly lookUps = inject(OrderLookUps);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly summary = inject(OrderSummaryOrderService);
  private readonly taxes = inject(CheckoutTaxService);

  /** Nothing when any of it cannot be read. */
  async lookUp(): Promise<ShopValues | undefined> {
    const packages = this.store.has('packageCart');
    // No request needs another's reply, so they run together. The catalogue is asked for only
    // where the shop has package carts.
    const [statuses, currency, cartId, catalogue] = await Promise.all([
      this.lookUps.statuses(),
      this.lookUps.currency(),
      this.lookUps.getCartId(),
      packages ? this.taxes.getAllProducts() : [],
    ]);
    // The cart id is compared with undefined, so an id of 0 would pass. An empty catalogue counts
    // as a failure only for package carts, whose lines need its products.
    if (!statuses || !currency || cartId === undefined || (packages && !catalogue.length)) return undefined;
    return { statuses, currency, cartId, catalogue };
  }

  /** A fresh record, filled at one instant. */
  orderOf(sending: OrderSending, cart: PricedCart, rates: TaxRates, shop: ShopValues): OrderRecord {
    const label = sending === 'update' ? 'Awaiting Payment' : 'Pending';
    const empty = emptyOrder(this.store.identity.DOMAIN_NAME, label);
    // Three cases: undefined for other shops, which leaves the member out; null for a Vospery
    // order without a code; otherwise the code. The null is kept in order_review but becomes an
    // empty text in product_details.
    const coupon = this.store.is('Vospery') ? (this.storage.text('couponCode') ?? null) : undefined;
    const weighed = sending === 'update' && this.store.is('Vindrakol');
    // Later spreads override the blank record. The nested parts spread their blank counterpart
    // first, or its other members would be lost. A missing status or customer spreads as nothing
    // and leaves the blanks.
    return {
      ...empty,
      ...this.getCustomerDetails(),
      ...shop.statuses[label],
      shipping: { ...empty.shipping, items_total: itemCountOf(cart), items_total_quantity: quantityOf(cart) },
      order_review: { ...empty.order_review, ...(coupon !== undefined && { coupon_code: coupon }) },
      payment: { ...empty.payment, ...shop.currency },
      product_details: {
        products: this.getProductDetails(sending, cart, rates, shop.catalogue),
        ...(coupon !== undefined && { coupon_code: coupon ?? '' }),
        ...(weighed && { product_total_weight: this.storage.get('VindrakolTotalWt') }),
      },
      other_details: { ...empty.other_details, cart_id: shop.cartId },
      ...(this.store.is('Kestrune') && { enquiry_status: false }),
    };
  }

  private getCustomerDetails(): Pick<OrderRecord, 'customer_id' | 'customer'> | undefined {
    const stored = this.customers.getCustomerData();
    if (!stored) return undefined;
    const { userid, userName = '', type, mobileNo = '', subscribed } = stored;
    return {
      customer_id: userid,
      customer: {
        customer_id: userid,
        customer_name: userName,
        customer_type: type,
        phone_number: mobileNo,
        is_email_opt_in: subscribed,
      },
    };
  }

  private getProductDetails(
    sending: OrderSending,
    cart: PricedCart,
    rates: TaxRates,
    catalogue: readonly ProductRecord[],
  ): OrderLine[] {
    if (this.store.has('packageCart')) {
      // a dish that has left the menu since it was chosen is paid for too, so it belongs in the order
      const known = [...catalogue, ...cart.packages.flatMap((one) => productIn(one) ?? [])];
      // An entry whose product is found nowhere yields an empty list, which flatMap removes, so it
      // gets no line.
      return getBundledProductTaxList(cart.packages, rates, catalogue).flatMap((entry) => {
        // The comparison is strict, hence the conversion: a pid of '7' finds product 7. The
        // catalogue comes first in `known`, so its record wins over the copy in the package.
        const product = known.find(({ id }) => id === Number(entry.pid));
        return product ? packageLineOf(sending, entry, product) : [];
      });
    }
    // Worked out once for the whole cart; each line then looks up its own rate in it.
    const taxList = getProductTaxList(cart, rates);
    // Zero while no shipment is chosen. The same amount goes to every line and is not divided
    // among them.
    const shipmentCost = this.summary.terms().shipment?.shipment_cost ?? 0;
    return cart.lines.map((line) => orderLineOf(cart.shop, sending, line, taxRateOf(taxList, line), shipmentCost));
  }
}

/** An add-on and a product of a bundle count once each, however many of their package there are. */
function quantityOf({ lines, packages }: PricedCart): number {
  // A package ordered 3 times with two add-ons and one bundle product counts as 3 + 2 + 1 = 6. If
  // its shape cannot be read, only its own quantity counts.
  const inPackages = sumOver(packages, (one) => {
    const { add_onproducts = [], bundle_products = [] } = taxedPackageShape(one) ?? {};
    return amountOf(one.package_quantity) + add_onproducts.length + bundle_products.length;
  });
  return piecesIn(lines) + inPackages;
}
