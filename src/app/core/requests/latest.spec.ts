/*
 * Sends overlapping requests through one `Latest` and checks that outdated ones resolve with
 * undefined, even when they fail.
 */
import { Latest } from './latest';

it('answers the newest request only, in whatever order replies and failures arrive', async () => {
  const latest = new Latest();
  const slow = latest.of(new Promise((resolve) => setTimeout(() => resolve('old'), 5)));
  const failed = latest.of(Promise.reject(new Error('old')));
  const newest = latest.of(Promise.resolve('new'));
  expect(await Promise.all([slow, failed, newest])).toEqual([undefined, undefined, 'new']);
  // `void()` outdates this request although its promise succeeds; the one after it is the newest
  // again, so its failure is thrown.
  const pending = latest.of(Promise.resolve('voided'));
  latest.void();
  expect(await pending).toBeUndefined();
  await expect(latest.of(Promise.reject(new Error('told')))).rejects.toThrow('told');
});
