import { existsSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { root } from './run.mjs';

/** Something that is loaded late and that a visit often begins with: a component, and a shop's blocks for it. */
interface Place {
  /** The URLs, as after the "#" and without a query, whose first screen needs it. */
  at: RegExp;
  /** From `src/app`. The table of blocks is the `shops.ts` beside it. */
  component: string;
}

/** A journey fails when one of these pages opens with a script that its row does not lead to. */
const places: Record<string, Place> = {
  header: { at: /^(?!\/(checkout-new|zentrope)$)/, component: 'frame/header/two-header.component.ts' },
  home: { at: /^\/?$/, component: 'pages/home/home-two.component.ts' },
  listing: { at: /^\/productListing$/, component: 'pages/listing/product-listing.component.ts' },
  product: { at: /^\/product-details(\/|$)/, component: 'pages/product/product-details.component.ts' },
  cart: { at: /^\/cart$/, component: 'pages/cart/cart-page.component.ts' },
};

export interface FirstPlace {
  name: string;
  at: RegExp;
  /** The files that the app imports for it, from the project's root. */
  sources: string[];
}

/** The file that the table of blocks in a folder imports for this shop. */
async function blocksOf(folder: string, title: ShopTitle): Promise<string[]> {
  const file = join(root, folder, 'shops.ts');
  if (!existsSync(file)) return [];
  const exported = (await import(pathToFileURL(file).href)) as Record<string, Record<string, () => unknown>>;
  const table = Object.values(exported).find((value) => 'others' in value);
  const path = /import\(["'](.+?)["']\)/.exec(String(table?.[title] ?? table?.['others']))?.[1] ?? '';
  const source = [`${path}.ts`, `${path}/index.ts`].find((name) => existsSync(join(root, folder, name)));
  if (!source) throw new Error(`${folder}/shops.ts imports nothing for ${title}`);
  return [posix.join(folder, source)];
}

export async function firstPlacesOf(title: ShopTitle): Promise<FirstPlace[]> {
  return Promise.all(
    Object.entries(places).map(async ([name, { at, component }]) => {
      const source = `src/app/${component}`;
      return { name, at, sources: [source, ...(await blocksOf(dirname(source), title))] };
    }),
  );
}
