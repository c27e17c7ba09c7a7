/*
 * Runs `checkoutAPICall` against fake services and checks that replies and failures alike come
 * back as one settled result with `success`, `data` and `message`. A new shop is opened before
 * each case. `ask` injects the service only when it is called, so a case first sets the reply or
 * failure and then asks.
 */
import { TestBed } from '@angular/core/testing';
import { CheckoutApiService } from './checkout-api.service';
import { somethingBad } from './failure.service';
import { FakeServices, openShop } from '../testing/shop-under-test';
import { Store } from '../shop/store';

describe('one plain answer from the services', () => {
  let services: FakeServices;
  const ask = () => TestBed.inject(CheckoutApiService).checkoutAPICall(TestBed.inject(Store).endpoints.TAXSETTINGS);

  beforeEach(() => (services = openShop('Kestrune')));

  // `toMatchObject` lets a result hold more than its row names. A charge of 40 turns `success` 0
  // into a success, while a plain refusal hands over the whole reply as `data`.
  it.each<[string, object, object]>([
    ['success', { success: 1, message: 'Done', result: { data: [5] } }, { success: true, data: [5], message: 'Done' }],
    [
      'a quote without success',
      { success: 0, result: { data: { deliveryCharge: 40 } } },
      { success: true, data: { deliveryCharge: 40 } },
    ],
    [
      'success without a result',
      { success: 1, message: 'Done', token: 'x' },
      { success: true, message: 'Done', token: 'x' },
    ],
    [
      'a refusal',
      { success: 0, message: 'Not found' },
      { success: false, data: { success: 0, message: 'Not found' }, message: 'Not found' },
    ],
    ['no word of success', { status_code: 200 }, { success: false, data: {}, message: somethingBad }],
  ])('after %s', async (_, reply, result) => {
    services.answer('TAXSETTINGS', reply);
    expect(await ask()).toMatchObject(result);
  });

  // An `error` record without a message gives an empty text; only a body with none of these fields
  // falls back to `somethingBad`.
  it.each<[object, string]>([
    [{ statusCode: 401 }, 'Your password is invalid. Please try again.'],
    [{ statusCode: 500, message: 'X' }, 'X'],
    [{ error: {} }, ''],
    [{ error: { message: 'Y' } }, 'Y'],
    [{}, somethingBad],
  ])('after a failure with the body %j', async (body, message) => {
    services.fail('TAXSETTINGS', body);
    expect(await ask()).toEqual({ success: false, data: {}, message });
  });
});
