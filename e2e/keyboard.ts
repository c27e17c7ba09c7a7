import { expect, type Locator } from '@playwright/test';

/** Goes there as someone without a mouse does. */
export async function tabTo(goal: Locator): Promise<void> {
  await expect(goal).toBeVisible();
  for (let steps = 0; steps < 60; steps++) {
    await goal.page().keyboard.press('Tab');
    if (await goal.evaluate((element) => element === document.activeElement)) return;
  }
  throw new Error(`The Tab key does not reach ${String(goal)}`);
}
