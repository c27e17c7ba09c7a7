/*
 * Builds past orders for a shop's first customer out of a table of samples. For each sample,
 * `sampleOrders` picks goods and adds up the lines, `amountsOf` turns that sum into the order's
 * amounts, and `trackingStep` dates each status on the way. The last status of the way is the
 * order's present one, so label, history, delivery and payment all follow from one entry. Dates
 * count back from the moment of the call, so two calls give different ones.
 */
import type { ShopTitle } from '../../src/app/core/shop/shop-settings.ts';
import { customersOf } from '../customer/customers.ts';
import { listed, priceOf } from '../products.ts';
import { textAt } from '../records.ts';
import { customLabel, orderStatuses, type OrderLabel } from '../settings.ts';
import type { Shop } from '../shops.ts';

const hour = 60 * 60 * 1000;

interface Sample {
  /** The statuses that it has gone through since it was confirmed. */
  way: OrderLabel[];
  /**
   * Counted back from now to the moment of ordering; later statuses follow from there.
   */
  daysAgo: number;
  lines: number;
  /** With a discount, a packing cost and tax. */
  extras?: true;
  /** Where orders are applications for a course. */
  stage: string;
}

/**
 * The ways build on each other, without "Confirmed", which `sampleOrders` puts in front.
 */
const shipped: OrderLabel[] = ['Processing', 'Awaiting Shipment', 'Shipped'];
const delivered: OrderLabel[] = [...shipped, 'Delivered'];
const pickUp: OrderLabel = 'Order Ready for Pickup';

/**
 * The place in this table also decides which goods an order gets, so moving an entry changes its
 * products. The entries run from oldest to newest.
 */
const samples: Sample[] = [
  { way: delivered, daysAgo: 90, lines: 2, stage: 'Employee On-Boarding' },
  { way: ['Cancelled'], daysAgo: 71, lines: 1, stage: 'Rejected' },
  { way: delivered, daysAgo: 48, lines: 3, extras: true, stage: 'Share Payment Link' },
  { way: delivered, daysAgo: 30, lines: 1, stage: 'Training' },
  { way: shipped, daysAgo: 4, lines: 2, extras: true, stage: 'HR Interview ' },
  { way: ['Processing', pickUp], daysAgo: 3, lines: 1, stage: 'Technial Interview' },
  { way: ['Processing'], daysAgo: 2, lines: 1, stage: 'Written test (cut off - 50%)' },
  { way: [], daysAgo: 1, lines: 2, extras: true, stage: 'Pre-placement talk' },
];

const customisedCategory = [
  {
    title: 'Sides',
    chargeable: false,
    variants: ['Beans Poriyal-1', 'Avial-2', 'Stir-Fried Okra-3', 'Rasam'].map((name) => ({ name, sale_price: 0 })),
  },
  { title: 'Sweets', chargeable: true, variants: [{ name: 'Payasam-1', sale_price: 30 }] },
];

/** Each status has a fixed number. Those after "Confirmed" begin at 4. */
export function trackingStep(label: string, when: Date, custom_status: string) {
  // Counted from 1 in the order of `orderStatuses`; a label that is not in there gives 0.
  const sequence = orderStatuses.findIndex(({ system_label }) => system_label === label) + 1;
  return { sequence, created_date: when.toISOString(), custom_status };
}

/** Their prices contain the tax. */
const taxInPrices: ShopTitle[] = ['Yarrowin', 'Hestimor', 'Marvolt Cosmetics', 'Vospery', 'Wendalis'];

/**
 * With extras, goods for 1000 have a discount of 100, tax of 50, shipping of 60 and packing of 20,
 * which makes 1030. Where prices contain the tax, it is 0 and the total 980.
 */
