/*
 * Checks the cart's state classes against a faked shop: changing quantities, pricing, checkout,
 * opening a line and sending an enquiry. A test first calls `open`, which prepares shop, stored
 * cart and screen width, and then sets the answers of the fake services before acting. Results are
 * read from the cart's lines, the router's URL, the collected alerts, the requests sent and
 * `localStorage`. Many cases are tables because the same action ends differently from shop to
 * shop.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { QuantityIntent } from '../../cart/cart-lines.service';
import { closedShop } from '../../cart/hours/closed-shop';
import { AlertService } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { somethingBad } from '../../core/requests/failure.service';
import { CartItem, RawPrice } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { CartEnquiry } from './state/cart-enquiry';
import { CartPage } from './state/cart-page';
import { CheckoutGate } from './state/checkout-gate';
import { LineOpener } from './state/line-opener';

type Width = 'wide' | 'narrow';

let services: FakeServices;
let alerts: string[];

/**
 * Call it before anything is injected in a test: `TestBed` refuses new providers once its injector
 * exists. The three classes are listed here because the page component, which normally provides
 * them, is not created.
 */
function open(title: ShopTitle, lines: CartItem[] = [], width: Width = 'wide'): void {
  services = openShop(title);
  TestBed.configureTestingModule({ providers: [CartPage, CheckoutGate, CartEnquiry] });
  // Stored before `CartPage` is first injected by a test, so the cart is in place whenever that
  // class reads it.
  localStorage.setItem('cart', JSON.stringify(lines));
  vi.stubGlobal('scrollTo', vi.fn());
  // Answers any media query alike, whatever it asks. Being an `EventTarget`, the result also
  // accepts listeners, though no change is ever sent.
  vi.stubGlobal('matchMedia', () => Object.assign(new EventTarget(), { matches: width === 'narrow' }));
  alerts = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
}

// Puts the real `scrollTo` and `matchMedia` back, so that one test's screen width does not reach
// the next.
afterEach(() => vi.unstubAllGlobals());

/**
 * Cost 20 and a `weight_to_consider` of 2 are what later expectations build on: three pieces weigh
 * 6, and two cost 40.
 */
function line(product_id: number, quantity: number, raw: RawPrice = {}): CartItem {
  const product = { id: product_id, pricing: { raw }, shipping: { weight_to_consider: 2 } };
  return { product_id, quantity, cost: 20, product };
}

const accepted = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });
const url = () => TestBed.inject(Router).url;

