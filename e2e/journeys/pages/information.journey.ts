/*
 * Runs the information pages of several shops in a browser: FAQ, contact and feedback forms, size
 * charts, videos, and pages built from served markup. Each test opens a shop at a path, acts on
 * the page, and then checks what is shown and, for the forms, what was sent. Replies are swapped
 * with answer, fail or delay, and restore brings back the usual one before a retry. The recorded
 * requests pile up during a test, refused ones included, so indexes and counts into them depend on
 * the order of the steps.
 */
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

/**
 * Each argument becomes one record, so two arguments give a result.data of length two.
 */
const served = (...data: object[]) => ({ success: 1, status_code: 200, result: { data } });
/**
 * The type stays image/png whatever the name, and the content is the same filler byte throughout.
 * 'bead.bmp' and 'bead.png' therefore differ by name alone, and the refusal of the first rests on
 * its ending.
 */
const png = (name: string, size = 40) => ({ name, mimeType: 'image/png', buffer: Buffer.alloc(size, 1) });

/**
 * Activates a button by keyboard, as press focuses it and sends Enter. Taking the first match
 * avoids Playwright's error when several buttons share the name.
 */
async function press({ page }: Shop, name: string): Promise<void> {
  await page.getByRole('button', { name, exact: true }).first().press('Enter');
}

test('Kestrune: a search of the FAQ, and answers that open one by one', async ({ open }) => {
  const { page } = await open('kestrune', '/FAQs');
  const questions = page.locator('app-faq-question button');
  await expect(questions).toHaveCount(5);
  // The odd capitals show that the search ignores case: 'HOW do' still finds both questions that
  // begin with 'How do'.
  await page.getByLabel('Search the questions').pressSequentially('HOW do');
  await page.keyboard.press('Enter');
  await expect(questions).toHaveText(['How do I follow my order?', 'How do I return something?']);
  const answers = page.locator('app-faq-question p');
  await expect(answers.first()).toBeHidden();
  // all() does not wait for the list to settle, so it relies on the text check above having seen
  // the filtered questions.
  for (const question of await questions.all()) {
    await tabTo(question);
    await page.keyboard.press('Enter');
  }
  await expect(answers.first()).toBeVisible();
  // Focus is still on the last question, so this Enter closes that answer and must leave the first
  // one open.
  await page.keyboard.press('Enter');
  await expect(answers.last()).toBeHidden();
  await expect(answers.first()).toBeVisible();
});

