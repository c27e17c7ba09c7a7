/*
 * Checks the choosing functions that change a product in place: each table case builds its own
 * shirt, applies a choice and reads the result back through chosenVariant. The outcome is compared
 * as the ids of the option, the child to show and the marked children, so a stale index and a
 * stale mark show up separately.
 */
import { ProductRecord } from '../core/requests/records';
import { chooseChild, chooseNothing, chooseOption, chosenVariant } from './variant-choice';

/** Two sizes in two colours each; the catalogue marks the second colour. */
function shirt(variant_child = true): ProductRecord {
  // child(11) gives ids 11 and 12 with 12 marked, so an expected id tells both the size and the
  // colour.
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

const chosen = (product: ProductRecord) => {
  const { option, child, marked } = chosenVariant(product);
  return [option?.id, child?.id, marked.map(({ id }) => id)];
};

it.each<[string, (product: ProductRecord) => void, unknown[]]>([
  ['nothing: the marks of the catalogue', () => undefined, [10, 11, [12]]],
  ['an option', (p) => chooseOption(p, 1), [20, 21, [22]]],
  ['an option with its first colour', (p) => chooseOption(p, 1, { withChild: true }), [20, 21, [21]]],
  ['a colour', (p) => chooseChild(p, 0), [10, 11, [11]]],
  [
    'a colour, then another option',
    (p) => {
      // This marks colour 12 and sets child_index to 1; choosing the next option resets that index
      // to 0, so 21 is shown while 22 keeps the catalogue's mark.
      chooseChild(p, 1);
      chooseOption(p, 1);
    },
    [20, 21, [22]],
  ],
  [
    'a colour of the other option',
    (p) => {
      chooseOption(p, 1);
      chooseChild(p, 1);
    },
    [20, 22, [22]],
  ],
  ['no option yet', (p) => chooseNothing(p), [undefined, undefined, []]],
])('after choosing %s', (_, choose, expected) => {
  const product = shirt();
  choose(product);
  expect(chosen(product)).toEqual(expected);
});

it('takes products with options only, or with none at all', () => {
  const flat: ProductRecord = { id: 1, variant: { option_values: [{ id: 10 }, { id: 20, is_default: true }] } };
  expect(chosen(flat)).toEqual([20, undefined, []]);
  // Without variant_child, withChild chooses no child; only the marks of the options move.
  chooseOption(flat, 0, { withChild: true });
  expect([chosen(flat), flat.variant?.option_values?.map(({ is_default }) => is_default)]).toEqual([
    [10, undefined, []],
    [true, false],
  ]);
  const simple: ProductRecord = { id: 1 };
  chooseChild(simple, 0);
  expect(chosen(simple)).toEqual([undefined, undefined, []]);
});
