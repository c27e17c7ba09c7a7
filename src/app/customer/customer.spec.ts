/*
 * Runs approval, sign-out, the guest gate and the correction of an address against a shop with
 * fake services. Most tests first fill localStorage with a visit, then call one service and judge
 * it by what is left behind: storage keys, the router's URL, alerts and notices. The tables pair a
 * shop with a customer or a guest, because the same call ends differently from shop to shop.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { LoginService } from '../core/messages/event-buses';
import { ShopTitle } from '../core/shop/shop-settings';
import { LocalService } from '../core/storage/local.service';
import { FakeServices, openShop, replies } from '../core/testing/shop-under-test';
import { addressValues, correctedLocation } from './addresses/customer-address';
import { ApprovalService } from './approval.service';
import { GuestGateService } from './guest-gate.service';
import { SignOutService } from './sign-out.service';

let services: FakeServices;

/**
 * Called before a test injects the service it checks, so that the service finds the visit in
 * storage. Without `UserId` the visitor is a guest, who still has a cart and an outlet.
 */
function open(title: ShopTitle, UserId?: string): void {
  services = openShop(title);
  const stored = {
    session_id: 'visit',
    session_expiry: '9',
    cart: '[{"product_id":1}]',
    vindrakolOutletId: '4',
    ...(UserId && { UserId, UserName: 'Asha' }),
  };
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
}

/**
 * An ended cart is recognised by the stored text "[]", not by a missing key.
 */
const cartStays = () => localStorage.getItem('cart') !== '[]';
const customer = (record: object) => ({ success: 1, result: { data: [record] } });

describe('approval', () => {
  // "refused" means that the action may not go on but session and cart stay, as after an answer
  // without a status. A status other than "Approved" leads to "signed out" instead.
  type Outcome = 'goes on' | 'sign in' | 'signed out' | 'refused';

  it.each<[ShopTitle, string | undefined, string, object | undefined, Outcome]>([
    ['Vindrakol', '42', 'an approved customer', customer({ status: 'Approved' }), 'goes on'],
    ['Vindrakol', '42', 'a customer who waits', customer({ status: 'Pending' }), 'signed out'],
    ['Vindrakol', '42', 'a customer whom nobody knows', { success: 1, result: { data: [] } }, 'refused'],
    ['Vindrakol', '42', 'a service that fails', undefined, 'refused'],
    ['Vindrakol', undefined, 'a guest', customer({ status: 'Approved' }), 'sign in'],
    ['Kestrune', '42', 'a customer who waits', customer({ status: 'Pending' }), 'goes on'],
    ['Kestrune', '42', 'a service that fails', undefined, 'goes on'],
    ['Kestrune', undefined, 'a guest', undefined, 'goes on'],
  ])('%s, %s, %s', async (title, id, _, reply, outcome) => {
    open(title, id);
    // A row without a reply stands for a service that fails. For the guest at Kestrune it makes no
    // difference, as no request is sent.
    if (reply) services.answer('GET_CUSTOMER', reply);
    else services.fail('GET_CUSTOMER');
    const alerts: unknown[] = [];
    TestBed.inject(AlertService)
      .onAlert()
      .subscribe(({ message }) => message && alerts.push(message));
    // The bus hands over its current value on subscribing, so rows without a notice expect ''
    // below and not undefined.
    let notice: unknown;
    TestBed.inject(LoginService).currentData.subscribe((message) => (notice = message));

    expect(await TestBed.inject(ApprovalService).isApproved()).toBe(outcome === 'goes on');
    // A signed-in customer causes one request in either shop, even at Kestrune, where the answer
    // is not heeded. A guest causes none.
    expect(services.sentTo('GET_CUSTOMER')).toHaveLength(id ? 1 : 0);
    expect([cartStays(), !!localStorage.getItem('UserId')]).toEqual([
      outcome !== 'signed out',
      !!id && outcome !== 'signed out',
    ]);
    const leaves = outcome === 'sign in' || outcome === 'signed out';
    // Both ways out show the same notice because `isApproved` is called without arguments, and its
    // default names "alert_error" for guest and refused alike.
    expect([TestBed.inject(Router).url, notice]).toEqual(leaves ? ['/login-new', { name: 'alert_error' }] : ['/', '']);
    // Kestrune's failing service must stay unheard: only a Vindrakol customer whose status can't
    // be learnt gets the alert.
    expect(alerts).toEqual(outcome === 'refused' ? ['Something bad happened. Please try again!'] : []);
  });

  it.each(['Approved', 'Pending'])('a late "%s" does nothing to the next customer', async (status) => {
    open('Vindrakol', '42');
    services.answer('GET_CUSTOMER', customer({ status }));
    // Not awaited yet: the call has already read id 42 when it pauses for the answer, so the next
    // line changes the customer in between. "Approved" must then not let 43 go on, and "Pending"
    // must not sign 43 out.
    const approved = TestBed.inject(ApprovalService).isApproved();
    localStorage.setItem('UserId', '43');
    expect([await approved, localStorage.getItem('UserId'), cartStays()]).toEqual([false, '43', true]);
  });
});

