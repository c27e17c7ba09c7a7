import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { CategoryRecord } from '../../src/app/core/records.ts';
import { shopTitles } from '../../src/app/core/shop-settings.ts';
import { catalogueOf } from './index.ts';
import { pictureKinds } from './picture-kinds.ts';

const allNames = (categories: CategoryRecord[]): string[] =>
  categories.flatMap(category => [category.name, ...allNames(category.subcategories ?? [])]);

for (const title of shopTitles) {
  test(`${title} has goods in its own categories`, () => {
    const { categories, products } = catalogueOf(title);
    const listed = products.filter(product => product.product_type !== 'Variation');
    assert.ok(listed.length >= 40, `${listed.length} products`);

    const ids = new Set(products.map(product => product.id));
    assert.equal(ids.size, products.length, 'an id stands twice');

    const names = allNames(categories);
    assert.equal(new Set(names).size, names.length, 'a category name stands twice');

    const kinds: readonly string[] = pictureKinds;
    for (const product of products) {
      assert.ok(names.includes(product.categories![0]!.categories!), product.name);
      for (const { image_source } of product.assets!) assert.ok(kinds.includes(image_source!.split('/').at(-2)!), image_source);
      for (const option of product.variant?.option_values ?? []) {
        for (const choice of [option, ...option.child ?? []]) assert.ok(ids.has(choice.id!), `${product.name}: ${choice.id}`);
      }
    }
  });
}
