/*
 * Follows a free sample from the reading of its offer to the order that is sent, with prepared
 * replies in place of the shop's services. `shop` registers default replies, overridden by those
 * of the test, and reads the offer; `ordered` then prepares an order, sends it and returns the
 * order found in the last request. The tables of cases change a few replies and check the effect
 * on the line, the delivery, or whether an order is sent at all.
 */
import { TestBed } from '@angular/core/testing';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { RegistrationOfferApiService } from './registration-offer-api.service';
import { RegistrationOfferInitiationApiService } from './registration-offer-initiation-api.service';
import { SampleOrder } from './sample-order';

type Replies = Partial<Record<EndpointKey, unknown>>;

const ok = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });
/**
 * A unique symbol cannot be confused with reply data, not even with null or an empty list, so
 * `shop` can turn it into a failed reply.
 */
const refused = Symbol();
const address = { first_name: 'Asha', zipcode: '600028', latitude: 13.1, longitude: 80 };
const customer = { userid: 9, userName: 'Asha', type: 'individual customer', mobileNo: '9000000001' };
/**
 * Same longitude as `address` and 0.1 degrees of latitude away. At about 111 km per degree that
 * gives the distance which the radius cases at the end rely on.
 */
const outlet = { id: 1, name: 'Harbour', latitude: 13, longitude: 80, zipcode: '600001' };

/**
 * The customer type is in mixed case on purpose: the offer service converts it to upper case
 * before comparing.
 */
const offerOf = (...ids: number[]) => [
  {
    has_usage_limit: true,
    customertype: ['Individual Customer'],
    new_registration_discount: { choose_free_product: { select_free_product: ids.map((id) => ({ id })) } },
  },
];
/**
 * These class names are looked up among the names in `zone`, so the two helpers have to agree on
 * their spelling.
 */
const taxes = (calculation: object) => [
  { class: { tax_class_product: 'Goods', tax_class_shipping: 'Post', tax_class_handling_fee: 'Fee' }, calculation },
];
/**
 * A class id is the position of its name, counted from 1. With the default names, 'Post' is class
 * 2 at 18 % and 'Food' is class 4 at 5 %.
 */
const zone = (...names: string[]) => [
  {
    tax_rates: [
      {
        tax_class_rates: names.map((name, index) => ({
          tax_class_id: index + 1,
          tax_class_name: name,
          tax_class_rate_percent: name === 'Food' ? 5 : 18,
        })),
      },
    ],
  },
];
/**
 * `changes` replaces whole entries of `flat_rate`; the rest keeps its default, 40 for each item
 * plus a handling fee of 2 %.
 */
const flatRate = (changes: object = {}) => [
  {
    delivery_details: {},
    flat_rate: {
      is_enabled: true,
      type: 'PER ITEM',
      settings: { rate: '40' },
      handling_fees: { display_name: 'Packing', fee_type: 'PERCENTAGE', handling_fee: '2' },
      ...changes,
    },
  },
];
/**
 * The integration's title decides which partner is asked. By default it is the carrier's name in
 * upper case, so 'PickDrop' gives 'PICKDROP', which the order service recognises; a title such as
 * 'x' matches no partner.
 */
const partner = (name: string, title = name.toUpperCase()): Replies => ({
  GETSHIPPINGCARRIERS: [{ id: 1, carrier_name: name, trackable_integrator_reference_id: '3' }],
  GET_PAYMENTSETTINGS: [{ name: 'another', title }],
});

async function shop(changes: Replies = {}) {
  const services = openShop('Moribel');
  // The expected order taxes carry this id as `tax_rate_id` '4'.
  localStorage.setItem('ORDERTAXLABELS', '{"rateId":4}');
  const all: Replies = {
    REGISTRATION_OFFER: offerOf(1),
    PRODUCT_DETAILS: [{ id: 1, pricing: { raw: { cost: 100 } } }],
    GET_OUTLETS: [outlet],
    TAXSETTINGS: taxes({ catalog_prices: '' }),
    GET_TAXZONES: zone('Goods', 'Post', 'Fee', 'Food'),
    GET_SHIPMENTMETHODS: flatRate(),
    GETSHIPPINGCARRIERS: [{ id: 1, carrier_name: 'Flat Rate' }],
    GET_ORDERSTATUS: [{ id: 3, system_label: 'confirmed', custom_label: 'Placed' }],
    ORDER_UPDATION: [{ order_number: 77 }],
    ...changes,
  };
  // Replies must be registered before the offer is read, because that read goes straight on to
  // request the products.
  for (const [key, data] of Object.entries(all))
    services.answer(key as EndpointKey, data === refused ? { success: 0 } : ok(data));
  const offer = TestBed.inject(RegistrationOfferApiService);
  const orders = TestBed.inject(RegistrationOfferInitiationApiService);
  await offer.getRegistrationOffer();
  // The result of the preparation is ignored here. If it failed, no order is held, nothing is
  // sent, and the result is undefined.
  const ordered = async () => {
    await orders.setOrderDetails(address);
    await orders.initiateSampleOrder(customer);
    return services.sentTo('ORDER_UPDATION').at(-1)?.payload?.['order'] as SampleOrder;
  };
  return { services, offer, orders, ordered };
}

