/*
 * Runs whole checkouts against prepared service replies and checks what the customer is charged
 * for delivery. A test sets up a shop and a cart, delivers to an address at some distance, and
 * reads the delivery row from the totals. Later changes go through `act`, and `settle` has to be
 * awaited before the new row is read, because prices arrive asynchronously. Replies can be failed,
 * replaced or held back, to show which price survives. Two tables at the end check the cart's
 * weight and the reading of road distances.
 */
import { TestBed } from '@angular/core/testing';
import { somethingBad } from '../../core/requests/failure.service';
import { replies } from '../../core/testing/shop-under-test';
import { CheckoutUnderTest, ShopSetUp, destinationAt, lineOf, quoteEndpoints } from '../testing/checkout-under-test';
import { act } from '../testing/generated-checkouts';
import { getTotalproductsWeight } from './cart-weight';
import { CheckoutShippingService } from './checkout-shipping.service';
import { DeliveryChargeService } from './delivery-charge.service';
import { ShipmentMode, ShipmentRateService } from './shipment-rate.service';

const flatRate = { type: 'per item', rate: 40 };
/**
 * The first entry serves a distance of 1.2, which is rounded up to 2. The second holds its
 * distance as text and so never matches.
 */
const fixedPrices = [
  { km: 2, price_for_km: 45 },
  { km: '3', price_for_km: 55 },
];
/**
 * Two lines with five pieces, worth 4 × 100 + 1 × 100 = 500. The tests for free delivery and for
 * the flat rate rest on these numbers.
 */
const lines = [lineOf(1, 100, 4), lineOf(2, 100, 1)];

/**
 * Gives a checkout whose first address is already accepted. `prepare` runs after the checkout has
 * settled and before the address is priced, so a reply that it fails affects the price and not the
 * start.
 */
async function confirmed(setUp: Partial<ShopSetUp>, distance = 1.2, prepare?: (checkout: CheckoutUnderTest) => void) {
  const checkout = new CheckoutUnderTest({ shop: 'Zorvik', flatRate, ...setUp }, lines);
  await checkout.settle();
  prepare?.(checkout);
  // A refused address gives its reason as text, so the comparison has to be with true itself; a
  // check for a truthy value would let a refusal pass.
  expect(await checkout.deliver(destinationAt(distance))).toBe(true);
  return checkout;
}

const rowOf = (checkout: CheckoutUnderTest) => checkout.holder.totals()?.delivery;
const failQuotes = ({ services }: CheckoutUnderTest) => quoteEndpoints.forEach((endpoint) => services.fail(endpoint));

// Vitest runs a function returned by `beforeEach` as its teardown. The spy is such a function, and
// `void` keeps it from being returned.
beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());

