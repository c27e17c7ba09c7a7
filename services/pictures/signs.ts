/*
 * Draws a shop's small SVG pictures: its logos and favicon, brand cards, icons, payment cards, an
 * app badge and a street map. The exported functions build a string of shapes and hand it to
 * `frame` with the width and height of the picture. For the logos and the favicon, the title goes
 * through `shopSign`, which settles colour, lettering and sign together, and `signAndTitle` then
 * sets the two side by side. The other drawings need no sign and stand alone. Later shapes paint
 * over earlier ones, so grounds and borders come first in the strings.
 */
import { dark, Ink, light } from './ink.ts';
import { faces, type } from './lettering.ts';
import { frame } from './scenes.ts';

/** Signs of 64 by 64, in the colour of the shop and a lighter one. */
const signs: readonly ((colour: string, pale: string) => string)[] = [
  (colour, pale) => `<rect x="4" y="4" width="56" height="56" rx="16" fill="${colour}"/><path d="M18 44C18 26 28 18 46 18C46 36 36 44 18 44z" fill="#fff"/><path d="M18 46L36 28" stroke="${pale}" stroke-width="4" stroke-linecap="round"/>`,
  (colour, pale) => `<circle cx="25" cy="32" r="21" fill="${colour}"/><circle cx="41" cy="32" r="19" fill="${pale}" opacity=".8"/>`,
  (colour, pale) => `<path d="M32 3L60 19V47L32 61L4 47V19z" fill="${colour}"/><path d="M32 18L46 26V41L32 48L18 41V26z" fill="${pale}"/>`,
  (colour, pale) => `<circle cx="32" cy="32" r="29" fill="${colour}"/><path d="M14 36A18 18 0 0 0 50 36z" fill="#fff"/><circle cx="32" cy="22" r="6" fill="${pale}"/>`,
  (colour, pale) => `<path d="M6 58V30A26 26 0 0 1 58 30V58H44V32A12 12 0 0 0 20 32V58z" fill="${colour}"/><circle cx="32" cy="46" r="8" fill="${pale}"/>`,
  (colour, pale) => `<g fill="${colour}"><ellipse cx="32" cy="17" rx="11" ry="14"/><ellipse cx="32" cy="47" rx="11" ry="14"/></g><g fill="${pale}"><ellipse cx="17" cy="32" rx="14" ry="11"/><ellipse cx="47" cy="32" rx="14" ry="11"/></g><circle cx="32" cy="32" r="6" fill="#fff"/>`,
  (colour, pale) => `<rect x="4" y="4" width="26" height="56" rx="13" fill="${colour}"/><rect x="34" y="4" width="26" height="26" rx="13" fill="${pale}"/><rect x="34" y="34" width="26" height="26" rx="8" fill="${colour}"/>`,
  (colour, pale) => `<path d="M8 22H56L51 54Q50 60 44 60H20Q14 60 13 54z" fill="${colour}"/><path d="M21 28V18A11 11 0 0 1 43 18V28" fill="none" stroke="${pale}" stroke-width="5" stroke-linecap="round"/>`,
];
/**
 * The title chooses the lettering and the sign, while `accent` replaces nothing but the colour. A
 * shop that changes its accent therefore goes through the same picks as before. The paler second
 * colour is derived from whichever colour won, so the two stay related.
 */
function shopSign(title: string, accent?: string) {
  const ink = new Ink(title);
  const colour = accent ?? ink.main;
  return { colour, face: ink.pick(faces), drawing: ink.pick(signs)(colour, light(colour, 0.55)) };
}

/**
 * The signs are drawn on 64 by 64, the size of this frame, so the drawing goes in without being
 * moved or scaled.
 */
export const favicon = (title: string, accent?: string) => frame(64, 64, shopSign(title, accent).drawing);
/**
 * Scaled by .75, the 64-wide sign takes up 48. Moved by 4 and 8, it covers 4 to 52 across and 8 to
 * 56 down, which leaves a gap before the words at 62. Changing the scale or the shift means moving
 * the words too.
 */