describe('sign-out', () => {
  // Outlet "4" is the one that `open` stored, so "1" shows that signing out has reset it. Cart and
  // outlet are separate matters: the checkout at Ostrevy ends the cart but keeps the outlet.
  it.each<[Parameters<SignOutService['signOut']>[0], ShopTitle, { cart: boolean; outlet: string; url: string }]>([
    ['header', 'Ostrevy', { cart: false, outlet: '1', url: '/' }],
    ['header', 'Vospery', { cart: false, outlet: '1', url: '/' }],
    ['header', 'Yarrowin', { cart: true, outlet: '1', url: '/' }],
    ['checkout', 'Ostrevy', { cart: false, outlet: '4', url: '/' }],
    ['checkout', 'Vospery', { cart: true, outlet: '4', url: '/' }],
    ['navigationBar', 'Ostrevy', { cart: true, outlet: '4', url: '/' }],
    ['approvalRefused', 'Vindrakol', { cart: false, outlet: '4', url: '/login-new' }],
  ])('from %s at %s: %o', async (from, title, { cart, outlet, url }) => {
    open(title, '42');
    const ofTheCustomer = [
      'GSTNumber',
      'Order Instructions',
      'couponCode',
      'formerCoupon',
      'CustomerData',
      'CustomerObject',
      'deliveryInfo',
      'paymentHandOff',
    ];
    for (const key of ofTheCustomer) localStorage.setItem(key, 'x');
    sessionStorage.setItem('orderID', '{"orderId":3}');
    const app = TestBed.inject(AppService);
    await TestBed.inject(SignOutService).signOut(from);
    expect([...ofTheCustomer, 'UserId', 'UserName'].filter((key) => localStorage.getItem(key))).toEqual([]);
    expect([sessionStorage.length, app.userLoggedIn(), app.loggedin_user()]).toEqual([0, false, false]);
    // `cart` is expected twice because the session id shares the cart's fate: "visit" survives
    // exactly where the cart does.
    expect([
      cartStays(),
      localStorage.getItem('session_id') === 'visit',
      localStorage.getItem('vindrakolOutletId'),
    ]).toEqual([cart, cart, outlet]);
    // Where the cart has ended, "visit" is gone, yet there must be a new session id in its place.
    expect(localStorage.getItem('session_id')).toBeTruthy();
    expect(TestBed.inject(Router).url).toBe(url);
  });

  it('has ended the cart when other tabs hear of the customer, so that none stores the goods once more', async () => {
    open('Vospery', '42');
    for (const key of ['couponCode', 'CustomerData', 'paymentHandOff']) localStorage.setItem(key, 'x');
    const heard: [string, boolean, boolean][] = [];
    const storage = TestBed.inject(LocalService);
    // Bound before the spy takes its place, so that the mock can still remove the key for real.
    const remove = storage.remove.bind(storage);
    vi.spyOn(storage, 'remove').mockImplementation((key) => {
      // Notes the state just before each removal, which is what another tab could read when it
      // hears of that key.
      if (['couponCode', 'UserId', 'CustomerData'].includes(key))
        heard.push([key, cartStays(), !!localStorage.getItem('paymentHandOff')]);
      remove(key);
    });
    await TestBed.inject(SignOutService).signOut('header');
    // Also fixes the order: `UserId` goes first, and by then the cart is empty and
    // `paymentHandOff` removed.
    expect(heard).toEqual(['UserId', 'couponCode', 'CustomerData'].map((key) => [key, false, false]));
  });
});

it.each<[ShopTitle, string | undefined, boolean]>([
  ['Vospery', undefined, false],
  ['Vospery', '42', true],
  ['Kestrune', undefined, true],
])('the gate for guests: %s, %s: %s', async (title, id, passes) => {
  open(title, id);
  expect(TestBed.inject(GuestGateService).mayPass({ queryParams: { url: '/product' } })).toBe(passes);
  // `mayPass` answers at once, but the navigation to the sign-in page finishes later, so the URL
  // is read only after waiting.
  await replies();
  expect(TestBed.inject(Router).url).toBe(passes ? '/' : '/login-new?url=%2Fproduct');
});

// The street contains the city's name on purpose. With "Tambaram" only the second "Chennai" may
// change, and "12 Chennai Street" has to stay.
it.each([
  [{ zipcode: '600018' }, '12 Chennai Street, Chennai, Tamil Nadu 600018, India'],
  [{ city: 'Tambaram', zipcode: '600045' }, '12 Chennai Street, Tambaram, Tamil Nadu 600045, India'],
  [{ state: 'TN' }, '12 Chennai Street, Chennai, TN 600017, India'],
])('a corrected %j keeps the street that was found', (correction, location) => {
  const entire_location = '12 Chennai Street, Chennai, Tamil Nadu 600017, India';
  const saved = addressValues({ entire_location, city: 'Chennai', state: 'Tamil Nadu', zipcode: '600017' });
  expect(correctedLocation(saved, { ...saved, ...correction })).toBe(location);
});