describe('the delivery charge', () => {
  // The row is matched in part, so fields left out are not checked. At 1.2 the list price for 2
  // applies, 45; at 3 the matching entry is text, so the carrier's quote of 73 counts. A
  // free-delivery amount of 501 leaves the cart of 500 charged but rules out the shop's own
  // courier, so the flat rate, 2 lines × 40 = 80, replaces the quote of 79. With "No Delivery" the
  // charge is 0 before any tariff is fetched.
  it.each<[string, Partial<ShopSetUp>, number, object]>([
    ['the flat rate counts lines', {}, 1.2, { amount: 80, displayName: 'Standard Post', method: 'Flat Rate' }],
    ['a fixed price comes first', { carrier: 'DUNZO', fixedPrices }, 1.2, { amount: 45, method: 'DUNZO' }],
    ['a distance held as text is no entry', { carrier: 'PICKDROP', fixedPrices }, 3, { amount: 73, method: '' }],
    ['a quote that comes as text', { carrier: 'DELHIVERY' }, 1.2, { amount: 77 }],
    ['Vindrakol asks its courier', { shop: 'Vindrakol' }, 1.2, { amount: 75 }],
    ['Wendalis asks Porter', { shop: 'Wendalis' }, 9, { amount: 79 }],
    ['but not below a free-delivery amount', { shop: 'Wendalis', freeFrom: 501 }, 9, { amount: 80 }],
    ['free from exactly that amount', { freeFrom: 500 }, 1.2, { amount: 0, free: true, show: true }],
    ['"No Delivery"', { noDelivery: true, carrier: 'DUNZO' }, 1.2, { amount: 0, show: false }],
    ['the flat rate is off', { flatRate: undefined }, 1.2, { amount: 0, show: false }],
    ['Ostrevy has rates of its own', { shop: 'Ostrevy' }, 1.2, { amount: 40 }],
  ])('%s', async (_, setUp, distance, row) => {
    const checkout = await confirmed(setUp, distance);
    expect(rowOf(checkout)).toMatchObject(row);
    expect([checkout.alerts, await checkout.settle()]).toEqual([[], true]);
  });

  // The tax of 14.4 is 18 percent of the flat rate of 80. No alert appears, since a failed quote
  // that still leaves a charge does not refuse the address.
  it('is the flat rate, with its tax, when the carrier gives no quote', async () => {
    const checkout = await confirmed({ carrier: 'DELHIVERY' }, 1.2, failQuotes);
    expect(checkout.holder.orderObj()).toMatchObject({ shippingCharges: 80, shippingChargesTax: 14.4 });
    expect(checkout.alerts).toEqual([]);
  });

  // The first two cases leave no tariff, because it needs both the carrier and the fixed prices.
  // In the courier case a flat rate is set, yet it does not stand in for the shop's own courier,
  // unlike for the carrier in the test above.
  it.each<[string, Partial<ShopSetUp>, (checkout: CheckoutUnderTest) => void]>([
    ['the carrier', {}, ({ services }) => services.fail('GETSHIPPINGCARRIERS')],
    ['the fixed prices', {}, ({ services }) => services.fail('GETSHIPPING_SETTINGS')],
    ['the shipping methods', {}, ({ services }) => services.fail('GET_SHIPMENTMETHODS')],
    ['the courier', { shop: 'Vindrakol' }, failQuotes],
    ['a quote or a flat rate', { carrier: 'DUNZO', flatRate: undefined }, failQuotes],
  ])('without %s another address is not priced, and the one before keeps its own charge', async (_, setUp, fail) => {
    const checkout = await confirmed(setUp);
    const before = rowOf(checkout);
    fail(checkout);
    // `quote` returns the reason before anything is accepted, so the row compared below is still
    // that of the first address.
    expect(await checkout.deliver(destinationAt(30))).toBe(somethingBad);
    expect([await checkout.settle(), rowOf(checkout), checkout.alerts]).toEqual([true, before, []]);
  });

  it('gives the reason of a carrier that refuses, and asks none for an address without a point that it needs', async () => {
    const checkout = await confirmed({ shop: 'Wendalis' }, 9);
    checkout.services.answer('GETPORTERCHARGE', { success: 0, message: 'Too far' });
    expect(await checkout.deliver(destinationAt(30))).toBe('Too far');
    // With a zip code alone there is no point, so the reason comes back before a request is sent.
    // The count stays at 2, for the distances 9 and 30.
    const typed = { ...destinationAt(3), address: { zipcode: '600003' } };
    expect(await checkout.deliver(typed)).toContain('place on the map');
    expect([checkout.services.sentTo('GETPORTERCHARGE').length, rowOf(checkout)?.amount]).toEqual([2, 79]);
  });

  it('by a list of distances needs a point too, though a carrier would carry the parcel without one', async () => {
    const checkout = await confirmed({ carrier: 'DELHIVERY', fixedPrices });
    // The check for a point comes before the list is applied, so a distance of 0 is not priced as
    // if it were real.
    const typed = { ...destinationAt(0), address: { zipcode: '600003' } };
    expect(await checkout.deliver(typed)).toContain('place on the map');
    expect(rowOf(checkout)?.amount).toBe(45);
  });

  it('that is no longer free and cannot be priced stands in the way of payment, with the reason', async () => {
    // The cart of 500 is free at first, so no price is asked until it drops to 100.
    const checkout = await confirmed({ shop: 'Zorvik', carrier: 'DUNZO', flatRate: undefined, freeFrom: 500 });
    // the charge of an earlier address does not come back
    act(checkout, { cart: [lineOf(1, 100, 1)] });
    expect([await checkout.settle(), rowOf(checkout)?.amount]).toEqual([true, 72]);
    act(checkout, { cart: lines });
    // Accepting this address while delivery is free clears the charge of 72. When the cart shrinks
    // again and the carrier refuses, no older charge is left to fall back on, which makes the
    // failure an obstacle.
    expect(await checkout.deliver(destinationAt(9))).toBe(true);
    checkout.services.answer('DUNZO_CHARGES', { success: 0, message: 'No rider' });
    act(checkout, { cart: [lineOf(1, 100, 1)] });
    expect([await checkout.settle(), checkout.summary.obstacle()]).toEqual([
      false,
      { at: 'shipping', why: 'No rider' },
    ]);
    // The failure stays on the decision until a later request succeeds. The new price is 79, for
    // the distance 9, and not the 72 of the address before.
    checkout.answerAll();
    expect([await checkout.settle(), rowOf(checkout)?.amount]).toEqual([true, 79]);
  });

  it('is the quote for the newest weight, though that for a former one comes later', async () => {
    const checkout = await confirmed({ shop: 'Kestrune', carrier: 'DELHIVERY' });
    await checkout.settle();
    checkout.holding = true;
    // Each change of load puts a new `asked` object on the decision, and a reply counts only if
    // its own object is still there. The three requests are the first quote and one for each
    // quantity.
    for (const quantity of [20, 10]) act(checkout, { cart: [lineOf(1, 100, quantity)] });
    await checkout.settle([-1]);
    expect([checkout.services.sentTo('DELHIVERY_CHARGES').length, rowOf(checkout)?.amount]).toEqual([3, 82]);
  });

  // The expected charges belong to quantities 4, 5 and 4 of the first line. Quotes by weight move
  // and return, while the list price depends on distance and the flat rate on the two lines, so
  // both stay put.
  it.each<[string, Partial<ShopSetUp>, number[]]>([
    ['the parcel service', { shop: 'Kestrune', carrier: 'DELHIVERY' }, [77, 78, 77]],
    ["Vindrakol's courier", { shop: 'Vindrakol' }, [75, 76, 75]],
    ['a fixed price', { shop: 'Dristafel', carrier: 'DELHIVERY', fixedPrices }, [45, 45, 45]],
    ['the flat rate', { shop: 'Kestrune' }, [80, 80, 80]],
  ])('by %s is the same again after one piece more and one less', async (_, setUp, expected) => {
    const checkout = await confirmed(setUp);
    const charged = [];
    for (const quantity of [4, 5, 4]) {
      act(checkout, { cart: [lineOf(1, 100, quantity), lines[1]] });
      await checkout.settle();
      charged.push(rowOf(checkout)?.amount);
    }
    expect(charged).toEqual(expected);
  });

  it("keeps the carrier's own price only while a fixed price applies", async () => {
    const checkout = await confirmed({ carrier: 'PICKDROP', fixedPrices });
    const charges = TestBed.inject(DeliveryChargeService);
    // The carrier's own price is requested without delaying the acceptance, so it has to arrive
    // before it can be read. It is noted as 72 while the customer pays 45.
    await checkout.settle();
    const noted = () => [charges.enableFixedShipping(), charges.selectedShippingMethod().logisticCharge];
    expect(noted()).toEqual([true, 72]);
    // The list has no entry for 9, so the noted price is cleared and the carrier's word is held
    // instead.
    await checkout.deliver(destinationAt(9));
    expect([...noted(), charges.selectedLogistics()]).toEqual([false, 0, 'PICKDROP']);
  });

  it('asks no carrier while delivery is free, but for the books of the order', async () => {
    // A minimum of 0 makes any cart free, so `quote` returns before it fetches a tariff.
    // `getDeliveryCharges` then fetches one itself and reports what would have been charged.
    const checkout = await confirmed({ freeFrom: 0 });
    expect(checkout.services.sentTo('GETSHIPPINGCARRIERS')).toEqual([]);
    const settings = checkout.holder.settings();
    const result = settings && (await TestBed.inject(DeliveryChargeService).getDeliveryCharges(settings));
    expect(result).toEqual({ deliveryCharge: 80, deliveryTax: 14.4, deliverType: 'Flat Rate' });
  });

  it('by Ostrevy’s rates belongs to the way of shipping, and follows the quantities', async () => {
    const checkout = new CheckoutUnderTest({ shop: 'Ostrevy', flatRate }, lines);
    checkout.answer('WRITERS_GET_RATES', (body) => ({
      shipment_cost: JSON.stringify(body).includes('Air') ? 90 : '40',
      insurance_cost: 4,
    }));
    const by = (shipment_by: ShipmentMode, is_insured = false) =>
      checkout.deliver({ ...destinationAt(3), shipment: { shipment_by, is_insured } });
    const held = () => [rowOf(checkout)?.amount, localStorage.getItem('shipment_by')];
    await checkout.settle();
    checkout.holding = true;
    // Both ways are asked for before either reply arrives. The overtaken call gives undefined, and
    // the later one is accepted with its rate and insurance.
    const both = [by('By Air'), by('By Road', true)];
    await checkout.settle([-1]);
    expect([...(await Promise.all(both)), ...held()]).toEqual([undefined, true, 40, 'By Road']);
    expect(checkout.holder.orderSummary()).toMatchObject({ is_insured: true, insurance_cost: 4 });

    checkout.holding = false;
    checkout.services.fail('WRITERS_GET_RATES');
    expect([await by('By Air'), ...held()]).toEqual([somethingBad, 40, 'By Road']);
    // The new load cannot be priced, but a charge of 40 is in force, so it stays and payment is
    // not blocked.
    act(checkout, { cart: [lineOf(1, 100, 9)] });
    expect([await checkout.settle(), ...held()]).toEqual([true, 40, 'By Road']);

    checkout.answer('WRITERS_GET_RATES', () => ({ shipment_cost: 55 }));
    expect([await checkout.settle(), ...held()]).toEqual([true, 55, 'By Road']);
    // Without a distance the delivery ends, and the stored way and cost of shipping go with the
    // charge.
    act(checkout, { distance: null });
    await checkout.settle();
    expect([...held(), localStorage.getItem('shipment_cost')]).toEqual([0, null, null]);
  });

  it('takes a rate that was asked for ahead, but not for a cart that has changed since', async () => {
    const checkout = new CheckoutUnderTest({ shop: 'Ostrevy' }, lines);
    const shipment = { shipment_by: 'By Road', is_insured: false } as const;
    const rates = TestBed.inject(ShipmentRateService);
    // The rate is 10 for each line, so the amount shows which cart it was priced for: 20 for two
    // lines, 10 for one.
    checkout.answer('WRITERS_GET_RATES', () => ({ shipment_cost: checkout.holder.cart().lines.length * 10 }));
    await checkout.settle();
    rates.prepare(shipment);
    await checkout.deliver({ ...destinationAt(3), shipment });
    expect([rowOf(checkout)?.amount, checkout.services.sentTo('WRITERS_GET_RATES').length]).toEqual([20, 1]);
    rates.prepare(shipment);
    // Lets the prepared rate for two lines arrive first, so that an outdated one is at hand when
    // the cart changes.
    await replies();
    act(checkout, { cart: [lineOf(1, 100, 4)] });
    await checkout.settle();
    expect(rowOf(checkout)?.amount).toBe(10);
  });
});

