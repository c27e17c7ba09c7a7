/**
 * Reads how many tests passed and failed from what a runner printed at its end:
 * Vitest, the runner of Node.js, or Playwright.
 * @param {string} output
 */
export function countTests(output) {
  const vitest = /^\s*Tests\s+(.*\d.*)$/m.exec(output)?.[1];
  const summary = vitest ?? output;
  /** @param {RegExp[]} forms */
  const last = (...forms) => {
    for (const form of forms) {
      const found = [...summary.matchAll(form)].at(-1)?.[1];
      if (found) return Number(found);
    }
    return 0;
  };
  return vitest
    ? { passed: last(/(\d+) passed/g), failed: last(/(\d+) failed/g) }
    : {
        passed: last(/^[#ℹ] pass (\d+)$/gm, /^\s*(\d+) passed(?: \([\d.]+m?s?\))?$/gm) + last(/^\s*(\d+) flaky$/gm),
        failed: last(/^[#ℹ] fail (\d+)$/gm, /^\s*(\d+) failed$/gm),
      };
}
