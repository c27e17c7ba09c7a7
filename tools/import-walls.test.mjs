/*
 * Holds the one-way rule for imports to a table of examples. Each row gives an importing file, the
 * path it imports and whether that import is open, and the single test at the end puts the rows to
 * `wallBetween` one after another. That function answers `undefined` for an open way, and anything
 * else counts as a wall.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { wallBetween } from './import-walls.mjs';

const page = 'src/app/pages';

/** @type {[from: string, to: string, open: boolean, later?: boolean][]} */
const cases = [
  ['src/app/core/shop/store.ts', 'src/app/cart/cart.service', false],
  ['src/app/cart/cart.service.ts', 'src/app/core/shop/store', true],
  ['src/app/cart/cart.service.ts', 'src/app/order/order', false],
  ['src/app/frame/page-frame.ts', `${page}/home/home-page`, false],
  ['src/app/app-routing.ts', `${page}/home/home.routes`, true, true],
  [`${page}/home/home-page.ts`, `${page}/listing/listing-page`, false],
  [`${page}/home/home-page.ts`, `${page}/listing/listing-page`, false, true],
  [`${page}/home/shops.ts`, `${page}/home/shops/yarrowin`, true, true],
  [`${page}/home/shops.ts`, `${page}/home/shops/yarrowin`, false],
  [`${page}/home/shops/yarrowin.ts`, `${page}/home/shops/yarrowin/gift.component`, true],
  [`${page}/home/shops/yarrowin.ts`, `${page}/home/shops/umbrel/member.component`, false],
  [`${page}/home/blocks/tiles.component.ts`, `${page}/home/shops/umbrel/member.component`, false],
  [`${page}/home/shops/yarrowin/gift.component.ts`, `${page}/home/blocks/tiles.component`, true],
  [`${page}/home/blocks/tiles.component.ts`, 'src/app/showcase/banner.component', true],
  ['src/app/showcase/banner.component.ts', `${page}/home/home-page`, false],
  ['src/app/core/shop/store.ts', 'shops/yarrowin.json', false],
  ['src/app/ui/dialog.component.ts', 'src/app/catalogue/outlet', false],
  ['src/app/showcase/banner.component.ts', 'src/app/customer-forms/enquiry', false],
  ['src/app/odds/ends.ts', 'src/app/core/shop/store', false],
  ['src/app/app.component.ts', 'src/app/odds/ends', false],
  ['src/app/core/shop/store.ts', 'src/app/app-routing', false],
  ['services/order/orders.ts', 'src/app/core/records/records.ts', true],
  ['services/order/orders.ts', 'src/app/core/shop/store.ts', false],
];

test('imports run one way', () => {
  // Rows of three leave `later` undefined. It can change the answer for the same pair:
  // `home/shops.ts` may reach `home/shops/yarrowin` with it, but not without.
  for (const [from, to, open, later] of cases) {
    // What the function returns for a wall is not compared. The message names the pair, because
    // the first wrong row ends the test for all.
    assert.equal(wallBetween(from, to, later) === undefined, open, `${from} -> ${to}`);
  }
});
