import type { CategoryRecord, ProductRecord } from '../src/app/core/records/records.ts';
import { page, type Answers, type Call } from './answer.ts';
import { at, paged, sorted, type Data } from './records.ts';
import { categoryNames, listed, priceOf, sortValue } from './products.ts';
import type { Shop } from './shops.ts';

const day = 24 * 60 * 60 * 1000;

/** Texts, records with a name, or lists of these. */
function namesIn(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(namesIn);
  if (typeof value === 'object' && value !== null) return namesIn((value as Data)['name']);
  return value === undefined || value === null || value === '' ? [] : [String(value)];
}

/** A choice comes as a list of names or as one text that joins them with ",". */
function chosenIn(value: unknown): string[] {
  return namesIn(value)
    .flatMap((text) => text.split(','))
    .map((text) => text.trim())
    .filter(Boolean);
}

const own = (field: string) => (product: ProductRecord) => namesIn(at(product, `facets.${field}`) ?? product[field]);

const bounds = [0, 50, 100, 250, 500, 1000, 2500, 5000, 10_000, 25_000, 50_000, 100_000, 1_000_000];

function priceBand(product: ProductRecord): string[] {
  const price = priceOf(product);
  const index = bounds.findIndex((low, position) => price >= low && price < (bounds[position + 1] ?? Infinity));
  return price > 0 ? [`${bounds[index]}-${bounds[index + 1]}`] : [];
}

/** The price slider ends at 650, and its last step stands for everything dearer. */
function inBand(product: ProductRecord, band: string): boolean {
  const [low = 0, high = 0] = band.split('-').map(Number);
  const price = priceOf(product);
  return price >= low && (price < high || high === 650);
}

function kilograms(product: ProductRecord): string[] {
  const grams = Number(at(product, 'shipping.weight')) || 0;
  return grams ? [String(grams / 1000)] : [];
}

interface Facet {
  /** Key of the list in the reply. */
  list: string;
  /** Key of the choice in the request. */
  choice: string;
  values: (product: ProductRecord) => string[];
  holds?: (product: ProductRecord, name: string) => boolean;
}

/** In the order in which the reply lists them: it is read by position. */
const facets: Facet[] = [
  { list: 'categories', choice: 'category', values: categoryNames },
  { list: 'brands', choice: 'brand', values: own('brand') },
  { list: 'themes', choice: 'theme', values: own('theme') },
  { list: 'finish', choice: 'finish', values: own('finish') },
  { list: 'features', choice: 'feature', values: own('feature') },
  { list: 'prices', choice: 'price', values: priceBand, holds: inBand },
  { list: 'size', choice: 'size', values: own('size') },
  { list: 'thickness', choice: 'thickness', values: own('thickness') },
  { list: 'color', choice: 'color', values: own('color') },
  { list: 'type', choice: 'type', values: (product) => own('type')(product).filter((name) => !productForms.has(name)) },
  { list: 'product_material', choice: 'product_material', values: own('product_material') },
  { list: 'weight', choice: 'weight', values: (product) => [...own('weight')(product), ...kilograms(product)] },
  { list: 'age', choice: 'age', values: own('age') },
];

/** Values of `type` that say how a product is sold, not what it is. */
const productForms = new Set(['Simple', 'Variable', 'Variation', 'Configurable']);

/** The names of these categories and of all below them. */
function withDescendants(categories: readonly CategoryRecord[], names: readonly string[]): Set<string> {
  const found = new Set(names.map((name) => name.toLowerCase()));
  const walk = (entries: readonly CategoryRecord[], inside: boolean) => {
    for (const entry of entries) {
      const taken = inside || found.has(entry.name.toLowerCase());
      if (taken) found.add(entry.name.toLowerCase());
      walk(entry.subcategories ?? [], taken);
    }
  };
  walk(categories, false);
  return found;
}

function categoryFacet(categories: readonly CategoryRecord[], used: ReadonlySet<string>): Data[] {
  return categories.flatMap((category) => {
    const subcategories = categoryFacet(category.subcategories ?? [], used);
    if (!subcategories.length && !used.has(category.name)) return [];
    return [{ name: category.name, description: category.description ?? '', image: category.image, subcategories }];
  });
}

/** These shops hide sold-out goods unless "Include Out of Stock" is ticked. */
const offersStockChoice = (shop: Shop) => shop.is('Pomberlin', 'Zorvik', 'Trombey', 'Brisolen');

function inTime(product: ProductRecord, days: number): boolean {
  const created = Date.parse(String(product['created_on'] ?? ''));
  return product.is_new_arrival === 1 || Date.now() - created <= days * day;
}

/**
 * The products that fit all choices, and the values that each filter still offers. A filter ignores its own choice, so
 * that a second brand can be ticked beside the first. The categories are always complete: customers navigate by them.
 */
export function filtered(call: Call, products: readonly ProductRecord[]): Data {
  const { find, shop } = call;
  const base = products.filter(
    (product) =>
      (!offersStockChoice(shop) || find['includeoutofstock'] === true || product.stock_status !== 'Out of Stock') &&
      (find['last90days'] !== true || inTime(product, 90)) &&
      (find['last30days'] !== true || inTime(product, 30)),
  );

  const tests = facets.map((facet) => {
    const names = facet.choice === 'category' ? namesIn(find['category']) : chosenIn(find[facet.choice]);
    if (!names.length) return () => true;
    if (facet.holds) return (product: ProductRecord) => names.some((name) => facet.holds!(product, name));
    const wanted =
      facet.choice === 'category'
        ? withDescendants(shop.catalogue.categories, names)
        : new Set(names.map((name) => name.toLowerCase()));
    // but for a category's, a name with a comma in it arrives in pieces
    const holds = (name: string) => {
      const lower = name.toLowerCase();
      return wanted.has(lower) || lower.split(',').every((part) => wanted.has(part.trim()));
    };
    return (product: ProductRecord) => facet.values(product).some(holds);
  });

  const filters = facets.map((facet, index) => {
    if (facet.list === 'categories') {
      return { categories: categoryFacet(shop.catalogue.categories, new Set(base.flatMap(facet.values))) };
    }
    const left = base.filter((product) => tests.every((test, other) => other === index || test(product)));
    const names = new Set(left.flatMap(facet.values));
    const order = [...names].sort((a, b) => a.localeCompare(b, 'en', { numeric: true }));
    return { [facet.list]: order.map((name) => ({ name })) };
  });

  const data = base.filter((product) => tests.every((test) => test(product)));
  return page(call, paged(sorted(data, call.extras, sortValue), call.extras), data.length, { filters });
}

export const listingAnswers = {
  GET_FILTER_PRODUCTS: (call) => filtered(call, listed(call.shop)),
} satisfies Answers;
