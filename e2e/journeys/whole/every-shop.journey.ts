/*
 * Walks a customer through each shop, from the home page to a paid order or a sent enquiry. The
 * usual way is written once, in `buy` and `checkOut`; a row of `roads` holds what differs in one
 * shop, and defaults fill in the rest. `press` finds the controls by name, and `expectSound`
 * checks the pages on the way for layout, accessibility and goods that are not cut off. The steps
 * build on each other, so a control that is missing stops the walk there.
 */
import type { Locator } from '@playwright/test';
import { catalogueOf } from '../../../services/catalogue/index.ts';
import { shopTitles, type ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { deliverHere, expectConfirmed, expectStep, pay, review, saveDelivery, signIn, step } from '../../checkout.ts';
import { enquiries } from '../../enquiries.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';
import { signInByPassword } from '../../signing-in.ts';

/** The name of a link or button, or a URL to type where a shop has no control for the way. */
type Control = string | RegExp;

/** What a customer presses in one shop, where it differs from the usual. */
interface Road {
  /**
   * Walks the road in a narrow touch window, so the names in the row must be those that such a
   * window shows.
   */
  phone?: true;
  /** To the sign-in page, in shops that want to know the customer before the checkout. */
  login?: Control[];
  /** From the home page to a listing. */
  listing: Control[];
  /** The card to open; by default the first of plain goods that are in stock. `null` adds from the listing. */
  product?: Control | null;
  /** What is chosen before the add. */
  choose?: (main: Locator) => Promise<unknown>;
  /**
   * By default whatever starts with "add to cart". With the enquiry `form` it opens the dialog
   * instead of filling the cart.
   */
  add?: Control;
  /**
   * By default the badge alone. The last control has to end on the cart page, since `buy` looks
   * for its rows right after.
   */
  cart?: Control[];
  /** How many make the least amount that can be ordered. */
  pieces?: number;
  /** A kitchen is not open at every hour; `none` is a checkout without that step. */
  delivery?: 'tomorrow' | 'pickUp' | 'none';
  /** In place of the usual way to confirm the address, and to pay. */
  address?: Control[];
  /**
   * Stands for both the review and the choice of a gateway, so `gateway` has no effect beside it.
   */
  payment?: Control;
  gateway?: string;
  /** In place of an order: the whole cart, or the form behind `add`. */
  enquiry?: 'cart' | 'form';
}

const badge = /^Cart, /;
/**
 * A plain string matches any part of a button's name here, unlike in `control`, which asks for the
 * whole name.
 */
const option = (name: string) => (main: Locator) => main.getByRole('button', { name }).first().click();
const firstSize = (main: Locator) => main.locator('app-option-buttons button').first().click();

async function drinksForPincode(main: Locator): Promise<void> {
  const page = main.page();
  await page.getByRole('button', { name: 'Verify Pincode' }).click();
  await page.getByRole('textbox', { name: 'Pincode' }).fill('600028');
  // The wait for the load has to be set up before the key is pressed, or a quick load could be
  // over before anyone waits for it.
  await Promise.all([page.waitForEvent('load'), page.keyboard.press('Enter')]);
  await expect(main.locator('app-dish-card').first()).toBeVisible();
  await main.getByRole('button', { name: 'Drinks', exact: true }).click();
}

/**
 * The type demands a row for every title. The check at the end of the file does the same when the
 * tests run without type checking.
 */
const roads: Record<ShopTitle, Road> = {
  Belquist: { listing: ['Rice'], product: /Aged Basmati/, pieces: 3, delivery: 'tomorrow' },
  // it has no header
  Brisolen: { listing: ['/productListing?type=last90days'], cart: ['/cart'] },
  Dristafel: { listing: ['PRODUCTS'], product: /Carbon Ceramic Seal/i, pieces: 3 },
  Dunmerrow: { login: ['Login'], listing: ['PRODUCTS'], product: /E7018/, gateway: 'HDFC' },
  Elstoven: { phone: true, listing: ['Classic'] },
  Gorvella: { listing: ['FLOURS'], cart: [badge, /view cart/i], delivery: 'tomorrow' },
  Gremtoll: { phone: true, listing: ['Menu', 'Products'], delivery: 'tomorrow' },
  Harrowind: { listing: ['PRODUCTS'] },
  Hestimor: { listing: ['Logo'], product: /Linen Shirt in White/i, cart: [badge, /view bag/i] },
  Kestrune: { phone: true, listing: ['Serum'] },
  'Marvolt Cosmetics': { listing: ['Shop Now: Skin Care'], cart: [badge, /view bag/i] },
  Moribel: { phone: true, listing: [/^Menu/, 'MENU'], delivery: 'tomorrow' },
  Ostrevy: { listing: ['Decor'], address: ['DELIVER HERE', 'Done'] },
  Palvestro: { listing: ['VEGETABLES'], product: /Tomatoes/, choose: firstSize, pieces: 8 },
  Pelvandy: { phone: true, listing: ['INFANT 0 TO 24 MONTHS'], product: /Cloud Romper/i, payment: 'PAY NOW' },
  Pomberlin: { listing: ['ETHINIC'] },
  Quelmar: {
    login: ['User/Member Login', 'User Login/Register'],
    listing: ['Products'],
    product: /^View Details/,
    add: 'Submit Enquiry',
    enquiry: 'form',
  },
  Quirrel: {
    listing: ['Menu'],
    product: null,
    choose: drinksForPincode,
    add: 'ADD Filter Coffee',
    pieces: 3,
    delivery: 'tomorrow',
  },
  Salvinth: { listing: ['Baking'], product: /Cake Box, Half Kilo/i, choose: option('Pack of 100') },
  SorrelbyStore: {
    phone: true,
    listing: ['See all: New Arrivals'],
    add: 'Add to Purchase List',
    pieces: 3,
    delivery: 'none',
  },
  Tovrin: { phone: true, login: ['Sign in'], listing: ['Menu', 'Products', 'Back'], add: 'APPLY NOW', enquiry: 'form' },
  Trelmont: {
    phone: true,
    login: ['Login'],
    listing: ['GI Pipes'],
    choose: (main) => main.getByRole('combobox', { name: 'inch' }).selectOption({ label: '1/2' }),
    enquiry: 'cart',
  },
  Trombey: { listing: ['Products'], product: /Impact Drill/, delivery: 'pickUp' },
  Umbrel: { login: ['Login'], listing: ['COMPANIES'], product: /^View Details/, enquiry: 'cart' },
  Vindrakol: { login: ['Login'], listing: ['Rice and Millets'] },
  Vospery: { login: ['Login'], listing: ['Spring Mattress'], product: /Cloud Pocket Spring, 6/i },
  Wendalis: { phone: true, listing: ['EXPLORE ALL: Indoor Plants'] },
  Yarrowin: { phone: true, listing: ['Toys & Puzzles'] },
  Yestrum: { listing: ['Shop now: Foldable Crate'], product: /Foldable Crate, 32 Litres/i },
  Zorvik: { listing: ['Bras'], product: /Cotton Everyday Bra/i, choose: firstSize },
};

/**
 * `exact` holds for strings only; a pattern matches as it is written. That is why a name which
 * goes on after "Menu" is given as `/^Menu/`. `first` keeps several matches from being an error.
 */
const control = (within: Locator, name: Control) =>
  within
    .getByRole('link', { name, exact: true })
    .or(within.getByRole('button', { name, exact: true }))
    .first();

/** What is open over the page comes first, then the page, then what stands around it. */
async function press(shop: Shop, ...names: Control[]): Promise<void> {
  const { page } = shop;
  for (const name of names) {
    // Only a string can be a URL; a pattern always means a control.
    if (typeof name === 'string' && name.startsWith('/')) {
      await shop.go(name);
      continue;
    }
    // `count` below does not wait, so the control must be visible and the shop at rest before the
    // places are compared. Otherwise a dialog that is still opening could be missed.
    await expect(control(page.locator('body'), name)).toBeVisible();
    await shop.rest();
    const places = [page.locator('dialog:modal'), page.locator('main'), page.locator('body')];
    const counts = await Promise.all(places.map((place) => control(place, name).count()));
    // Takes the first place that has the control: counts of 0, 2 and 3 mean `main`. The body
    // contains the other two, so it comes last and catches headers, menus and footers.
    await control(places[counts.findIndex(Boolean)], name).click();
  }
}

const photographs = new Set(
  shopTitles.flatMap((title) =>
    catalogueOf(title).products.flatMap(({ assets }) => assets?.map(({ image_source }) => image_source) ?? []),
  ),
);

/** Photographs come in any proportions: a frame that one fills would cut goods off. */
async function expectWholeGoods({ page }: Shop): Promise<void> {
  const filling = await page.evaluate(() =>
    [...document.images].filter((picture) => getComputedStyle(picture).objectFit === 'cover').map(({ src }) => src),
  );
  // Soft, so the walk goes on and the test still fails at its end.
  expect.soft(filling.filter((url) => photographs.has(url))).toEqual([]);
}

async function expectSound(shop: Shop, content: Locator): Promise<void> {
  await expect(content.first()).toBeVisible();
  await shop.rest();
  // a missing picture shows in the console only when it is asked for
  await shop.page.evaluate(() => {
    for (const picture of document.images) picture.loading = 'eager';
  });
  await expectNoSidewaysScrolling(shop);
  await expectWholeGoods(shop);
  await shop.expectAccessible();
}

/**
 * Builds a pattern that matches the card of any simple product which is available, has a price and
 * asks for no uploaded pictures, so it can be added without a choice.
 */
function plainGoodsOf(title: ShopTitle): RegExp {
  // Every character that is not a letter, digit or underscore becomes a dot: "Box (Large)" gives
  // `Box..Large.`, where the brackets no longer act as a group.
  const names = catalogueOf(title)
    .products.filter(({ product_type, stock_status }) => product_type === 'Simple' && stock_status === 'Available')
    .filter(({ pricing, image_upload }) => pricing?.raw?.price && !image_upload?.total_number_of_images)
    .map(({ name = '' }) => name.replace(/\W/g, '.'));
  // With no such product the pattern is empty and matches every name, so a title without plain
  // goods needs its own `product`.
  return new RegExp(names.join('|'), 'i');
}

async function buy(shop: Shop, title: ShopTitle, road: Road): Promise<void> {
  // Defaults replace `undefined` but not `null`, so a `null` product survives and skips the
  // product page below.
  const { product = plainGoodsOf(title), add = /^add to cart/i, cart = [badge] } = road;
  const { page } = shop;
  const main = page.getByRole('main');
  await expectSound(shop, main.locator('app-banner img'));
  if (road.login) {
    await press(shop, ...road.login);
    await expectSound(shop, main.locator('app-sign-in-panels'));
    await signInByPassword(shop, 'customer@example.com');
    // Signing in has to lead back to the home page, where the listing's controls are looked for.
    await expect(main.locator('app-banner')).toBeVisible();
  }

  await press(shop, ...road.listing);
  // Accepts `product`, `productListing` and `product-listing`, with or without a query, but not
  // `product-details`.
  await expect(page).toHaveURL(/#\/product(Listing|-listing)?(\?|$)/);
  await expectSound(shop, main.locator(':is(app-product-listing, app-product-list) article, app-dish-card'));
  if (product) {
    await press(shop, product);
    await expectSound(shop, main.locator(':is(app-product-details, app-company-details) h1:visible'));
  }
  // Runs on the product page, or on the listing where `product` is `null`.
  await road.choose?.(main);
  await press(shop, add);

  if (road.enquiry === 'form') {
    await page.getByRole('dialog').getByLabel('Message').fill('Please call me.');
    await expectSound(shop, page.getByRole('dialog'));
  } else {
    // Leaving for the cart before the line is stored could show an empty one.
    await expect.poll(() => shop.storage.record('cart')).toHaveLength(1);
    await press(shop, ...cart);
    await expectSound(shop, main.locator(':is(app-cart-page, app-cart-new) [data-row]'));
    // Starts at 2 because the add has put in the first piece: `pieces: 3` presses twice, and
    // without `pieces` nothing is pressed.
    for (let pieces = 2; pieces <= (road.pieces ?? 1); pieces++) {
      await control(main, /^More: /).press('Enter');
      await shop.rest();
    }
  }
  if (road.enquiry) {
    await press(shop, /^SUBMIT( ENQUIRY)?$/);
    await expect(page.getByText('Request Submitted')).toBeVisible();
    expect(enquiries(shop)).toHaveLength(1);
  } else {
    await press(shop, /^proceed to checkout$/i);
    await checkOut(shop, road);
  }
  await expectNoSidewaysScrolling(shop);
}

async function checkOut(shop: Shop, { login, delivery, address, payment, gateway = 'Stripe' }: Road): Promise<void> {
  // On a road with `login` the customer is already known, so the checkout is not expected to ask.
  if (!login) {
    await expectSound(shop, step(shop, 'customer').getByRole('textbox'));
    await signIn(shop);
  }
  if (delivery !== 'none') await saveDelivery(shop, { tomorrow: delivery === 'tomorrow' });
  // Pick-up needs no delivery address. The other roads confirm one, and all of them meet again at
  // `orderinfo`.
  if (address) await press(shop, ...address);
  else if (delivery !== 'pickUp') await deliverHere(shop);
  await expectStep(shop, 'orderinfo');
  await expectSound(shop, step(shop, 'orderinfo'));
  if (payment) await press(shop, payment);
  else {
    await review(shop);
    await expectNoSidewaysScrolling(shop);
    await pay(shop, gateway);
  }
  await shop.page.getByRole('link', { name: 'Pay', exact: true }).click();
  await expectConfirmed(shop);
}

for (const title of shopTitles) {
  const road: Road | undefined = roads[title];
  if (!road) {
    // Throwing inside a test, and not while the file loads, lets the other shops still run.
    test(`${title}: from the home page to a paid order`, () => {
      throw new Error(`Nobody knows the way through ${title} yet: give it a row in "roads", in this file.`);
    });
    continue;
  }
  // The group confines `test.use` to this one shop; outside of it the phone's window would apply
  // to the whole file.
  test.describe(() => {
    if (road.phone) test.use({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
    test(`${title}: from the home page to ${road.enquiry ? 'an enquiry' : 'a paid order'} @production`, async ({
      open,
    }) => {
      // seven pages, each with its check of accessibility
      test.slow();
      // Shops are opened by their title in small letters without spaces: "Marvolt Cosmetics"
      // becomes `marvoltcosmetics`.
      await buy(await open(title.toLowerCase().replaceAll(' ', '')), title, road);
    });
  });
}
