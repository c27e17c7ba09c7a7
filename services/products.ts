import type { ProductRecord } from '../src/app/core/records/records.ts';
import { list, type Answers, type Call } from './answer.ts';
import { at, listAt, matches, same, textAt } from './records.ts';
import type { Shop } from './shops.ts';

/** The products that listings show. Variants have records of their own, but are only found by id. */
export function listed(shop: Shop): ProductRecord[] {
  return shop.catalogue.products.filter((product) => product.product_type !== 'Variation');
}

/** The price to sort and filter by: a product sold only in variants costs what its cheapest one does. */
export function priceOf(product: ProductRecord): number {
  const own = Number(product.pricing?.raw?.price) || 0;
  if (own) return own;
  const choices = (product.variant?.option_values ?? []).flatMap((option) => [option, ...(option.child ?? [])]);
  const prices = choices.map((choice) => Number(choice.pricing?.raw?.price) || 0).filter((price) => price > 0);
  return prices.length ? Math.min(...prices) : 0;
}

export function sortValue(product: ProductRecord, path: string): unknown {
  return path === 'pricing.raw.price' ? priceOf(product) : at(product, path);
}

export function categoryNames(product: ProductRecord): string[] {
  return [
    ...listAt(product, 'categories').map((entry) => textAt(entry, 'categories')),
    ...listAt(product, 'parentcategories').map((entry) => textAt(entry, 'name')),
  ].filter(Boolean);
}

const byId = (call: Call) =>
  list(
    call,
    Object.keys(call.find).length ? call.shop.catalogue.products.filter((product) => matches(product, call.find)) : [],
  );

/** Goods of the categories in the cart, without those already in it; the featured goods for an empty cart. */
function related(call: Call) {
  const categories = listAt(call.find, 'category').map(String);
  const ids = listAt(call.find, 'productid');
  const goods = listed(call.shop).filter((product) => !ids.some((id) => same(id, product.id)));
  const near = goods.filter((product) => categoryNames(product).some((name) => categories.includes(name)));
  const chosen = near.length ? near : goods.filter((product) => product.is_featured_products);
  return list(
    call,
    chosen.slice(0, 12).map((product) => ({
      ...product,
      type: product.product_type,
      variant: product.variant ?? {},
    })),
  );
}

export const productAnswers = {
  GET_ALLCATEGORIES: (call) => list(call, call.shop.catalogue.categories),
  GET_ALL_PRODUCTS: (call) => list(call, call.shop.catalogue.products, sortValue),
  PRODUCT_DETAILS: byId,
  RELATEDPRODUCT_API: related,
  GET_FEATURED_PRODUCTS: (call) =>
    list(
      call,
      listed(call.shop).filter((product) => product.is_featured_products),
      sortValue,
    ),
  GET_NEW_ARRIVAL: (call) =>
    list(
      call,
      listed(call.shop).filter((product) => product.is_new_arrival === 1),
      sortValue,
    ),
} satisfies Answers;
