import { OptionRecord, ProductRecord } from '../core/requests/records';

/** What is chosen of a product with options; a level without a choice is absent. */
export interface VariantChoice {
  option?: OptionRecord;
  /** The one to show of the option's colours or types. */
  child?: OptionRecord;
  /** The ones to sell: those that the catalogue or the customer has marked. */
  marked: OptionRecord[];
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

/** Chooses an option by its position and, where the page wants that, its first colour or type with it. */
export function chooseOption(product: ProductRecord, index: number, { withChild = false } = {}): void {
  mark(product.variant?.option_values, index);
  product.current_index = index;
  product.child_index = 0;
  if (withChild && product.variant?.variant_child) chooseChild(product, 0);
}

/** Chooses among the colours or types of the chosen option; of the first one while none is chosen. */
export function chooseChild(product: ProductRecord, index: number): void {
  const option = chosenVariant(product).option ?? product.variant?.option_values?.[0];
  mark(option?.child, index);
  product.child_index = index;
}

/** The customer has to choose an option before there is anything to sell. */
export function chooseNothing(product: ProductRecord): void {
  product.current_index = -1;
  product.child_index = 0;
}

function mark(records: OptionRecord[] = [], index: number): void {
  records.forEach((record, position) => (record.is_default = position === index));
}