test('Kestrune: a query about an order of page 2, and a general one @both', async ({ open }) => {
  const shop = await open('kestrune', '/contact-us');
  const { page } = shop;
  const dialog = page.getByRole('dialog', { name: 'Write Query' });
  const text = dialog.getByRole('textbox');
  // Reads the record afresh at each call, so a later call also sees the requests made since.
  const sent = () => shop.requests('CREATE_CONTACT_US').map(({ payload }) => payload?.['create_contactus']);

  await press(shop, 'Other Issues');
  await text.fill('Do you deliver on Sundays?');
  await press(shop, 'Submit Query');
  await expect(text).toHaveValue('Do you deliver on Sundays?');
  await dialog.getByRole('link', { name: 'LOG IN' }).press('Enter');
  await signInByPassword(shop, 'customer@example.com');
  await expect(page).toHaveURL(/contact-us$/);
  await expect(text).toHaveValue('Do you deliver on Sundays?');
  // Signing in brings the text back but does not send it; the customer has to submit again.
  expect(sent()).toEqual([]);
  await press(shop, 'Submit Query');
  await expect(dialog).toBeHidden();

  await press(shop, 'Order Related Queries');
  const rows = page.locator('app-query-orders tbody tr');
  await expect(page.getByRole('button', { name: 'Page 2' })).toBeVisible();
  await press(shop, 'Next »');
  // Waiting for the mark on page 2 matters because textContent reads once: without it the id could
  // come from a row of page 1.
  await expect(page.getByRole('button', { name: 'Page 2' })).toHaveAttribute('aria-current', 'page');
  const id = Number(await rows.last().locator('th').textContent());
  // A text such as '₹450' gives 450. A missing text or a thousands separator would give NaN and
  // fail the comparison below.
  const total = Number((await rows.last().getByText('₹').textContent())?.replace('₹', ''));
  await rows.last().getByRole('button', { name: 'Write query' }).press('Enter');
  await expect(text).toBeFocused();
  // Blanks alone count as no query. Nothing goes out for them, which the count of three further
  // down confirms.
  await text.fill('    ');
  await press(shop, 'Submit Query');
  await expect(dialog.getByText('Please enter the queries.')).toBeVisible();
  await text.fill('The lid was loose. ');
  await shop.fail('CREATE_CONTACT_US');
  await press(shop, 'Submit Query');
  await expect(dialog.getByText('Something bad happened. Please try again!')).toBeVisible();
  await shop.expectAccessible();

  shop.restore('CREATE_CONTACT_US');
  // The slow reply keeps the first submission under way while the next Enter arrives, so a second
  // send would show up.
  await shop.delay('CREATE_CONTACT_US', 300);
  await press(shop, 'Submit Query');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Query send Successfully')).toBeVisible();
  await expect(dialog).toBeHidden();
  // The three are the general query, the refused order query and its repetition. A doubled
  // submission would make four.
  expect(sent()).toHaveLength(3);
  expect(sent()[2]).toMatchObject({
    order_id: id,
    order_summary: { order_total_amount: total },
    customer_email: 'customer@example.com',
    queries: 'The lid was loose. ',
  });

  await press(shop, 'Other Issues');
  await expect(text).toHaveValue('');
  await text.fill('Why');
  await press(shop, 'Submit Query');
  await expect(dialog).toBeHidden();
  // Index 3 is the general query sent after one about an order. No key beginning with 'order' may
  // linger from the earlier dialog.
  expect(Object.keys(sent()[3] as object).filter((key) => key.startsWith('order'))).toEqual([]);
  await expect(rows).toHaveCount(0);

  // A 403 is taken as the end of the session and gets a message of its own instead of the general
  // one.
  await shop.fail('CREATE_CONTACT_US', 403, { statusCode: 403 });
  await press(shop, 'Other Issues');
  await text.fill('Why');
  await press(shop, 'Submit Query');
  await expect(page.getByText('Session Time Out! Please login Again')).toBeVisible();
});

test('Dunmerrow: feedback with a picture; a refusal gives no thanks', async ({ open }) => {
  const shop = await open('dunmerrow', '/contact-us');
  const { page } = shop;
  const thanks = page.getByRole('dialog', { name: 'Thank you for your valuable feedback' });
  const picker = page.getByLabel('Feedback Image');
  // Looks at the latest feedback alone, and is undefined before the first, so each check has to
  // follow its own submission.
  const sent = () => shop.requests('FEEDBACK_CREATE').at(-1)?.payload?.['create_feedback'];
  // Needed three times, because both Clear and a successful submission empty the form. The address
  // 'asha' has no @ and is accepted all the same.
  const fill = async () => {
    await page.getByLabel('Name :').fill('Asha');
    await page.getByLabel('Email Address :').fill('asha');
    await page.getByLabel('Contact Number :').fill('9876543210');
    await page.getByLabel('Feedback :').fill('A fine wire.');
  };
  await page.getByRole('link', { name: 'form form' }).press('Enter');
  await fill();
  await picker.setInputFiles(png('bead.bmp'));
  await expect(page.getByText('bead.bmp')).toBeVisible();
  await press(shop, 'Send Feedback');
  await expect(page.getByText('invalid file type.')).toBeVisible();
  await press(shop, 'Clear');
  await expect(page.getByText(/bead.bmp|invalid file type/)).toHaveCount(0);
  await expect(page.getByText('Please enter the name.')).toBeVisible();

  await fill();
  await picker.setInputFiles(png('bead.png'));
  // The refusal sits in the body as success 0. The form keeps its entries, so the next submission
  // needs no new filling.
  await shop.answer('FEEDBACK_CREATE', { success: 0 });
  await press(shop, 'Send Feedback');
  await expect(page.getByText('Something bad happened', { exact: true })).toBeVisible();
  await expect(thanks).toBeHidden();

  shop.restore('FEEDBACK_CREATE');
  await press(shop, 'Send Feedback');
  await expect(thanks).toBeVisible();
  // The feedback carries the address of the picture, not its bytes.
  expect(sent()).toMatchObject({ customer_name: 'Asha', imageFile: expect.stringMatching(/^http.*bead\.png$/) });
  await shop.expectAccessible();
  await page.keyboard.press('Escape');
  await expect(thanks).toBeHidden();
  await expect(page.getByText(/bead.png|Please enter/)).toHaveCount(0);

  await fill();
  await press(shop, 'Send Feedback');
  await expect(thanks).toBeVisible();
  // The picture of the previous feedback must not travel with the next one.
  expect(sent()).not.toHaveProperty('imageFile');
  expect(shop.requests('UPLOAD_MASK_IMAGE').at(-1)?.text ?? '').not.toContain('bead');
});

