import type { Shop } from './shop.ts';

/** The URLs that the app goes to from now on, whether or not the shop has a page for them. */
export function destinations({ page }: Shop): string[] {
  const urls: string[] = [];
  page.on('framenavigated', () => urls.push(new URL(page.url()).hash.slice(1)));
  page.on('console', (message) => urls.push(...(/has no page (\S+)/.exec(message.text())?.slice(1) ?? [])));
  return urls;
}
