/*
 * Checks how deep the tree is shown, in which order, and that an unconfirmed reply counts as a
 * failure.
 */
import { TestBed } from '@angular/core/testing';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { CategoryTilesPage } from './category-tiles-page';

const tree = (name: string, ...subcategories: unknown[]) => ({ name, subcategories });
/**
 * A is level 1, and E and F are level 5, so "too deep" at level 6 gets no tile, nor does the null.
 */
const data = [tree('A', tree('B', tree('C', tree('D', tree('E', tree('too deep')), tree('F')))), null), tree('G')];

it.each([
  ['Trelmont', 200, 'ABCDEFG'],
  ['Kestrune', 200, 'AG'],
  ['Kestrune', 500, ''],
] as const)('%s makes of a reply with status %i the tiles "%s"', async (title, status_code, names) => {
  openShop(title).answer('GET_ALLCATEGORIES', { success: 1, status_code, result: { data } });
  const page = TestBed.runInInjectionContext(() => new CategoryTilesPage());
  await replies();
  expect(page.tiles().map(({ name }) => name)).toEqual([...names]);
  expect(page.failed()).toBe(!names);
});
