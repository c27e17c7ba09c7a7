/*
 * Tests the product cart and the package cart from the outside: they change a cart through the
 * services, then compare browser storage, the signals of `AppService` and the requests that
 * reached the fake services. `open` comes first, because it sets up the shop, the session and the
 * stored cart that the other helpers depend on. Local storage is the state shared by test and
 * services, so lines are read back from there. Where requests or their answers are still pending,
 * `replies` has to be awaited before the outcome is compared.
 */
import { TestBed } from '@angular/core/testing';
import { LocalService } from '../core/storage/local.service';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { CartItem, ProductRecord } from '../core/records/records';
import { ShopTitle } from '../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../core/testing/shop-under-test';
import { CartLines } from './cart-lines.service';
import { CartNewService } from './cart-new.service';
import { CartService } from './cart.service';
import { homeQuantities } from './quantities/home-quantities';
import { RepricingService } from './promotions/repricing.service';
import { StoredCart } from './stored-cart';

let services: FakeServices;

/**
 * The session and the cart have to be in storage before `restore` runs, as restoring a filled cart
 * already sends a first copy. Without `session_id` no copy would be made at all. Tests that count
 * copies therefore start from one, not from zero.
 */
function open(title: ShopTitle, stored?: unknown[]): { app: AppService; cart: CartService } {
  services = openShop(title);
  localStorage.setItem('session_id', 'visit');
  localStorage.setItem('session_expiry', String(Date.now() + 60_000));
  if (stored) localStorage.setItem('cart', JSON.stringify(stored));
  TestBed.inject(StoredCart).restore();
  return { app: TestBed.inject(AppService), cart: TestBed.inject(CartService) };
}

/**
 * Looks up `CartLines` at each call, so it acts on the shop opened last, also after the testing
 * module was reset.
 */
const add = (goods: ProductRecord) => TestBed.inject(CartLines).add(goods, homeQuantities);

/**
 * Goes past the services to the raw storage. Properties that were undefined in a line are gone
 * here, because JSON leaves them out; the `not.toHaveProperty` checks depend on that.
 */
function stored(): CartItem[] {
  return JSON.parse(localStorage.getItem('cart') ?? '[]') as CartItem[];
}

function sentCarts(): unknown[] {
  return services.sentTo('CART_KAFKA_UPSERT').map(({ payload }) => payload?.['cart_creation']);
}

const product = (minimumorderquantity?: number): ProductRecord => ({
  id: 1,
  name: 'Tea',
  pricing: { raw: { price: 30, minimumorderquantity } },
});

describe('a new line', () => {
  // A minimum counts only at the shops listed in `startsAtMinimum`. Elstoven with 5 starts at 5
  // and a `sub_total` of 150; with 0 it falls back to 1. Kestrune and Yarrowin ignore the 5 and
  // start at 1.
  it.each<[ShopTitle, number | undefined, number]>([
    ['Elstoven', 5, 5],
    ['Elstoven', 0, 1],
    ['Dunmerrow', 5, 5],
    ['Kestrune', 5, 1],
    ['Yarrowin', 5, 1],
  ])('%s with a minimum of %s starts at %i', async (title, minimum, quantity) => {
    open(title);
    await add(product(minimum));
    expect(stored()[0]).toMatchObject({ quantity, cost: 30, sub_total: 30 * quantity });
  });

  it('takes the personalised pictures at Yarrowin alone', async () => {
    const options = { quantity: 3, uploaded_images: [{ quantity_1: {} }] };
    open('Yarrowin');
    await TestBed.inject(CartLines).replace(product(), options, homeQuantities);
    expect(stored()[0]).toMatchObject(options);
    // The second shop needs a fresh injector; otherwise the services made for Yarrowin would be
    // handed out again.
    TestBed.resetTestingModule();
    open('Kestrune');
    await TestBed.inject(CartLines).replace(product(), options, homeQuantities);
    expect(stored()[0].quantity).toBe(1);
    expect(stored()[0]).not.toHaveProperty('uploaded_images');
  });

  // The first of `categories` gives name and id. Without one the name comes from the first parent
  // category, and `category_id` is an empty string instead of a parent's id.
  it('bears what the product has, and nothing for what it lacks', async () => {
    open('Kestrune');
    await add({
      ...product(),
      brand: { name: 'Hill' },
      categories: [{ id: 4, categories: 'Green' }],
      assets: [{ image_source: 'tea.svg' }],
    });
    await add({ ...product(), id: 2, parentcategories: [{ name: 'Black' }] });
    expect(stored()[0]).toMatchObject({ brand: 'Hill', category: 'Green', category_id: 4, image_source: 'tea.svg' });
    expect(stored()[1]).toMatchObject({ category: 'Black', category_id: '' });
    expect(stored()[1]).not.toHaveProperty('image_source');
  });

  // Adding a product that has a line leaves the line as it is: the quantity stays 4 and is not
  // raised to 5. The subtotal is 4 × 30 = 120, while the badge counts one line.
  it('comes once for each product', async () => {
    const { app } = open('Kestrune', [{ product_id: 1, quantity: 4, cost: 30 }]);
    await add(product());
    expect(stored()).toEqual([{ product_id: 1, quantity: 4, cost: 30 }]);
    expect([app.totalCartItems(), app.cartSubTotal(), app.productIdinCart()]).toEqual([1, 120, [1]]);
  });
});

