/*
 * Checks the way from rows to saved units and back: files are keyed by slot, rows spread into
 * single pieces, and pieces joined into rows again.
 */
import { UnitRow, filesIn, rowsOf, unitsOf } from './unit-rows';

const row = (slots: UnitRow['slots'], quantity?: number, text = ''): UnitRow => ({
  key: Symbol(),
  slots,
  quantity,
  text,
});
/**
 * Leaves out the key, as each row gets a fresh symbol that equals no other.
 */
const entries = (rows: UnitRow[]) => rows.map(({ slots, quantity, text }) => [slots, quantity, text]);

describe('rows of personalised pieces', () => {
  it('become one entry a piece, with the uploaded picture in the slot of its file', () => {
    const file = new File(['b'], 'b.png');
    // Quantities 2 and 0 make three pieces, because a row without a quantity still counts as one.
    // File keys count from 0, image names from 1: maskImage_1_1 fills image_2.
    const rows = [row(['A', 'B'], 2, 'Anna'), row([undefined, file], 0)];
    expect([...filesIn(rows)]).toEqual([['maskImage_1_1', file]]);
    expect(unitsOf(rows, new Map([['maskImage_1_1', 'D']]))).toStrictEqual([
      { quantity_1: { image_1: 'A', image_2: 'B', text: 'Anna' } },
      { quantity_2: { image_1: 'A', image_2: 'B', text: 'Anna' } },
      { quantity_3: { image_2: 'D', text: '' } },
    ]);
  });

  it('come back as they were saved; only neighbours that are alike are joined', () => {
    const rows = [row(['A', 'B'], 2), row(['A', 'B'], 1), row(['A', 'B'], 1, 'Hi'), row([undefined, 'D'], 1)];
    // The first two rows join to 2 + 1 = 3. The repeated first row stays apart at the end, since
    // other designs lie between.
    expect(entries(rowsOf(unitsOf([...rows, rows[0]], new Map()), 2))).toEqual([
      [['A', 'B'], 3, ''],
      [['A', 'B'], 1, 'Hi'],
      [[undefined, 'D'], 1, ''],
      [['A', 'B'], 2, ''],
    ]);
  });

  it('hide no good piece behind a broken one', () => {
    // The null piece is expected to keep its place as an empty row.
    expect(entries(rowsOf([null, { quantity_2: { image_1: 'A', text: null } }], 1))).toEqual([
      [[undefined], 1, ''],
      [['A'], 1, ''],
    ]);
  });
});
