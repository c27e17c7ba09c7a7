import { TestBed } from '@angular/core/testing';
import { somethingBad } from '../../core/requests/failure.service';
import { CheckoutUnderTest, ShopSetUp, destinationAt, lineOf, quoteEndpoints } from '../testing/checkout-under-test';
import { act } from '../testing/generated-checkouts';
import { getTotalproductsWeight } from './cart-weight';
import { CheckoutShippingService } from './checkout-shipping.service';
import { DeliveryChargeService } from './delivery-charge.service';
import { ShipmentRateService } from './shipment-rate.service';

const flatRate = { type: 'per item', rate: 40 };
const fixedPrices = [
  { km: 2, price_for_km: 45 },
  { km: '3', price_for_km: 55 },
];
const lines = [lineOf(1, 100, 4), lineOf(2, 100, 1)];

async function confirmed(setUp: Partial<ShopSetUp>, distance = 1.2, prepare?: (checkout: CheckoutUnderTest) => void) {
  const checkout = new CheckoutUnderTest({ shop: 'Zorvik', flatRate, ...setUp }, lines);
  await checkout.settle();
  prepare?.(checkout);
  await checkout.summary.deliveryCharges(destinationAt(distance));
  return checkout;
}

const rowOf = (checkout: CheckoutUnderTest) => checkout.holder.totals()?.delivery;
const failQuotes = ({ services }: CheckoutUnderTest) => quoteEndpoints.forEach((endpoint) => services.fail(endpoint));

beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());

describe('the delivery charge', () => {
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
    ['Ostrevy ignores the flat rate', { shop: 'Ostrevy' }, 1.2, { amount: 0, show: false }],
  ])('%s', async (_, setUp, distance, row) => {
    const checkout = await confirmed(setUp, distance);
    expect(rowOf(checkout)).toMatchObject(row);
    expect([checkout.alerts, await checkout.settle()]).toEqual([[], true]);
  });

  it('is the flat rate, with its tax, when the carrier gives no quote', async () => {
    const checkout = await confirmed({ carrier: 'DELHIVERY' }, 1.2, failQuotes);
    expect(checkout.holder.orderObj()).toMatchObject({ shippingCharges: 80, shippingChargesTax: 14.4 });
    expect(checkout.alerts).toEqual([]);
  });

  it.each<[string, Partial<ShopSetUp>, (checkout: CheckoutUnderTest) => void]>([
    ['the carrier', {}, ({ services }) => services.fail('GETSHIPPINGCARRIERS')],
    ['the fixed prices', {}, ({ services }) => services.fail('GETSHIPPING_SETTINGS')],
    ['the shipping methods', {}, ({ services }) => services.fail('GET_SHIPMENTMETHODS')],
    ['the courier', { shop: 'Vindrakol' }, failQuotes],
    ['a quote or a flat rate', { carrier: 'DUNZO', flatRate: undefined }, failQuotes],
  ])('without %s it is told, and nothing is paid until there is a charge', async (_, setUp, fail) => {
    const checkout = await confirmed(setUp, 1.2, fail);
    expect([await checkout.settle(), checkout.alerts]).toEqual([false, [somethingBad]]);
    checkout.answerAll();
    expect(await checkout.settle()).toBe(true);
    expect(rowOf(checkout)?.amount).toBeGreaterThan(70);
  });

  it('is the quote for the newest weight, though that for a former one comes later', async () => {
    const checkout = await confirmed({ shop: 'Kestrune', carrier: 'DELHIVERY' });
    await checkout.settle();
    checkout.holding = true;
    for (const quantity of [20, 10]) act(checkout, { cart: [lineOf(1, 100, quantity)] });
    await checkout.settle([-1]);
    expect([checkout.services.sentTo('DELHIVERY_CHARGES').length, rowOf(checkout)?.amount]).toEqual([3, 82]);
  });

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
    const noted = () => [charges.enableFixedShipping(), charges.selectedShippingMethod().logisticCharge];
    expect(noted()).toEqual([true, 72]);
    await checkout.summary.deliveryCharges(destinationAt(9));
    expect([...noted(), charges.selectedLogistics()]).toEqual([false, 0, 'PICKDROP']);
  });

  it('asks no carrier while delivery is free, but for the books of the order', async () => {
    const checkout = await confirmed({ freeFrom: 0 });
    expect(checkout.services.sentTo('GETSHIPPINGCARRIERS')).toEqual([]);
    const settings = checkout.holder.settings();
    const result = settings && (await TestBed.inject(DeliveryChargeService).getDeliveryCharges(settings));
    expect(result).toEqual({ deliveryCharge: 80, deliveryTax: 14.4, deliverType: 'Flat Rate' });
  });

  it('follows Ostrevy’s newest mode, and no rate after pick-up', async () => {
    const checkout = await confirmed({ shop: 'Ostrevy' });
    await checkout.settle();
    const rates = TestBed.inject(ShipmentRateService);
    checkout.answer('WRITERS_GET_RATES', (body) => ({
      shipment_cost: JSON.stringify(body).includes('Air') ? 90 : '40',
    }));
    checkout.holding = true;
    void rates.choose('By Air', false);
    void rates.choose('By Road', true);
    await checkout.settle([-1]);
    expect([rowOf(checkout)?.amount, localStorage.getItem('shipment_by')]).toEqual([40, 'By Road']);
    expect(checkout.holder.orderSummary()?.is_insured).toBe(true);

    checkout.services.fail('WRITERS_GET_RATES');
    await rates.askAgain();
    expect([await checkout.settle(), rowOf(checkout)?.amount]).toEqual([true, 40]);

    checkout.answer('WRITERS_GET_RATES', () => ({ shipment_cost: 55 }));
    void rates.askAgain();
    act(checkout, { distance: null });
    void rates.askAgain();
    await checkout.settle();
    expect([rowOf(checkout)?.amount, localStorage.getItem('shipment_cost')]).toEqual([0, null]);
  });
});

it.each([
  ['Elstoven', 60],
  ['Vindrakol', 1.5],
  ['Salvinth', 1500],
  ['Zorvik', 21],
] as const)('%s weighs its cart', (shop, weight) => {
  const line = lineOf(1, 1, 3, 5, { card_weight: '20gm', shipping: { weight: 7, weight_to_consider: '500' } });
  expect(getTotalproductsWeight({ shop, lines: [line, { product_id: 2, quantity: 1 }], packages: [] })).toBe(weight);
});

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
