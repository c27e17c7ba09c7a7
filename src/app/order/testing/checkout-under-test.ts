/*
 * Builds a checkout on fake services for tests and drives it through its summary service. The
 * shop's set-up is turned into replies, which are registered together with the customer and the
 * stored cart before the summary starts. The handlers share one list of waiting replies: while
 * `holding` is set a request adds an entry, and `release` and `settle` take entries out in the
 * order that a test chooses. Carrier quotes are computed from the request they answer, so a late
 * price for an earlier address can be told from the current one.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { CartItem, ProductRecord, RequestEnvelope } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { LocalService } from '../../core/storage/local.service';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { CarrierWord } from '../delivery/carriers';
import { Destination } from '../delivery/checkout-shipping-api.service';
import { CheckoutShippingService } from '../delivery/checkout-shipping.service';
import { CheckoutShippingOrderService } from '../delivery/checkout-shipping-order.service';
import { OrderSummaryOrderService } from '../totals/order-summary-order.service';
import { HandlingFee } from '../settings/shipping-settings';
import { OrderSummaryService } from '../summary/order-summary.service';

/** What a shop has set up at its services. */
export interface ShopSetUp {
  readonly shop: ShopTitle;
  readonly carrier?: CarrierWord;
  /**
   * Without it the flat rate method is reported as not enabled.
   */
  readonly flatRate?: { readonly type: string; readonly rate: number };
  readonly fee?: Omit<HandlingFee, 'name'>;
  /**
   * 0 counts as set: free shipping is then enabled with a minimum of 0.
   */
  readonly freeFrom?: number;
  /**
   * Its presence alone turns fixed prices on, even with an empty list.
   */
  readonly fixedPrices?: readonly { readonly km: number | string; readonly price_for_km: number }[];
  readonly includingTax?: boolean;
  /** Further settings of how prices are taxed, as the service has them. */
  readonly taxation?: object;
  readonly packageCosts?: boolean;
  readonly noDelivery?: boolean;
  /** Vindrakol's, in percent. */
  readonly promotion?: number;
}

/**
 * `answerAll` computes the reply of each of these from the request body, whereas WRITERS_GET_RATES
 * gets a constant 40.
 */
export const quoteEndpoints = [
  'PICKANDDROP',
  'DUNZO_CHARGES',
  'DELHIVERY_CHARGES',
  'COURIER_CHARGES',
  'GETPORTERCHARGE',
] as const;

export const done = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });

/** A tax class has its rate as its id. Products without one are taxed at 5 %, fee and flat rate at 18 %. */
export function lineOf(id: number, cost: number, quantity: number, rate?: number, more: Partial<ProductRecord> = {}) {
  // `more` replaces whole fields such as `shipping`, but `pricing.raw` is merged, so a caller can
  // add raw prices and keep the tax class.
  const product: ProductRecord = {
    id,
    tax_class_id: rate,
    shipping: { weight: 100, weight_to_consider: 100 },
    ...more,
    pricing: { raw: { tax_class: rate ? [{ id: rate }] : [], ...more.pricing?.raw } },
  };
  return { product_id: id, product_name: `Product ${id}`, cost, quantity, product } satisfies CartItem;
}

/** Addresses differ by their distance, which is also the end of their postcode and their latitude. */
export function destinationAt(distance: number): Destination {
  const outlet = { latitude: 0, longitude: 80, enabled: false, distance: 0, pinCode: '600000' };
  // Rounded up to keep the postcode whole: a distance of 1.2 gives 600002, while the latitude
  // stays 1.2.
  const zipcode = String(600000 + Math.ceil(distance));
  return { outlet, address: { zipcode, latitude: distance, longitude: 80 }, distance };
}

/** An open checkout whose replies can be held back and let through in any order. */
export class CheckoutUnderTest {
  readonly services: FakeServices;
  readonly summary: OrderSummaryService;
  readonly holder: OrderSummaryOrderService;
  readonly alerts: string[] = [];
  /** While set, every reply waits for `release`. */
  holding = false;
  /**
   * Oldest first; calling an entry lets its reply go on.
   */
  private readonly held: (() => void)[] = [];

  constructor(
    private readonly setUp: ShopSetUp,
    lines: readonly object[],
  ) {
    // Every checkout gets fresh services, also when one test builds many of them.
    TestBed.resetTestingModule();
    this.services = openShop(setUp.shop);
    this.answerAll();
    // Registered without `this.answer`, so this reply does not wait while `holding` is set.
    this.services.answer('GET_CUSTOMER', done([{ id: 9, customer_type: 'individual customer' }]));
    // Both keys name customer 9, the one that GET_CUSTOMER returns.
    for (const key of ['UserId', 'cartPricedFor'] as const) TestBed.inject(LocalService).set(key, '9');
    this.storeCart(lines);
    // Subscribed before `start`, so that alerts raised while starting are recorded too; empty
    // messages are left out.
    TestBed.inject(AlertService)
      .onAlert()
      .subscribe(({ message }) => message && this.alerts.push(message));
    this.holder = TestBed.inject(OrderSummaryOrderService);
    this.summary = TestBed.inject(OrderSummaryService);
    // The injection context lets `start` use `inject` and what depends on it.
    TestBed.runInInjectionContext(() => this.summary.start());
  }

  storeCart(lines: readonly object[]): void {
    TestBed.inject(LocalService).set('cart', JSON.stringify(lines));
  }

  /** Confirms an address as the shipping step does: the order gets it only together with its price. */
  async deliver(destination: Destination): Promise<true | string | undefined> {
    const { outlet, address } = destination;
    // A function, so that the question is put when the pricing calls it and not before the
    // request.
    const stands = () => TestBed.inject(CheckoutShippingService).isStill(outlet);
    const priced = await this.summary.deliveryCharges(destination, stands);
    // Compared with `true` because a refusal may be a string, which is truthy as well.
    if (priced === true) TestBed.inject(CheckoutShippingOrderService).setShippingandBillingAddress(address, true, true);
    return priced;
  }

