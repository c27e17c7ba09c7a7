import { expect, test, type Shop } from '../../shop.ts';

const allProducts = `/productListing?type=combine${'&terms='.repeat(13)}`;

/** What came after iOS 16.4 or Chrome 111, by the object that holds it. */
const tooNew = {
  window: 'requestIdleCallback cancelIdleCallback scheduler navigation Iterator CloseWatcher Temporal cookieStore',
  URL: 'canParse parse',
  'URLSearchParams.prototype': 'size',
  AbortSignal: 'any',
  Object: 'groupBy',
  Map: 'groupBy',
  Array: 'fromAsync',
  Promise: 'withResolvers try',
  RegExp: 'escape',
  Response: 'json',
  Uint8Array: 'fromBase64 fromHex',
  'Uint8Array.prototype': 'toBase64 toHex',
  'Set.prototype': 'union intersection difference symmetricDifference isSubsetOf isSupersetOf isDisjointFrom',
  'Document.prototype': 'startViewTransition',
  'Element.prototype': 'checkVisibility setHTMLUnsafe getHTML moveBefore',
  'HTMLElement.prototype': 'popover showPopover hidePopover togglePopover',
  'HTMLDialogElement.prototype': 'closedBy requestClose',
};

/** Colours of style sheets and of the styles in scripts. A declaration that has them is dropped there. */
const tooNewColours = /\b(color-mix|oklab|oklch)\b/g;

/** Takes those away before the app starts. Selectors that such a browser does not know throw, as they do there. */
async function makeOld({ page }: Shop): Promise<void> {
  await page.route(/\.(css|js)$/, async (route) => {
    const response = await route.fetch({
      url: route
        .request()
        .url()
        .replace(/[^/:]+\.localhost/, 'localhost'),
    });
    await route.fulfill({ response, body: (await response.text()).replace(tooNewColours, 'unknown') });
  });
  await page.addInitScript((tooNew) => {
    for (const [path, names] of Object.entries(tooNew)) {
      let holder: object = window;
      for (const name of path.split('.')) holder = Reflect.get(holder, name) as object;
      for (const name of names.split(' ')) Reflect.deleteProperty(holder, name);
    }
    const matches: (selector: string) => boolean = Reflect.get(Element.prototype, 'matches');
    Reflect.set(Element.prototype, 'matches', function (this: Element, selector: string) {
      if (/:(popover-open|open|user-invalid|user-valid)\b/.test(selector))
        throw new SyntaxError(`'${selector}' is not a valid selector.`);
      return matches.call(this, selector);
    });
  }, tooNew);
}

test('an old browser shows logo and banner, and sells @both', async ({ open }) => {
  const shop = await open('zorvik', '/', makeOld);
  const { page } = shop;
  await expect(page.locator('app-banner img').first()).toBeVisible();
  await expect(page.locator('app-two-header img:visible').first()).toHaveAttribute('src', /pictures\//);
  expect(await page.evaluate(() => 'canParse' in URL || 'showPopover' in document.body)).toBe(false);

  await shop.go(allProducts);
  const add = page.getByRole('button', { name: /Add to Cart/i });
  // axe looks at these buttons too, but not at what the pointer does to them
  await add.first().hover();
  await expect(add.first()).toHaveCSS('color', 'rgb(255, 255, 255)');
  await expect(add.first()).toHaveCSS('background-color', /^rgb\(/);
  await add.first().click();
  await expect.poll(() => shop.storage.record('cart')).toHaveLength(1);

  await shop.storage.set({ max_cart_qty: '1' });
  await add.last().click();
  await expect(page.getByText('Maximum allowed quantity is 1 only').first()).toBeInViewport();
});

test('an old browser shows the whole name of a product under the pointer', async ({ open }) => {
  const { page } = await open('yarrowin', allProducts, makeOld);
  const name = page.locator('app-card-name').first();
  // This browser still hides a closed pop-over by its own styles; an old one does not know the attribute.
  await name.waitFor();
  await page.addStyleTag({ content: '[popover] { display: block }' });
  await expect(page.getByRole('tooltip')).toHaveCount(0);
  await name.hover();
  await expect(name.getByRole('tooltip')).toBeInViewport();
  await page.mouse.move(0, 0);
  await expect(page.getByRole('tooltip')).toHaveCount(0);
});
