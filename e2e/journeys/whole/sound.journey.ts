/*
 * Walks a whole purchase in one shop, from product to order, and hands the faults gathered on the
 * way to `expectSameOrder`, split over several tests. A second group of tests has `visitDamaged`
 * go through further shops.
 */
import { visitDamaged } from './damaged-pages.ts';
import { describe, expectSameOrder, walk, type Road } from './failing-calls.ts';
import { confirmingAddress, paying, reviewing, savingDelivery, signingIn, toCheckout } from './moves.ts';
import { expect, test } from '../../shop.ts';

const road: Road = {
  shop: 'kestrune',
  url: '/product-details/1001',
  quote: 'DELHIVERY_CHARGES',
  moves: [...toCheckout, ...signingIn, savingDelivery, confirmingAddress, reviewing, paying('Cash On Delivery')],
};

// The calls are found by walking the road, so that a new one is tried by itself.
const shares = 3;
for (let share = 0; share < shares; share++) {
  test(`each call fails once and there is exactly one order, ${share + 1} of ${shares} @production`, async ({
    open,
  }) => {
    const good = await walk(open, road);
    expect(good.orders).toMatchObject([{ system_label: 'Confirmed', customer_id: 101, lines: [[1001, 1]] }]);
    // the calls of a move come in no fixed order
    const sorted = [...good.faults].sort((a, b) => describe(a).localeCompare(describe(b)));
    // Every test walks the road for itself, so only the same sorted order puts each fault in
    // exactly one share: places 0, 3 and 6 go to the first test, 1, 4 and 7 to the second.
    const faults = sorted.filter((_, place) => place % shares === share);
    test.setTimeout(test.info().timeout * faults.length);
    await expectSameOrder(open, road, good, faults);
  });
}

for (const title of ['Yarrowin', 'Salvinth', 'Moribel', 'Dunmerrow', 'Vospery', 'Trelmont'] as const) {
  test(`${title}: the main pages stand when replies are damaged @production`, async ({ open }) => {
    test.slow();
    await visitDamaged(open, title, 1);
  });
}
