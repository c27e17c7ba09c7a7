import type { Shop } from './shop.ts';

/** As on a busy phone: the parts of the first page that are drawn after the first screen come late. */
export function slowFrames({ page }: Shop): Promise<unknown> {
  return page.addInitScript(() => {
    const frame = window.requestAnimationFrame.bind(window);
    window.requestAnimationFrame = (draw) => window.setTimeout(() => frame(draw), 400);
  });
}
