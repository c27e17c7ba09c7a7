/*
 * Plays the shop's server for checkout tests: it answers the page's service requests from one
 * set-up and from the addresses and orders it holds. `CheckoutVisit` calls `serve` with a new
 * `CheckoutUnderTest` for each page load, before the page is created, while the fleet itself lives
 * on. Orders sent by the page go into `orders`, and later detail requests read them there. Changes
 * the customer did not ask for are collected in `faults` instead of being refused.
 */
import { CustomerAddressRecord, SavedAddress } from '../../../customer/addresses/customer-address';
import { OrderRecord } from '../../../order/record/order-record';
import { CheckoutUnderTest, ShopSetUp, done } from '../../../order/testing/checkout-under-test';
import { answerCoupon } from '../../../order/testing/coupon-service';
import { sentOrder } from '../../../order/testing/sent-order';
import { farthest, serveQuotes } from './delivery-quotes';
import { FaultyNetwork, refusal } from './faulty-network';

export interface CheckoutSetUp extends ShopSetUp {
  /** The steps after the sign-in, in the order of the shop's flow. */
  readonly steps: readonly string[];
  /** Outlets deliver only within their radius. */
  readonly radius?: boolean;
  /**
   * Not enforced by the fleet: `CheckoutVisit` puts it into storage for the page, with 0 if it is
   * missing.
   */
  readonly minimumAmount?: number;
  /** Orders have a billing address too. */
  readonly billing?: boolean;
  /** The customer signs in only after the page was opened and its order was created. */
  readonly guest?: boolean;
  /** The code of the customer's coupon. */
  readonly coupon?: string;
}

const contact = { first_name: 'Asha', phone_number: '9876543210', email: 'asha@example.com' };

/** The latitude stands for the distance from the first outlet. No courier delivers to the last address. */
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

/**
 * The radius is set for each outlet, but `enable_distance_radius` tells whether it counts.
 * Position and zipcode follow the same scheme as the addresses.
 */
const outletAt = (id: number, name: string, latitude: number, radius?: boolean) => ({
  id,
  name,
  latitude,
  longitude: 80,
  zipcode: String(600000 + latitude),
  enable_distance_radius: !!radius,
  distance_radius: 40,
});

/**
 * The fake services of a checkout. They keep addresses and orders when the page is reloaded. Every input of a quote
 * changes its amount.
 */
export class CheckoutFleet {
  /**
   * The zipcodes of the first two, 600003 and 600008, end in different digits, so Dunmerrow's
   * discount changes with the address. The ids run from 1 without gaps, which the creation of new
   * addresses relies on.
   */
  addresses: readonly SavedAddress[] = [
    addressAt(1, 'Home', 3, { is_preferred_address: true }),
    addressAt(2, 'Office', 8),
    addressAt(3, 'Vellore', farthest),
  ];
  readonly orders = new Map<number, OrderRecord>();
  /** Changes of an address that the customer did not make. */
  readonly faults: string[] = [];
  readonly network = new FaultyNetwork();

  /**
   * The id of the last created order, or 500, which belongs to no order, while there is none. This
   * holds because ids are given out in sequence and orders are not removed from the map.
   */
  get newestId(): number {
    return 500 + this.orders.size;
  }

  constructor(readonly setUp: CheckoutSetUp) {}

  serve(checkout: CheckoutUnderTest): void {
    const { shop, steps, radius } = this.setUp;
    // The sign-in is put before the steps of the set-up: 'Delivery' and 'Review' become numbers 2
    // and 3.
    const flow = ['Customer', ...steps].map((step_name, index) => ({
      step_name,
      step_label: step_name,
      sequence: index + 1,
    }));
    checkout.answer('CHECKOUT_FLOW', () => [{ name: 'Individual Customer', steps: flow }]);
    checkout.answer('CHECKOUT_SETTINGS', () => [{ is_billing_address_enabled: !!this.setUp.billing }]);
    const outlets = [outletAt(1, 'Main', 0, radius), outletAt(2, 'Harbour', 1, radius)];
    // Without a delivery step the customer cannot choose an outlet, so this request gets just the
    // first one.
    checkout.answer('GET_OUTLETS', () => (steps.includes('Delivery') ? outlets : outlets.slice(0, 1)));
    checkout.answer('OUTLET', () => outlets);
    const { fee, flatRate, freeFrom } = this.setUp;
    // `add` keeps the fees of pick-up and delivery apart: a rate of 12.5 is charged as 13.5 for a
    // pick-up and as 12.5 for a delivery. Without a fee in the set-up both type and amount are
    // undefined.
    const feeOf = (add: number) => ({
      display_name: 'Packing',
      fee_type: fee?.type,
      handling_fee: fee && fee.rate + add,
    });
    // `freeFrom` is compared with undefined because 0 is a valid limit, from which every order is
    // delivered free.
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
    serveQuotes(checkout.services);
    this.serveAddresses(checkout);
    this.serveOrders(checkout);
    if (shop === 'Dunmerrow') this.servePromotions(checkout);
    if (shop === 'Vospery') checkout.answer('GETALL_COUPONCODES', answerCoupon);
    this.network.install();
  }

