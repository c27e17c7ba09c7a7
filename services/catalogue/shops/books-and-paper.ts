/*
 * Holds the goods in short of a school book shop and a paper shop, as plain data in the
 * `ShopGoods` form. A shelf opens with its default picture, followed by name, price and, where a
 * product departs from the shop's defaults, details. Neither shop sets choices: class, sheet size
 * and weight of paper stand as alternatives in the names and so make separate products, not
 * variants of one.
 */
import type { Facet, ShopGoods } from '../shop-goods.ts';

/**
 * Spliced into two names. The braces and bars reach the name untouched, so "Mathematics, Class
 * {VII|…|XII}" stands for six products, from Class VII at 220 upwards.
 */
const classes = '{VII|VIII|IX|X|XI|XII}';

export const sorrelbyStore: ShopGoods = {
  about: 'the current edition, covered and labelled on request.',
  brands: ['Lindenquill Press', 'Fenwright & Daughters'],
  facets: { age: ['12-14 years', '14-16 years', '16-18 years'] },
  weight: 420,
  shelves: {
    'English': ['book', [`English Reader, Class ${classes}`, 180], ['English Grammar in Small Steps', 240], ['Letters and Essays', 160]],
    'Mathematics': ['book', [`Mathematics, Class ${classes}`, 220], ['Geometry Workbook', 140], ['Mental Maths, One Minute a Page', 120]],
    'Science > Physics': ['book', ['Physics, Class {IX|X|XI|XII}', 260], ['Physics Practical Notebook', 90, { picture: 'notebook' }]],
    'Science > Chemistry': ['book', ['Chemistry, Class {IX|X|XI|XII}', 260], ['Periodic Table Poster', 75, { picture: 'wall-art' }]],
    'Science > Bio-Botany': ['book', ['Bio-Botany, Class {XI|XII}', 270], ['Herbarium Book', 130, { picture: 'notebook' }]],
    'Tamil': ['book', ['Tamil Reader, Class {VII|VIII|IX|X}', 170]],
    'Exam Guides': ['book', ['Question Bank With Answers, Class {X|XII}', 350], ['Entrance Exam Guide in Two Volumes With Ten Years of Papers and the Mistakes That Others Made', 620], ['Last Week Revision Cards', 199, { soldOut: true }]],
    'Stationery': ['pen', ['Ruled Notebooks, Pack of Six', 210, { picture: 'notebook' }], ['Geometry Box', 150], ['Blue Pens, Pack of Ten', 100], ['Political Globe', 640, { picture: 'globe' }], ['School Bag', 599, { picture: 'bag' }], ['Book List for a Whole Class', 0, { picture: null }]],
  },
};

/**
 * `Facet` as the key type rejects a filter name that it does not list, and `Partial` lets the
 * others be left out.
 */
const sheets: Partial<Record<Facet, string[]>> = { size: ['A4', 'A3', 'Legal'], thickness: ['70 gsm', '75 gsm', '80 gsm', '100 gsm'], color: ['White', 'Ivory', 'Brown'] };

/**
 * Orders start at 2 and go up by one. The brand is spelled out on the three copier papers whose
 * names contain it, because brands are otherwise dealt in turn and could contradict the name. The
 * 2500 grams hold for a ream; photo paper and the envelopes bring their own weight.
 */
export const harrowind: ShopGoods = {
  about: 'by the ream or by the pallet, dry and square.',
  brands: ['Heronleaf', 'Millbrook Plus', 'Second Spring'],
  facets: sheets,
  orderBy: { least: 2, step: 1 },
  weight: 2500,
  shelves: {
    'Copier Paper': ['paper-ream', ['Heronleaf Copier {A4|A3|Legal}, 75 gsm', 265, { brand: 'Heronleaf' }], ['Millbrook Plus Copier {A4|A3}, 80 gsm', 299, { brand: 'Millbrook Plus' }], ['Second Spring Recycled {A4|A3}, 70 gsm', 245, { brand: 'Second Spring' }], ['Coloured Copier Paper, {Pink|Blue|Green|Yellow}', 310], ['Bond Paper, 100 gsm', 420]],
    'Art Paper': ['paper-ream', ['Gloss Art Paper, {90|130|170} gsm', 780], ['Matt Art Paper, {90|130|170} gsm', 790], ['Textured Ivory Paper', 950], ['Photo Paper, 50 Sheets', 450, { weight: 900 }]],
    'Boards': ['plastic-sheet', ['Duplex Board, {250|300} gsm', 1250], ['Ivory Board', 1480], ['Grey Board, 2 mm', 980], ['Mount Board', 1650, { soldOut: true }]],
    'Kraft and Rolls': ['paper-roll', ['Kraft Roll, {60|80|120} gsm', 890], ['Till Rolls, Box of Fifty', 750], ['Plotter Roll, 36 Inch', 690], ['Wrapping Tissue', 340]],
    'Envelopes': ['envelope', ['White Envelopes, {DL|C5|C4}, Pack of 250', 290, { weight: 1200 }], ['Kraft Envelopes With String', 480, { weight: 1500 }], ['Window Envelopes, Pack of 500', 540, { weight: 2000 }], ['Padded Envelopes, Pack of 100', 850, { weight: 3000 }]],
    'Notebooks and Pads': ['notebook', ['Writing Pads, Pack of Ten', 320], ['Spiral Notebooks, Pack of Five', 390], ['Paper Cut to Your Size, Counted, Wrapped and Labelled for Each of Your Branches', 0, { picture: null }]],
  },
};
