import { Type, inject } from '@angular/core';
import { ResolveFn } from '@angular/router';
import { ShopTitle } from './shop-settings';
import { Store } from './store';

export type BlocksLoader = () => Promise<{ blocks: readonly Type<unknown>[] }>;

/** What each shop sees on a page: its own list of blocks, or that of all the others. */
export type ShopBlocks = Partial<Record<ShopTitle, BlocksLoader>> & { others: BlocksLoader };

/** Loads this shop's blocks, and no other's, before the page opens. */
export function blocksFor(shops: ShopBlocks): ResolveFn<readonly Type<unknown>[]> {
  return async () => (await (shops[inject(Store).title] ?? shops.others)()).blocks;
}
