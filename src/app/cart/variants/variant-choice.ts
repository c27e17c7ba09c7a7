import { OptionRecord, ProductRecord } from '../../core/records/records';

/** What is chosen of a product with options; a level without a choice is absent. */
export interface VariantChoice {
  readonly option?: OptionRecord;
  /** The one to show of the option's colours or types. */
  readonly child?: OptionRecord;
  /** The ones to sell: those that the catalogue or the customer has marked. */
  readonly marked: readonly OptionRecord[];
}

/** Catalogues mark a product with variants in either of two fields. */
export function isVariable(product: Pick<ProductRecord, 'product_type' | 'type'> | undefined): boolean {
  return product?.product_type === 'Variable' || product?.type === 'Variable';
}

/** What gives a card its price where no option can be chosen: the first one, or a product without any itself. */
export function firstOption(product: ProductRecord): Pick<OptionRecord, 'assets' | 'pricing' | 'child'> {
  return product.variant?.option_values?.[0] ?? { assets: product.assets, pricing: product.pricing };
}

/** The same in shops that sell the colours or types of an option. */
export function firstVariant(product: ProductRecord): Pick<OptionRecord, 'assets' | 'pricing'> {
  const option = firstOption(product);
  return option.child?.[0] ?? option;
}

/** Until something is chosen the catalogue's own marks stand. */
export function chosenVariant({ variant, current_index, child_index }: ProductRecord): VariantChoice {
  const options = variant?.option_values ?? [];
  const option =
    options[
      current_index ??
        Math.max(
          options.findIndex((option) => option?.is_default),
          0,
        )
    ];
  const children = option?.child ?? [];
  return { option, child: children[child_index ?? 0], marked: children.filter((child) => child?.is_default) };
}

/** A copy with the option at this position chosen and, where the page wants that, its first colour or type with it. */
export function chooseOption(product: ProductRecord, index: number, { withChild = false } = {}): ProductRecord {
  const chosen = {
    ...withOptions(product, (options) => marking(options, index)),
    current_index: index,
    child_index: 0,
  };
  return withChild && product.variant?.variant_child ? chooseChild(chosen, 0) : chosen;
}

/** A copy with a colour or type of the chosen option chosen; of the first option while none is. */
export function chooseChild(product: ProductRecord, index: number): ProductRecord {
  const parent = chosenVariant(product).option ?? product.variant?.option_values?.[0];
  const withMark = (option: OptionRecord) =>
    option === parent && option.child ? { ...option, child: marking(option.child, index) } : option;
  return { ...withOptions(product, (options) => options.map(withMark)), child_index: index };
}

/** A copy with the option, colour or type of this id chosen; nothing when the product has no such variant. */
export function chooseById(product: ProductRecord, id: number | undefined): ProductRecord | undefined {
  if (id === undefined) return undefined;
  for (const [index, option] of (product.variant?.option_values ?? []).entries()) {
    if (option.id === id) return chooseOption(product, index, { withChild: true });
    const childIndex = option.child?.findIndex((child) => child.id === id) ?? -1;
    if (childIndex >= 0) return chooseChild(chooseOption(product, index), childIndex);
  }
  return undefined;
}

/** The product or its option, colour or type with this id. */
export function goodsWithId(product: ProductRecord | undefined, id: number): Pick<OptionRecord, 'pricing'> | undefined {
  if (product?.id === id) return product;
  const options = product?.variant?.option_values ?? [];
  return options.flatMap((option) => [option, ...(option.child ?? [])]).find((goods) => goods.id === id);
}

/** A copy of which the customer has to choose an option before there is anything to sell. */
export function chooseNothing(product: ProductRecord): ProductRecord {
  return { ...product, current_index: -1, child_index: 0 };
}

/** A freshly loaded record of a product, with what the customer has picked on an older one. */
export function withPicksOf(fresh: ProductRecord, old: ProductRecord): ProductRecord {
  const { option, child } = chosenVariant(old);
  const index = fresh.variant?.option_values?.findIndex(({ id }) => id === option?.id) ?? -1;
  let product = old.subname ? { ...fresh, subname: old.subname, size: old.size } : fresh;
  if (index < 0 || (old.current_index === undefined && old.child_index === undefined)) return product;
  product = chooseOption(product, index);
  const childIndex = chosenVariant(product).option?.child?.findIndex(({ id }) => id === child?.id) ?? -1;
  return childIndex < 0 ? product : chooseChild(product, childIndex);
}

function withOptions(
  product: ProductRecord,
  change: (options: readonly OptionRecord[]) => OptionRecord[],
): ProductRecord {
  const { variant } = product;
  if (!variant?.option_values) return product;
  return { ...product, variant: { ...variant, option_values: change(variant.option_values) } };
}

function marking(records: readonly OptionRecord[], index: number): OptionRecord[] {
  return records.map((record, position) => ({ ...record, is_default: position === index }));
}