// Three pieces give 3 × 20 = 60, 3 × 500 / 1000 = 1.5, 3 × 500 = 1500 and 3 × 7 = 21. The second
// line has no weight and adds nothing.
it.each([
  ['Elstoven', 60],
  ['Vindrakol', 1.5],
  ['Salvinth', 1500],
  ['Zorvik', 21],
] as const)('%s weighs its cart', (shop, weight) => {
  const line = lineOf(1, 1, 3, 5, { card_weight: '20gm', shipping: { weight: 7, weight_to_consider: '500' } });
  expect(getTotalproductsWeight({ shop, lines: [line, { product_id: 2, quantity: 1 }], packages: [] })).toBe(weight);
});

// Metres become kilometres, 1250 / 1000 = 1.25. A distance of 0 must stay 0, while a missing
// distance or an empty list gives undefined.
it.each([
  [[{ elements: [{ distance: { value: 1250 } }] }], 1.25],
  [[{ elements: [{ distance: { value: 0 } }] }], 0],
  [[{ elements: [{ status: 'NOT_FOUND' }] }], undefined],
  [[], undefined],
])('reads the distance of %j', async (rows, kilometres) => {
  new CheckoutUnderTest({ shop: 'Zorvik' }, []).answer('GET_LOCATION_DISTANCE', () => ({ rows }));
  const { outlet } = destinationAt(1);
  expect(await TestBed.inject(CheckoutShippingService).getDistance(outlet, outlet)).toBe(kilometres);
});
