import type { Locator, Page } from '@playwright/test';

/** What keeps off keys and presses during a wait. After a moment it can be seen too. */
export const loaderOf = (page: Page): Locator => page.locator('app-loader > .cover').filter({ visible: true });
