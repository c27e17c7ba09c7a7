import type { Shop } from './shop.ts';

/** The URLs that the app goes to from now on. */
export function destinations({ page }: Shop): string[] {
  const urls: string[] = [];
  page.on('framenavigated', () => urls.push(new URL(page.url()).hash.slice(1)));
  return urls;
}
