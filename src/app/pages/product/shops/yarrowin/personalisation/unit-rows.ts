import { Unit, numbered, piecesOf } from '../../../../../cart/personalised-pieces';

/** A file that was just chosen, the URL of one that is uploaded, or nothing yet. */
export type Slot = File | string | undefined;

/** Pieces that are all made alike. */
export interface UnitRow {
  /** Stays with the row when others come and go. */
  readonly key: symbol;
  readonly slots: readonly Slot[];
  readonly text: string;
  /** Why the file that was chosen last for a slot was not taken. */
  readonly refused?: Readonly<Record<number, string | undefined>>;
  /** Unset until the first picture is placed. */
  readonly quantity?: number;
}

export function emptyRow(slots: number): UnitRow {
  return { key: Symbol(), slots: Array.from({ length: slots }, () => undefined), text: '' };
}

/** The rows of a line's `uploaded_images`: neighbours that are alike make one row. */
export function rowsOf(units: readonly unknown[], slots: number): UnitRow[] {
  const rows: UnitRow[] = [];
  for (const made of piecesOf(units)) {
    const row = {
      key: Symbol(),
      slots: Array.from({ length: slots }, (_, slot) => made[`image_${slot + 1}`] || undefined),
      text: made['text'] ?? '',
      quantity: 1,
    };
    const last = rows.at(-1);
    if (last?.text === row.text && last.slots.every((url, slot) => url === row.slots[slot])) {
      rows[rows.length - 1] = { ...last, quantity: (last.quantity ?? 0) + 1 };
    } else {
      rows.push(row);
    }
  }
  return rows;
}

/** Why files of this row were not taken, as far as no better ones have followed. */
export function refusalsOf({ refused }: UnitRow): string[] {
  return Object.values(refused ?? {}).filter((why) => why !== undefined);
}

/** The pictures that are not uploaded yet, by the key of their slot. */
export function filesIn(rows: readonly UnitRow[]): Map<string, File> {
  return new Map(
    rows.flatMap(({ slots }, row) =>
      slots.flatMap((file, slot) => (file instanceof File ? [[slotKey(row, slot), file] as const] : [])),
    ),
  );
}

/** The `uploaded_images` of the rows, one entry a piece; `uploaded` holds the URLs of their `filesIn`. */
export function unitsOf(rows: readonly UnitRow[], uploaded: ReadonlyMap<string, string>): Unit[] {
  const pieces = rows.flatMap(({ slots, text, quantity }, row) => {
    const pictures = slots.flatMap((picture, slot) => {
      const url = picture instanceof File ? uploaded.get(slotKey(row, slot)) : picture;
      return url ? [[`image_${slot + 1}`, url] as const] : [];
    });
    return Array.from({ length: quantity || 1 }, () => ({ ...Object.fromEntries(pictures), text }));
  });
  return numbered(pieces);
}

function slotKey(row: number, slot: number): string {
  return `maskImage_${row}_${slot}`;
}
