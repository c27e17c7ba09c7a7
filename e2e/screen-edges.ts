import { expect, type Shop } from './shop.ts';

/** What the clock, the notch and the home line of a phone cover of its screen, in pixels. */
const covered = {
  upright: { top: 47, bottom: 34, left: 0, right: 0 },
  sideways: { top: 0, bottom: 21, left: 47, right: 47 },
  'above buttons': { top: 24, bottom: 48, left: 0, right: 0 },
  'beside buttons': { top: 24, bottom: 0, left: 40, right: 48 },
};

const [upright, sideways] = [
  { width: 390, height: 844 },
  { width: 844, height: 390 },
];
const sizes = { upright, sideways, 'above buttons': upright, 'beside buttons': sideways };

/** Shows the shop over the whole screen of a phone, as its app does. */
export async function holdPhone({ page }: Shop, held: keyof typeof sizes): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: covered[held] });
  await page.setViewportSize(sizes[held]);
}

/** Nothing that can be seen or pressed now lies where the phone covers the screen. */
export async function expectNothingCovered({ page }: Shop, what: string): Promise<void> {
  const held = (page.viewportSize()?.width ?? 0) > sizes.upright.width ? 'sideways' : 'upright';
  const found = () =>
    page.evaluate(({ top, bottom, left, right }) => {
      const strips = [
        new DOMRect(0, 0, innerWidth, top),
        new DOMRect(0, innerHeight - bottom, innerWidth, bottom),
        new DOMRect(0, 0, left, innerHeight),
        new DOMRect(innerWidth - right, 0, right, innerHeight),
      ];
      const elements = new Set<string>();
      for (const strip of strips) {
        for (let x = strip.left + 3; x < strip.right; x += 8) {
          for (let y = strip.top + 3; y < strip.bottom; y += 8) {
            const element = document.elementFromPoint(x, y);
            // the empty page, and a dialog's edge or backdrop
            if (element && !element.matches('html, body, dialog')) elements.add(element.outerHTML.slice(0, 100));
          }
        }
      }
      return [...elements];
    }, covered[held]);
  await expect.configure({ soft: true }).poll(found, what).toEqual([]);
}