describe('a line', () => {
  const five = { minimumorderquantity: 5 };
  const plain = 'Maximum allowed quantity is 10 only';

  // Columns: shop, width, what the customer does, quantity before, raw price rules, quantity after
  // and the expected alert. An `undefined` quantity after means that the line is gone. In the
  // third row 9 less a decrement of 2 leaves 7; in the fourth, 6 less the usual 1 leaves 5.
  it.each<[ShopTitle, Width, QuantityIntent, number, RawPrice, number | undefined, string?]>([
    ['Vindrakol', 'wide', 'down', 5, five, undefined],
    ['Vindrakol', 'narrow', 'down', 5, five, 4],
    ['Yestrum', 'wide', 'down', 9, { ...five, decrementvalue: 2 }, 7],
    ['Yestrum', 'wide', 'down', 6, five, 5],
    ['Dunmerrow', 'wide', 'up', 5, { incrementvalue: 3 }, 6],
    ['Dunmerrow', 'wide', 'down', 9, five, 9],
    ['Dunmerrow', 'narrow', 'down', 9, { ...five, decrementvalue: 2 }, 7],
    ['Dunmerrow', 'narrow', 'down', 5, five, undefined],
    ['Harrowind', 'wide', 'down', 5, five, 4],
    ['Harrowind', 'narrow', 'up', 5, { incrementvalue: 3 }, 6],
    ['Harrowind', 'narrow', 'down', 3, {}, 3],
    ['Harrowind', 'narrow', 'down', 1, {}, undefined],
    ['Elstoven', 'wide', 'up', 50, { incrementvalue: 25 }, 75],
    ['Elstoven', 'wide', 'up', 50, {}, 50],
    ['Elstoven', 'narrow', 'down', 50, five, 50],
    ['Elstoven', 'wide', { typing: 10 }, 2, {}, 10],
    ['Salvinth', 'wide', { typing: 10 }, 2, {}, 10, plain],
    ['Dunmerrow', 'narrow', { typing: 10 }, 2, {}, 10, plain],
    ['Dunmerrow', 'wide', { typing: 10 }, 2, {}, 10],
    ['Dunmerrow', 'wide', { typing: 11 }, 2, {}, 10, 'Maximum allowed quantity in the cart is 10 only'],
  ])('%s, %s: %j at %i with %j', async (title, width, intent, quantity, raw, after, message) => {
    open(title, [line(1, quantity, raw)], width);
    const page = TestBed.inject(CartPage);
    await page.changeQuantity(page.lines()[0], intent);
    expect(page.lines()[0]?.quantity).toBe(after);
    // Compares the whole list, so a case without a message also fails when an unexpected alert
    // appears.
    expect(alerts).toEqual(message ? [message] : []);
  });

  const weight = { weight: 6, weight_to_consider: true };

  // Both intents lead from 2 to 3 pieces, so the quantity sent is 3 throughout. What varies is
  // whether the customer and the weight go along.
  it.each<[ShopTitle, Width, QuantityIntent, object]>([
    ['Dunmerrow', 'wide', 'up', { customer_id: 0, ...weight }],
    ['Dunmerrow', 'wide', { typing: 3 }, weight],
    ['Dunmerrow', 'narrow', { typing: 3 }, { customer_id: 0, ...weight }],
    ['Harrowind', 'narrow', 'up', { customer_id: 0 }],
    ['Harrowind', 'narrow', { typing: 3 }, { customer_id: 0, ...weight }],
  ])('%s, %s: %j is priced with %j', async (title, width, intent, more) => {
    open(title, [line(1, 2)], width);
    await TestBed.inject(CartPage).changeQuantity(line(1, 2), intent);
    // Expecting a list of one also proves that a single change asks for a price just once.
    expect(services.sentTo('STRUCTURED_PROMOTION').map(({ extras }) => extras?.find)).toEqual([
      { product_id: 1, product_cost: 20, quantity: 3, ...more },
    ]);
  });

  it.each([
    ['Salvinth', 760],
    ['Kestrune', 120],
  ] as const)('at %s, with a promotion and without, adds up to %d', (title, total) => {
    // The first line carries a promotion value of 720, the second none. Where that value counts,
    // it replaces the first line's amount: 720 + 2 × 20 = 760. Where it does not, cost alone
    // counts: 4 × 20 + 2 × 20 = 120.
    open(title, [{ ...line(1, 4), product: { id: 1, discount_value: 720 } }, line(2, 2)]);
    expect(TestBed.inject(CartPage).totalPrice()).toBe(total);
  });

  it('of Harrowind waits for a slow price under an overlay, which ends after a refusal too', async () => {
    open('Harrowind', [line(1, 2)]);
    const seen: string[] = [];
    const { loading, complete } = TestBed.inject(LoaderService);
    complete.subscribe(() => seen.push('hidden'));
    // The price is answered only once the loader reports loading. Without an overlay the promise
    // would never settle and the test would time out. `push` returns the new length, which is
    // truthy, so the reply follows it. The answer is a refusal, and "hidden" must still come after
    // it.
    services.answer(
      'STRUCTURED_PROMOTION',
      () => new Promise((reply) => loading.subscribe(() => seen.push('shown') && reply({ success: 0 }))),
    );
    await TestBed.inject(CartPage).changeQuantity(line(1, 2), 'up');
    expect(seen).toEqual(['shown', 'hidden']);
  });
});

describe('the way to checkout', () => {
  const hours = (from: string, to: string) => accepted([{ order_acceptance_timing: [{ from, to }] }]);
  const always = accepted([{ order_acceptance_timing: [] }]);

  // Columns: shop, reply about the hours, URL reached, alerts and number of group pricing
  // requests. A refused or empty reply does not stop the way to checkout; in these rows only
  // closed hours keep the customer where they are.
  it.each<[ShopTitle, object, string, string[], number]>([
    ['Zorvik', hours('11:00 PM', '01:00 AM'), '/', [closedShop], 0],
    ['Zorvik', { success: 0, message: 'No hours' }, '/checkout-new', ['No hours'], 0],
    ['Harrowind', { success: 0, message: 'No hours' }, '/checkout-new', [], 0],
    ['Harrowind', accepted([]), '/checkout-new', [somethingBad], 0],
    ['Dunmerrow', always, '/checkout-new', [], 1],
    ['Dunmerrow', hours('12:00 AM', '11:59 PM'), '/checkout-new', [], 0],
  ])('%s with %j, pressed twice before the hours are loaded', async (title, reply, reached, messages, repriced) => {
    open(title, [line(1, 2)]);
    services.answer('ACCEPTANCE_TIMINGS', reply);
    const gate = TestBed.inject(CheckoutGate);
    // The second press starts before the first has finished. One alert at most and one pricing
    // request at most show that it repeats neither.
    await Promise.all([gate.goToCheckout(), gate.goToCheckout()]);
    expect(url()).toBe(reached);
    expect(alerts).toEqual(messages);
    expect(services.sentTo('STRUCTURED_GROUP_PROMOTION')).toHaveLength(repriced);
  });

  it('ends when the cart is cleared before the hours are loaded', async () => {
    open('Zorvik', [line(1, 2)]);
    services.answer('ACCEPTANCE_TIMINGS', always);
    // Deliberately not awaited here: the cart has to be emptied while the hours are still pending.
    // Awaiting at once would let the checkout open first.
    const pressed = TestBed.inject(CheckoutGate).goToCheckout();
    TestBed.inject(CartPage).ClearCart();
    await pressed;
    expect(url()).toBe('/');
  });
});

