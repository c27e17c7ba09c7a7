import { dictionaryOf, text } from '../core/records/shapes';

/** One piece on a cart line: `{ quantity_3: { image_1, image_2, text } }` is the third. */
export type Unit = Readonly<Record<string, Piece>>;

/** The URLs of its pictures, and its text. */
export type Piece = Readonly<Record<string, string>>;

const unitShape = dictionaryOf(dictionaryOf(text));

/** The pieces of a line's `uploaded_images`. */
export function piecesOf(units: readonly unknown[]): Piece[] {
  return units.map((unit) => Object.values(unitShape(unit) ?? {}).at(0) ?? {});
}

/** The `uploaded_images` of these pieces. */
export function numbered(pieces: readonly Piece[]): Unit[] {
  return pieces.map((piece, position) => ({ [`quantity_${position + 1}`]: piece }));
}