describe('the badge counts', () => {
  const lines = [
    { product_id: 1, quantity: 2, subcart: ['a', 'b', 'c'] },
    { product_id: 2, quantity: '3', subcart: ['d', 'e'] },
    { product_id: 3, quantity: 1 },
  ];

  // Kestrune counts 3 lines by default. Trelmont counts sub-items, 3 + 2, and the line without
  // `subcart` adds nothing. Total quantity is 2 + 3 + 1 = 6 at both, with the text '3' added as a
  // number.
  it.each<[ShopTitle, string | undefined, number]>([
    ['Kestrune', undefined, 3],
    ['Kestrune', 'Show Item Count', 3],
    ['Kestrune', 'Show Total Quantity', 6],
    ['Trelmont', undefined, 5],
    ['Trelmont', 'Show Item Count', 5],
    ['Trelmont', 'Show Total Quantity', 6],
  ])('%s, %s: %i', (title, option, count) => {
    const { app } = open(title, lines);
    if (option) TestBed.inject(LocalService).set('cart_icon_option', option);
    expect(app.totalCartItems()).toBe(count);
  });
});

describe('the cart service', () => {
  // Quantity and cost may be text in a stored cart. The sums must still be numeric: 2 + 1 = 3
  // pieces and 2 × 30 + 1 × 5 = 65.
  const lines = [
    { product_id: 1, quantity: 2, cost: 30 },
    { product_id: 2, quantity: '1', cost: '5' },
  ];

  it('gets a full copy after each change, but no empty one', async () => {
    const { app, cart } = open('Kestrune', lines);
    const copy = {
      products: lines,
      session_id: 'visit',
      status: 'active',
      total_quantity: 3,
      total_items: 2,
      sub_total: 65,
      userId: '',
    };
    await replies();
    expect(sentCarts()).toEqual([copy]);
    localStorage.setItem('UserId', '42');
    cart.updateCartItem(app.cartProducts.results());
    await replies();
    expect(sentCarts()[1]).toEqual({ ...copy, userId: '42' });
    // Emptying the cart is stored as '[]' and resets the sums, but `send` stops at a cart without
    // lines, so the number of copies stays 2.
    cart.updateCartItem([]);
    await replies();
    expect([sentCarts().length, localStorage.getItem('cart'), app.totalCartItems(), app.cartSubTotal()]).toEqual([
      2,
      '[]',
      0,
      0,
    ]);
  });

  // The change still takes effect in this browser; just the copy is left out, since `copyOf` gives
  // nothing without a session.
  it('gets nothing without a browsing session', async () => {
    const { app, cart } = open('Kestrune', lines);
    await replies();
    localStorage.removeItem('session_id');
    cart.updateCartItem(lines.slice(0, 1));
    await replies();
    expect([sentCarts().length, app.productIdinCart()]).toEqual([1, [1]]);
  });

  it('gets one copy of a cart whose lines are re-priced, also when the last reply fails or nobody waits for it', async () => {
    open('Salvinth', lines);
    localStorage.setItem('promotionsOwed', '[1,2]');
    const ends: ((reply: object | Promise<never>) => void)[] = [];
    // Holds each promotion request open until the test settles it through `ends`, which keeps the
    // re-pricing under way for as long as needed.
    services.answer('QUANTITY_PROMOTION', () => new Promise((resolve) => ends.push(resolve)));
    await replies();
    TestBed.inject(RepricingService).askOwed();
    TestBed.inject(CartService).updateCartItem(stored());
    await replies();
    ends[0]({ success: 1, status_code: 200, result: { data: { discount_amount: 6, discount_percentage: 10 } } });
    await replies();
    // Still the copy from opening: the change made meanwhile waits for the re-pricing to end.
    expect(sentCarts()).toHaveLength(1);

    // the customer looks at another tab, or closes this one
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
    // Mocking `hidden` fires no event, so it is dispatched by hand. The copy is checked without
    // awaiting anything, because it has to leave during the event itself, with the one discount
    // known so far.
    document.dispatchEvent(new Event('visibilitychange'));
    vi.restoreAllMocks();
    expect(sentCarts()[1]).toMatchObject({ products: [{ fixed_amount: 6 }, {}] });
    // A failed promotion ends the re-pricing as well. Exactly one more copy must follow, holding
    // the lines as stored.
    ends[1](Promise.reject(new Error('gone')));
    await replies();
    expect(sentCarts().slice(2)).toMatchObject([{ products: stored() }]);
  });

  // With `success` 0 the service's own message is shown, or nothing if it has none. Other refusals
  // show their message, or the general text without one. In each case the stored cart stays
  // unchanged.
  it.each<[object, string[]]>([
    [{ success: 1, status_code: 200 }, []],
    [{ success: 0, message: 'Tea is sold out' }, ['Tea is sold out']],
    [{ success: 0 }, []],
    [{ success: 2, status_code: 500, message: 'Full' }, ['Full']],
    [{ success: 1, status_code: 500 }, ['Something bad happened. Please try again!']],
  ])('replies %o: alerts %o', async (reply, expected) => {
    const alerts: string[] = [];
    const { app, cart } = open('Kestrune', lines);
    await replies();
    TestBed.inject(AlertService)
      .onAlert()
      .subscribe(({ message }) => message && alerts.push(message));
    services.answer('CART_KAFKA_UPSERT', reply);
    cart.updateCartItem(app.cartProducts.results());
    await replies();
    expect([alerts, stored()]).toEqual([expected, lines]);
  });
});

