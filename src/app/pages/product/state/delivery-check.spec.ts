/*
 * Tests the delivery check through its visible outcome: the spinner, a delivery date or a refusal
 * to deliver. `start` builds the service with a settable product id, and each test feeds replies
 * through `services.answer`. The cases cover the verdict for each kind of reply, PIN codes that
 * must not be sent, and replies that arrive after the product has changed.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { openShop } from '../../../core/testing/shop-under-test';
import { DeliveryCheck } from './delivery-check';
import { ProductDetailsPage } from './product-details-page';

/**
 * The recommended courier comes last in the list and has its own day, so picking the first usable
 * one would show "Monday" and fail. The `null` entry checks that a hole in the list does no harm.
 */
const couriers = (blocked: unknown, recommended = 2) => ({
  success: 1,
  result: {
    data: {
      status: 200,
      data: {
        recommended_courier_company_id: recommended,
        available_courier_companies: [
          null,
          { courier_company_id: 1, blocked: 0, etd: 'Monday' },
          { courier_company_id: 2, blocked, etd: 'Friday' },
        ],
      },
    },
  },
});

function start() {
  const services = openShop('Wendalis');
  // The service reads nothing else of the page: setting this signal is what moves it to another
  // product.
  const newId = signal(1);
  TestBed.configureTestingModule({
    providers: [DeliveryCheck, { provide: ProductDetailsPage, useValue: { newId } }],
  });
  const delivery = TestBed.inject(DeliveryCheck);
  const check = (zipcode: string) => {
    delivery.detailForm.zipcode.set(zipcode);
    return delivery.checkServiceAvailablity();
  };
  // Lists everything that shows at the same time, so a spinner left on beside a verdict fails the
  // comparison too.
  const shown = () =>
    [
      delivery.showSpinner() && 'spinner',
      delivery.availableLocation() && delivery.estdDelivery(),
      delivery.notAvailableLocation() && 'no delivery',
    ].filter(Boolean);
  return { services, check, shown, newId };
}

it.each<[string, object, string]>([
  ['the recommended courier', couriers(0), 'Friday'],
  ['a blocked courier', couriers(1), 'no delivery'],
  ['a courier that is not listed', couriers(0, 3), 'no delivery'],
  ['another status', { success: 1, result: { data: { status: 404 } } }, 'no delivery'],
  ['no data', { success: 1, result: { data: null } }, 'no delivery'],
  ['a refusal', { success: 0 }, 'no delivery'],
])('a delivery check answered with %s', async (_, reply, verdict) => {
  const { services, check, shown } = start();
  services.answer('DELIVERY_AVAILABILITY', reply);
  await check('560001');
  expect(shown()).toEqual([verdict]);
});

// These have five digits, seven digits, and six characters with a letter: one case for each rule.
it.each(['56000', '5600011', '56000a'])('the PIN code %s is not sent, and voids the check before it', async (code) => {
  const { services, check, shown } = start();
  services.answer('DELIVERY_AVAILABILITY', couriers(0));
  // An empty code breaks no rule and is sent, which makes it the first of the two requests counted
  // below and leaves a verdict that has to disappear.
  await check('');
  // The first call reads its code before it waits, so the second can change the field. The second
  // then voids the first, whose reply must not bring a verdict back.
  await Promise.all([check('560001'), check(code)]);
  expect(shown()).toEqual([]);
  expect(services.sentTo('DELIVERY_AVAILABILITY')).toHaveLength(2);
});

it('ends with its product, also when the answer comes late', async () => {
  const { services, check, shown, newId } = start();
  services.answer('DELIVERY_AVAILABILITY', couriers(0));
  await check('560001');
  newId.set(2);
  expect(shown()).toEqual([]);
  // This check starts for product 2 and is answered when product 3 is open.
  const late = check('560001');
  newId.set(3);
  await late;
  expect(shown()).toEqual([]);
});