test("Salvinth's size charts show, and Kestrune's videos after one reload", async ({ open }) => {
  const salvinth = await open('salvinth', '/sizechart');
  const charts = salvinth.page.getByRole('img', { name: /^Sizes of/ });
  await expect(charts).toHaveCount(3);
  // An image that failed to load has a natural width of 0, so this proves that the file arrived,
  // not just the element.
  await expect(charts.first()).toHaveJSProperty('naturalWidth', 600);

  const shop = await open('kestrune', '/services');
  const { page } = shop;
  await expect(page.getByRole('heading', { name: 'Whole Sale' })).toBeVisible();
  // Moving between hash routes fires no load event, so the counter rises on a real reload alone.
  let loads = 0;
  page.on('load', () => loads++);
  await shop.go('/doct_talk');
  await expect.poll(() => loads).toBe(1);
  await expect(page.locator('video')).toHaveCount(3);
  await expect(page.getByText('Dr. Farid Khan on sun care')).toBeVisible();
  expect(await shop.storage.text('foo')).toBeNull();

  // a storage that refuses the mark must not send the page round in circles
  await shop.go('/services');
  await expect(page.locator('video')).toHaveCount(0);
  // Replacing the method on the prototype makes both local and session storage throw. It lasts
  // until the next real load, and the count staying at 1 shows that none happened.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
  });
  await shop.go('/doct_talk');
  await expect(page.locator('video')).toHaveCount(3);
  expect(loads).toBe(1);
});