  /** Answers with this `result.data`; while `holding`, only after `release`. */
  answer(endpoint: EndpointKey, data: (body: RequestEnvelope) => unknown): void {
    this.services.answer(endpoint, async (body) => {
      // `holding` is read when the request comes in. Clearing it later does not free replies that
      // already wait; they still need `release`.
      if (this.holding) await new Promise<void>((resolve) => this.held.push(resolve));
      return done(data(body));
    });
  }

  /** Lets one of the waiting replies arrive; -1 is the newest. */
  async release(which: number): Promise<void> {
    // The remainder keeps any number within the list: with 3 waiting, 5 picks index 2, and -1
    // stays -1, which `splice` counts from the end. With none waiting nothing is called.
    this.held.splice(which % (this.held.length || 1), 1).at(0)?.();
    await replies();
  }

  /** Presses for payment while replies are still out, and lets them arrive in this order, round and round. */
  async settle(order: readonly number[] = [0]): Promise<boolean> {
    const settled = this.summary.settled();
    // True even when `settled` gives false, since the loop below must stop for either outcome.
    const ended = settled.then(() => true);
    // Each turn releases one reply, then looks whether the checkout has settled. Going round
    // `order` again is needed because a released reply can lead to further requests, which wait in
    // turn.
    for (let turn = 0; !(await Promise.race([ended, this.release(order[turn++ % order.length])])););
    return settled;
  }

  /** Every request is answered as the shop is set up, also one that was made to fail. */
  answerAll(): void {
    // `shop` keeps what is not named here, such as `includingTax` and `promotion`.
    const { carrier = 'FLATRATE', flatRate, fee, freeFrom, fixedPrices, ...shop } = this.setUp;
    const classes = { tax_class_product: 'GST 5', tax_class_handling_fee: 'GST 18', tax_class_shipping: 'GST 18' };
    const catalog_prices = shop.includingTax ? 'including tax' : 'excluding tax';
    // `taxation` is spread last and can override `catalog_prices`.
    const calculation = { catalog_prices, ...shop.taxation };
    const tax_class_rates = [5, 12, 18].map((rate) => ({
      tax_class_id: rate,
      tax_class_name: `GST ${rate}`,
      tax_class_rate_percent: rate,
    }));
    const methods = {
      delivery_details: { display_name: shop.noDelivery ? 'No Delivery' : 'Delivery' },
      flat_rate: {
        is_enabled: !!flatRate,
        display_name: 'Standard Post',
        type: flatRate?.type,
        settings: { rate: flatRate?.rate },
        handling_fees: { display_name: 'Packing', fee_type: fee?.type, handling_fee: fee?.rate },
      },
      free_shipping: { is_enabled: freeFrom !== undefined, min_order_amount: freeFrom },
    };
    const offer = { discounted_percentage: shop.promotion, product_details: [{ id: 1 }] };
    const records: Partial<Record<EndpointKey, object>> = {
      TAXSETTINGS: { class: classes, calculation },
      GET_TAXZONES: { id: 1, tax_rates: [{ tax_class_rates }] },
      GET_SHIPMENTMETHODS: methods,
      STORE_SETTING_GET_ALL: { others: { package_settings: { product_package_cost: shop.packageCosts ? 1 : 0 } } },
      PROMOTIONS_BANNER: { product_discount: { amount_or_percentage: offer } },
      GETSHIPPINGCARRIERS: { id: 1, carrier_name: carrier, trackable_integrator_reference_id: 3 },
      GET_PAYMENTSETTINGS: { name: carrier },
      GETSHIPPING_SETTINGS: { fixed_shippping_price: !!fixedPrices, fixed_shipping_price_list: fixedPrices },
    };
    for (const [endpoint, record] of Object.entries(records)) this.answer(endpoint as EndpointKey, () => [record]);

    // Rounded up and added to 70: a distance of 1.2 costs 72, one of 7 costs 77.
    const byWay = (path: string) => (body: object) => 70 + Math.ceil(numberAt(body, `payload.${path}`));
    const pickDrop = byWay('delivery_rate.distance');
    const dunzo = byWay('delivery_quote.drop_details.0.lat');
    const porter = byWay('courier_serviceability.drop_details.lat');
    this.answer('PICKANDDROP', (body) => ({ deliveryCharge: pickDrop(body) }));
    this.answer('DUNZO_CHARGES', (body) => ({ estimated_price: dunzo(body) }));
    this.answer('GETPORTERCHARGE', (body) => ({ fare: { minor_amount: porter(body) } }));
    this.answer('WRITERS_GET_RATES', () => ({ shipment_cost: 40 }));
    this.answer('COURIER_CHARGES', (body) => 70 + Math.round(numberAt(body, 'extras.find.total_product_weight') * 10));
    this.answer('DELHIVERY_CHARGES', (body) => {
      // For postcode 600007 and 200 grams the charge is 70 + 7 + 2, sent as the text "79".
      const [grams, postcode] = ['cgm', 'd_pin'].map((field) => numberAt(body, `payload.invoice_charge.${field}`));
      return [{ total_amount: String(70 + (postcode % 100) + grams / 100) }];
    });
  }
}

function numberAt(body: object, path: string): number {
  // List positions are written as keys, as in `drop_details.0.lat`. A missing last field gives
  // NaN, a missing step before it throws.
  return Number(path.split('.').reduce<unknown>((value, key) => (value as Record<string, unknown>)[key], body));
}
