import { CartItem, ProductRecord } from '../../core/records/records';
import { Read, dictionaryOf, fields, listOf, number, positions, text } from '../../core/records/shapes';

/** One of the sizes in which a product is in the cart, with its own count and unit price. */
export interface SubItem {
  readonly name: string;
  readonly count: number;
  readonly price: number;
}

export function subItemsOf({
  subcart = [],
  subquantity,
  price = [],
}: Pick<CartItem, 'subcart' | 'subquantity' | 'price'>): SubItem[] {
  const counts: readonly unknown[] = Array.isArray(subquantity) ? subquantity : [];
  return subcart.map((name, index) => ({ name, count: Number(counts[index]) || 0, price: Number(price[index]) || 0 }));
}

/** The three lists of a cart line, which describe the same sub-item at the same position. */
export function listsOf(items: readonly SubItem[]) {
  return {
    subcart: items.map(({ name }) => name),
    subquantity: items.map(({ count }) => count),
    price: items.map(({ price }) => price),
  };
}

const lists = ['type', 'size', 'size_pipe', 'size_ml', 'size_pn', 'diameter'] as const;

type ListName = (typeof lists)[number];

const measures = {
  value: text,
  sch_value: text,
  inch: text,
  mm: text,
  pn: text,
  Thickness: text,
  class: text,
  sch: text,
};
const priced = { ...measures, price: number };
const sizeEntryShape = fields({ ...priced, values: listOf(fields(priced)) });
const childsShape = dictionaryOf(listOf(sizeEntryShape));

type SizeEntry = Read<typeof sizeEntryShape>;

const measureOf: Record<string, keyof typeof measures> = {
  inch: 'inch',
  mm: 'mm',
  pn: 'pn',
  'Thickness/Class': 'Thickness',
  Thickness: 'Thickness',
  class: 'class',
  SCH: 'sch',
};

/** A combination of values that the catalogue prices. */
interface PricedSize {
  list: ListName;
  values: string[];
  price: number;
}

/** One drop-down: it chooses the first or the second value of a sub-item. */
export interface SizeMenu {
  list: ListName;
  place: 0 | 1;
  label: string;
  /** The unit of its values. */
  word: string;
  choices: string[];
}

export function sizeMenus(product: ProductRecord): SizeMenu[] {
  const words = unitWords(product);
  const chosen = chosenSizes(product);
  const sizes = pricedSizes(product);
  return lists.flatMap((list) => {
    const own = sizes.filter((size) => size.list === list);
    if (!own.length) return [];
    const menu = (place: 0 | 1, from = own): SizeMenu => {
      // the catalogue names the units of a pipe's bore and wall in reverse order
      const word = words[list === 'type' && words.length > 1 ? 1 - place : place];
      const label = list === 'type' && words.length === 1 ? 'type' : `${chosen[place] ?? ''}${word}`;
      return { list, place, label, word, choices: [...new Set(from.map(({ values }) => values[place]))] };
    };
    if (words.length === 1) return [menu(0)];
    return [menu(0), menu(1, list === 'type' ? own.filter(({ values }) => values[0] === chosen[0]) : own)];
  });
}

/** A copy of the product with the choice in its `size`, and the name of the sub-item in its `subname`. */
export function chooseSize(
  product: ProductRecord,
  { list, place }: Pick<SizeMenu, 'list' | 'place'>,
  value: string,
): ProductRecord {
  const [firstWord, secondWord] = unitWords(product);
  const name = product.name ?? '';
  if (!secondWord) return { ...product, size: [value], subname: `${name} - ${value}${firstWord}` };
  const first = place === 0 ? value : (chosenSizes(product)[0] ?? '');
  if (list === 'type') {
    // choosing a pipe's bore chooses its first wall too
    const second =
      place === 1
        ? value
        : (pricedSizes(product).find((size) => size.list === list && size.values[0] === first)?.values[1] ?? '');
    const subname = `${name} - ${first}${secondWord}${second && ` - ${second}${firstWord}`}`;
    return { ...product, size: [first, second, first], subname };
  }
  const second = place === 1 ? value : '';
  const subname = `${first}${firstWord} - ${name}${second && ` - ${second}${secondWord}`}`;
  return { ...product, size: [first, second], subname };
}

/** Repeats picks that were made on another page, perhaps for another product: as far as this one's menus offer them. */
export function chooseOfferedSizes(product: ProductRecord, [first, second]: readonly (string | undefined)[]) {
  const offering = (from: ProductRecord, place: 0 | 1, value: string) =>
    sizeMenus(from).filter((menu) => menu.place === place && menu.choices.includes(value));
  const [firstMenu] = first ? offering(product, 0, first) : [];
  if (!first || !firstMenu) return product;
  const chosen = chooseSize(product, firstMenu, first);
  const secondMenu = second && offering(chosen, 1, second).find(({ list }) => list === firstMenu.list);
  return secondMenu ? chooseSize(chosen, secondMenu, second) : chosen;
}

/** A copy with the sub-item of this name chosen; nothing when the product has none of that name. */
export function chooseSubItem(product: ProductRecord, name: string | undefined): ProductRecord | undefined {
  return pricedSizes(product)
    .map(({ list, values }) =>
      values.reduce((chosen, value, place) => chooseSize(chosen, { list, place: place ? 1 : 0 }, value), product),
    )
    .find(({ subname }) => subname === name);
}

/** The unit price of the chosen sub-item; nothing while the catalogue has no such one, and then it cannot be added. */
export function chosenPrice(product: ProductRecord): number | undefined {
  const chosen = chosenSizes(product).slice(0, unitWords(product).length);
  return pricedSizes(product)
    .filter(({ values }) => values.join('\n') === chosen.join('\n'))
    .at(-1)?.price;
}

/** The unit of the value that has to be chosen next. */
export function missingUnit(product: ProductRecord): string | undefined {
  const chosen = chosenSizes(product);
  return sizeMenus(product).find(({ place }) => !chosen[place])?.word;
}

function pricedSizes(product: ProductRecord): PricedSize[] {
  const words = unitWords(product);
  const childs = childsShape(product['childs']) ?? {};
  return lists
    .flatMap((list) => (childs[list] ?? []).flatMap((entry) => sizesOf(list, entry, words)))
    .filter(({ values }) => values.every(Boolean));
}

/** What one entry of a list prices, by the one or two values that the unit words name. */
function sizesOf(list: ListName, entry: SizeEntry, [first, second]: string[]): PricedSize[] {
  const field = (word: string, from = entry) => from[measureOf[word]] ?? '';
  const size = (values: string[], { price } = entry): PricedSize => ({ list, values, price: price ?? 0 });
  if (!first) return [];
  if (!second) return [size([list === 'size_pipe' || list === 'size_pn' ? field(first) : (entry.value ?? '')])];
  if (list === 'size_pn') return [size([field(first), field(second)])];
  if (list !== 'type') return [];
  return (entry.values ?? []).map((inner) => size([entry.sch_value ?? '', field(first, inner)], inner));
}

export function unitWords(product: ProductRecord): string[] {
  const words = positions(text, '')(product['dropdown_consider']);
  return words.length <= 2 && words.every(Boolean) ? words : [];
}

export function chosenSizes({ size }: ProductRecord): string[] {
  return positions(text, '')(size);
}
