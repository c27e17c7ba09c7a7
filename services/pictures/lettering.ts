import { escaped } from '../page.ts';

/** XML knows neither control characters nor halves of a pair. */
const printable = (text: string) =>
  text.replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f\ufffe\uffff]|[\ud800-\udbff](?![\udc00-\udfff])|(?<![\ud800-\udbff])[\udc00-\udfff]/g, '');

export const faces = [
  'font-family="Poppins,Montserrat,Segoe UI,Helvetica,Arial,sans-serif" font-weight="700"',
  'font-family="Georgia,Palatino,Times New Roman,serif" font-weight="700"',
  'font-family="Futura,Century Gothic,Avenir,Helvetica,Arial,sans-serif" font-weight="500" letter-spacing=".03em"',
  'font-family="Georgia,Palatino,Times New Roman,serif" font-style="italic" font-weight="700"',
];

/** How wide letters are in the widest of the usual bold fonts, as a share of the type's size. */
const widths: [letters: RegExp, width: number][] = [
  [/[\s'’,.:;/ijl-]/, 0.42],
  [/[!()IJfrt]/, 0.53],
  [/[csz]/, 0.61],
  [/[&HNw]/, 0.95],
  [/[%MWm]/, 1.17],
  [/[\p{Ll}\d?]/u, 0.73],
  [/\p{Lu}/u, 0.88],
  [/./s, 1.17],
];
/** Where all letters are equally wide, with some space between them. */
const monospaced = 0.64;

/** Nobody knows which font will draw the text, on the customer's device or in a JPEG, so it has to fit in all of them. */
function widthOf(text: string): number {
  const letters = [...text];
  const wide = letters.reduce((sum, letter) => sum + widths.find(([some]) => some.test(letter))![1], 0);
  return Math.max(wide, letters.length * monospaced);
}

/** One line of type, made small enough for its room. */
export function type(text: string, x: number, y: number, room: number, largest: number, face: string, colour: string, more = ''): string {
  const size = Math.min(largest, room / Math.max(1, widthOf(text)));
  return `<text x="${x}" y="${(y + size * 0.35).toFixed(1)}" font-size="${size.toFixed(1)}" ${face} fill="${colour}"${more}>${escaped(printable(text))}</text>`;
}

/** Breaks the words into lines. `longest` is measured in type sizes. */
function linesOf(words: string[], longest: number): string[] {
  const lines: string[] = [];
  for (const word of words) {
    const longer = `${lines.at(-1) ?? ''} ${word}`.trim();
    if (lines.length && widthOf(longer) <= longest) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

/** Large words in as many lines as they need, centred on the height `middle` and small enough to stay below 0. */
export function headline(text: string, x: number, middle: number, room: number, largest: number, colour: string): string {
  const words = text.split(/\s+/).filter(Boolean);
  let size = Math.min(text.length > 30 ? largest * 0.87 : largest, room / Math.max(...words.map(widthOf)));
  let lines = linesOf(words, room / size);
  while (lines.length * size * 1.22 > middle * 2) lines = linesOf(words, room / (size *= 0.97));
  return lines.map((line, at) =>
    type(line, x, middle + (at - (lines.length - 1) / 2) * size * 1.22, Infinity, size, faces[0], colour)).join('');
}