function signAndTitle(title: string, sign: ReturnType<typeof shopSign>, colour: string): string {
  // Only the space before the last word matches, so there are at most two lines: "Moribel Tazzolo
  // Lakeside" becomes "Moribel Tazzolo" and "Lakeside", placed at 21 and 21 + 24 = 45. A long
  // title without a space, such as "SorrelbyStore" with 13 letters, stays whole and is set like a
  // short one, at 32 and in the larger size. That is why the numbers below depend on the count of
  // lines and not on the length of the title.
  const lines = title.length > 12 ? title.split(/ (?=\S+$)/) : [title];
  return `<g transform="translate(4 8) scale(.75)">${sign.drawing}</g>` +
    lines.map((words, at) => type(words, 62, lines.length > 1 ? 21 + at * 24 : 32, 172, lines.length > 1 ? 23 : 33, sign.face, colour)).join('');
}

/**
 * The sign keeps the shop's colour and the words get a darker shade of it, so that a pale accent
 * can still be read as text. The ground is left to the page, which is why `reverseLogo` exists
 * beside this one.
 */
export function logo(title: string, accent?: string): string {
  const sign = shopSign(title, accent);
  return frame(240, 64, signAndTitle(title, sign, dark(sign.colour, 0.35)));
}

/** White on the shop's colour. It brings that ground along, so it can stand on a light page too. */
export function reverseLogo(title: string, accent?: string): string {
  // This first sign is made for its colour alone, because without an accent only `shopSign` knows
  // which colour the title leads to. Its drawing is not used.
  const sign = shopSign(title, accent);
  // The second `shopSign` gets a lightened colour as its accent, since the sign in its own colour
  // would sink into the darkened ground. The accent has no part in the picks, so sign and
  // lettering are still chosen by the title. The frame is the plain logo of 240 by 64 with a
  // margin of 12 at the sides and 8 above and below: 240 + 24 = 264 and 64 + 16 = 80.
  return frame(264, 80, `<rect width="264" height="80" rx="14" fill="${dark(sign.colour, 0.45)}"/><g transform="translate(12 8)">${signAndTitle(title, shopSign(title, light(sign.colour, 0.45)), '#fff')}</g>`);
}

/** The logo of the platform's maker. */
export const maker = () => frame(112, 26,
  '<g transform="translate(0 1)"><path d="M12 7.5c4.4-2.6 8 .6 8 5 0 4.8-3.6 8.5-8 8.5s-8-3.7-8-8.5c0-4.4 3.6-7.6 8-5z" fill="#8450a0"/>' +
  '<path d="M12 8c-.3-2.6.6-4.6 2.6-5.8M12.4 5.6c2 .5 4-.2 5-2-2-.7-3.9-.1-5 2z" fill="#5f9a4c" stroke="#5f9a4c" stroke-linecap="round"/></g>' +
  type('Plumwick', 26, 13, 84, 15, faces[0], '#3d2a4d'));

/**
 * Only the exact name "previous" points left; any other name gives the arrow to the right.
 */
export const arrow = (name: string) => frame(24, 24,
  `<path d="${name === 'previous' ? 'M15 5L8 12L15 19' : 'M9 5L16 12L9 19'}" fill="none" stroke="#222" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`);

/**
 * The green dot in a green square that marks vegetarian food on Indian packages. Its meaning hangs
 * on that colour, so it takes no accent. The outline is 2 wide and centred on the edge of the
 * square, so it reaches from 1 to 23 and stays inside the frame of 24.
 */
export const vegetarian = () => frame(24, 24,
  '<rect x="2" y="2" width="20" height="20" rx="2" fill="#fff" stroke="#17803d" stroke-width="2"/><circle cx="12" cy="12" r="5.5" fill="#17803d"/>');

/**
 * A made-up trademark for a brand, which has only its name to go by: main colour, border and
 * lettering all come from one `Ink` of that name.
 */