function amountsOf(shop: Shop, sub_total: number, { extras, way }: Sample) {
  // Multiplying by 10 and dividing by 100 after rounding gives 10% to the hundredth: 99.99 gives
  // 10.
  const discount_amount = extras ? Math.round(sub_total * 10) / 100 : 0;
  const tax = extras && !shop.is(...taxInPrices) ? Math.round(sub_total * 5) / 100 : 0;
  // Free goods and orders that are picked up cost no shipping.
  const shipping_cost = sub_total && !way.includes(pickUp) ? 60 : 0;
  const packing_cost = sub_total && extras ? 20 : 0;
  return {
    sub_total,
    shipping_cost,
    packing_cost,
    handling_display: packing_cost ? 'Packing Charge' : '',
    discount_display: discount_amount ? 'Discount (10%)' : '',
    discount_amount,
    tax,
    order_total_amount: Math.round(sub_total + shipping_cost + packing_cost + tax - discount_amount),
  };
}

/** The customer to test with has ordered before: one order of each kind, and enough for a second page. Oldest first. */
export function sampleOrders(shop: Shop) {
  const customer = customersOf(shop)[0];
  // goods without a price are ordered only in shops that have no others
  const priced = listed(shop).filter((product) => priceOf(product) > 0);
  const goods = priced.length ? priced : listed(shop);
  // Without a customer or goods there is nothing to order, and the remainder below would divide by
  // zero.
  if (!customer || !goods.length) return [];
  return samples.map((sample, position) => {
    // An empty way means that the order has only been confirmed.
    const label = sample.way.at(-1) ?? 'Confirmed';
    const products = Array.from({ length: sample.lines }, (_, index) => {
      // Each order begins three products further on and wraps around at the end: with 5 goods, the
      // third order gets those at 1, 2 and 3. A shop with fewer goods than lines repeats a product
      // within an order.
      const product = goods[(position * 3 + index) % goods.length];
      return {
        product_id: product.id,
        parent_id: product.id,
        product_name: product.name,
        sku: product.sku,
        quantity: index + 1,
        price: priceOf(product),
        image_source: textAt(product, 'assets.0.image_source'),
        is_cancelled: label === 'Cancelled',
        ...(shop.is('Quirrel') && index === 0 && { customise_products: { customisedCategory } }),
      };
    });
    const sub_total = products.reduce((sum, line) => sum + line.price * line.quantity, 0);
    const placed = Date.now() - sample.daysAgo * 24 * hour;
    // Steps are 13 hours apart, so a delivered order arrives 52 hours after it was placed. Keep a
    // way short enough for its `daysAgo`, or its last dates lie in the future: two days leave room
    // for three steps after "Confirmed".
    const status_history = ['Confirmed' as const, ...sample.way].map((step, index) =>
      trackingStep(step, new Date(placed + index * 13 * hour), customLabel(step)),
    );
    return {
      customer_id: customer.id,
      status: customLabel(label),
      system_label: label,
      total_quantity: products.reduce((sum, line) => sum + line.quantity, 0),
      orderConfirmDate: new Date(placed).toISOString(),
      modified_on: status_history.at(-1)?.created_date,
      customer: { customer_id: customer.id, customer_name: customer.name, phone_number: customer.phone_number },
      delivery: { delivery_type: label === pickUp ? 'PickUp In Store' : 'Delivery', outlet_id: 1 },
      shipping: {
        shipping_carrier: { shipping_carrier_id: 1, shipping_carrier_name: 'Surface Parcel' },
        shipping_addresses: [
          {
            first_name: customer.name,
            last_name: '',
            name: customer.name,
            address1: 'Flat 3B',
            landmark: 'Opposite the park',
            entire_location: 'Rose Garden, 5 Beach Road, Chennai, Tamil Nadu 600028, India',
          },
        ],
        deliveries: [{ status_history }],
      },
      order_review: { order_summary: amountsOf(shop, sub_total, sample) },
      payment: { payment_method: label === pickUp ? 'Pay In Store' : 'Cash On Delivery' },
      product_details: { products },
      ...(shop.is('Tovrin') && { selection_process: sample.stage }),
    };
  });
}
