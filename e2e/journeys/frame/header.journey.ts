/*
 * Exercises the header across many shops: search, account, menus and bag, with the keyboard, the
 * pointer and narrow windows. Many tests first shape the world around the page, by slowing or
 * failing services, holding back scripts or storing a customer, and then check what the header
 * shows and where it leads. Several depend on strict timing: something is held until the header
 * has been used, then released, so the order of those steps is the point of the test. The shared
 * `customer` and `replyWith` supply the signed-in state and the envelope of a successful answer.
 */
import { tabTo } from '../../keyboard.ts';
import { loaderOf } from '../../loader.ts';
import { expect, test } from '../../shop.ts';

const listing = '/productListing?terms=&type=last90days';
const customer = { UserName: 'Meera Krishnamurthy', UserId: '5' };
/**
 * Wraps data in the form of a successful answer; the tests hand it lists with broken entries as
 * well as sound ones.
 */
const replyWith = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });

// `asks` marks a shop that wants the sign-out confirmed; where it is absent, Logout takes effect
// at once.
for (const { name, text, asks } of [
  { name: 'yarrowin', text: 'mug' },
  { name: 'hestimor', text: 'ca', asks: true },
  { name: 'kestrune', text: 'serum' },
  { name: 'vospery', text: 'foam' },
  { name: 'quelmar', text: 'le' },
  { name: 'salvinth', text: 'box' },
]) {
  test(`${name}: search, account and sign-out with the keyboard alone @both`, async ({ open }) => {
    const { page, storage } = await open(name, listing, (shop) => shop.storage.set(customer));
    const header = page.getByRole('banner');
    const box = page.getByRole('combobox', { name: 'Search' });
    const suggestions = page.getByRole('listbox', { name: 'Suggestions' }).getByRole('option');
    await expect(header.getByRole('button', { name: 'Search' }).first()).toBeVisible();
    // Some headers show the box from the start, others only after their Search button. Either way
    // the focus must end in the box, as the typing that follows goes to whatever has it.
    if (!(await box.isVisible())) {
      await tabTo(header.getByRole('button', { name: 'Search' }).first());
      await page.keyboard.press('Enter');
    } else await tabTo(box);
    await expect(box).toBeFocused();

    await page.keyboard.type(text);
    const suggestion = suggestions.first();
    await expect(suggestion).toBeVisible();
    // Read now, because the list is expected to be empty once the suggestion has been taken.
    const chosen = await suggestion.innerText();
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    // The suggestion may land in any of the repeated `terms` lists, so it is enough that one of
    // them holds it.
    await expect.poll(() => new URL(page.url().replace('/#', '')).searchParams.getAll('terms')).toContain(chosen);
    await expect(suggestions).toHaveCount(0);

    // The pattern stops after 'Meer', which leaves room for headers that shorten the name.
    await tabTo(header.getByRole('button', { name: /^Account of Meer/ }));
    await page.keyboard.press('Enter');
    await tabTo(header.getByRole('button', { name: 'Logout' }));
    await page.keyboard.press('Enter');
    // Cancel must leave the customer signed in, so the id is compared before the account menu is
    // opened a second time and Ok is pressed.
    if (asks) {
      await page.getByRole('button', { name: 'Cancel' }).press('Enter');
      expect(await storage.text('UserId')).toBe(customer.UserId);
      await header.getByRole('button', { name: /^Account of Meer/ }).press('Enter');
      await header.getByRole('button', { name: 'Logout' }).press('Enter');
      await page.getByRole('button', { name: 'Ok' }).press('Enter');
    }
    await expect.poll(() => storage.text('UserId')).toBeNull();
    if (!asks) await expect(header.getByRole('button', { name: 'Login' })).toBeVisible();
  });
}

for (const name of ['yarrowin', 'hestimor']) {
  test(`${name}: the search on the home page takes the typing at once, opened without a mouse @both`, async ({
    open,
  }) => {
    const { page } = await open(name);
    // A dispatched click moves no pointer, so nothing that opens on hover can help the search
    // along.
    await page.getByRole('button', { name: 'Search' }).first().dispatchEvent('click');
    await expect(page.getByRole('combobox', { name: 'Search' })).toBeFocused();
    // The keys go to the focused element rather than to a locator, so a box that takes the focus
    // late would lose letters.
    await page.keyboard.type('ca');
    await expect(page.getByRole('option').first()).toBeVisible();
  });
}