export function brand(name: string): string {
  const ink = new Ink(name);
  const colour = dark(ink.main, 0.3);
  // All three borders are built and one is picked. The first two are lines in the dark colour of
  // the name; the third is a filled panel, kept very light so that the dark name stands out on it.
  const border = ink.pick([
    `<rect x="10" y="10" width="220" height="100" rx="50" fill="none" stroke="${colour}" stroke-width="3"/>`,
    `<path d="M40 26H200M40 94H200" stroke="${colour}" stroke-width="3"/>`,
    `<rect x="10" y="14" width="220" height="92" rx="10" fill="${light(ink.main, 0.85)}"/>`,
  ]);
  // The border has to come before the name, because the filled panel would otherwise cover the
  // words. With the anchor in the middle, 120 is the centre of the name and half of the frame's
  // 240.
  return frame(240, 120, border + type(name, 120, 60, 184, 36, ink.pick(faces), colour, ' text-anchor="middle"'));
}

/**
 * Shapes on a ground of 64 by 64 that carry no colour or line width of their own: `icon` sets
 * these on the group around them. A shape that must hide what lies behind it brings its own fill,
 * as the white lock does over the corner of the card in "secure-payment". A new entry should leave
 * room at the edges for half the line width, 1.75.
 */
const icons: Record<string, string> = {
  delivery: '<path d="M4 16H38V46H4zM38 26H50L60 36V46H38z"/><circle cx="17" cy="48" r="6"/><circle cx="48" cy="48" r="6"/>',
  quality: '<circle cx="32" cy="24" r="17"/><path d="M24 24L30 30L41 18M22 38L17 58L32 50L47 58L42 38"/>',
  support: '<path d="M10 36V30A22 22 0 0 1 54 30V36M54 44Q54 56 38 56"/><rect x="6" y="32" width="10" height="16" rx="5"/><rect x="48" y="32" width="10" height="16" rx="5"/><circle cx="34" cy="56" r="3"/>',
  return: '<path d="M20 8L8 20L20 32M8 20H40A16 16 0 0 1 40 52H16"/>',
  'secure-payment': '<rect x="4" y="12" width="46" height="34" rx="5"/><path d="M4 23H50M12 36H22"/><rect x="36" y="38" width="24" height="18" rx="4" fill="#fff"/><path d="M42 38V33A6 6 0 0 1 54 33V38"/>',
  offer: '<path d="M6 8H30L58 36L36 58L6 30z"/><circle cx="19" cy="20" r="4"/><path d="M28 40L40 34"/>',
  gift: '<path d="M6 22H58V34H6zM11 34V58H53V34M32 22V58M32 22C16 22 14 6 24 6Q32 8 32 22C32 8 40 6 42 6C52 8 48 22 32 22"/>',
  parcel: '<path d="M32 6L56 18V46L32 58L8 46V18zM8 18L32 30L56 18M32 30V58M20 12L44 24V34"/>',
  paw: '<path d="M32 32C22 32 14 46 18 53C22 59 28 54 32 54S42 59 46 53C50 46 42 32 32 32z"/><ellipse cx="10" cy="30" rx="5" ry="7"/><ellipse cx="23" cy="15" rx="6" ry="8"/><ellipse cx="41" cy="15" rx="6" ry="8"/><ellipse cx="54" cy="30" rx="5" ry="7"/>',
  flask: '<path d="M22 6H42M26 6V24L10 52Q8 58 14 58H50Q56 58 54 52L38 24V6M17 41H47"/>',
  weight: '<circle cx="32" cy="15" r="7"/><path d="M18 22H46L55 56H9z"/>',
  hanger: '<path d="M25 17A7 7 0 1 1 32 24V29L58 46Q60 51 54 51H10Q4 51 6 46L32 29"/>',
  clock: '<circle cx="32" cy="32" r="26"/><path d="M32 16V32L43 39"/>',
  leaf: '<path d="M12 50C6 20 26 8 56 8C58 40 42 58 14 48M6 60Q18 36 40 24"/>',
  sun: '<circle cx="32" cy="32" r="12"/><path d="M32 5V12M32 52V59M5 32H12M52 32H59M13 13L18 18M46 46L51 51M13 51L18 46M46 18L51 13"/>',
  people: '<circle cx="24" cy="21" r="10"/><path d="M5 54A19 16 0 0 1 43 54M42 12A10 10 0 0 1 42 30M48 39Q59 43 59 54"/>',
  heart: '<path d="M32 56L10 34A13.5 13.5 0 0 1 32 17A13.5 13.5 0 0 1 54 34zM19 33H26L30 26L35 40L38 33H45"/>',
  'plate-and-spoon': '<circle cx="24" cy="32" r="21"/><circle cx="24" cy="32" r="12"/><ellipse cx="56" cy="20" rx="5.5" ry="9"/><path d="M56 29V54"/>',
  phone: '<path d="M14 6H24L29 20L21 26Q26 38 38 43L44 35L58 40V50Q57 58 49 58C26 56 8 38 6 15Q6 7 14 6z"/>',
  location: '<path d="M32 60C18 42 12 34 12 25A20 20 0 0 1 52 25C52 34 46 42 32 60z"/><circle cx="32" cy="25" r="7"/>',
};
/**
 * A name that has no drawing gets a five-pointed star, so a page with an unexpected icon name
 * still shows a picture. The group passes the accent and the round line ends down to the shapes
 * within it.
 */
