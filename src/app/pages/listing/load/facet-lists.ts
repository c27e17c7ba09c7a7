import { ListingList } from '../../../catalogue/listing-lists';
import { FacetEntry, FacetRecord } from '../../../core/records/records';
import { plainText } from '../../../core/records/spellings';
import { ShopTitle } from '../../../core/shop/shop-settings';

export type FacetList = Exclude<ListingList, 'stock'>;

/** What there is to choose from, list by list. A list is absent until a reply has brought it. */
export type FacetLists = Partial<Record<FacetList, readonly FacetEntry[]>>;

/** The facets of a reply in its order; the weights are not used. */
const positions: (FacetList | undefined)[] = [
  'category',
  'brand',
  'theme',
  'finish',
  'feature',
  'price',
  'size',
  'thickness',
  'color',
  'type',
  'material',
  undefined,
  'age',
];

export function facetsOf(filters: readonly FacetRecord[]): Required<FacetLists> {
  const entries = positions.flatMap<readonly [FacetList, readonly FacetEntry[]]>((list, position) =>
    list ? [[list, Object.values(filters.at(position) ?? {}).at(0) ?? []] as const] : [],
  );
  return Object.fromEntries(entries) as Required<FacetLists>;
}

/** Shops whose panel follows every combined reply, with the lists that do not. The other shops keep the first lists. */
const following: Partial<Record<ShopTitle, FacetList[]>> = {
  Kestrune: [],
  Vospery: [],
  'Marvolt Cosmetics': [],
  Yestrum: [],
  Trelmont: ['category'],
};
for (const title of [
  'Salvinth',
  'Vindrakol',
  'Dristafel',
  'Harrowind',
  'Hestimor',
  'Dunmerrow',
  'Yarrowin',
  'Palvestro',
  'Pelvandy',
  'Wendalis',
] as const) {
  following[title] = ['category', 'brand'];
}

/** The lists to show after a combined reply. `everyBrand`: the reply is not narrowed to a brand. */
export function combinedFacets(
  shown: FacetLists,
  reply: Required<FacetLists>,
  { title, first, everyBrand }: { title: ShopTitle; first: boolean; everyBrand: boolean },
): FacetLists {
  const kept = following[title] ?? (first ? (['category', 'brand'] as const) : undefined);
  const lists = kept ? { ...reply } : { ...shown };
  for (const list of kept ?? []) lists[list] = shown[list];
  if (first && everyBrand) lists.brand = reply.brand;
  // a load that found nothing has emptied the lists
  for (const list of Object.keys(reply) as FacetList[]) if (!lists[list]?.length) lists[list] = reply[list];
  return lists;
}

/** The text that the catalogue has for a category; the last one of that name counts. */
export function descriptionOf(name: string, categories: readonly FacetEntry[]): string | undefined {
  const found = categories.flatMap((category) =>
    category.name === name ? category : (category.subcategories ?? []).filter((sub) => sub.name === name),
  );
  const description = found.at(-1)?.description;
  return description && plainText(description);
}
