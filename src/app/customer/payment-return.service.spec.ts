/*
 * Runs `PaymentReturnService` against faked services and judges it by what lands in localStorage
 * and by which requests went out. `comeBack` stands for the arrival at a URL. A customer is signed
 * in when the hand-off record or an id stored on the device fits the URL; the remaining cases
 * break that match, or change the stored customer while the request is under way.
 */
import { TestBed } from '@angular/core/testing';
import { AppService } from '../core/requests/app.service';
import { PaymentHandOffService } from '../core/storage/payment-hand-off.service';
import { FakeServices, openShop } from '../core/testing/shop-under-test';
import { PaymentReturnService } from './payment-return.service';
import { SignOutService } from './sign-out.service';

describe('coming back from a payment page', () => {
  let services: FakeServices;
  const comeBack = (url: string) => TestBed.inject(PaymentReturnService).signIn(url);

  beforeEach(() => {
    services = openShop('Kestrune');
    // Echoes the id that was asked for, so that the answer passes the service's comparison with
    // the id in the URL.
    services.answer('GET_CUSTOMER_DETAILS', ({ extras }) => ({
      success: 1,
      result: {
        data: [
          { id: extras?.find['id'], username: 'Asha', name: 'Asha R', customer_type: 'individual', outlet_id: null },
        ],
      },
    }));
  });

  it.each(['/confirmation?id=15&customer_id=9', '/cancellation?id=15&reason=declined&customer_id=9'])(
    'signs in the customer whose order left from here: %s',
    async (url) => {
      TestBed.inject(PaymentHandOffService).store({ orderId: 15, customerId: 9 });
      await comeBack(url);
      expect(TestBed.inject(AppService).userName()).toBe('Asha');
      expect(localStorage.getItem('UserId')).toBe('9');
      expect(JSON.parse(localStorage.getItem('CustomerData') ?? '')).toMatchObject({
        type: 'individual customer',
        userid: 9,
      });
    },
  );

  // No hand-off is stored for order 77: the stored `UserId` alone lets the request go out.
  it('signs in again whom this device already holds', async () => {
    localStorage.setItem('UserId', '9');
    await comeBack('/confirmation?id=77&customer_id=9');
    expect(services.sentTo('GET_CUSTOMER_DETAILS')).toHaveLength(1);
  });

  it.each<[string, () => unknown, string | null]>([
    ['a sign-out', () => TestBed.inject(SignOutService).signOut('header'), null],
    ['another sign-in', () => localStorage.setItem('UserId', '10'), '10'],
  ])('lets %s stand that came before the answer', async (_, meanwhile, userId) => {
    TestBed.inject(PaymentHandOffService).store({ orderId: 15, customerId: 9 });
    // Not awaited here: `signIn` runs up to its request before `meanwhile` is called, so the
    // change falls between question and answer.
    const signingIn = comeBack('/confirmation?id=15&customer_id=9');
    await Promise.all([meanwhile(), signingIn]);
    expect([localStorage.getItem('UserId'), localStorage.getItem('CustomerData')]).toEqual([userId, null]);
  });

  // An id must start with a digit from 1 to 9, which rules out the empty value, 0 and x. A
  // cancellation names its customer in third place, where "no customer" has nothing.
  it.each([
    ['somebody else', '/confirmation?id=15&customer_id=8'],
    ['another order', '/confirmation?id=16&customer_id=9'],
    ['nobody', '/confirmation?id=15&customer_id='],
    ['customer 0', '/confirmation?id=15&customer_id=0'],
    ['no number', '/confirmation?id=15&customer_id=x'],
    ['no customer', '/cancellation?id=15&reason=declined'],
    ['another page', '/product?id=15&customer_id=9'],
  ])('asks nothing when the URL names %s', async (_, url) => {
    TestBed.inject(PaymentHandOffService).store({ orderId: 15, customerId: 9 });
    await comeBack(url);
    expect(services.sentTo('GET_CUSTOMER_DETAILS')).toEqual([]);
    expect(TestBed.inject(AppService).userLoggedIn()).toBe(false);
  });
});
