import { existsSync } from 'node:fs';
import { dirname, join, posix } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ShopTitle } from '../../src/app/core/shop/shop-settings.ts';
import { hasTrait } from '../../src/app/core/shop/traits.ts';
import { root } from '../run.mjs';

/** A lazily loaded part of the pages that visits often begin with: a component, and the shop's blocks for it. */
interface Place {
  /** The URLs, as after the "#" and without a query, whose first screen needs it. */
  at?: RegExp;
  /** From `src/app`. Its table of blocks, if it has one, is the `shops.ts` beside it. */
  component: string;
  /** The shops that have it; without this, all. */
  shops?: (title: ShopTitle) => boolean;
}

const framed = /^(?!\/(checkout-new|zentrope)$)/;
const hasBar = (title: ShopTitle) => hasTrait(title, 'navigationBar');
/** Whether the shop's `orgId` is a role in `rolesByHome.food`. */
const hasFoodHome = (title: ShopTitle) => hasBar(title) || title === 'Ostrevy';

/** A journey fails when one of these pages of Salvinth or Moribel opens with a script that its rows do not lead to. */
const places: Record<string, Place> = {
  bar: { at: framed, component: 'frame/navigation-bar/header.component.ts', shops: hasBar },
  header: { at: framed, component: 'frame/header/two-header.component.ts', shops: (title) => !hasBar(title) },
  food: { at: /^\/$/, component: 'pages/food-home/home.component.ts', shops: hasFoodHome },
  home: { at: /^\/$/, component: 'pages/home/home-two.component.ts', shops: (title) => !hasFoodHome(title) },
  listing: { at: /^\/productListing$/, component: 'pages/listing/product-listing.component.ts' },
  list: { at: /^\/product$/, component: 'pages/simple-list/product-list.component.ts' },
  product: { at: /^\/product-details(\/|$)/, component: 'pages/product/product-details.component.ts' },
  cart: { at: /^\/cart$/, component: 'pages/cart/cart-page.component.ts' },
  // on no first screen; with this row, what it shares with a page goes into a file without the rest of that page
  footer: { component: 'frame/footer/latest-products/trombey-footer.component.ts' },
};

/** Deferred blocks that are on screen as soon as some of these places are drawn. */
export const drawnNext = ['src/app/frame/menu/menu.component.ts'];

export interface FirstPlace {
  name: string;
  at?: RegExp;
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
  const own = Object.entries(places).filter(([, { shops }]) => shops?.(title) ?? true);
  return Promise.all(
    own.map(async ([name, { at, component }]) => {
      const source = `src/app/${component}`;
      return { name, at, sources: [source, ...(await blocksOf(dirname(source), title))] };
    }),
  );
}
