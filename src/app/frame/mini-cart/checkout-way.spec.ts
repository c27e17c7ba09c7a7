/*
 * Checks where `CheckoutWay` leads a customer and what it says on the way. Each test opens a shop
 * with faked replies through `open`, runs `checkout`, and then looks at the router's address, the
 * collected alerts or the requests that were sent. The later tests cover what happens around the
 * waits: a second attempt, a changed page or cart, and a navigation that never ends.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { ShopTitle } from '../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { LocalService } from '../../core/storage/local.service';
import { CheckoutWay } from './checkout-way';

let services: FakeServices;
let alerts: string[];

/**
 * Without `windows` no answer is set up for the hours, which stands for a shop that does not tell
 * them. An empty array is a proper answer without hours, and counts as open.
 */
function open(title: ShopTitle, windows?: unknown[]): void {
  services = openShop(title);
  if (windows)
    services.answer('ACCEPTANCE_TIMINGS', { success: 1, result: { data: [{ order_acceptance_timing: windows }] } });
  alerts = [];
  // Has to listen before the attempt starts; notices without a message are left out.
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
}

const checkout = () => TestBed.inject(CheckoutWay).goToCheckout();
/**
 * Spans the day, so the outcome does not hang on the hour at which the tests run.
 */
const day = [{ from: '12:00 AM', to: '11:59 PM' }];
/**
 * Ends before it starts, and the cases below expect such a window to count as closed.
 */
const never = [{ from: '11:00 PM', to: '01:00 AM' }];
const closed = expect.stringContaining('Currently orders are not being accepted');
const unknown = 'Something bad happened; Please try again!';

it.each<[ShopTitle, string, unknown[] | undefined, string, unknown[]]>([
  ['Elstoven', 'is open', day, '/checkout-new', []],
  ['Elstoven', 'has no hours', [], '/checkout-new', []],
  ['Elstoven', 'has only a hole among its hours', [null], '/checkout-new', []],
  ['Elstoven', 'is closed beside a hole', [null, ...never], '/cart', []],
  ['Elstoven', 'is closed', never, '/cart', []],
  ['Elstoven', 'does not tell its hours', undefined, '/cart', [unknown]],
  ['Quirrel', 'is closed', never, '/cart-new', [closed]],
  ['Quirrel', 'does not tell its hours', undefined, '/cart-new', [unknown]],
  ['Vindrakol', 'knows approved customers only', day, '/login-new', []],
])('%s %s', async (title, _, windows, url, messages) => {
  open(title, windows);
  await checkout();
  expect(TestBed.inject(Router).url).toBe(url);
  expect(alerts).toEqual(messages);
});

it('tells the cart page that the shop is closed, and says so itself where that page is open already', async () => {
  open('Elstoven', never);
  // The spy still calls the real method, so the address does become `/cart`, which the second
  // attempt needs.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
  await checkout();
  expect(navigate).toHaveBeenCalledWith('/cart', { state: { shop: false } });
  // Now the cart is already open and would not read the state again, so the alert comes from
  // `CheckoutWay`. The first attempt added none, which is why exactly one is expected.
  await checkout();
  expect(alerts).toEqual([closed]);
});

it.each([
  [day, 1],
  [[], 0],
])('prices the whole cart of Dunmerrow on the way, inside its hours: %o', async (windows, times) => {
  open('Dunmerrow', windows);
  // Three pieces at 20 make 60, and the discount of 5 in the reply leaves the 55 expected below.
  const lines = [{ product_id: 4, cost: 20, quantity: 3, product: { id: 4, shipping: { weight_to_consider: 2 } } }];
  localStorage.setItem('cart', JSON.stringify(lines));
  services.answer('STRUCTURED_GROUP_PROMOTION', {
    success: 1,
    status_code: 200,
    result: { data: { discount_summary: [{ product_id: 4, discount_amount: 5, after_dicount_price: 55 }] } },
  });
  await checkout();
  // `goToCheckout` does not wait for the repricing, so its reply has to be awaited separately.
  await replies();
  const asked = services.sentTo('STRUCTURED_GROUP_PROMOTION').map(({ extras }) => extras?.find);
  // The weight is that of the whole line: 3 pieces of 2 each make 6.
  const products = [{ product_id: 4, product_cost: 20, quantity: 3, weight: 6 }];
  // With no hours `times` is 0 and the expected list is empty: the shop is open, but nothing is
  // priced.
  expect(asked).toEqual(Array(times).fill({ weight_to_consider: true, products }));
  expect(TestBed.inject(AppService).cartProducts.results()[0]?.after_dicount_price).toBe(times ? 55 : undefined);
});

it('makes one attempt at a time', async () => {
  open('Elstoven', day);
  // The second call comes while the first still runs, so `Busy` must keep it from asking for the
  // hours again.
  await Promise.all([checkout(), checkout()]);
  expect(services.sentTo('ACCEPTANCE_TIMINGS')).toHaveLength(1);
});

it.each<[string, () => unknown, string]>([
  ['has opened another page', () => TestBed.inject(Router).navigateByUrl('/product-details/4'), '/product-details/4'],
  ['has emptied the cart', () => TestBed.inject(LocalService).set('cart', '[]'), '/'],
])('opens nothing for a customer who %s meanwhile', async (_, change, url) => {
  open('Elstoven', day);
  // The cart must hold something at the start, since an emptied cart stops only an attempt that
  // began with a filled one.
  localStorage.setItem('cart', JSON.stringify([{ product_id: 4, cost: 20, quantity: 3 }]));
  // Not awaited yet, so that the change below falls into the attempt's wait.
  const attempt = checkout();
  await change();
  await attempt;
  expect(TestBed.inject(Router).url).toBe(url);
});

it('leads on from a page that is still opening', async () => {
  open('Elstoven', day);
  const router = TestBed.inject(Router);
  // The guard's promise never settles, so the navigation to `/slow` stays under way. Awaiting it
  // here would hang the test.
  router.resetConfig([
    { path: 'slow', canActivate: [() => new Promise(() => undefined)], children: [] },
    ...router.config,
  ]);
  void router.navigateByUrl('/slow');
  await checkout();
  expect(router.url).toBe('/checkout-new');
});