test('served markup keeps its styles, runs no script and leaves the rest of the page alone', async ({ open }) => {
  const content = `<style>p, h1 { font-style: italic } @media (min-width: 1px) { .own, header { letter-spacing: 3px } }</style>
    <style>i, h1, [title=")"] { font-style: italic } @scope (h1) { font-style: italic } p { body:has(&) h1 { font-style: italic } }</style>
    <style>@supports (content: "{") { i { content: ") or (color: red) {} h1 { font-style: italic } " } }</style>
    <a href="#end">To the end</a><form><button name="sent">Join</button></form><label for="ours">Tick</label>
    <p class="own" style="color: rgb(0, 0, 128)" onclick="document.title = 'ran'">Our words</p>
    <script>document.title = 'ran'</script><img src="data:," onerror="document.title = 'ran'">
    <iframe src="https://elsewhere.example/"></iframe><div style="position: fixed; inset: 0; z-index: 99999"></div>
    <p id="end" style="margin-top: 200vh">The end</p>`;
  const shop = await open('tovrin', '/about-us', (shop) =>
    shop.answer('GET_ABOUT_US', served({ content }, { content: 'A second record' })),
  );
  const { page } = shop;
  const words = page.getByText('Our words');
  await expect(words).toHaveCSS('color', 'rgb(0, 0, 128)');
  await expect(words).toHaveCSS('font-style', 'italic');
  await expect(words).toHaveCSS('letter-spacing', '3px');
  // The event goes straight to the element, whatever may lie over it.
  await words.dispatchEvent('click');
  const heading = page.getByRole('heading', { name: 'WELCOME TO Tovrin' });
  await expect(heading).toHaveCSS('font-style', 'normal');
  // A real click fails in Playwright if another element would receive it, so this shows that the
  // served full-page div does not cover the heading.
  await heading.click();
  await expect(page.locator('main iframe')).toHaveCount(0);
  await expect(page.getByText('A second record')).toHaveCount(0);
  await expect(page).not.toHaveTitle('ran');
  // the page's policy would have stopped them, too
  await shop.expectError(/inline event handler/);

  const url = page.url();
  // The served label points at the id 'ours'. With a checkbox of that id placed in the page
  // itself, a click on the label must not reach it.
  await heading.evaluate((own) => own.insertAdjacentHTML('afterend', '<input id="ours" type="checkbox">'));
  await page.getByText('Tick', { exact: true }).dispatchEvent('click');
  await expect(page.locator('#ours')).not.toBeChecked();
  // Neither the form nor the '#end' link may change the address. Routes live in the hash, so
  // following '#end' plainly would replace the route; the page has to scroll instead.
  await press(shop, 'Join');
  await page.getByRole('link', { name: 'To the end' }).press('Enter');
  await expect(page.getByText('The end', { exact: true })).toBeInViewport();
  expect(page.url()).toBe(url);

  await shop.fail('GET_CANCELLATIONPOLICY', 500);
  await shop.go('/cancellation-policy');
  await shop.rest();
  await expect(page.locator('#cancellation-content')).toContainText('An order cannot be cancelled');
  await shop.fail('GET_ALL_BLOG', 403, { statusCode: 403 });
  await shop.go('/blogs');
  await expect(page).toHaveURL(/login-new/);
});

test('links of served markup open the app here and everything else in a window of its own', async ({ open }) => {
  // These addresses lead elsewhere without looking like it: browsers read the backslash as a
  // slash, URL parsing drops the tab and the line feed, the drawing uses xlink:href, and the
  // form's address lacks its slashes.
  const content = `<p><a href="/\\elsewhere.example">Backslash</a> <a href="&#9;/&#10;/elsewhere.example">Blanks</a></p>
    <svg width="90" height="30"><a xlink:href="//elsewhere.example"><text y="20">Drawing</text></a></svg>
    <form action="https:elsewhere.example"><input aria-label="Name"><input type=" PassWord " aria-label="Secret"><button>Send</button></form>
    <p><a href="/blogs">Blog</a></p>`;
  const shop = await open('tovrin', '/about-us', async (shop) => {
    // Routing on the context rather than the page also covers the windows that the links open.
    await shop.page.context().route(/elsewhere/, (route) => route.fulfill({ contentType: 'text/html', body: 'Else' }));
    await shop.answer('GET_ABOUT_US', served({ content }));
  });
  const { page } = shop;
  const box = page.locator('#aboutus-content');
  // With blanks around it, ' PassWord ' is no valid input type, and a browser would show the field
  // as a plain textbox. A count of one means that it no longer appears as such.
  await expect(box.getByRole('textbox')).toHaveCount(1);
  for (const name of ['Backslash', 'Blanks', 'Drawing', 'Send']) {
    // Listening has to begin before the click, or a fast popup could be missed.
    const opening = page.waitForEvent('popup');
    await box.getByText(name, { exact: true }).click();
    const opened = await opening;
    await opened.waitForURL(/^https?:\/\/elsewhere\.example\//);
    // A null opener means that the new window has no handle on the shop's page.
    expect(await opened.evaluate(() => window.opener as unknown)).toBeNull();
    await opened.close();
  }
  await box.getByRole('link', { name: 'Blog' }).click();
  await expect(page).toHaveURL(`${shop.origin}/#/blogs`);
});