for (const [name, opener] of [
  ['salvinth', 'Search'],
  ['kestrune', 'All Categories'],
  // it drops down under the pointer, which leaves it
  ['wendalis', 'PAGES'],
] as const) {
  test(`${name}: "${opener}", pressed before the first page opens, outlives the loader of that page while it is in use @production`, async ({
    open,
  }) => {
    let release = () => {};
    // A promise runs its function at once, so `release` is already the real one when the route
    // below starts to wait for `held`.
    const held = new Promise<void>((done) => (release = done));
    const { page } = await open(name, '/productListing?terms=&type=combine', async (shop) => {
      // The slow answer keeps the loader up long enough, after the script is released, to be seen
      // and then seen to go.
      await shop.delay('GET_FILTER_PRODUCTS', 5000);
      // Holds the script of the listing, whose file name starts with 'listing-', so the header can
      // be used before the first page exists.
      await shop.page.route(/\/listing-[^/]*\.js$/, async (route) => {
        await held;
        await route.continue();
      });
    });
    const button = page.getByRole('banner').getByRole('button', { name: opener }).first();
    const loader = loaderOf(page);
    await button.click();
    if (opener === 'Search') await page.keyboard.type('box');
    // Comes after the press and the typing, so the loader appears over something that is already
    // in use.
    release();
    await expect(loader).toBeVisible();
    // The pointer leaves the drop-down while the loader is up; that one is then expected to be
    // closed, and the other two still open.
    if (opener === 'PAGES') await page.mouse.move(640, 700);
    await expect(loader).toBeHidden();
    // Gives 'true' for Search and All Categories and 'false' for PAGES, as the attribute holds
    // text.
    await expect(button).toHaveAttribute('aria-expanded', String(opener !== 'PAGES'));
    if (opener === 'Search') {
      await expect(page.getByRole('combobox', { name: 'Search' })).toBeFocused();
      await expect(page.getByRole('combobox', { name: 'Search' })).toHaveValue('box');
    } else if (opener === 'All Categories') {
      await page.keyboard.press('Escape');
      await expect(button).toHaveAttribute('aria-expanded', 'false');
    }
  });
}

for (const [name, menu] of [
  ['kestrune', 'app-menu'],
  ['moribel', 'app-moribel-menu'],
]) {
  test(`${name}: large text leaves every entry of the menu in the window`, async ({ open }) => {
    const { page } = await open(name, '/contact-us');
    const entry = (words: RegExp) => page.locator(`${menu} .list-row`).filter({ hasText: words });
    await expect(entry(/contact us/i)).toBeVisible();
    // Doubles the usual root size of 16 pixels, so whatever is sized in rem grows with it. An
    // entry pushed even partly out of the window fails the ratio of 1.
    await page.evaluate(() => (document.documentElement.style.fontSize = '32px'));
    for (const words of [/home/i, /contact us/i]) await expect(entry(words)).toBeInViewport({ ratio: 1 });
    await page.evaluate(() => (document.documentElement.style.fontSize = ''));
  });
}

test('Escape closes what the pointer has opened, and the search of a phone', async ({ open }) => {
  const { page } = await open('salvinth', '/contact-us');
  const search = page.getByRole('combobox', { name: 'Search' });
  const opener = page.getByRole('banner').getByRole('button', { name: 'Search' }).first();
  await opener.hover();
  await expect(search).toBeVisible();
  // The pointer still rests on the opener here, so Escape has to win over the hover.
  await page.keyboard.press('Escape');
  await expect(search).toBeHidden();
  await page.setViewportSize({ width: 390, height: 844 });
  await opener.press('Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  // Counts only visible boxes, since one that is merely hidden may stay in the document.
  await expect(search.filter({ visible: true })).toHaveCount(0);
});

test('what is open in a narrow window does not come back after a wide one @phone', async ({ open }) => {
  const { page } = await open('yarrowin');
  const panel = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(panel).toBeVisible();
  await page.setViewportSize({ width: 1280, height: 800 });
  // Waits until the wide header is really drawn. Without this the window could be narrow again
  // before the page has reacted to the change, and the test would prove nothing.
  await expect(page.getByRole('link', { name: 'ABOUT US' }).first()).toBeVisible();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  await expect(panel).toBeHidden();
});

test('the panels of a narrow header open one from another and close before a page opens @phone', async ({ open }) => {
  const { page } = await open('yarrowin');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: /^SHOP/ }).click();
  // The panel of the categories has to replace the menu: two dialogs at once would fail here.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'YARROWIN' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL(/#\/productListing\?/);
});