export const icon = (name: string, accent = '#37474f') => frame(64, 64,
  `<g fill="none" stroke="${accent}" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round">${icons[name] ?? '<path d="M32 6L40 24L59 26L45 39L49 58L32 48L15 58L19 39L5 26L24 24z"/>'}</g>`);

/** Ways to pay, side by side: card, bank, phone and wallet. */
export const payments = () => frame(280, 44, [
  '<rect x="2" y="4" width="28" height="19" rx="3"/><path d="M2 11H30M7 18H13"/>',
  '<path d="M4 10L16 3L28 10zM8 13V21M16 13V21M24 13V21M4 24H28"/>',
  '<rect x="9" y="2" width="14" height="24" rx="3"/><path d="M13 13L15.5 15.5L19.5 11"/>',
  '<rect x="4" y="6" width="24" height="18" rx="3"/><path d="M8 6L22 2V6M28 12H21V18H28"/>',
].map((drawing, at) =>
  `<g transform="translate(${at * 72} 0)"><rect x="1" y="1" width="62" height="42" rx="7" fill="#fff" stroke="#d5d9dd"/>` +
  `<g transform="translate(16 8)" fill="none" stroke="#4a545e" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">${drawing}</g></g>`).join(''));

/** One way to pay, by its name on a plain card. */
export const paymentSign = (name: string) => frame(120, 72,
  '<rect width="120" height="72" fill="#fff"/><rect x="1" y="1" width="118" height="70" rx="9" fill="#fff" stroke="#d5d9dd" stroke-width="2"/>' +
  `<path d="M2 15H118" stroke="${new Ink(name).main}" stroke-width="8"/>` + type(name, 60, 44, 104, 24, faces[0], '#2b3440', ' text-anchor="middle"'));

/** Where an app is to be had, by the name of the place. */
export const appBadge = (name: string) => frame(135, 40,
  '<rect width="135" height="40" rx="7" fill="#1d1f24"/><path d="M20 10V24M14 19L20 25L26 19M12 30H28" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>' +
  type(name, 36, 20, 92, 15, faces[0], '#fff'));

/** A few streets with a pin on them. */
export const streetMap = (accent = '#c0392b') => frame(280, 175,
  '<rect width="280" height="175" fill="#e9e6df"/><path d="M186 14H262V62H192z" fill="#c9e2bd"/><path d="M16 112H66L70 160H16z" fill="#c9e2bd"/>' +
  '<path d="M170 180Q200 130 285 138" fill="none" stroke="#b5d6ea" stroke-width="16"/>' +
  '<path d="M0 40L176 30M0 140L280 112M30 0L36 96M124 0L136 175M226 78L234 175" fill="none" stroke="#fff" stroke-width="5"/>' +
  '<path d="M0 100L280 72M74 0L86 175M174 0L184 124" fill="none" stroke="#fff" stroke-width="10"/>' +
  `<path d="M140 92C128 76 123 69 123 60A17 17 0 0 1 157 60C157 69 152 76 140 92z" fill="${accent}"/><circle cx="140" cy="60" r="6" fill="#fff"/>`);