describe('opening a line', () => {
  const variant = { ...line(5, 1), product: { id: 5, product_type: 'Variation' } };
  const simple = { ...line(5, 1), product: { id: 5, product_type: 'Simple' } };

  // The number is the parent's id in the loaded details; the pressed line has id 5. So
  // "/product-details/2" means the parent was opened, and "/product-details/2/5" the parent with
  // the variation. A result of "/" means that the router did not move.
  it.each<[ShopTitle, CartItem, number | undefined, string]>([
    ['Harrowind', variant, 2, '/product-details/5'],
    ['Dristafel', variant, 2, '/product-details/2'],
    ['Dristafel', simple, undefined, '/product-details/5'],
    ['Salvinth', variant, 2, '/product-details/2/5'],
    ['Salvinth', simple, 2, '/product-details/2'],
    ['Pelvandy', simple, undefined, '/product-details/5'],
    ['Umbrel', variant, 2, '/company-details1/2'],
    ['Umbrel', simple, undefined, '/'],
    ['Wendalis', variant, 2, '/login-new'],
    ['Vindrakol', variant, 2, '/login-new'],
    ['Marvolt Cosmetics', simple, undefined, '/product-details?url=Products&id=5'],
  ])('%s, case %#', async (title, pressed, parent, reached) => {
    open(title);
    services.answer('PRODUCT_DETAILS', accepted([{ id: 5, parent: parent ? { id: parent } : null }]));
    await TestBed.inject(LineOpener).openLine(pressed);
    await replies();
    expect(url()).toBe(reached);
  });

  it.each(['Yestrum', 'Salvinth'] as const)(
    '%s stays on a page that the customer has opened meanwhile',
    async (title) => {
      open(title);
      // Moves the router to another page before the details are returned, as if the customer had
      // gone on during a slow request. The late answer must not pull them back.
      services.answer('PRODUCT_DETAILS', async () => {
        await replies();
        await TestBed.inject(Router).navigateByUrl('/elsewhere');
        return accepted([{ id: 5, parent: { id: 2 } }]);
      });
      await TestBed.inject(LineOpener).openLine(simple);
      expect(url()).toBe('/elsewhere');
      // The note about where the customer came from is still written, with the id of the pressed
      // line and not the parent's 2. It is text because `localStorage` holds strings.
      expect(localStorage.getItem('redirected_from_cart')).toBe('5');
    },
  );
});

// One of the two keys alone does not count as signed in. The cart's path travels along encoded in
// the `url` parameter, and no order may have been sent.
it.each(['UserId', 'UserName'])('sends a guest to sign in before an enquiry, also with a %s stored', async (key) => {
  open('Umbrel', [line(1, 2)]);
  localStorage.setItem(key, '101');
  await TestBed.inject(CartEnquiry).submitEnquiry();
  expect(url()).toBe('/login-new?url=%2Fcart');
  expect(services.sentTo('ORDER_UPDATION')).toEqual([]);
});

it('keeps a line that another tab has added while the enquiry was being sent', async () => {
  open('Umbrel', [line(1, 2)]);
  localStorage.setItem('UserId', '101');
  localStorage.setItem('UserName', 'Asha');
  // Writes the second line into storage while the request is being answered, just as another tab
  // would.
  services.answer('ORDER_UPDATION', () => {
    localStorage.setItem('cart', JSON.stringify([line(1, 2), line(2, 1)]));
    return accepted([{ id: 5 }]);
  });
  await TestBed.inject(CartEnquiry).submitEnquiry();
  expect(JSON.parse(localStorage.getItem('cart') ?? '[]')).toMatchObject([{ product_id: 2 }]);
});
