/*
 * Opens the app on its home page, checks that nothing is covered at the screen's edges, and
 * expects one press of back to end it.
 */
import { test } from '../../phone-app.ts';
import { expectNothingCovered } from '../../screen-edges.ts';
import { expect } from '../../shop.ts';

test('the app opens its home page below the clock, and the back button ends it there @production', async ({
  openApp,
}) => {
  const app = await openApp('wendalis');
  await expect(app.page.getByRole('heading', { level: 1 })).toBeAttached();
  await app.rest();
  await expectNothingCovered(app, 'home page');
  // a video's player goes on inside its frame: that is no page to go back to
  await app.page.evaluate(() => {
    const frame = document.body.appendChild(document.createElement('iframe'));
    frame.title = 'Video';
    // Each step can add an entry to the history that the frame shares with the page, so history
    // length alone would mislead.
    for (const step of ['#1', '#2']) if (frame.contentWindow) frame.contentWindow.location.hash = step;
  });
  await app.pressBack();
  await expect.poll(() => app.hasExited).toBe(true);
  expect(app.outside).toEqual([]);
});