describe('a free sample', () => {
  beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));

  it('is a confirmed, priced order that is sent once', async () => {
    const { services, orders, ordered } = await shop();
    const order = await ordered();
    // Net amounts are 100 for the product, 40 for shipping and 2 for handling, together 142. Tax
    // at 18 % on each gives 18 + 7.2 + 0.36 = 25.56, hence the total of 167.56.
    expect(order).toMatchObject({
      customer_id: 9,
      status_id: 3,
      customer: { customer_id: 9, phone_number: '9000000001' },
      delivery: { outlet_id: 1, delivery_type: 'Delivery', delivery_mode: null },
      shipping: { shipping_addresses: [{ ...address, landmark: '' }] },
      payment: { payment_status: 'Pending', currency_exchange_rate: null },
      product_details: { products: [{ product_id: '1', price_ex_tax: 100, tax_amount: 18, total_amount: 118 }] },
      other_details: { is_registration_offer: true },
      order_review: {
        derived_cost: { shipping_cost_inc_tax: 47.2, handling_cost_inc_tax: 2.36, total_ex_tax: 142 },
        order_summary: { tax: 25.56, order_total_amount: 167.56, handling_display: 'Packing' },
        order_taxes: [
          { line_item_type: 'shipping', line_amount: 7.2, tax_rate_id: '4', tax_class_id: '2' },
          { line_item_type: 'handling', line_amount: 0.36 },
          { line_item_type: 'item', line_amount: 18, order_product_id: 1 },
        ],
      },
    });
    // `toMatchObject` overlooks extra properties, so an absent one needs its own check.
    expect(order).not.toHaveProperty('orderConfirmDate');
    // The first success cleared the held order, so a second call finds none and gives "" without a
    // request.
    expect(await orders.initiateSampleOrder(customer)).toBe('');
    // Array lengths are compared too, so this fails if a second update was sent.
    expect(services.sentTo('ORDER_UPDATION')).toMatchObject([
      { extras: { find: { id: '' } }, payload: { new_value: { status: 'Placed', system_label: 'Confirmed' } } },
    ]);
    for (const key of ['TAXSETTINGS', 'GET_TAXZONES', 'GET_SHIPMENTMETHODS'] as const)
      expect(services.sentTo(key)).toHaveLength(1);
  });

  // Each case gives the replies, the expected part of the line, and the subtotal with tax. For
  // '99.50' the line shows 99, yet the subtotal is 99.50 × 1.18 = 117.41. With prices that include
  // tax, the line still states 18 while the subtotal stays 100.
  it.each<[string, Replies, object, number]>([
    [
      'drops the fraction on the line only',
      { PRODUCT_DETAILS: [{ id: 1, pricing: { raw: { cost: '99.50' } } }] },
      { price: '99.50', price_ex_tax: 99 },
      117.41,
    ],
    [
      'takes a product’s own class',
      { PRODUCT_DETAILS: [{ id: 1, pricing: { tax_class_id: '4', raw: { cost: 100 } } }] },
      { tax_percentage: 5 },
      105,
    ],
    [
      'counts a class that the zone lacks as 0',
      { PRODUCT_DETAILS: [{ id: 1, pricing: { tax_class_id: 8, raw: { cost: 100 } } }] },
      { tax_amount: 0 },
      100,
    ],
    [
      'adds no tax to prices that include it',
      { TAXSETTINGS: taxes({ catalog_prices: 'including tax' }) },
      { tax_amount: 18 },
      100,
    ],
  ])('%s', async (_, changes, line, subTotalWithTax) => {
    const order = await (await shop(changes)).ordered();
    expect(order.product_details.products[0]).toMatchObject(line);
    expect(order.order_review.derived_cost.subtotal_inc_tax).toBe(subTotalWithTax);
  });

  // Each case ends with the expected method name and shipping cost with tax. A partner's quote is
  // expected unchanged and without a name, whereas the flat rate is taxed: 40 × 1.18 = 47.2, and
  // for two products 80 × 1.18 = 94.4. A flat rate that is switched off costs 0 but keeps its
  // name.
  it.each<[string, Replies, string, number]>([
    ['PickDrop', { ...partner('PickDrop'), PICKANDDROP: { deliveryCharge: '60' } }, '', 60],
    ['Dunzo', { ...partner('DUNZO'), DUNZO_CHARGES: { estimated_price: 61 } }, '', 61],
    ['Delhivery', { ...partner('Delhivery'), DELHIVERY_CHARGES: [{ total_amount: '62' }] }, '', 62],
    ['a partner without a quote', { ...partner('DUNZO'), DUNZO_CHARGES: {} }, 'Flat Rate', 47.2],
    ['another integration', { ...partner('DUNZO', 'x'), DUNZO_CHARGES: { estimated_price: 61 } }, 'Flat Rate', 47.2],
    ['an integration that cannot be read', { ...partner('DUNZO'), GET_PAYMENTSETTINGS: refused }, 'Flat Rate', 47.2],
    ['a rate for each of two products', { REGISTRATION_OFFER: offerOf(1, 2) }, 'Flat Rate', 94.4],
    ['a rate that is switched off', { GET_SHIPMENTMETHODS: flatRate({ is_enabled: false }) }, 'Flat Rate', 0],
  ])('is delivered by %s', async (_, changes, name, withTax) => {
    const { shipping, order_review } = await (await shop(changes)).ordered();
    expect([shipping.shipping_method.name, order_review.derived_cost.shipping_cost_inc_tax]).toEqual([name, withTax]);
  });

  // Each case spoils one thing that the preparation requires. The last one differs only in the
  // case of 'fee', which shows that class names are matched exactly.
  it.each<[string, Replies]>([
    ['products', { PRODUCT_DETAILS: refused }],
    ['an outlet', { GET_OUTLETS: [] }],
    ['a carrier', { GETSHIPPINGCARRIERS: [null] }],
    ['the flat rate', { GET_SHIPMENTMETHODS: refused }],
    ['the status', { GET_ORDERSTATUS: [] }],
    ['the currencies', { GET_CURRENCIES: refused }],
    ['a tax class for the handling fee', { GET_TAXZONES: zone('Goods', 'Post', 'fee') }],
  ])('is neither prepared nor sent without %s', async (_, changes) => {
    const { offer, orders, ordered } = await shop(changes);
    expect(await orders.setOrderDetails(address)).toBe(false);
    // The address is read before `ordered` prepares a second time, so it reflects the first
    // failure alone.
    expect([offer.selectedAddress(), await ordered()]).toEqual([undefined, undefined]);
  });

  it('waits for the products of the latest read, and lists them once', async () => {
    const { services, offer, ordered } = await shop({ REGISTRATION_OFFER: offerOf(1, 2) });
    // Replaces the immediate reply that `shop` used for its own read. The added 10 marks products
    // of the second read, and the delay makes the test fail if the order does not wait for them.
    services.answer('PRODUCT_DETAILS', async ({ extras }) => {
      await replies();
      return ok([{ id: Number(extras?.find['id']) + 10 }]);
    });
    await offer.getRegistrationOffer();
    expect((await ordered()).product_details.products.map((line) => line.product_id)).toEqual(['11', '12']);
  });

  it('takes no address from a preparation that was given up', async () => {
    const { offer, orders } = await shop();
    const preparing = orders.setOrderDetails(address);
    // Called while the preparation is still pending. It then resolves with undefined, not with the
    // false that stands for a failure.
    orders.dropPreparation();
    expect([await preparing, offer.selectedAddress()]).toEqual([undefined, undefined]);
  });

  // the address lies 11.1 km from the outlet
  it.each([
    [{ enable_distance_radius: true, distance_radius: 11 }, false],
    [{ enable_distance_radius: true, distance_radius: 12 }, true],
    [{ enable_distance_radius: true, distance_radius: 0 }, true],
    [{ enable_distance_radius: false, distance_radius: 1 }, true],
    [{ enable_distance_radius: true, distance_radius: 12, latitude: null }, undefined],
  ])('keeps to the outlet’s radius: %o', async (radius, expected) => {
    // The outlet lies beyond a radius of 11 and within one of 12. A radius of 0 sets no limit, and
    // a null latitude replaces the outlet's own, so that no distance can be told.
    const { orders } = await shop({ GET_OUTLETS: [{ ...outlet, ...radius }] });
    expect(await orders.isDeliverable(address)).toBe(expected);
  });
});