for (const name of ['yarrowin', 'kestrune']) {
  test(`${name}: the menu does not lie over the page that a step back leads to @phone`, async ({ open }) => {
    const shop = await open(name);
    // Adds a second entry to the history, so that the step back stays within the shop.
    await shop.go('/contact-us');
    await shop.page.getByRole('button', { name: 'Menu' }).click();
    await expect(shop.page.getByRole('dialog')).toBeVisible();
    await shop.page.goBack();
    await expect(shop.page.getByRole('dialog')).toBeHidden();
  });
}

test('a menu that a lost connection has kept away says so, and comes at the second try @phone', async ({ open }) => {
  // The replaced function returns a number but never runs its callback, so work put off until the
  // browser is idle does not happen.
  const shop = await open('yarrowin', '/', ({ page }) =>
    // else the menu's script is there before it is needed
    page.addInitScript(() => (window.requestIdleCallback = () => 0)),
  );
  const panel = shop.page.getByRole('dialog');
  const openShop = async () => {
    await shop.page.getByRole('button', { name: 'Menu' }).click();
    await panel.getByRole('button', { name: /^SHOP/ }).click();
  };
  // The page must have its own scripts before the next line holds back whatever script is asked
  // for from then on.
  await expect(shop.page.getByRole('main').getByRole('heading').first()).toBeVisible();
  const release = await shop.withhold(/\.js$/);
  await openShop();
  await expect(panel.getByRole('alert')).toHaveText('These categories could not be loaded.');
  await shop.expectAccessible();
  release();
  await panel.getByRole('button', { name: 'Try again' }).click();
  // Starts again from the Menu button, because the second try is not expected to leave the
  // categories open.
  await openShop();
  // Accepts the category as a link or as a button, whichever the panel uses.
  await expect(
    panel
      .getByRole('link', { name: /Mugs/i })
      .or(panel.getByRole('button', { name: /Mugs/i }))
      .first(),
  ).toBeVisible();
});

test('a bag that a lost connection has kept away says so at each press', async ({ open }) => {
  const shop = await open('hestimor', '/FAQs', ({ page }) =>
    page.addInitScript(() => (window.requestIdleCallback = () => 0)),
  );
  const told = shop.page.getByRole('alert').filter({ hasText: 'Your bag could not be loaded.' });
  // With the footer in place the page itself has loaded, so only scripts asked for later are
  // withheld.
  await expect(shop.page.getByRole('contentinfo')).toBeVisible();
  await shop.withhold(/\.js$/);
  // The second round shows that the failure of the first is not silently remembered: the press has
  // to bring the message again.
  for (let press = 1; press <= 2; press++) {
    await shop.page.getByRole('banner').getByRole('button', { name: /cart/i }).first().click();
    await expect(told).toBeVisible();
    // The message has to stay in the window when the page moves beneath it.
    await shop.page.evaluate(() => scrollTo(0, 500));
    await expect(told).toBeInViewport();
  }
});

test('a search that fails says so and keeps its text; categories can be asked for again', async ({ open }) => {
  const shop = await open('kestrune', listing, async (opening) => {
    await opening.fail('GET_SEARCH_RESULT', 500, { message: 'The search is being repaired.' });
    await opening.fail('GET_ALLCATEGORIES', 500);
  });
  const { page } = shop;
  const box = page.getByRole('combobox', { name: 'Search' });
  await shop.rest();
  // Types key by key, as a customer would, so that the suggestions get the key events they may
  // listen for.
  await box.pressSequentially('serum');
  await page.getByRole('listbox').getByRole('option').first().click();
  await expect(page.getByRole('alert').first()).toContainText('The search is being repaired.');
  // Ignores case, since taking a suggestion may put its own spelling into the box.
  await expect(box).toHaveValue(/serum/i);

  await page.getByRole('button', { name: 'All Categories' }).click();
  // Comes after the menu is opened and before Try again, so that the failure is met first and the
  // second request succeeds.
  shop.restore('GET_ALLCATEGORIES');
  await page.getByRole('button', { name: 'Try again' }).click();
  const category = page.getByRole('banner').getByRole('listitem').getByRole('button').first();
  const name = await category.innerText();
  await category.click();
  // The address holds the name percent-encoded, so it is decoded before the comparison with the
  // text of the button.
  await expect.poll(() => decodeURIComponent(page.url())).toContain(`terms=${name}`);
});

