import { test, type Page } from '@playwright/test';

/**
 * The first, second or nth of several quick presses on one spot, on whatever lies there by then. A browser counts the
 * double clicks of a mouse itself, but not those that are made up; `locator.click()` is always a single one.
 */
export async function press(page: Page, [x, y]: readonly [x: number, y: number], nth = 1): Promise<void> {
  if (test.info().project.use.hasTouch) return page.touchscreen.tap(x, y);
  await page.mouse.move(x, y);
  await page.mouse.down({ clickCount: nth });
  await page.mouse.up({ clickCount: nth });
}
