/*
 * Tests the quantity changes and the CONTINUE and PAY NOW paths of the order review. `open` sets
 * up a checkout for one shop with the given lines and collects what the step reports. The tests
 * then act on the step or on its line changes, and compare the cart, the alerts, the reports or
 * the request that was sent.
 */
import { Injector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { QuantityIntent } from '../../../../cart/cart-lines.service';
import { RawPrice } from '../../../../core/records/records';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { LocalService } from '../../../../core/storage/local.service';
import { Coupon } from '../../../../order/coupons/coupon';
import { CheckoutShippingOrderService } from '../../../../order/delivery/checkout-shipping-order.service';
import { CheckoutUnderTest, lineOf } from '../../../../order/testing/checkout-under-test';
import { CheckoutStepEvent } from '../../flow/step-events';
import { StepFlow } from '../../flow/step-flow';
import { LineChanges } from './line-changes';
import { OrderDetails } from './order-details';

function open(shop: ShopTitle, lines: object[]) {
  const checkout = new CheckoutUnderTest({ shop }, lines);
  // A refused save scrolls to the top, so the function is replaced by a mock.
  window.scrollTo = vi.fn();
  const providers = [Coupon, LineChanges, OrderDetails, StepFlow];
  // Both objects have to come from this one injector, so that they share its instances of the four
  // listed services. Whatever is not listed comes from `TestBed`.
  const scope = Injector.create({ providers, parent: TestBed.inject(Injector) });
  const step = scope.get(OrderDetails);
  const reports: CheckoutStepEvent[] = [];
  // Has to be subscribed before the tests act, since a `Subject` does not replay earlier events.
  step.reports.subscribe((event) => reports.push(event));
  return { checkout, step, reports, changes: scope.get(LineChanges) };
}

const sorry = 'Sorry, you can not add more than 10 items.';
const byFive = { minimumorderquantity: 5, decrementvalue: 5 };

// The columns are shop, quantity before, raw price, intent, quantity after and alert. A quantity
// of `undefined` means that the line is gone, which empties this one-line cart and has to be
// reported. The same `byFive` price takes Kestrune from 7 to 6 but Dunmerrow from 7 to 2. A 0
// leaves the quantity alone while it is being typed, and removes the line once it is settled.
it.each<[ShopTitle, number, RawPrice, QuantityIntent, number | undefined, string?]>([
  ['Kestrune', 10, {}, 'up', 10, sorry],
  ['Kestrune', 9, { incrementvalue: 5 }, 'up', 14],
  ['Kestrune', 7, byFive, 'down', 6],
  ['Kestrune', 1, {}, 'down', undefined],
  ['Dunmerrow', 7, byFive, 'down', 2],
  ['Yestrum', 5, byFive, 'down', undefined],
  ['Elstoven', 100, {}, 'up', 101],
  ['Salvinth', 2, {}, { typing: 12 }, 10, sorry],
  ['Salvinth', 2, {}, { typing: 0 }, 2],
  ['Salvinth', 2, {}, { settled: 0 }, undefined],
  ['Harrowind', 2, {}, { typing: 10 }, 10, sorry],
  ['Harrowind', 2, {}, { typing: 11 }, 10, 'Maximum allowed quantity in the cart is 10 only'],
])('%s from %i %o, %o: %s', async (shop, from, raw, intent, to, alert) => {
  const { checkout, changes, reports } = open(shop, [lineOf(1, 100, from, 5, { pricing: { raw } })]);
  await changes.changeQuantity({ product_id: 1 }, intent);
  expect(checkout.holder.cart().lines[0]?.quantity).toBe(to);
  expect(checkout.alerts).toEqual(alert ? [alert] : []);
  expect(reports).toEqual(to ? [] : ['emptyCart']);
});

it('prices a Dunmerrow line for its postcode and weight', async () => {
  const { checkout, changes } = open('Dunmerrow', [lineOf(1, 100, 2)]);
  TestBed.inject(CheckoutShippingOrderService).setShippingandBillingAddress({ zipcode: '600004' }, true, false);
  await changes.changeQuantity({ product_id: 1 }, 'up');
  const [{ extras }] = checkout.services.sentTo('STRUCTURED_PROMOTION');
  // The request carries the quantity after the step, 2 + 1 = 3, and the postcode text as a number.
  expect(extras?.find).toMatchObject({ pincode: 600004, quantity: 3, weight: 300, customer_id: 9 });
});

describe('CONTINUE', () => {
  const refusal = (msg: string) => ({ type: 'alert', msgType: 'error', msg });

  // the total is 210
  it.each([
    ['3', '1000', refusal('Sorry, to order atleast you should add 3items.')],
    ['2', '211', refusal('Minimum Amount to order is211')],
    ['2', '210', { step: 'next' }],
  ])('with a minimum of %s pieces and of %s in all', async (pieces, amount, report) => {
    // The first row misses both minimums, and the pieces are reported first. The second has enough
    // pieces and misses the amount by 1. The third meets both exactly, which shows that the limits
    // are inclusive.
    const { step, reports } = open('Kestrune', [lineOf(1, 100, 2)]);
    TestBed.inject(LocalService).set('min_order_qty', pieces);
    TestBed.inject(LocalService).set('min_order_amt', amount);
    await step.saveOrderDetails();
    expect(reports).toEqual([report]);
    // The texts are stored only when the step goes on, even if they are empty; a refusal must
    // leave the storage alone.
    expect(!!localStorage.getItem('Order Instructions')).toBe('step' in report);
  });

  it('counts the packages of Quirrel', async () => {
    // There is one package of two pieces, so the minimum of 2 is met only if the quantities are
    // summed and not the packages counted.
    const { step, reports } = open('Quirrel', [{ id: 1, package_quantity: 2, package_total: 100 }]);
    localStorage.setItem('min_order_qty', '2');
    await step.saveOrderDetails();
    expect(reports).toEqual([{ step: 'next' }]);
  });

  it('reports an empty cart, as PAY NOW does', async () => {
    const { step, reports } = open('Pelvandy', []);
    // Both calls end at the same test of the item count, before any text is kept or payment begun.
    await step.saveOrderDetails();
    await step.processPayment();
    expect(reports).toEqual(['emptyCart', 'emptyCart']);
  });
});