describe('another window', () => {
  const changed = [{ product_id: 2, quantity: 5, cost: 4 }];
  // Browsers fire `storage` only in the other windows, so a write from the test itself needs the
  // event made by hand.
  const changeElsewhere = (lines: unknown[]) => {
    localStorage.setItem('cart', JSON.stringify(lines));
    window.dispatchEvent(new StorageEvent('storage', { key: 'cart' }));
  };

  it('changes the cart of this one, which sends nothing', async () => {
    const { app } = open('Kestrune', [{ product_id: 1, quantity: 1, cost: 9 }]);
    changeElsewhere(changed);
    expect([app.cartProducts.results(), app.totalCartItems(), app.cartSubTotal(), app.productIdinCart()]).toEqual([
      changed,
      1,
      20,
      [2],
    ]);
    await replies();
    expect(sentCarts()).toHaveLength(1);
  });

  // No event is dispatched here, so this window has not been told of the newer cart when it saves
  // again. The lines in storage must win over those it knew.
  it('never gets an older cart back', () => {
    open('Kestrune', [{ product_id: 1, quantity: 1, cost: 9 }]);
    localStorage.setItem('cart', JSON.stringify(changed));
    TestBed.inject(StoredCart).resaveCart();
    expect(stored()).toEqual(changed);
  });

  it('changes the packages of this one', () => {
    const { app } = open('Quirrel', [{ package_quantity: 1, package_total: 9 }]);
    expect(app.cartPackages()).toHaveLength(1);
    changeElsewhere([{ package_quantity: 2, package_total: 9 }]);
    expect(app.cartPackages()).toEqual([{ package_quantity: 2, package_total: 9 }]);
    expect(sentCarts()).toHaveLength(1);
  });
});

describe('the package cart', () => {
  const packages = [
    { package_total: 150, package_quantity: 2 },
    { package_total: '80', package_quantity: 1 },
  ];

  // The subtotal is 2 × 150 + 80 = 380, and the badge counts 2 lines. `cartProducts` stays empty
  // although both carts use the same key. Nothing is awaited, because `sendCopy` runs up to its
  // request without a pause.
  it('is stored, announced and sent, also when it is empty', () => {
    const { app } = open('Quirrel', packages);
    const copy = {
      products: packages,
      session_id: 'visit',
      status: 'active',
      total_quantity: 3,
      total_items: 2,
      sub_total: 380,
      userId: '',
    };
    expect([sentCarts(), stored(), app.cartProducts.results(), app.totalCartItems()]).toEqual([
      [copy],
      packages,
      [],
      2,
    ]);
    TestBed.inject(CartNewService).updateToCart([]);
    expect(app.totalCartItems()).toBe(0);
    expect(sentCarts()[1]).toEqual({ ...copy, products: [], total_quantity: 0, total_items: 0, sub_total: 0 });
  });
});

it('goes on without a storage that takes it, and says so once', async () => {
  const { app, cart } = open('Kestrune');
  const alerts: string[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  // Every write now fails, so both added lines have to last in memory: two lines, 60 in all. Two
  // writes fail but one alert appears, as `CartStorage` remembers having told the customer.
  const setItem = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  await add(product());
  await add({ ...product(), id: 2 });
  setItem.mockRestore();
  expect([app.productIdinCart(), app.totalCartItems(), app.cartSubTotal(), alerts.length]).toEqual([[1, 2], 2, 60, 1]);
  // Once storage works again, the next change writes the whole cart, including the lines added
  // while it failed.
  cart.updateCartItem(cart.lines());
  expect(stored()).toHaveLength(2);
});

// Uses `openShop` directly, because `open` would turn its lines into valid JSON. A cart that can't
// be parsed is read as none, so the added product becomes the only line and overwrites it.
it('survives unreadable storage', async () => {
  services = openShop('Kestrune');
  localStorage.setItem('cart', '{"half');
  TestBed.inject(StoredCart).restore();
  await add(product());
  expect(stored()).toHaveLength(1);
});
