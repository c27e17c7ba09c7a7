import { TestBed } from '@angular/core/testing';
import { EndpointKey } from '../../../core/requests/endpoint-table';
import { RequestEnvelope } from '../../../core/requests/records';
import { Store } from '../../../core/shop/store';
import { replies } from '../../../core/testing/shop-under-test';
import { CustomerAddressRecord, SavedAddress } from '../../../customer/addresses/customer-address';
import { OrderRecord } from '../../../order/record/order-record';
import { CheckoutUnderTest, ShopSetUp, done } from '../../../order/testing/checkout-under-test';
import { sentOrder } from '../../../order/testing/sent-order';

export interface CheckoutSetUp extends ShopSetUp {
  /** The steps after the sign-in, in the order of the shop's flow. */
  readonly steps: readonly string[];
  /** Outlets deliver only within their radius. */
  readonly radius?: boolean;
  readonly minimumAmount?: number;
  /** Orders have a billing address too. */
  readonly billing?: boolean;
  /** The page was opened, and its order started, before the customer signed in. */
  readonly guest?: boolean;
}

const calls = {
  quotes: ['GETPORTERCHARGE', 'DUNZO_CHARGES', 'DELHIVERY_CHARGES', 'WRITERS_GET_RATES'],
  coupons: ['GETALL_COUPONCODES'],
  distances: ['GET_LOCATION_DISTANCE'],
  districts: ['DISTRICT_PINCODE'],
  settings: ['GET_SHIPMENTMETHODS', 'GETSHIPPING_SETTINGS'],
  outlets: ['GET_OUTLETS'],
  addresses: ['GET_CUSTOMER_ADDRESSES', 'UPDATE_CUSTOMER_ADDRESSES'],
  'the order': ['ORDER_UPDATION'],
  'the look at the order': ['GETORDERDETAILS'],
} satisfies Record<string, readonly EndpointKey[]>;

export type Calls = keyof typeof calls;

export const allCalls = Object.keys(calls) as Calls[];

/** What becomes of some calls. "lost": the service acts, but its answer does not arrive. */
export interface Trouble {
  readonly calls: Calls;
  readonly are: 'failing' | 'refused' | 'late' | 'lost';
}

const contact = { first_name: 'Asha', phone_number: '9876543210', email: 'asha@example.com' };

/** The latitude is the distance from the first outlet; the last address lies beyond every courier's reach. */
const addressAt = (id: number, name: string, latitude: number, more: Partial<SavedAddress> = {}): SavedAddress => ({
  ...contact,
  id,
  entire_location: name,
  address1: `${name} street`,
  city: 'Chennai',
  state: 'Tamil Nadu',
  zipcode: String(600000 + latitude),
  latitude,
  longitude: 80,
  ...more,
});

export const farthest = 60;

const outletAt = (id: number, name: string, latitude: number, radius?: boolean) => ({
  id,
  name,
  latitude,
  longitude: 80,
  zipcode: String(600000 + latitude),
  enable_distance_radius: !!radius,
  distance_radius: 40,
});

const refusal = (message: string) => ({ success: 0, status_code: 200, message });

type Fetch = (url: string, init: { body: string }) => Promise<object>;

/**
 * The services behind a checkout, and the way there. Addresses and orders outlive a page, so that a reload finds them.
 * A quote depends on everything that it is given for.
 */
export class CheckoutFleet {
  addresses: readonly SavedAddress[] = [
    addressAt(1, 'Home', 3, { is_preferred_address: true }),
    addressAt(2, 'Office', 8),
    addressAt(3, 'Vellore', farthest),
  ];
  readonly orders = new Map<number, OrderRecord>();
  /** What the services have been told that no customer can have meant. */
  readonly faults: string[] = [];
  trouble?: Trouble;

  get newestId(): number {
    return 500 + this.orders.size;
  }

  private travelling = 0;
  private readonly late: (() => void)[] = [];

  constructor(readonly setUp: CheckoutSetUp) {}

