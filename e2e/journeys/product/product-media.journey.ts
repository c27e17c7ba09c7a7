/*
 * Checks how product pages show videos and pictures, and where the focus lands when a player opens
 * or closes. `play` starts a video and waits until its clock has moved, while `paused` reads the
 * state once, so a test first lets a video run and then asks whether another press has stopped it.
 * Further tests turn to links that must not become a player, to buttons pressed on pages opened
 * with `slowFrames`, and to the lens over a picture.
 */
import type { Locator } from '@playwright/test';
import { tabTo } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';
import { slowFrames } from '../../slow-frames.ts';

async function play(video: Locator): Promise<void> {
  await video.press('Space');
  // An address ending in `#t=0.5` sets the clock to half a second before anything plays, so
  // passing 0.6 takes real playing. Polling gives the video time to load.
  await expect.poll(() => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(0.6);
}

const paused = (video: Locator) => video.evaluate((element: HTMLVideoElement) => element.paused);

test('Gorvella plays a video at its player and one of its own, with the keyboard alone', async ({ open }) => {
  const shop = await open('gorvella', '/product-details/1007');
  const { page } = shop;
  const slide = page.getByRole('button', { name: 'Video in English' });
  await tabTo(page.getByRole('button', { name: 'Product video' }));
  await page.keyboard.press('Enter');
  const own = page.locator('app-video-block video');
  await expect(own).toBeFocused();
  await play(own);

  await slide.press('Enter');
  const dialog = page.getByRole('dialog', { name: 'Quendar Flour Instruction Video' });
  await play(dialog.frameLocator('iframe').locator('video'));
  // `play` has already waited for the dialog's video to run, so by now the page's own one must
  // have stopped.
  expect(await paused(own)).toBe(true);
  await shop.expectAccessible();
  await dialog.getByRole('button', { name: 'Close' }).last().press('Enter');
  // The frame has to leave the document, as a frame that is merely hidden can go on playing.
  await expect(page.locator('dialog iframe')).toHaveCount(0);
  await expect(slide).toBeFocused();

  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole('button', { name: 'Video 2' }).press('Enter');
  await expect(own).toHaveAttribute('src', /in-use\.mp4$/);
  await play(own);
});

test('a video that no listed player shows gets no slide', async ({ open }) => {
  const links = [
    'javascript:alert(1)',
    'https://elsewhere.example/embed/a',
    'http://127.0.0.1:9518/embedded/video/b?x',
  ];
  const product = { id: 1, name: 'Flour', product_type: 'Simple', videos: links.map((link) => ({ link })) };
  const { page } = await open('gorvella', '/product-details/1', (shop) =>
    shop.answer('PRODUCT_DETAILS', { success: 1, status_code: 200, result: { data: [product] } }),
  );
  // Of the three links only the last gives a frame, with its `?x` cut off. A second frame would
  // fail here too, because the locator must match exactly one element.
  await expect(page.locator('app-gallery iframe')).toHaveAttribute('src', 'http://127.0.0.1:9518/embedded/video/b');
  await expect(page.getByRole('img', { name: 'Flour' })).toHaveAttribute('src', /No_Image/);
});

test("Yarrowin's dialog stops at a press beside the video, and opens on the first one again", async ({ open }) => {
  const { page } = await open('yarrowin', '/product-details/1005');
  const dialog = page.getByRole('dialog', { name: 'Enamel Camping Mug - Video' });
  const video = dialog.locator('video');
  await page.getByRole('button', { name: 'Product video' }).click();
  await dialog.getByRole('button', { name: 'Video 2' }).click();
  await expect(video).toHaveAttribute('src', /in-use\.mp4#t=0\.5$/);
  await play(video);
  // The heading lies inside the dialog but outside the player, so the press does not reach the
  // video itself.
  await dialog.getByRole('heading').click();
  expect(await paused(video)).toBe(true);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Product video' }).click();
  await expect(video).toHaveAttribute('src', /unpacking\.mp4/);
});

test('what lies further down the page opens, however early it is asked for', async ({ open }) => {
  const yarrowin = await open('yarrowin', '/product-details/1005', slowFrames);
  await yarrowin.page.getByRole('button', { name: 'Product video' }).click();
  await expect(yarrowin.page.getByRole('dialog', { name: 'Enamel Camping Mug - Video' })).toBeVisible();

  const { page } = await open('marvoltcosmetics', '/product-details/1001', slowFrames);
  await page.getByRole('button', { name: /customer reviews/ }).click();
  await expect(page.getByRole('tab', { name: 'Reviews', selected: true })).toBeFocused();
  // Focus alone does not prove that the page has scrolled to the tab.
  await expect(page.getByRole('tab', { name: 'Reviews' })).toBeInViewport();
});

test("Kestrune's second picture comes under the lens, and the crumb leads to the brand", async ({ open }) => {
  const { page } = await open('kestrune', '/product-details/1002');
  const zoom = page.locator('app-zoom');
  await zoom.hover();
  await expect(zoom.locator('.lens')).toHaveCount(0);
  await page.getByRole('button', { name: 'Picture 2' }).click();
  // The click took the pointer away to the button, so the picture has to be hovered afresh.
  await zoom.hover();
  await expect(zoom.locator('.lens img')).toHaveAttribute('src', /1002-b\.svg$/);
  await page.getByRole('navigation', { name: 'Breadcrumb' }).getByRole('button', { name: 'Yorrik Labs' }).click();
  // The address carries thirteen `terms`: the brand first, then twelve empty ones.
  await expect(page).toHaveURL(/productListing\?terms=Yorrik%20Labs(&terms=){12}&type=combine$/);
});
