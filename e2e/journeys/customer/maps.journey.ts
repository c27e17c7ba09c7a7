/*
 * Tests the shipping step of the checkout where an address is found on a map, searched as text or
 * typed by hand. Each test registers a customer and saves the delivery step first, because the
 * shipping step comes after it. The helpers look for their elements inside that step's card, and
 * drag sends raw touch events for gestures of one or two fingers. Whether an address has a point
 * on the map decides if a charge by distance can be asked for, so several tests count those
 * requests.
 */
import type { Page } from '@playwright/test';
import { deliverHere, openCheckout, register, saveDelivery, step } from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';

const card = (shop: Shop) => step(shop, 'shipping');
const button = (shop: Shop, name: string) => card(shop).getByRole('button', { name, exact: true });
const location = (shop: Shop) => card(shop).getByRole('combobox', { name: 'Enter Location' });
const places = (shop: Shop) => card(shop).getByRole('option');
const map = (shop: Shop) => card(shop).getByRole('application', { name: 'Map' });
const marker = (shop: Shop) => card(shop).locator('[data-marker]');

/**
 * Flat 7 is the default and an entry in values replaces it: {} fills the flat alone, while a "Flat
 * No" of 22 Lake Street is typed in its stead.
 */
async function fillIn(shop: Shop, values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries({ 'Flat No': 'Flat 7', ...values }))
    await card(shop).getByRole('textbox', { name }).fill(value);
}

/**
 * boundingBox gives null for an element that is not visible; the zeros spare the callers that
 * case.
 */
const frameOf = async (shop: Shop) => (await map(shop).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };

/** Moves fingers that stand at these distances from the middle of the map, in steps, as a hand does. */
async function drag(page: Page, shop: Shop, fingers: readonly number[], way: { x: number; y: number }): Promise<void> {
  // the browser tells of fingers that come down while the page still scrolls
  await page.evaluate(async () => {
    // NaN differs from every number, itself included, so the body runs at least once. The loop
    // ends when two readings 150 ms apart are equal.
    for (let top = NaN; top !== scrollY; await new Promise((next) => setTimeout(next, 150))) top = scrollY;
  });
  const { x, y, width, height } = await frameOf(shop);
  // Playwright's own touchscreen can only tap, so the gesture goes through the DevTools protocol,
  // which needs a Chromium browser.
  const touches = await page.context().newCDPSession(page);
  // Each finger keeps its distance from the others while all of them move. For fingers at -40 and
  // 40 and a way of 60 to the right, half way puts them at -10 and 70 from the middle.
  const points = (part: number) =>
    fingers.map((beside) => ({ x: x + width / 2 + beside + way.x * part, y: y + height / 2 + way.y * part }));
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: points(0) });
  // Makes ten moves. The sum of the tenths ends a hair below 1, so the last one still runs and
  // covers practically the whole way.
  for (let part = 0.1; part <= 1; part += 0.1)
    await touches.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: points(part) });
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('Wendalis: one finger scrolls past the map, two move it, and a tap says where to deliver @phone', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Wendalis');
  const { page } = shop;
  await register(shop);
  await saveDelivery(shop);
  // the phone's keyboard is open, and leaves no room below the field
  await page.setViewportSize({ width: 390, height: 420 });
  // Puts the field at the lower edge of the small window, where a list opening downwards would be
  // cut off.
  await location(shop).evaluate((field) => field.scrollIntoView({ block: 'end' }));
  for (const [text, count] of [
    ['lotus', 1],
    ['station', 2],
    ['temple', 1],
  ] as const) {
    await location(shop).fill(text);
    await expect(places(shop)).toHaveCount(count);
    // The last option must be visible in full, for a list of one place as for a list of two.
    await expect(places(shop).last()).toBeInViewport({ ratio: 1 });
  }
  // The loop ended with "temple", which has a single hit; the click below needs exactly one
  // option.
  await expect(places(shop)).toHaveText(/Temple/);
  await page.setViewportSize({ width: 390, height: 844 });
  await places(shop).click();
  await expect(marker(shop)).toBeVisible();
  await shop.rest();

  await map(shop).scrollIntoViewIfNeeded();
  const scrolled = await page.evaluate(() => scrollY);
  await drag(page, shop, [0], { x: 0, y: -100 });
  await expect(card(shop).getByText('Use two fingers to move the map')).toBeVisible();
  // The finger went up by 100 pixels. Half of that is asked for, since a browser uses up the start
  // of a drag to tell it from a tap.
  await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(scrolled + 50);

  // Measured only now, because the drag before it has scrolled the page and moved the map in the
  // window.
  const centred = await frameOf(shop);
  const middle = () => marker(shop).evaluate((pin) => Math.round(pin.getBoundingClientRect().x + 13));
  expect(await middle()).toBe(Math.round(centred.x + centred.width / 2));
  await drag(page, shop, [-40, 40], { x: 60, y: 0 });
  // Two fingers moved 60 pixels to the right must take the pin along by more than 40.
  await expect.poll(middle).toBeGreaterThan(centred.x + centred.width / 2 + 40);

  await card(shop).getByRole('button', { name: 'Zoom in' }).tap();
  await map(shop).tap({ position: { x: 40, y: 200 } });
  await expect(location(shop)).toHaveValue(/Cross Street, Chennai/);
  await shop.expectAccessible();
  await fillIn(shop, { Zipcode: '600017' });
  await card(shop).getByLabel("It's my default Shipping address").check();
  await button(shop, 'SAVE').tap();
  await deliverHere(shop);
  expect(shop.requests('GETPORTERCHARGE')).toHaveLength(1);
  // City and latitude were never typed, so they must come from the point that was tapped.
  expect(shop.requests('CREATE_CUSTOMER_ADDRESSES')).toMatchObject([
    { payload: { create_address: { city: 'Chennai', zipcode: '600017', latitude: expect.any(Number) } } },
  ]);
});

