import { test } from '../../phone-app.ts';
import { expect } from '../../shop.ts';

test('the app opens its home page, and the back button ends it there @production', async ({ openApp }) => {
  const app = await openApp('wendalis');
  await expect(app.page.getByRole('heading', { level: 1 })).toBeAttached();
  await app.rest();
  await app.pressBack();
  await expect.poll(() => app.hasExited).toBe(true);
  expect(app.outside).toEqual([]);
});
