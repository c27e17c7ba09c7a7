/*
 * Checks which picture and which video ProductMedia shows while the customer makes choices and the
 * product changes. The real ProductFacts, ProductChoice and ProductMedia run on a hand-made page
 * of signals, so no route or request takes part. Asset names are built from option, colour and
 * number, so a result such as large-red-1 tells which of them was followed.
 */
import { computed, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { openShop } from '../../../core/testing/shop-under-test';
import { ProductChoice } from './product-choice';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';
import { ProductMedia } from './product-media';

const assets = (name: string) => [1, 2].map((number) => ({ image_source: `${name}-${number}` }));
/**
 * The first colour, red, is the default, so choosing a size alone lands on its red pictures.
 */
const option = (name: string) => ({
  assets: assets(name),
  child: ['red', 'blue'].map((colour, index) => ({ is_default: !index, assets: assets(`${name}-${colour}`) })),
});
const variable = (variant_child: boolean): ProductRecord => ({
  id: 1,
  product_type: 'Variable',
  assets: assets('own'),
  variant: { variant_child, option_values: [option('small'), option('large')] },
});

function show(shop: ShopTitle, record: ProductRecord) {
  openShop(shop);
  // Writable and handed back to the test: setting another record changes newId as well, which is
  // how a test opens another product.
  const newProductDetails = signal(record);
  const newId = computed(() => newProductDetails().id);
  const page = { product: signal(record), newProductDetails, newId, basicLoaded: new Subject() };
  TestBed.configureTestingModule({
    providers: [{ provide: ProductDetailsPage, useValue: page }, ProductFacts, ProductChoice, ProductMedia],
  });
  return { media: TestBed.inject(ProductMedia), choice: TestBed.inject(ProductChoice), newProductDetails };
}

it.each<[ShopTitle, boolean, string[]]>([
  ['Vospery', true, ['small-red-1', 'small-red-2', 'large-red-1', 'large-blue-1']],
  ['Yestrum', true, ['small-red-1', 'small-red-2', 'large-red-1', 'large-blue-1']],
  ['Yestrum', false, ['small-1', 'small-2', 'large-1', 'large-1']],
  ['Zorvik', true, ['own-1', 'own-2', 'own-1', 'own-1']],
])('at %s (colours: %s) the large picture follows thumbnail, option and colour', (shop, colours, expected) => {
  const { media, choice } = show(shop, variable(colours));
  // The steps build on one another. At Vospery thumbnail 1 gives small-red-2; choosing the other
  // size then puts the gallery back to position 0, hence large-red-1 and not large-red-2.
  const steps = [() => 0, () => media.imagePreview(1), () => choice.selectOption(1), () => choice.selectColour(1)];
  const seen = steps.flatMap((step) => {
    step();
    return media.largePictures();
  });
  expect(seen).toEqual(expected);
});

it('starts over with another product, which has no video unless its first entry has one', () => {
  const video_assets = [{ link: 'a.mp4' }, { link: 'b.mp4' }];
  const { media, newProductDetails } = show('Yarrowin', { id: 1, assets: assets('one'), video_assets });
  media.imagePreview(1);
  media.productVideoPreview1(1);
  newProductDetails.set({ id: 2, assets: assets('two'), video_assets });
  // Both products have the same two videos, so a.mp4 proves that the position went back from 1 to
  // 0; a kept position would give b.mp4.
  expect([media.largePictures(), media.productViewVideo1()]).toEqual([['two-1'], 'a.mp4']);
  newProductDetails.set({ id: 3, video_assets: [{ link: '' }, ...video_assets] });
  expect(media.productViewVideo()).toBe(false);
});
