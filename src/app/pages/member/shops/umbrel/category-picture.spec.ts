import { categoryPictureOf } from './category-picture';

it.each([
  [{ categories: 'Leather & Synthetic  Goods' }, 'Leather & Synthetic Goods.png'],
  [{ categories: 'Leather & Synthetic Goods' }, undefined],
  [{ path: '/Non-Leather Footwear' }, 'Non-leather Footwear.png'],
])("Umbrel's picture for %j is %s", (category, file) => {
  expect(categoryPictureOf({ id: 1, categories: [category] })?.split('/')[3]).toBe(file);
});
