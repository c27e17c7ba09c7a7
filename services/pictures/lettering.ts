import { escaped } from '../page.ts';

/** XML knows neither control characters nor halves of a pair. */
const printable = (text: string) =>
  text.replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f\ufffe\uffff]|[\ud800-\udbff](?![\udc00-\udfff])|(?<![\ud800-\udbff])[\udc00-\udfff]/g, '');

export const faces = [
  'font-family="Poppins,Montserrat,Segoe UI,Helvetica,Arial,sans-serif" font-weight="700"',
  'font-family="Georgia,Palatino,Times New Roman,serif" font-weight="700"',
  'font-family="Futura,Century Gothic,Avenir,Helvetica,Arial,sans-serif" font-weight="500" letter-spacing="1"',
  'font-family="Georgia,Palatino,Times New Roman,serif" font-style="italic" font-weight="700"',
];

/** Width of a letter, as a share of its height. */
const letter = 0.61;

/** One line of type, made small enough for its room. */
export function type(text: string, x: number, y: number, room: number, largest: number, face: string, colour: string, more = ''): string {
  const size = Math.min(largest, room / (letter * Math.max(1, [...text].length)));
  return `<text x="${x}" y="${(y + size * 0.35).toFixed(1)}" font-size="${size.toFixed(1)}" ${face} fill="${colour}"${more}>${escaped(printable(text))}</text>`;
}

const letterWidth = (sign: string) => (/[mwMW]/.test(sign) ? 0.95 : /[fijlrtI ]/.test(sign) ? 0.4 : /[A-Z]/.test(sign) ? 0.75 : 0.62);

/** A line that touches the edge of its picture. It names its own length, because the device picks the font and some are wide. */
export function exactType(text: string, x: number, y: number, room: number, largest: number, face: string, colour: string): string {
  const width = [...text].reduce((sum, sign) => sum + letterWidth(sign), 0);
  const size = Math.min(largest, room / width);
  return type(text, x, y, Infinity, size, face, colour, ` textLength="${(size * width).toFixed(1)}" lengthAdjust="spacingAndGlyphs"`);
}

/** Width of a letter of the first face, without which long words would look lost. */
const headlineLetter = 0.57;

/** Large words in as many lines as they need, around the line `middle`. */
export function headline(text: string, x: number, middle: number, room: number, largest: number, colour: string): string {
  const words = text.split(/\s+/).filter(Boolean);
  const longest = Math.max(...words.map(word => word.length));
  const size = Math.min(text.length > 30 ? largest * 0.87 : largest, room / (headlineLetter * longest));
  const lines: string[] = [];
  for (const word of words) {
    const longer = `${lines.at(-1) ?? ''} ${word}`.trim();
    if (lines.length && longer.length * headlineLetter * size <= room) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines.map((line, at) =>
    type(line, x, middle + (at - (lines.length - 1) / 2) * size * 1.22, Infinity, size, faces[0], colour)).join('');
}
