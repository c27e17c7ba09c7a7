/*
 * Feeds `countTests` sample endings from each runner and compares the counts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { countTests } from './test-counts.mjs';

test('reads the closing counts of every runner', () => {
  /** @type {[string, number, number][]} */
  const cases = [
    [' Test Files  1 failed | 3 passed (4)\n      Tests  2 failed | 11 passed | 1 skipped (14)\n', 11, 2],
    [' Test Files  4 passed (4)\n      Tests  14 passed (14)\n', 14, 0],
    ['ℹ tests 39\nℹ pass 38\nℹ fail 1\n', 38, 1],
    ['  1 failed\n    [wide] › cart 3 failed\n  1 flaky\n  2 skipped\n  26 passed (14.2s)\n', 27, 1],
    ['  120 passed (1.2m)\n', 120, 0],
    ['no such file\n', 0, 0],
  ];
  // In the fourth case 26 passed and 1 flaky make 27, and the title `cart 3 failed` must not count
  // as a total.
  for (const [output, passed, failed] of cases) assert.deepEqual(countTests(output), { passed, failed }, output);
});