test('broken categories and suggestions hide neither the sound ones nor the menus', async ({ open }) => {
  // One sound subcategory stands between a null and one whose name is null, so exactly 'Gift
  // Boxes' should be listed.
  const boxes = { name: 'Envelopes and Boxes', subcategories: [null, { name: 'Gift Boxes' }, { name: null }] };
  const { page } = await open('elstoven', listing, async (shop) => {
    await shop.storage.set(customer);
    await shop.answer('GET_ALLCATEGORIES', replyWith([null, { id: 4 }, boxes]));
    await shop.answer('GET_PRELIST', replyWith([null, { id: 4 }, { name: 'Gold Card', type: 'Tags' }]));
  });
  const header = page.getByRole('banner');
  const menu = page.getByRole('navigation', { name: 'Categories' });
  // A role name given as a string is matched without regard to case, so this finds the button
  // whichever way the bar writes 'and'. The text check of the list below does mind the case.
  await menu.getByRole('button', { name: 'Envelopes And Boxes' }).hover();
  await expect(menu.locator('.list').getByRole('button')).toHaveText(['Gift Boxes']);
  await header.getByRole('button', { name: 'All Categories' }).click();
  await expect(header.getByRole('listitem')).toHaveText([boxes.name]);
  await header.getByRole('button', { name: /^Account of Meera/ }).click();
  await expect(header.getByRole('button', { name: 'Logout' })).toBeVisible();
  await header.getByRole('link', { name: /^Cart/ }).hover();
  await expect(page.locator('app-mini-cart')).toBeVisible();
  await header.getByRole('combobox', { name: 'Search' }).fill('go');
  await expect(header.getByRole('option')).toHaveText(['Gold Card']);
});

test('the header follows a sign-out in another tab, with the categories of the outlet', async ({ open }) => {
  // Puts the outlet into the names, so that the page itself shows which one was asked for: outlet
  // 7 gives 'Lamps 7' and 'Outlet 7'.
  const categoriesOf = (outlet: unknown) =>
    replyWith([
      { name: 'Products', subcategories: [{ name: `Lamps ${String(outlet)}` }] },
      { name: `Outlet ${String(outlet)}` },
    ]);
  const shop = await open('vindrakol', '/', async (opening) => {
    await opening.storage.set({ ...customer, vindrakolOutletId: '7' });
    // The outlet may stand at the top of the request or inside `extras.find`; the second place is
    // read only when the first is null or undefined.
    await opening.answer('GET_ALLCATEGORIES', ({ outlet_id, extras }) =>
      categoriesOf(outlet_id ?? (extras?.['find'] as { outlet_id?: number }).outlet_id),
    );
  });
  const { page } = shop;
  const header = page.getByRole('banner');
  const menu = page.getByRole('navigation', { name: 'Categories' });
  // Checks both places that show categories, as each could keep the old ones. Escape closes the
  // first list before the pointer goes to the menu bar.
  const expectOutlet = async (outlet: number) => {
    await header.getByRole('button', { name: 'All Categories' }).click();
    await expect(header.getByRole('listitem')).toHaveText(['Products', `Outlet ${outlet}`]);
    await page.keyboard.press('Escape');
    await menu.getByRole('button', { name: 'Products' }).hover();
    await expect(menu.locator('.list').getByRole('button')).toHaveText([`Lamps ${outlet}`]);
  };
  await expectOutlet(7);

  // A page of the same context shares its storage, so this tab starts signed in and its sign-out
  // concerns the first tab too.
  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByRole('button', { name: /^Account of Meera/ }).click();
  await other.getByRole('button', { name: 'Logout' }).click();

  await page.bringToFront();
  await expect(header.getByRole('button', { name: 'Login' })).toBeVisible();
  // The stored outlet 7 no longer counts after the sign-out: the categories must now be those of
  // outlet 1.
  await expectOutlet(1);
});

