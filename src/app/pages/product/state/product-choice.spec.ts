/*
 * Checks which variant the product page opens on, and how later picks change it, for shops with
 * different rules. `open` prepares the catalogue reply, the route and the stored cart, then
 * creates `ProductChoice` and waits for the replies. The product's ids tell size and colour: 11
 * and 12 are the colours of size 10, 21 and 22 those of size 20. `expectChosen` compares the
 * chosen positions with the `is_default` marks, because the two must name the same variant.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { of } from 'rxjs';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { LocalService } from '../../../core/storage/local.service';
import { openShop, replies } from '../../../core/testing/shop-under-test';
import { ProductChoice } from './product-choice';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';

/** Two sizes in two colours; the catalogue marks the second of each. */
const colours = (id: number) => [{ id: id + 1 }, { id: id + 2, is_default: true }];
const option_values = [
  { id: 10, child: colours(10) },
  { id: 20, child: colours(20), is_default: true },
];
const shirt = { id: 1, product_type: 'Variable', variant: { variant_child: true, option_values } };

/**
 * What the customer brings along: the variant in the URL, the variants in the cart, and the one
 * handed over by the cart page.
 */
interface Arrival {
  cid?: string;
  inCart?: number[];
  pressed?: string;
}

async function open(title: ShopTitle, { cid, inCart = [], pressed }: Arrival = {}) {
  openShop(title).answer('PRODUCT_DETAILS', { success: 1, result: { data: [shirt] } });
  const snapshot = { paramMap: convertToParamMap({ id: '1', cid }), queryParamMap: convertToParamMap({}) };
  const route = { provide: ActivatedRoute, useValue: { snapshot, params: of({}), queryParams: of({}) } };
  TestBed.configureTestingModule({ providers: [ProductDetailsPage, ProductFacts, ProductChoice, route] });
  const storage = TestBed.inject(LocalService);
  // The parent id has to be that of the shirt: cart lines are matched to the product by it before
  // their own id is looked up.
  const lines = inCart.map((id) => ({ product_id: id, quantity: 1, product: { id, parent: { id: 1 } } }));
  // Storage is filled before the service exists, because the opening choice reads it as soon as
  // the basic record is in.
  storage.set('cart', JSON.stringify(lines));
  if (pressed) storage.set('redirected_from_cart', pressed);
  const choice = TestBed.inject(ProductChoice);
  await replies();
  await replies();
  return choice;
}

function expectChosen(choice: ProductChoice, option: number, child: number): void {
  const chosen = choice.chosen();
  expect([chosen?.option?.id, chosen?.child?.id]).toEqual([option, child]);
  // Exactly one child may be marked; a mark left on the catalogue's default would give two ids
  // here.
  expect([choice.flagged()?.id, chosen?.marked.map(({ id }) => id)]).toEqual([option, [child]]);
}

it.each<[ShopTitle, Arrival, number, number]>([
  ['Dristafel', {}, 20, 21],
  ['Dunmerrow', {}, 10, 11],
  ['Vospery', {}, 10, 12],
  ['Salvinth', { cid: '10' }, 10, 11],
  ['Salvinth', { cid: '99' }, 20, 21],
  ['Pelvandy', { cid: '10', inCart: [12] }, 20, 21],
  ['Wendalis', { inCart: [11, 22] }, 20, 22],
  ['Yestrum', { inCart: [21, 12], pressed: '21' }, 20, 21],
  ['Vospery', { pressed: '21' }, 10, 12],
])('%s opens on %j with the same variant marked and chosen', async (title, arrival, option, child) => {
  expectChosen(await open(title, arrival), option, child);
});

it('takes what the cart handed over once, and keeps the own pick through a reload', async () => {
  const choice = await open('Yestrum', { inCart: [21], pressed: '21' });
  // The service writes the text "null" over the handed-over id, so the next opening finds no
  // variant by it.
  expect([localStorage.getItem('redirected_from_cart'), choice.showtype()]).toEqual(['null', true]);
  // Picking a size takes its first colour, 11, although the catalogue marks 12. The reload must
  // bring back neither that mark nor the 21 from the cart.
  choice.selectOption(0);
  await TestBed.inject(ProductDetailsPage).load();
  expectChosen(choice, 10, 11);
});

it('Vindrakol opens on a size that is in the cart, and waits for a choice without one', async () => {
  // 99 is no variant of this product and is passed over, although it is the last line.
  const choice = await open('Vindrakol', { inCart: [10, 99] });
  expect([choice.checkVariantInCart(), choice.flagged()?.id]).toEqual([10, 10]);
  // The test module is in use by now and can't be configured a second time without a reset.
  TestBed.resetTestingModule();
  expect((await open('Vindrakol', { inCart: [99] })).isDisabled()).toBe(true);
});

it('moves the mark, and the price with it, to a confirmed size', async () => {
  const choice = await open('Kestrune');
  expect(choice.isDisabled()).toBe(true);
  // The confirmed size is found by its id, so the mark moves from 20 to 10.
  choice.onConfirm(option_values[0]);
  expect([choice.isDisabled(), choice.checkVariantInCart(), choice.flagged()?.id]).toEqual([false, 10, 10]);
});
