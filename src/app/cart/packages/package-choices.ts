import { ProductRecord } from '../../core/records/records';
import { Read, fields, flag, listOf, number, positions, text } from '../../core/records/shapes';

const groupShape = fields({
  title: text,
  /** How many choices the group needs; 0 or none leaves that open. */
  no_of_products: number,
  chargeable: flag,
  variants: listOf(fields({ id: number, name: text, sale_price: number }, 'id')),
});

// a choice names its group by position, so a broken group keeps its place
const choicesShape = fields({ customised: flag, customisedCategory: positions(groupShape, {}) });

const bundleShape = fields({
  make_bundle: flag,
  chargable: flag,
  products: listOf(fields({ product_id: number, product_name: text }, 'product_id')),
});

export type ChoiceGroup = Read<typeof groupShape>;

export function isCustomisable(product: ProductRecord): boolean {
  return !!choicesShape(product['customise_products'])?.customised;
}

export function groupsOf(product: ProductRecord | undefined): readonly ChoiceGroup[] {
  return choicesShape(product?.['customise_products'])?.customisedCategory ?? [];
}

export function isBundle(product: ProductRecord): boolean {
  return !!bundleShape(product['bundle_products'])?.make_bundle;
}

/** What always comes with the product. `chargable` is only recorded with the order: it never adds to the price. */
export function bundleOf(product: ProductRecord) {
  const bundle = bundleShape(product['bundle_products']);
  return {
    items: (bundle?.make_bundle && bundle.products) || [],
    chargable: bundle && !!(bundle.make_bundle && bundle.chargable),
  };
}

export function choiceKey(group: number, variantId: number): string {
  return `${group}a${variantId}`;
}

/** The id in a choice key. A plain product id is returned as it is. */
export function variantIdOf(key: string | number): number {
  return Number(String(key).split('a').at(-1));
}

/** A variant that is chosen in any group costs its price in every chargeable group that lists it. */
export function addOnSum(groups: readonly ChoiceGroup[], keys: readonly string[]): number {
  const ids = keys.map(variantIdOf);
  return groups
    .flatMap(({ chargeable, variants = [] }) => (chargeable ? variants : []))
    .reduce((sum, { id, sale_price = 0 }) => sum + (ids.includes(id) ? sale_price : 0), 0);
}

/**
 * Without the dish's size, which the catalogue writes after the last dash of the name. With the shop's currency, the
 * price follows the name.
 */
export function choiceLabel(
  { name = '', sale_price = '' }: { name?: string; sale_price?: number | string },
  currency?: string,
): string {
  return name.replace(/-[^-]*$/, '') + (currency ? `(${currency === '₹' ? 'Rs.' : currency}${sale_price})` : '');
}
