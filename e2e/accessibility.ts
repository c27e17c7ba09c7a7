import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { root } from '../tools/run.mjs';

/** The browser reads it anew for every check: it takes half as long as the one with comments. */
const axeSource = readFileSync(join(root, 'node_modules/axe-core/axe.min.js'), 'utf8');

/** What breaks WCAG 2.2 AA on the page as it stands, as far as a program can tell: one text for each element. */
export async function accessibilityFaults(page: Page): Promise<string[]> {
  // letters that are still fading in have too little contrast
  await page.evaluate(() => {
    for (const animation of document.getAnimations())
      if (animation.playbackRate && animation.effect?.getComputedTiming().endTime !== Infinity) animation.finish();
  });
  // A control that happens to be scrolled half under the header, or under "Go to top", would count as too small to press.
  // A message may begin to fade out while the check runs.
  const steadied = await page.addStyleTag({
    content: `
      .header-bar { position: relative !important; }
      app-go-to-top { pointer-events: none !important; }
      .notice.fading { opacity: 1 !important; }`,
  });
  // else the builder puts its script into the frame of every video too, and waits a second for each that has not loaded
  const withoutFrames = Object.create(page, { frames: { value: () => [] } }) as Page;
  const { violations } = await new AxeBuilder({ page: withoutFrames, axeSource })
    // the other mode opens a second tab for every check, to reach into frames of other sites
    .setLegacyMode()
    .options({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      // experimental, so off unless named: whoever operates a control by voice says the words that it shows
      rules: { 'label-content-name-mismatch': { enabled: true } },
      resultTypes: ['violations'],
      iframes: false,
      preload: false,
    })
    .analyze();
  await steadied.evaluate((style: HTMLElement) => style.remove());
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ target, html, any, all, none }) => {
      const reasons = [...any, ...all, ...none].map(({ message }) => message).join('; ');
      const markup = html.replace(/ _ng(content|host)-[\w-]+=""/g, '').replace(/\s+/g, ' ');
      return `${id} at ${target.join(' ')}: ${reasons}\n${markup.slice(0, 200)}`.replaceAll('"', "'");
    }),
  );
}