  serve(checkout: CheckoutUnderTest): void {
    const { shop, steps, radius } = this.setUp;
    const flow = ['Customer', ...steps].map((step_name, index) => ({
      step_name,
      step_label: step_name,
      sequence: index + 1,
    }));
    checkout.answer('CHECKOUT_FLOW', () => [{ name: 'Individual Customer', steps: flow }]);
    checkout.answer('CHECKOUT_SETTINGS', () => [{ is_billing_address_enabled: !!this.setUp.billing }]);
    const outlets = [outletAt(1, 'Main', 0, radius), outletAt(2, 'Harbour', 1, radius)];
    checkout.answer('GET_OUTLETS', () => (steps.includes('Delivery') ? outlets : outlets.slice(0, 1)));
    checkout.answer('OUTLET', () => outlets);
    const { fee, flatRate, freeFrom } = this.setUp;
    const feeOf = (add: number) => ({
      display_name: 'Packing',
      fee_type: fee?.type,
      handling_fee: fee && fee.rate + add,
    });
    checkout.answer('GET_SHIPMENTMETHODS', () => [
      {
        delivery_details: { display_name: 'Delivery' },
        pickup_in_store: { is_enabled: true, display_name: 'PickUp In Store', handling_fees: feeOf(1) },
        flat_rate: {
          is_enabled: !!flatRate,
          display_name: 'Standard Post',
          type: flatRate?.type,
          settings: { rate: flatRate?.rate },
          handling_fees: feeOf(0),
        },
        free_shipping: { is_enabled: freeFrom !== undefined, min_order_amount: freeFrom },
      },
    ]);
    this.serveQuotes(checkout);
    this.serveAddresses(checkout);
    this.serveOrders(checkout);
    if (shop === 'Dunmerrow') this.servePromotions(checkout);
    if (shop === 'Vospery')
      checkout.answer('GETALL_COUPONCODES', ({ extras }) => ({
        discount_summary: (extras?.find?.['products'] as Priced[]).map(({ product_id, product_cost, quantity }) => ({
          product_id,
          discount_amount: (product_cost * quantity) / 10,
        })),
      }));
    this.layWire();
  }

  /** Until nothing moves any more but what is late. */
  async quiet(): Promise<void> {
    for (let still = 0; still < 3; still = this.travelling ? 0 : still + 1) {
      TestBed.tick();
      await replies();
    }
  }

  async letLateOnesArrive(): Promise<void> {
    while (this.late.length) {
      this.late.splice(0).forEach((arrive) => arrive());
      await this.quiet();
    }
  }

  /** Their page has gone. */
  dropLateOnes(): void {
    this.late.splice(0);
  }

  /** The shop does not keep a pending order for ever. */
  cancelPending(): void {
    const order = this.orders.get(this.newestId);
    if (order && order.system_label !== 'Confirmed')
      this.orders.set(this.newestId, { ...order, status: 'Cancelled', system_label: 'Cancelled' as never });
  }

  private layWire(): void {
    const { endpoints } = TestBed.inject(Store);
    const ask = globalThis.fetch as unknown as Fetch;
    const reply = (status: number, body: object) => ({
      ok: status === 200,
      status,
      text: () => Promise.resolve(JSON.stringify(body)),
    });
    const carry: Fetch = async (url, init) => {
      const { trouble } = this;
      const kind = trouble && calls[trouble.calls].some((key) => endpoints[key] === url) ? trouble.are : undefined;
      if (kind === 'failing') return reply(500, {});
      if (kind === 'refused') return reply(200, refusal('Not now'));
      const answer = await ask(url, init);
      if (kind === 'lost') return reply(500, {});
      if (kind === 'late') {
        this.travelling--;
        await new Promise<void>((arrive) => this.late.push(arrive));
        this.travelling++;
      }
      return answer;
    };
    const counted: Fetch = async (url, init) => {
      this.travelling++;
      return carry(url, init).finally(() => this.travelling--);
    };
    Object.assign(globalThis, { fetch: counted });
  }

  private serveQuotes({ services }: CheckoutUnderTest): void {
    const quote = (from: unknown, to: unknown, answer: (amount: number) => unknown) => {
      const [start, end] = [Number(from || NaN), Number(to || NaN)];
      const known = Number.isFinite(end) && end % 600000 < farthest;
      return known ? done(answer(70 + end - (start || 0))) : refusal('We do not deliver there.');
    };
    services.answer('GET_LOCATION_DISTANCE', (body) => {
      const find = (body as unknown as { find: Record<'origin' | 'destination', string> }).find;
      const [from, to] = [find.origin, find.destination].map((point) => Number(point.split(',')[0]));
      return done({ rows: [{ elements: [{ distance: { value: (to - from) * 1000 } }] }] });
    });
    const route = <T>(body: RequestEnvelope) => Object.values(body.payload ?? {})[0] as T;
    services.answer('GETPORTERCHARGE', (body) => {
      const { pickup_details, drop_details } = route<Record<string, { lat: unknown }>>(body);
      return quote(pickup_details.lat, drop_details.lat, (minor_amount) => ({ fare: { minor_amount } }));
    });
    services.answer('DUNZO_CHARGES', (body) => {
      const { pickup_details, drop_details } = route<Record<string, { lat: unknown }[]>>(body);
      return quote(pickup_details[0].lat, drop_details[0].lat, (estimated_price) => ({ estimated_price }));
    });
    services.answer('DELHIVERY_CHARGES', (body) => {
      const { o_pin, d_pin, cgm } = route<Record<string, string>>(body);
      return quote(o_pin, d_pin, (amount) => [{ total_amount: amount + Number(cgm) / 100 }]);
    });
    services.answer('WRITERS_GET_RATES', (body) => {
      const { products, shipment_by, is_insured } = route<RateRequest>(body);
      const pieces = products.reduce((sum, { quantity }) => sum + Number(quantity), 0);
      const shipment_cost = pieces * (shipment_by === 'By Air' ? 90 : 40);
      const insurance_cost = String(is_insured) === 'true' ? pieces : 0;
      return done({ shipment_cost, insurance_cost, shipment_cost_with_insurance: shipment_cost + insurance_cost });
    });
    services.answer('DISTRICT_PINCODE', ({ extras }) =>
      done({ district: extras?.find?.['pincode'], distributors: [{ id: extras?.find?.['pincode'] }] }),
    );
  }

