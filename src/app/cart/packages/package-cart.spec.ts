/*
 * Runs the package cart against real browser storage and checks the lines it leaves there, along
 * with the alerts the customer gets. One meal with free and charged choices and one plain dish
 * serve nearly all cases. Changes go through the cart's own methods, and the stored JSON is then
 * read back.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { ProductRecord } from '../../core/records/records';
import { openShop } from '../../core/testing/shop-under-test';
import { PackageCart } from './package-cart';
import { PackageLine, packagePrice } from './package-lines';

const dish = (id: number, sale_price: number) => ({ id, sale_price });
const plain: ProductRecord = { id: 1, name: 'Dosa', pricing: { raw: { price: '60' } } };
/**
 * The null in second place keeps its position, so the charged group has index 2 and its keys begin
 * with "2a". Dish 13 is in both groups, at 99 in the free one and 20.2 in the charged one.
 */
const meal: ProductRecord = {
  id: 2,
  name: 'Meal',
  pricing: { raw: { price: 150 } },
  bundle_products: { make_bundle: true, chargable: true, products: [{ product_id: 8 }, null, { product_id: 9 }] },
  customise_products: {
    customised: true,
    customisedCategory: [
      { chargeable: false, variants: [dish(11, 99), dish(13, 99)] },
      null,
      { chargeable: true, variants: [dish(12, 30.1), dish(13, 20.2)] },
    ],
  },
};

let cart: PackageCart;
let alerts: string[];

/**
 * Read from storage rather than from `cart.lines()`, so that a change which was never written
 * fails the test.
 */
const stored = () => JSON.parse(localStorage.getItem('cart') ?? '[]') as PackageLine[];
const rows = () => stored().map((line) => [line.checked_products?.join(), line.quantity, line.package_quantity]);
/**
 * Priced from `meal` at 150, so a test with another price has to build its own choices.
 */
const choices = (...keys: string[]) => ({ checked_products: keys, package_total: packagePrice(meal, keys) });
const addMeal = (...keys: string[]) => cart.add(meal, () => Promise.resolve(choices(...keys)));

beforeEach(() => {
  openShop('Quirrel');
  cart = TestBed.inject(PackageCart);
  alerts = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
});

// Only the id in a key counts towards the price: 0a13 names the free group, yet 13 is listed in
// the charged one, so 150 + 20.2 = 170.2.
it.each([
  ['a free choice', ['0a11'], 150],
  ['two charged ones', ['2a12', '2a13'], 200.3],
  ['one that a charged group lists too', ['0a13'], 170.2],
])('prices a package with %s', (_, keys, price) => expect(packagePrice(meal, keys)).toBe(price));

it('stores whole lines, and charges nothing for a bundle', async () => {
  await cart.add(plain);
  await addMeal('2a12');
  const one = { quantity: 1, package_quantity: 1, add_onproducts: [] };
  // prettier-ignore
  expect(stored()).toEqual([
    { ...one, id: 1, name: 'Dosa', package_total: 60, product_cost: 60, bundle_products: [], checked_products: [], customized: false, product: plain },
    { ...one, id: 2, name: 'Meal', package_total: 180.1, product_cost: 150, bundle_products: [8, 9], checked_products: ['2a12'], customized: true, bundle_chargable: true, product: meal },
  ]);
});

// The four adds make three lines, as the second 0a11 joins the first. Taking one off the 2a13 line
// removes it, for it held a single package.
it('keeps one line for each set of choices, also through an edit', async () => {
  for (const key of ['0a11', '2a12', '0a11', '2a13']) await addMeal(key);
  cart.decrease(cart.lines()[2]);
  expect(rows()).toEqual([
    ['0a11', 2, 2],
    ['2a12', 1, 1],
  ]);
  // The edited line holds 2 and joins the 2a12 line. The total of 1 given here is ignored in
  // favour of that line's own 180.1, and 3 × 180.1 = 540.3.
  cart.rechoose(cart.lines()[0], { ...choices('2a12'), package_total: 1 });
  expect(rows()).toEqual([['2a12', 3, 3]]);
  expect(cart.subTotal()).toBeCloseTo(540.3);
});

it('begins a new cart with what is added on a page that was open when the browsing session ended', async () => {
  await addMeal('0a11');
  for (const [key, value] of Object.entries({ UserId: '42', session_expiry: '1', cartChangedAt: '1' }))
    localStorage.setItem(key, value);
  // `add` calls `beforeCartChange` before it reads the stored cart, so the meal is gone by the
  // time Dosa is written.
  await cart.add(plain);
  expect(stored().map(({ name }) => name)).toEqual(['Dosa']);
});

it("sells a package at today's price, with the ones of its line, and leaves other choices alone", async () => {
  await addMeal('2a12');
  await addMeal('0a11');
  const today = { ...meal, pricing: { raw: { price: 100 } } };
  const checked_products = ['2a12'];
  // Both packages on the 2a12 line now cost 100 + 30.1 = 130.1, while the 0a11 line stays at 150.
  await cart.add(today, () =>
    Promise.resolve({ checked_products, package_total: packagePrice(today, checked_products) }),
  );
  const prices = stored().map((line) => [line.package_quantity, line.package_total, line.product_cost]);
  expect(prices).toEqual([
    [2, 130.1, 100],
    [1, 150, 150],
  ]);
});

it('edits the line that was opened when the cart has changed meanwhile, and brings none back', async () => {
  await addMeal('0a11');
  await addMeal('2a12');
  const [first, second] = cart.lines();
  cart.remove(first);
  // The first line is no longer stored, so this edit changes nothing. The second is found by its
  // id and choices although it has moved up a place.
  cart.rechoose(first, choices());
  cart.rechoose(second, choices('2a13'));
  expect(rows()).toEqual([['2a13', 1, 1]]);
});

it('refuses at the limit before it asks for choices; ten where none is stored', async () => {
  const choose = vi.fn();
  for (let presses = 0; presses < 11; presses++) await cart.add(plain);
  // Ten packages are already above the new limit of 4, so the meal is refused before `choose`
  // runs.
  localStorage.setItem('max_cart_qty', '4');
  await cart.add(meal, choose);
  expect(choose).not.toHaveBeenCalled();
  expect(rows()).toEqual([['', 10, 10]]);
  expect(alerts).toEqual([10, 4].map((max) => `Sorry, you can not order more than ${max} in an order.`));
});

it('refuses a sold-out dish, and the eleventh package when another tab has filled the cart during the choice', async () => {
  await cart.add({ ...plain, stock_status: 'Out of Stock' });
  expect(stored()).toEqual([]);
  for (let presses = 0; presses < 9; presses++) await cart.add(plain);
  // With nine in the cart the first check passes. The dish added inside the callback is the tenth,
  // so the check after the choice refuses the meal.
  await cart.add(meal, async () => {
    await cart.add(plain);
    return choices('0a11');
  });
  expect(rows()).toEqual([['', 10, 10]]);
  expect(alerts).toEqual(['Dosa is out of stock.', 'Sorry, you can not order more than 10 in an order.']);
});

it('adds nothing without a price or without an answer', async () => {
  await cart.add({ ...plain, pricing: { raw: { price: 0 } } });
  await cart.add(meal, () => Promise.resolve(undefined));
  expect(stored()).toEqual([]);
});
