import { Type, inject } from '@angular/core';
import { ResolveFn } from '@angular/router';
import { ShopTitle } from './shop-settings';
import { Store } from './store';

export type Blocks = readonly Type<unknown>[];

/** A page with several places for blocks names a `Layout` of its own. */
export type BlocksLoader<Layout = Blocks> = () => Promise<{ blocks: Layout }>;

/** What each shop sees on a page: its own list of blocks, or that of all the others. */
export type ShopBlocks<Layout = Blocks> = Partial<Record<ShopTitle, BlocksLoader<Layout>>> & {
  others: BlocksLoader<Layout>;
};

/** Loads this shop's blocks, and no other's, before the page opens. */
export function blocksFor<Layout>(shops: ShopBlocks<Layout>): ResolveFn<Layout> {
  return async () => (await (shops[inject(Store).title] ?? shops.others)()).blocks;
}