  /** As a shop does with an order that stays unpaid. */
  cancelPending(): void {
    // With no orders yet the lookup finds nothing and nothing happens. A confirmed order is left
    // alone; a cancelled one is refused by ORDER_UPDATION from then on.
    const order = this.orders.get(this.newestId);
    if (order && order.system_label !== 'Confirmed')
      this.orders.set(this.newestId, { ...order, status: 'Cancelled', system_label: 'Cancelled' as never });
  }

  /** The discount of each piece, in rupees, is the last digit of the postcode. */
  private servePromotions({ services }: CheckoutUnderTest): void {
    // Returns a function that prices one line. For zipcode 600008 and two pieces at 300, 8 is
    // taken off each: the discount is 16 and the price left is 584. Without a zipcode the
    // remainder is NaN, which `|| 0` turns into no discount.
    const discounted = (pincode: unknown) => {
      const off = Number(pincode) % 10 || 0;
      return ({ product_id, product_cost, quantity }: Priced) => ({
        product_id,
        discount_amount: off * quantity,
        after_dicount_price: (product_cost - off) * quantity,
      });
    };
    // A single product comes with the zipcode in the same object, whereas the group request below
    // has one zipcode beside its list of products.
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
    // Without an id the whole address book is returned; an unknown id gives an empty list, not a
    // failure.
    services.answer('GET_CUSTOMER_ADDRESSES', ({ extras }) => {
      const id = extras?.find?.['id'];
      return done(this.addresses.filter((address) => id === undefined || address.id === id));
    });
    services.answer('CREATE_CUSTOMER_ADDRESSES', ({ payload }) => {
      const created = payload?.['create_address'] as CustomerAddressRecord;
      // Coordinates in a newly typed address can only be left over from another one. The address
      // is saved all the same, and the test finds the fault afterwards.
      if (created.latitude) this.faults.push('A typed address has the point of another one.');
      const id = this.addresses.length + 1;
      this.addresses = [...this.addresses, { ...created, id }];
      return done([{ id }]);
    });
    services.answer('UPDATE_CUSTOMER_ADDRESSES', ({ payload, extras }) => {
      const changes = payload?.['update_address'] as CustomerAddressRecord;
      // Must be read before the list is replaced below, as the comparison needs the old values. A
      // field missing from the request counts as changed too, since undefined differs from the
      // saved value.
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
      // A new array takes the place of the old one, with the sent fields laid over the saved
      // address, so fields that were not sent survive.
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
    // The ids follow from the position: Pending is 1, Awaiting Payment 2 and Confirmed 3. The
    // status flow below refers to Pending by its id 1, so the order of the labels matters.
    const labels = ['Pending', 'Awaiting Payment', 'Confirmed'];
    checkout.answer('GET_ORDERSTATUS', () =>
      labels.map((system_label, id) => ({ id: id + 1, system_label, custom_label: system_label })),
    );
    checkout.answer('ORDER_STATUS_FLOW', () => [{ name: 'flow', statuses: [{ status_id: 1 }] }]);
    checkout.answer('GETALLCARTITEMS', () => [{ id: 33 }]);
    checkout.services.answer('HDFC_PAYMENT', {
      data: { link: 'https://bank.example/', encrequest: 'e', accesscode: 'a' },
    });
    // A request without an id becomes NaN, which no order has, and gets an empty list.
    checkout.answer('GETORDERDETAILS', ({ extras }) => {
      const id = Number(extras?.find?.['id']);
      return this.orders.has(id) ? [{ ...this.orders.get(id), id }] : [];
    });
    // Creates or replaces an order. Without an id the next free one is taken, 501 for the first
    // order; with an id the order must exist and still be unpaid. Both checks come before the map
    // is changed, so a refused request leaves the stored order as it was.
    checkout.services.answer('ORDER_UPDATION', ({ payload }) => {
      const { payload: sent, extras } = sentOrder(payload);
      const id = Number(extras.find.id) || this.newestId + 1;
      const before = this.orders.get(id);
      if (extras.find.id && !before) return refusal('This order does not exist.');
      // Looks at the stored status, not the sent one: a pending order may be sent as confirmed
      // once, but a second attempt is refused.
      if (before && !['Pending', 'Awaiting Payment'].includes(before.system_label))
        return refusal('This order has already been placed.');
      // The sent order replaces the stored one as a whole; nothing of the earlier record is merged
      // in.
      this.orders.set(id, sent.order);
      return done([{ id }]);
    });
  }
}

/**
 * The fields of a cart line that the promotion requests are priced from. `product_cost` is the
 * price of one piece, as the discount is taken off before multiplying by `quantity`.
 */
interface Priced {
  readonly product_id: number;
  readonly product_cost: number;
  readonly quantity: number;
}