  /** As many rupees off each piece as the postcode's last digit says. */
  private servePromotions({ services }: CheckoutUnderTest): void {
    const discounted = (pincode: unknown) => {
      const off = Number(pincode) % 10 || 0;
      return ({ product_id, product_cost, quantity }: Priced) => ({
        product_id,
        discount_amount: off * quantity,
        after_dicount_price: (product_cost - off) * quantity,
      });
    };
    services.answer('STRUCTURED_PROMOTION', ({ extras }) => {
      const line = extras?.find as unknown as Priced & { pincode: unknown };
      return done({ discount_summary: [discounted(line.pincode)(line)] });
    });
    services.answer('STRUCTURED_GROUP_PROMOTION', ({ extras }) => {
      const { products, pincode } = extras?.find as unknown as { products: Priced[]; pincode: unknown };
      return done({ discount_summary: products.map(discounted(pincode)) });
    });
  }

  private serveAddresses({ services }: CheckoutUnderTest): void {
    services.answer('GET_CUSTOMER_ADDRESSES', ({ extras }) => {
      const id = extras?.find?.['id'];
      return done(this.addresses.filter((address) => id === undefined || address.id === id));
    });
    services.answer('CREATE_CUSTOMER_ADDRESSES', ({ payload }) => {
      const created = payload?.['create_address'] as CustomerAddressRecord;
      if (created.latitude) this.faults.push('A typed address has the point of another one.');
      const id = this.addresses.length + 1;
      this.addresses = [...this.addresses, { ...created, id }];
      return done([{ id }]);
    });
    services.answer('UPDATE_CUSTOMER_ADDRESSES', ({ payload, extras }) => {
      const changes = payload?.['update_address'] as CustomerAddressRecord;
      const before = this.addresses.find((one) => one.id === extras?.find?.['id']);
      for (const field of [
        'first_name',
        'phone_number',
        'entire_location',
        'zipcode',
        'latitude',
        'longitude',
      ] as const)
        if (before?.[field] !== changes[field]) this.faults.push(`A new street changes ${field} too.`);
      this.addresses = this.addresses.map((one) => (one.id === extras?.find?.['id'] ? { ...one, ...changes } : one));
      return done([]);
    });
  }

  private serveOrders(checkout: CheckoutUnderTest): void {
    const method = (name: string, title: string) => ({ name, order_status_flow_id: 1, settings: { title } });
    checkout.answer('GET_PAYMENTMETHODS', () => [
      {
        id: 4,
        offline_methods: [method('Cash On Delivery', 'COD'), method('Pay In Store', 'Store')],
        online_methods: [method('Stripe', 'Stripe'), method('HDFC', 'HDFC Gateway')],
      },
    ]);
    const labels = ['Pending', 'Awaiting Payment', 'Confirmed'];
    checkout.answer('GET_ORDERSTATUS', () =>
      labels.map((system_label, id) => ({ id: id + 1, system_label, custom_label: system_label })),
    );
    checkout.answer('ORDER_STATUS_FLOW', () => [{ name: 'flow', statuses: [{ status_id: 1 }] }]);
    checkout.answer('GETALLCARTITEMS', () => [{ id: 33 }]);
    checkout.services.answer('HDFC_PAYMENT', {
      data: { link: 'https://bank.example/', encrequest: 'e', accesscode: 'a' },
    });
    checkout.answer('GETORDERDETAILS', ({ extras }) => {
      const id = Number(extras?.find?.['id']);
      return this.orders.has(id) ? [{ ...this.orders.get(id), id }] : [];
    });
    checkout.services.answer('ORDER_UPDATION', ({ payload }) => {
      const { payload: sent, extras } = sentOrder(payload);
      const id = Number(extras.find.id) || this.newestId + 1;
      const before = this.orders.get(id);
      if (extras.find.id && !before) return refusal('This order does not exist.');
      if (before && !['Pending', 'Awaiting Payment'].includes(before.system_label))
        return refusal('This order has already been placed.');
      this.orders.set(id, sent.order);
      return done([{ id }]);
    });
  }
}

interface Priced {
  readonly product_id: number;
  readonly product_cost: number;
  readonly quantity: number;
}

interface RateRequest {
  readonly products: readonly { readonly quantity: unknown }[];
  readonly shipment_by: string;
  readonly is_insured: unknown;
}