for (const name of ['elstoven', 'trelmont']) {
  test(`${name}: the words of the menu bar stand evenly, and no list that comes later moves them`, async ({ open }) => {
    const shop = await open(name, '/', (shop) => shop.delay('GET_ALLCATEGORIES', 3000));
    const bar = shop.page.getByRole('navigation', { name: 'Categories' });
    // Measures the words and not their boxes: the range encloses the first child node with visible
    // text, or the whole row if there is none. Padding and arrows therefore do not count.
    const words = () =>
      bar.locator('.entry > .list-row:not(.arrow)').evaluateAll((rows) =>
        rows.map((row) => {
          const text = document.createRange();
          text.selectNode([...row.childNodes].find(({ textContent }) => textContent?.trim()) ?? row);
          const { left, right } = text.getBoundingClientRect();
          return { left, right };
        }),
      );
    await expect(bar.getByRole('button', { name: 'Products' })).toBeVisible();
    const before = await words();
    // `slice(1)` shifts the list by one, so `at` is the neighbour on the left. Words at 10 to 50,
    // 70 to 120 and 140 to 180 give gaps of 20 and 20, a set of one value; rounding keeps
    // fractions of a pixel from counting as a difference.
    const gaps = before.slice(1).map(({ left }, at) => Math.round(left - before[at].right));
    expect(new Set(gaps).size, `gaps of ${gaps.join(', ')} pixels`).toBe(1);
    // Entries with `aria-expanded` appear when the delayed categories are in. Measuring before
    // that would compare the bar with itself.
    await expect(bar.locator('[aria-expanded]')).not.toHaveCount(0);
    expect(await words()).toEqual(before);
  });
}

test('the bar keeps its words at every width', async ({ open }) => {
  const { page, storage } = await open('kestrune');
  const header = page.getByRole('banner');
  // The first round is signed out and looks for 'Login'. Storing the customer and reloading at its
  // end prepares the second, which looks for the name.
  for (const who of ['Login', customer.UserName]) {
    for (const width of [320, 390, 700, 800, 1280]) {
      await page.setViewportSize({ width, height: 800 });
      for (const words of ['Cart', 'All Categories', who]) {
        await expect(header.getByText(words, { exact: true })).toBeInViewport({ ratio: 1 });
      }
    }
    await storage.set(customer);
    await page.reload();
  }
});

for (const { name, width } of [
  { name: 'vospery', width: 700 },
  { name: 'hestimor', width: 1280 },
]) {
  test(`${name}: the header covers nothing that has the focus, and its own controls move no page`, async ({ open }) => {
    const shop = await open(name, listing);
    const { page } = shop;
    await page.setViewportSize({ width, height: 600 });
    const header = page.getByRole('banner');
    // The fifth control of the grid that the keyboard can reach, far enough down for the page to
    // scroll to it.
    const link = page.locator('main .card-grid :is(a, button):not([tabindex="-1"])').nth(4);
    await expect(link).toBeVisible();
    await shop.rest();
    const top = () => link.evaluate((element) => element.getBoundingClientRect().top);

    // Brings the link to 5 pixels below the top of the window, where the header lies over it: from
    // a top of 400 the page scrolls by 395. It moves at once, so no running animation disturbs the
    // focus.
    await page.evaluate((by) => scrollBy({ top: by, behavior: 'instant' }), (await top()) - 5);
    await link.focus();
    const headerHeight = await header.evaluate((element: HTMLElement) => element.offsetHeight);
    // Focusing must move the link down to the lower edge of the header or further.
    await expect.poll(top).toBeGreaterThanOrEqual(headerHeight);

    await shop.rest(500);
    const scrolled = await page.evaluate(() => scrollY);
    // At 0 a jump to the top would go unnoticed, and the last comparison would say little.
    expect(scrolled).toBeGreaterThan(0);
    await header.getByRole('button', { name: 'Search' }).first().focus();
    // Moves the focus back one step and types there; neither that nor the focus before it may
    // shift the page.
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.type('foam');
    await shop.rest(500);
    expect(await page.evaluate(() => scrollY)).toBe(scrolled);
  });
}