test('Kestrune: a late answer brings nothing back, and a busy place service is not "nothing found"', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune');
  await register(shop);
  await saveDelivery(shop);
  // The listener has to be in place before the first key, or the first question would be missed.
  const asked: (string | null)[] = [];
  shop.page.on('request', (request) => {
    const url = new URL(request.url());
    if (url.pathname === '/places/api') asked.push(url.searchParams.get('q'));
  });
  // Five keys 50 ms apart may lead to one question only, the one with the whole word.
  await location(shop).pressSequentially('snail', { delay: 50 });
  // the stand-in thinks about it for three seconds
  await expect.poll(() => asked).toEqual(['snail']);
  await location(shop).fill('station');
  await expect(places(shop)).toHaveText([/Kodambakkam/, /Vellore/]);
  // Waits past the three seconds of the first answer. The places of "station" must then still
  // stand there.
  await shop.rest(3200);
  await expect(places(shop)).toHaveText([/Kodambakkam/, /Vellore/]);
  expect(asked).toEqual(['snail', 'station']);

  await location(shop).fill('gandhi');
  // Two places of the same name are told apart by what is near them.
  await expect(places(shop)).toHaveText([/\(near Lotus Pond\)/, /\(near \d+th Cross Street\)/]);
  await location(shop).fill('nowhere at all');
  await expect(card(shop).getByText('No place found for this text.')).toBeVisible();
  await shop.expectAccessible();
  await location(shop).fill('rush corner');
  // The s flag lets the dot run over line breaks between the two parts of the message.
  await expect(card(shop).getByText(/cannot be looked up right now.*or enter yours manually/s)).toBeVisible();
  await expect(card(shop).getByText('No place found')).toBeHidden();
  // 429 is the HTTP status for too many requests, which is another case than an empty result.
  await shop.expectError(/429/);
  await shop.expectAccessible();
});

test('Wendalis: places come back with the focus, and an address typed after a search takes no point from it', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Wendalis');
  await register(shop);
  await saveDelivery(shop);
  await location(shop).fill('station');
  await expect(places(shop)).toHaveCount(2);
  // With no values this fills the flat alone; what counts is that the focus leaves the location
  // and the list closes.
  await fillIn(shop, {});
  await expect(places(shop)).toHaveCount(0);
  // No place has been chosen, so SAVE sends the customer back to the location, and the list
  // returns without a new search.
  await button(shop, 'SAVE').click();
  await places(shop).first().click();

  await button(shop, 'EDIT ADDRESS MANUALLY').click();
  // The place chosen above had a point. This address was typed, so it must not inherit that point;
  // otherwise a charge for the wrong distance would be requested.
  await fillIn(shop, { 'Flat No': '22 Lake Street', Zipcode: '600099' });
  await card(shop).getByLabel("It's my default Shipping address").check();
  await button(shop, 'SAVE').click();
  await button(shop, 'DELIVER HERE').click();
  await expect(shop.page.getByText('no place on the map yet')).toBeVisible();
  expect(shop.requests('GETPORTERCHARGE')).toEqual([]);
});

/** Opens the shop as one whose owner has no maps: the settings stand in the page as JSON. */
const withoutMaps = (shop: Shop) =>
  shop.page.addInitScript(() => {
    // Bound before JSON.parse is replaced, so that the new function calls the browser's own and
    // not itself.
    const parse = JSON.parse.bind(JSON);
    JSON.parse = (text: string): unknown => {
      const value = parse(text) as { environment?: { maps?: object } } | null;
      // Acts on the text that has an environment; other JSON, a plain null included, passes
      // through unchanged.
      if (value?.environment) delete value.environment.maps;
      return value;
    };
  });

test('without maps an address is typed; where the charge goes by distance, the customer reads what to do', async ({
  open,
}) => {
  const address = { City: 'Chennai', State: 'Tamil Nadu', Zipcode: '600017' };
  for (const title of ['Kestrune', 'Wendalis'] as const) {
    const shop = await openCheckout(open, title, undefined, withoutMaps);
    await register(shop);
    await saveDelivery(shop);
    await expect(button(shop, 'USE MY LOCATION')).toBeHidden();
    await fillIn(shop, address);
    await card(shop).getByLabel("It's my default Shipping address").check();
    await button(shop, 'SAVE').click();
    // Kestrune accepts the typed address. Wendalis charges by distance and has no point to measure
    // from, so it shows a message instead.
    if (title === 'Kestrune') await deliverHere(shop);
    else {
      await button(shop, 'DELIVER HERE').click();
      await expect(shop.page.getByText('We deliver by distance')).toBeVisible();
    }
  }
});
