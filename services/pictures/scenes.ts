/*
 * Composes whole pictures: single goods, size tables, banners, people and the small scenes for
 * empty or failed pages. Where a picture varies, a seed makes an ink, the ink chooses colours and
 * shapes while the content is drawn, and the frame wraps the result together with the ink's
 * definitions. Content therefore has to be drawn with the same ink, or one sharing its
 * definitions, that is handed to the frame. Scenes with fixed colours or just an accent pass no
 * ink.
 */
import { drawingOf } from './goods/goods.ts';
import { dark, Ink, light, mix } from './ink.ts';
import { headline } from './lettering.ts';
import { circle, ellipse, line, path, put, rect } from './shapes.ts';

/**
 * The definitions are read here, after the caller has drawn the content, so whatever the drawing
 * added to them is included. Without an ink nothing is written in their place.
 */
export const frame = (width: number, height: number, content: string, ink?: Ink) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${ink?.definitions() ?? ''}${content}</svg>`;

/** Where a good is measured: its height and its width. */
const measures = line('M70 110V490M55 110h30M55 490h30M110 535H490M110 520v30M490 520v30', '#3a3f47', 3) +
  '<g font-family="sans-serif" font-size="24" fill="#3a3f47" text-anchor="middle"><text x="300" y="574">Width</text>' +
  '<text transform="translate(48 300) rotate(-90)">Height</text></g>';

/** One good. A seed that ends in "-b" shows the same good from nearer, "size-chart" shows it with its measures. */
export function good(kind: string, seed: string): string {
  // The ending is cut off before the ink is made, so "x7" and "x7-b" start from the same seed and
  // show the same good.
  const near = seed.endsWith('-b');
  const ink = new Ink(near ? seed.slice(0, -2) : seed);
  const content = drawingOf(kind)(ink);
  if (seed === 'size-chart') return frame(600, 600, rect(0, 0, 600, 600, 0, '#f4f5f7') + content + measures, ink);
  // Enlarging by 1.37 and moving by -111 and -114 leaves the point 300, 308 about where it was:
  // 300 * 1.37 - 111 = 300. What lies left of 81 or right of 519 falls outside the picture.
  return frame(600, 600, rect(0, 0, 600, 600, 0, ink.ground) + circle(300, 290, 300, ink.glow('#ffffff')) +
    (near ? put(content, -111, -114, 1.37) : content), ink);
}

/** A good above the table of its sizes. */
export function sizeTable(kind: string): string {
  // The kind itself is the seed, so the table has no variants within a kind.
  const ink = new Ink(kind);
  // Sizes grow by equal steps from S, 12 by 16 cm, so XL at index 3 gets 12 + 12 = 24 and 16 + 15
  // = 31 cm.
  const rows = [['Size', 'Width', 'Height'], ...['S', 'M', 'L', 'XL'].map((size, at) => [size, `${12 + 4 * at} cm`, `${16 + 5 * at} cm`])];
  // Row 0 is the dark heading. Five rows of 44 from 350 end at 570, and the text centres 127, 300
  // and 473 are the middles of three equal columns in a width of 520.
  const table = rows.map((cells, row) => rect(40, 350 + 44 * row, 520, 44, 0, row ? (row % 2 ? '#ffffff' : '#e9ecef') : '#3a3f47') +
    cells.map((cell, at) => `<text x="${127 + 173 * at}" y="${380 + 44 * row}" fill="${row ? '#3a3f47' : '#ffffff'}">${cell}</text>`).join('')).join('');
  // At 0.58 the good stays centred, as 126 + 300 * 0.58 = 300, and the word under its measures
  // ends up at about 323, clear of the table at 350.
  return frame(600, 600, rect(0, 0, 600, 600, 0, '#f4f5f7') + put(drawingOf(kind)(ink) + measures, 126, -10, 0.58) +
    `<g font-family="sans-serif" font-size="24" text-anchor="middle">${table}</g>`, ink);
}

/**
 * Positions are in the units of the picture's own size, so a changed size needs new places and
 * words as well.
 */
interface Format {
  size: [width: number, height: number];
  /** Of the goods: middle, line they stand on, scale. */
  places: [x: number, y: number, scale: number][];
  /** Where words have room: left edge, middle line, width, largest type. */
  words: [x: number, y: number, room: number, type: number];
}

/**
 * The last place of each entry is the front one: it has the largest scale, is painted over the
 * others and gets the glow behind it. `satisfies` checks the entries yet keeps their names, which
 * the functions below use as the type of a family.
 */
const banners = {
  'banner': { size: [1600, 560], places: [[850, 470, 0.56], [1410, 470, 0.6], [1125, 510, 0.86]], words: [204, 265, 470, 60] },
  // what stands on it reaches to its edges
  'banner-poster': { size: [1500, 630], places: [[800, 520, 0.6], [1360, 520, 0.62], [1080, 590, 0.92]], words: [16, 52, 700, 64] },
  'banner-half': { size: [1600, 800], places: [[850, 610, 0.7], [1420, 610, 0.72], [1140, 680, 1]], words: [204, 370, 480, 72] },
  'banner-small': { size: [800, 800], places: [[220, 640, 0.7], [520, 710, 1.05]], words: [60, 150, 680, 62] },
  'banner-tile': { size: [600, 720], places: [[300, 640, 0.98]], words: [44, 116, 512, 80] },
  'banner-large': { size: [1600, 1000], places: [[900, 760, 0.8], [1250, 820, 1.1]], words: [230, 450, 470, 80] },
  'banner-tall': { size: [800, 1440], places: [[260, 1080, 0.76], [470, 1240, 1.15]], words: [160, 400, 500, 76] },
} satisfies Record<string, Format>;

/**
 * Own keys alone count, so an inherited name such as "toString" is refused.
 */
export const isBanner = (family: string): family is keyof typeof banners => Object.hasOwn(banners, family);

/** Goods side by side on one table, and what the shop says of them. */
export function banner(family: keyof typeof banners, kind: string, seed: string, accent?: string, words = ''): string {
  const { size: [width, height], places, words: room }: Format = banners[family];
  // One map serves the scene and all goods, because the frame asks just the scene's ink for
  // definitions and would otherwise miss those of the goods.
  const defs = new Map<string, string>();
  const scene = new Ink(`${kind}-${seed}`, defs);
  const ground = accent ? mix(accent, '#ffffff', 0.84) : scene.ground;
  // The base lines of all places lie below this height, so the goods stand on the table and not at
  // its back edge: in "banner" it is 414.4 and they stand at 470 and 510.
  const tableTop = height * 0.74;
  // The place is part of the seed, so goods of one kind can differ from each other within a
  // banner.
  const draw = (at: number) => drawingOf(kind)(new Ink(`${seed}/${at}`, defs));
  let drawings = places.map((_, at) => draw(at));
  if (drawings.join('').length > 5000) {
    // Intricate goods: one is written, and shown again, so that the banner stays light.
    defs.clear();
    // Drawing the first good again refills the map that was just cleared of the discarded
    // drawings' entries. The scene's glow is requested further down for the same reason: asked for
    // earlier, it would be cleared too.
    defs.set('good', `<g id="good">${draw(0)}</g>`);
    drawings = places.map(() => '<use href="#good"/>');
  }
  // Moves the point 300, 470, where goods stand, onto the place. For 1125, 510 at 0.86 the shift
  // is 1125 - 258 = 867 and 510 - 404.2 = 105.8.
  const goods = places.map(([x, y, scale], at) => put(drawings[at], x - 300 * scale, y - 470 * scale, scale)).join('');
  // The four numbers of `room` are spread into the headline's parameters, so their order must
  // match. Empty words yield no lines and hence no text.
  return frame(width, height, rect(0, 0, width, height, 0, ground) +
    ellipse(places.at(-1)![0], height * 0.5, height * 0.85, height * 0.72, scene.glow('#ffffff')) +
    path(`M0 ${tableTop}H${width}V${height}H0z`, mix(ground, accent ?? scene.main, 0.13)) + goods +
    headline(words, ...room, dark(accent ?? scene.main, 0.7)), scene);
}

export function video(seed: string): string {
  const ink = new Ink(seed);
  // The triangle reaches from 612 to 706, off centre in its box, because its centre of gravity,
  // about 643, has to sit near the disc's middle at 640.
  return frame(1280, 720, rect(0, 0, 1280, 720, 0, ink.face(ink.main)) + circle(1060, 140, 260, light(ink.main), 'opacity=".35"') + circle(180, 640, 320, ink.spark, 'opacity=".35"') +
    circle(640, 360, 96, '#ffffff', 'opacity=".94"') + path('M612 306L706 360L612 414z', ink.main), ink);
}

/** Head and shoulders, 400 by 400. */
function bust(ink: Ink): string {
  const skin = ink.pick(['#f3cdb0', '#e0ac82', '#c48a5f', '#9a6442', '#74482f']);
  const hair = ink.pick(['#2c2226', '#4a3024', '#7b4b2c', '#8d8a8c', '#1f1b24']);
  const wear = ink.pick([ink.main, ink.spark]);
  // Hair comes in pairs, one part painted before the head and one after the face and ears, so both
  // must be chosen together. The first style has nothing behind.
  const [behind, before] = ink.pick([
    ['', path('M122 178C112 92 160 62 204 64C262 60 290 104 278 180C268 140 246 128 200 130C160 128 136 136 122 178z', hair)],
    [path('M106 330C92 130 130 58 200 58S308 130 294 330z', hair), path('M126 190C126 120 156 96 214 92C262 96 276 140 274 192C250 170 232 146 220 116C200 150 160 160 126 190z', hair)],
    [circle(200, 62, 38, hair) + circle(200, 146, 88, hair), path('M124 172C130 104 164 90 200 90S270 104 276 172C250 150 236 126 200 124S150 150 124 172z', hair)],
    [[[128, 130], [150, 88], [200, 70], [250, 88], [272, 130], [118, 176], [282, 176]].map(([x, y]) => circle(x, y, 40, hair)).join(''), path('M122 178C140 122 260 122 278 178C292 60 108 60 122 178z', hair)],
  ]);
  // The empty entry stands twice, so glasses hold one place of three. Their rings sit round the
  // eyes drawn at 170 and 230 and must move with them.
  const extra = ink.pick(['', '', `<g fill="none" stroke="#3a3440" stroke-width="5"><circle cx="170" cy="184" r="21"/><circle cx="230" cy="184" r="21"/><path d="M191 182h18"/></g>`]);
  // The shoulders run on to 420, beyond the 400 of the bust, so that the picture's lower edge cuts
  // them and no hem shows.
  return behind +
    path('M60 420C60 320 120 296 200 296S340 320 340 420z', ink.face(wear)) + path('M168 240H232V300Q200 334 168 300z', mix(skin, '#5a2f22', 0.2)) +
    ellipse(200, 184, 74, 88, skin) + ellipse(126, 190, 12, 18, skin) + ellipse(274, 190, 12, 18, skin) + before +
    circle(170, 186, 7, '#2b2328') + circle(230, 186, 7, '#2b2328') + path('M160 164q10 -8 20 -2M220 162q10 -6 20 2', 'none', `stroke="${hair}" stroke-width="5" stroke-linecap="round"`) +
    path('M172 226Q200 254 228 226Q200 236 172 226z', '#ffffff', 'stroke="#8f3f3a" stroke-width="3"') + circle(152, 212, 12, '#e8705f', 'opacity=".25"') + circle(248, 212, 12, '#e8705f', 'opacity=".25"') + extra;
}

export function person(seed: string): string {
  const ink = new Ink(seed);
  // The arc stops at 199.9 and not at its start of 200, since SVG draws nothing for an arc whose
  // ends coincide.
  return frame(400, 400, ink.within('M200 0A200 200 0 1 1 199.9 0z', rect(0, 0, 400, 400, 0, light(ink.main, 0.66)) + bust(ink)), ink);
}

/** Somebody who fills a square picture or, in a wide one, stands at the right end and leaves room for words. */
export function model(seed: string, wide: boolean): string {
  const ink = new Ink(seed);
  // The bust's axis is at 200, hence the shift by `middle - 200`: 1220 in a wide picture, 40 in a
  // square one. Moved down by 80, its 400 units end exactly at the height of 480.
  const [width, middle] = wide ? [1600, 1420] : [480, 240];
  return frame(width, 480, rect(0, 0, width, 480, 0, light(ink.main, 0.82)) + circle(middle, 270, 190, light(ink.main, 0.62)) +
    put(bust(ink), middle - 200, 80), ink);
}

/**
 * Takes neither seed nor accent, so the placeholder is the same at every call.
 */
export const noImage = () => frame(600, 600, rect(0, 0, 600, 600, 0, '#f1f3f5') +
  `<g fill="none" stroke="#b6bdc5" stroke-width="14" stroke-linejoin="round" stroke-linecap="round"><rect x="170" y="200" width="260" height="200" rx="22"/><path d="M178 372L252 296L304 346L344 308L422 380"/><circle cx="356" cy="258" r="20"/></g>`);

/** An empty bag under a magnifying glass. */
export const noResult = (accent = '#37474f') => frame(240, 160,
  '<g fill="none" stroke="#d5d9de" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"><path d="M28 138h184M82 48a28 28 0 0 1 56 0"/><path d="M62 48h96l16 90H46z" fill="#f5f6f8"/>' +
  `<g stroke="${accent}"><circle cx="152" cy="88" r="30" fill="#fff"/><path d="M174 110l26 26M143 79l18 18M161 79l-18 18"/></g></g>`);

/** A shopping cart with nothing in it. */
export const emptyCart = (accent = '#37474f') => frame(240, 160,
  `<g fill="none" stroke="${accent}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"><path d="M28 142h184M126 16v14M100 22l6 10M152 22l-6 10" stroke="#d5d9de"/>` +
  '<path d="M76 48h110l-14 52H89z" fill="#f5f6f8"/><path d="M48 32h24l21 84h78"/><circle cx="102" cy="131" r="8"/><circle cx="162" cy="131" r="8"/></g>');

/** A serving dome under a warning sign. */
export const failure = (accent = '#37474f') => frame(240, 160,
  '<g fill="none" stroke="#c4c9d0" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"><path d="M48 126a66 66 0 0 1 132 0z" fill="#f5f6f8"/><path d="M32 138h164M114 60v-10M104 48h20"/>' +
  `<g stroke="${accent}"><path d="M176 24l36 62h-72z" fill="#fff"/><path d="M176 47v18M176 75h.01"/></g></g>`);

/** A phone that shows an account, between a bag and a parcel. */
export const signIn = (accent = '#37474f') => frame(240, 180,
  `<circle cx="120" cy="92" r="80" fill="#fff" opacity=".7"/><g fill="none" stroke="${accent}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round">` +
  '<rect x="80" y="22" width="80" height="142" rx="12" fill="#fff"/><circle cx="120" cy="58" r="10"/><path d="M101 88a19 15 0 0 1 38 0M12 164h216"/>' +
  `<path d="M96 106h48M96 119h48" stroke="#d5d9de" stroke-width="6"/><rect x="95" y="134" width="50" height="12" rx="6" fill="${accent}"/>` +
  `<path d="M30 112h46l5 52H25z" fill="${accent}"/><path d="M41 112v-5a12 12 0 0 1 24 0v5"/><path d="M53 149l-9-9a5.5 5.5 0 0 1 9-7 5.5 5.5 0 0 1 9 7z" fill="#fff" stroke="#fff"/>` +
  '<path d="M166 122h48v42h-48z" fill="#fff"/><path d="M183 122v15h14v-15"/><circle cx="162" cy="36" r="15" fill="#fff"/><path d="M155 36l5 5 9-10"/></g>');

/** What customers say: speech bubbles with stars or lines, round a middle that a form may cover. */
export function opinions(accent = '#37474f'): string {
  const star = (x: number, colour: string) => path(`M${x} -16l5 10 11 2 -8 8 2 11 -10 -5 -10 5 2 -11 -8 -8 11 -2z`, colour);
  // Drawn round its own origin and then put in place. A `stars` of 0 means lines of text instead;
  // 4 colours the stars at -80 to 40 gold and leaves the one at 80 grey. `tail` mirrors the tip,
  // to the left for 1 and to the right for -1, and its root starts inside the bubble so that the
  // two join.
  const bubble = (x: number, y: number, scale: number, stars: number, tail: 1 | -1) => put(
    rect(-130, -60, 260, 110, 26, '#fff') + path(`M${-70 * tail} 40v46l${50 * tail} -40z`, '#fff') +
    (stars ? [0, 1, 2, 3, 4].map(at => star(-80 + 40 * at, at < stars ? '#f2b544' : '#dfe2e6')).join('')
      : line('M-94 -26H94M-94 0H94M-94 26H20', light(accent, 0.7), 10)), x, y, scale);
  // The bubbles keep to the sides: those on the left reach to 330 + 130 * 0.9 = 447 and those on
  // the right begin at 1280 - 117 = 1163, which leaves the middle between them free.
  return frame(1600, 1000, rect(0, 0, 1600, 1000, 0, light(accent, 0.86)) +
    circle(120, 900, 340, light(accent, 0.8)) + circle(1500, 120, 380, light(accent, 0.8)) +
    bubble(240, 190, 1.15, 5, 1) + bubble(330, 500, 0.9, 0, -1) + bubble(200, 790, 1.05, 4, 1) +
    bubble(1340, 250, 0.95, 0, 1) + bubble(1400, 540, 1.15, 5, -1) + bubble(1280, 830, 0.9, 0, -1));
}
