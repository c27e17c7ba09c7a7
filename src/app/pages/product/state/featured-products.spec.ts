/*
 * Checks which featured products show when the opening list and the reloaded list arrive in either
 * order. The test holds back the first reply and releases it before the product is known or after
 * the reload.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ProductRecord } from '../../../core/records/records';
import { openShop, replies } from '../../../core/testing/shop-under-test';
import { FeaturedProducts } from './featured-products';
import { ProductDetailsPage } from './product-details-page';

const list = (...data: object[]) => ({ success: 1, result: { data } });
/**
 * The ids are the array positions: 0, 1 and 2.
 */
const [shirt, dress, skirt] = ['Shirt', 'Dress', 'Skirt'].map((name, id) => ({ id, name }));

it.each([
  ['before the product', false],
  ['after the reload', true],
])('the open product is never featured: the first list comes %s', async (_, late) => {
  const services = openShop('Hestimor');
  const page = {
    asked: new Subject<void>(),
    detailLoaded: new Subject<void>(),
    newProductDetails: signal<ProductRecord | undefined>(undefined),
  };
  TestBed.configureTestingModule({ providers: [FeaturedProducts, { provide: ProductDetailsPage, useValue: page }] });
  const featured = TestBed.inject(FeaturedProducts).recommededProducts;
  const first = list(shirt, dress);
  let answerFirst: () => void = () => undefined;
  // The reload sends no `outlet_id`, which tells the two requests apart. The first one stays open
  // until `answerFirst` is called.
  services.answer('GET_FEATURED_PRODUCTS', ({ outlet_id }) =>
    outlet_id === undefined
      ? list(shirt, skirt, { id: 9, name: 'Skirt - S', product_type: 'Variation' })
      : new Promise<object>((resolve) => (answerFirst = () => resolve(first))),
  );

  page.asked.next();
  await replies();
  if (!late) answerFirst();
  await replies();
  page.newProductDetails.set(shirt);
  // "Shirt" is the open product, so of the first list "Dress" remains.
  expect(featured().map(({ name }) => name)).toEqual(late ? [] : ['Dress']);

  page.detailLoaded.next();
  await replies();
  // In the early case the promise is already settled and this changes nothing; in the late case
  // the old list arrives now and must not replace the reloaded one.
  answerFirst();
  await replies();
  expect(featured().map(({ name }) => name)).toEqual(['Skirt']);
});
