/*
 * Answers the search box with short suggestions and the search page with products. Both look only
 * at listed products, so variants do not turn up by themselves. Results pass from `hits` to
 * `filtered`, while suggestions are gathered here from brands, categories, tags and product names.
 */
import type { ProductRecord } from '../src/app/core/records/records.ts';
import { done, type Answers, type Call } from './answer.ts';
import { filtered } from './listing.ts';
import { at, textAt } from './records.ts';
import { categoryNames, listed } from './products.ts';
import type { Shop } from './shops.ts';

const tagsOf = (product: ProductRecord): string[] =>
  Array.isArray(product['tags']) ? product['tags'].map(String) : [];

/**
 * One lower-case text to search in. Parts that are missing drop out, so that "undefined" never
 * becomes a word that can be found.
 */
function wordsOf(product: ProductRecord): string {
  return [
    product.name,
    product.subname,
    product.sku,
    product.brand?.name,
    ...categoryNames(product),
    ...tagsOf(product),
  ]
    .filter(Boolean)
    .join(' ')
    .toLowerCase();
}

/** A product's full name finds only that product; other text finds every product that has all its words. */
function hits(shop: Shop, search: string): ProductRecord[] {
  const text = search.trim().toLowerCase();
  if (!text) return [];
  const products = listed(shop);
  const exact = products.filter((product) => product.name?.toLowerCase() === text);
  if (exact.length) return exact;
  // Words may come in any order and match inside longer ones: "red mug" finds "Mugs, dark red".
  const words = text.split(/\s+/);
  return products.filter((product) => words.every((word) => wordsOf(product).includes(word)));
}

function suggestions(call: Call) {
  const text = textAt(call.find, 'search').trim().toLowerCase();
  const products = listed(call.shop);
  // Doubles go before the numbering, as many products share a brand. The ids count the matches of
  // this one search, so "Brand-1" can be another brand next time.
  const named = (type: string, names: (string | undefined)[]) =>
    [...new Set(names)]
      .filter((name): name is string => !!name && name.toLowerCase().includes(text))
      .map((name, index) => ({ id: `${type}-${index + 1}`, name, type }));
  const found = [
    ...named(
      'Brand',
      products.map((product) => product.brand?.name),
    ).slice(0, 3),
    ...named('Category', products.flatMap(categoryNames)).slice(0, 3),
    ...named('Tags', products.flatMap(tagsOf)).slice(0, 2),
    ...products
      .filter((product) => product.name?.toLowerCase().includes(text))
      .map((product) => ({ id: product.id, name: product.name, type: 'Product Name' })),
  ];
  // Every name contains the empty text, so an empty search must be caught here. The groups above
  // give at most 3 + 3 + 2 = 8 entries, which leaves room for four products or more.
  return done(text ? found.slice(0, 12) : []);
}

const results = (call: Call) => filtered(call, hits(call.shop, textAt(call.find, 'search')));

/** Suggestions and results share one URL; only a search for results asks for pages. */
const globalSearch = (call: Call) => (at(call.extras, 'pagination') ? results(call) : suggestions(call));

export const searchAnswers = {
  GET_PRELIST: globalSearch,
  GET_SEARCH_RESULT: results,
} satisfies Answers;
