import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { Read, fields, flag, listOf, number, text } from '../../core/records/shapes';
import { addOnSum, bundleOf, groupsOf } from './package-choices';

export const packageLineShape = fields({
  id: number,
  name: text,
  /** The same count as `package_quantity`: the two change together. */
  quantity: number,
  package_quantity: number,
  /** The price of one package with its choices. */
  package_total: number,
  product_cost: number,
  bundle_products: listOf(number),
  /** Choice keys, by group and then in the group's own order. */
  checked_products: listOf(text),
  add_onproducts: listOf(number),
  /** Whether the line was made in the choice dialog. */
  customized: flag,
  bundle_chargable: flag,
  product: productShape,
});

/** One product with one set of choices: a stored package with all its fields read. */
export type PackageLine = Read<typeof packageLineShape>;

type Lines = readonly PackageLine[];

/** What the customer has confirmed in the choice dialog. */
export type Choices = Required<Pick<PackageLine, 'checked_products' | 'package_total'>>;

/** No two lines of a cart share it. */
export function identityOf({ id, checked_products = [] }: PackageLine): string {
  return [id, ...checked_products].join(' ');
}

/** The price of one package. Its bundle adds nothing. */
export function packagePrice(product: ProductRecord, keys: readonly string[] = []): number {
  const addOns = keys.length ? addOnSum(groupsOf(product), keys) : 0;
  return Math.round(((number(product.pricing?.raw?.price) ?? 0) + addOns) * 100) / 100;
}

/**
 * One package more: on the line with these choices, without choices on the product's first line, else on a new one. A line
 * from another day takes the price at which this one is sold.
 */
export function withPackage(lines: Lines, product: ProductRecord, choices?: Choices): Lines {
  const { id, name } = product;
  const same = choices ? find(lines, { id, ...choices }) : lines.find((line) => line.id === id);
  if (same) return withMore(lines, same, 1, atPriceOf(product, same, choices));
  const bundle = bundleOf(product);
  const price = packagePrice(product);
  return [
    ...lines,
    {
      id,
      name,
      quantity: 1,
      package_quantity: 1,
      package_total: price,
      product_cost: price,
      bundle_products: bundle.items.map(({ product_id }) => product_id),
      checked_products: [],
      add_onproducts: [],
      customized: !!choices,
      bundle_chargable: bundle.chargable,
      product,
      ...choices,
    },
  ];
}

export function withOneLess(lines: Lines, line: PackageLine): Lines {
  const stored = find(lines, line);
  return stored && countOf(stored) > 1 ? withMore(lines, stored, -1) : without(lines, line);
}

export function without(lines: Lines, line: PackageLine): Lines {
  const stored = find(lines, line);
  return lines.filter((other) => other !== stored);
}

/** The line takes the choices, or joins the line that has them already, at that line's price. */
export function withChoices(lines: Lines, line: PackageLine, choices: Choices): Lines {
  const edited = find(lines, line);
  if (!edited) return lines;
  const others = without(lines, edited);
  const twin = find(others, { id: edited.id, ...choices });
  if (twin) return withMore(others, twin, countOf(edited));
  return lines.map((other) => (other === edited ? { ...edited, ...choices } : other));
}

function countOf({ package_quantity = 0 }: PackageLine): number {
  return package_quantity;
}

/** By identity, not by position: another tab may have changed the cart while a dialog was open. */
function find(lines: Lines, line: PackageLine): PackageLine | undefined {
  return lines.find((other) => identityOf(other) === identityOf(line));
}

function atPriceOf(product: ProductRecord, { checked_products }: PackageLine, choices?: Choices): Partial<PackageLine> {
  const package_total = choices?.package_total ?? packagePrice(product, checked_products);
  return { product, product_cost: packagePrice(product), package_total };
}

function withMore(lines: Lines, line: PackageLine, more: number, changes?: Partial<PackageLine>): Lines {
  const quantity = countOf(line) + more;
  return lines.map((other) => (other === line ? { ...line, ...changes, quantity, package_quantity: quantity } : other));
}
