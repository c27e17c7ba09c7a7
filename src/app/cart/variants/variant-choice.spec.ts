/*
 * Checks the choosing functions that return copies, and withPicksOf, which carries a customer's
 * picks over to a reloaded record. Results are read through chosenVariant and compared as ids,
 * since positions may differ between two records of the same product.
 */
import { ProductRecord } from '../../core/records/records';
import { chooseById, chooseChild, chooseNothing, chooseOption, chosenVariant, withPicksOf } from './variant-choice';

/** Two sizes in two colours each; the catalogue marks the second colour. */
function shirt(variant_child = true): ProductRecord {
  const child = (id: number) => [
    { id, color: 'red' },
    { id: id + 1, color: 'blue', is_default: true },
  ];
  return {
    id: 1,
    variant: {
      variant_child,
      option_values: [
        { id: 10, option: 'S', child: child(11) },
        { id: 20, option: 'M', child: child(21) },
      ],
    },
  };
}

/**
 * The child comes from child_index and the marked ones from is_default, so the two can disagree:
 * an untouched shirt gives [10, 11, [12]], showing the first colour while the second is marked.
 */
const chosen = (product: ProductRecord) => {
  const { option, child, marked } = chosenVariant(product);
  return [option?.id, child?.id, marked.map(({ id }) => id)];
};

it.each<[string, (product: ProductRecord) => ProductRecord, unknown[]]>([
  ['nothing: the marks of the catalogue', (p) => p, [10, 11, [12]]],
  ['an option', (p) => chooseOption(p, 1), [20, 21, [22]]],
  ['an option with its first colour', (p) => chooseOption(p, 1, { withChild: true }), [20, 21, [21]]],
  ['a colour', (p) => chooseChild(p, 0), [10, 11, [11]]],
  ['a colour, then another option', (p) => chooseOption(chooseChild(p, 1), 1), [20, 21, [22]]],
  ['a colour of the other option', (p) => chooseChild(chooseOption(p, 1), 1), [20, 22, [22]]],
  ['an option by its id', (p) => chooseById(p, 20) ?? p, [20, 21, [21]]],
  ['a colour by its id', (p) => chooseById(p, 22) ?? p, [20, 22, [22]]],
  ['no option yet', (p) => chooseNothing(p), [undefined, undefined, []]],
])('after choosing %s', (_, choose, expected) => {
  const product = shirt();
  expect(chosen(choose(product))).toEqual(expected);
  // A newly built shirt is the reference here, because a choice that wrote into the nested options
  // or children would change the product itself.
  expect(product).toEqual(shirt());
});

it('takes products with options only, or with none at all', () => {
  const flat: ProductRecord = { id: 1, variant: { option_values: [{ id: 10 }, { id: 20, is_default: true }] } };
  expect(chosen(flat)).toEqual([20, undefined, []]);
  const first = chooseOption(flat, 0, { withChild: true });
  expect([chosen(first), first.variant?.option_values?.map(({ is_default }) => is_default)]).toEqual([
    [10, undefined, []],
    [true, false],
  ]);
  expect(chosen(chooseChild({ id: 1 }, 0))).toEqual([undefined, undefined, []]);
});

describe('a reload of the product', () => {
  // Picking 22 sets both current_index and child_index to 1, which is how withPicksOf recognises
  // that the customer has picked something.
  const picked = (id: number) => chooseById(shirt(), id) ?? shirt();
  // Builds the reloaded product from the shirt's sizes in the given order: offering(1, 0) puts
  // size 20 first, and offering(0) leaves it out.
  const offering = (...positions: number[]): ProductRecord => {
    const options = shirt().variant?.option_values ?? [];
    return { id: 1, variant: { variant_child: true, option_values: positions.map((at) => options[at]) } };
  };

  // In the last case the old record has neither index set, so the fresh one comes back unchanged;
  // it has no marked option, and its first, now 20, is shown.
  it.each<[string, ProductRecord, ProductRecord, unknown[]]>([
    ['keeps size and colour', shirt(), picked(21), [20, 21, [21]]],
    ['finds them at another position', offering(1, 0), picked(22), [20, 22, [22]]],
    ['drops a size that is gone', offering(0), picked(21), [10, 11, [12]]],
    ['invents no pick', offering(1, 0), shirt(), [20, 21, [22]]],
  ])('%s', (_, fresh, old, expected) => expect(chosen(withPicksOf(fresh, old))).toEqual(expected));

  it('keeps the sub-item, and nothing else of the old record', () => {
    const old = { id: 1, name: 'Old', subname: 'Pipe - 1inch', size: ['1'] };
    // Only subname and size come from the old record; the name stays the fresh one, although there
    // are no options to match.
    expect(withPicksOf({ id: 1, name: 'Pipe', subname: 'Pipe', size: [] }, old)).toEqual({ ...old, name: 'Pipe' });
  });
});
