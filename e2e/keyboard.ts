import { expect, type Locator } from '@playwright/test';
import { loaderOf } from './loader.ts';

/** Goes there as someone without a mouse does. */
export async function tabTo(goal: Locator): Promise<void> {
  await expect(goal).toBeVisible();
  for (let steps = 0; steps < 60; steps++) {
    await goal.page().keyboard.press('Tab');
    if (await goal.evaluate((element) => element === document.activeElement)) return;
  }
  throw new Error(`The Tab key does not reach ${String(goal)}`);
}

/** Presses Enter on a control, and goes there first unless the focus has come back to it. */
export async function press(control: Locator): Promise<void> {
  const page = control.page();
  await expect(control).toBeVisible();
  // the loader holds the focus as long as it covers the page
  await expect(loaderOf(page)).toBeHidden();
  if (!(await control.evaluate((element) => element === document.activeElement))) await tabTo(control);
  await page.keyboard.press('Enter');
}
