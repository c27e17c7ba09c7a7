/*
 * Describes a pipe shop and works out, for each product, the size lists and prices behind its
 * drop-downs. A table maps a product name or a category to a function that takes the base price
 * and returns the names of the drop-downs with the rows to fill them. `fields` picks that
 * function, calls it with the entry's price and merges the rows into a fixed set of lists. Prices
 * rise with the place of a size in its list, so the order of the lists matters.
 */
import { companyFields } from '../company.ts';
import type { ShopGoods } from '../shop-goods.ts';

/**
 * Runs from the smallest to the largest, and the index sets the price. A bore inserted in the
 * middle raises the price of those after it, for pipes and fittings alike.
 */
const bores = [
  { inch: '1/2', mm: '15' }, { inch: '3/4', mm: '20' }, { inch: '1', mm: '25' }, { inch: '1 1/2', mm: '40' },
  { inch: '2', mm: '50' }, { inch: '4', mm: '100' },
];
/**
 * Multiplies the price by 1 + 0.35 × step for each step and rounds once at the end. A price of 420
 * at the third bore (step 2) and second wall (step 1) is 420 × 1.7 × 1.35 = 963.9, so 964. Step 0
 * leaves the price as it is, and a price of 0 stays 0.
 */
const grow = (price: number, ...steps: number[]) => Math.round(steps.reduce((sum, step) => sum * (1 + step * 0.35), price));

/**
 * The price comes last, as an argument of its own, so one size table can be set up once and used
 * for many products.
 */
type Sizes = (price: number) => { dropdown_consider: string[]; childs: Record<string, unknown[]> };

/** Steel pipes: a bore, then a wall that depends on it. */
const walled = (word: 'class' | 'SCH' | 'Thickness', walls: string[]): Sizes => price => ({
  dropdown_consider: [word, 'inch'],
  childs: {
    type: bores.map(({ inch, mm }, index) => ({
      sch_value: inch, value: inch,
      values: walls.map((wall, step) => ({
        inch, mm, class: wall, sch: wall, Thickness: wall, price: grow(price, index, step),
      })),
    })),
  },
});

/**
 * `list` decides which of the lists in `childs` is filled, and the first value keeps the base
 * price. A loft tank at 2900 gives 2900 for 780, 3915 for 960 and 4930 for 1100.
 */
const single = (word: string, list: string, values: string[]): Sizes => price => ({
  dropdown_consider: [word],
  childs: { [list]: values.map((value, index) => ({ value, pn: value, mm: value, price: grow(price, index) })) },
});

/**
 * Spreads each bore into a new row, so the price is never written into the shared `bores`.
 */
const byBore: Sizes = price => ({
  dropdown_consider: ['inch'],
  childs: { size_pipe: bores.map((bore, index) => ({ ...bore, price: grow(price, index) })) },
});

/** Pressure pipes by rating and diameter; not every rating is made in every diameter. */
const rated: Sizes = price => ({
  dropdown_consider: ['pn', 'mm'],
  childs: {
    size_pn: [['6', '63', '2'], ['6', '90', '3'], ['10', '63', '2'], ['10', '90', '3'], ['16', '110', '4']]
      .map(([pn, mm, inch], index) => ({ pn, mm, inch, price: grow(price, index) })),
  },
});

/**
 * Gives three walls for each of six bores, 18 prices in all, and serves four categories.
 */
const classes = walled('class', ['Light', 'Medium', 'Heavy']);
/**
 * The fallback for whatever `sizesOf` does not list, such as elbows and valves.
 */
const fitting = single('inch', 'size', bores.map(({ inch }) => inch));

/** By category, or by the name of a single product. */
const sizesOf: Record<string, Sizes> = {
  'Corvane Pressure Main': rated, 'Weld Neck Flange': single('class', 'type', ['150', '300', '600']),
  'GI Pipes': classes, 'MS Pipes': classes, 'GI Pipes - Corvane': classes, 'MS Pipes - Corvane': classes,
  'ERW Pipes': walled('Thickness', ['2.0 mm', '2.6 mm', '3.2 mm']), 'Seamless Pipes': walled('SCH', ['40', '80', '160']),
  'PVC Pipes': byBore, 'CPVC Pipes': byBore, 'Pressure Pipes': single('pn', 'size_pn', ['6', '10', '16']),
  'Solvent Cement': single('ml', 'size_ml', ['50', '100', '250', '500']),
  'Water Tanks': single('mm', 'diameter', ['780', '960', '1100']),
};

/**
 * Product names and the last part of the shelf keys double as keys of `sizesOf`. Renaming Weld
 * Neck Flange would raise no error: its category is not listed either, so it would get the sizes
 * of `fitting`.
 */
export const trelmont: ShopGoods = {
  about: 'from stock, with its mill certificate, cut to length on request.',
  points: ['Mill certificate', 'Cut to length', 'Loaded the same day'],
  question: ['What is the length of one pipe?', 'Six metres unless you ask for less.'],
  brands: ['Almvark', 'Bordane', 'Cestrel', 'Dunvik'],
  weight: 5000,
  shelves: {
    'Pipes > GI Pipes': ['pipe', ['GI Pipe, Plain End', 420], ['GI Pipe, Threaded', 460], ['GI Pipe for Fencing', 390]],
    'Pipes > MS Pipes': ['pipe',
      ['MS Black Pipe', 380], ['MS Pipe, Painted Red for Fire Lines', 440], ['MS Pipe, Grooved End', 470],
    ],
    'Pipes > ERW Pipes': ['pipe', ['ERW Round Pipe', 360], ['ERW Pipe for Scaffolding', 410], ['ERW Furniture Tube', 290]],
    'Pipes > Seamless Pipes': ['pipe',
      ['Seamless Carbon Steel Pipe', 880], ['Seamless Boiler Tube', 960],
      ['Seamless Alloy Pipe for Refineries, Tested at the Mill in Front of Your Own Inspector', 1850],
      ['Seamless Stainless Pipe', 2250, { soldOut: true }],
    ],
    'Pipes > GI Pipes - Corvane': ['pipe',
      ['Corvane GI Pipe', 450, { brand: 'Corvane' }], ['Corvane GI Pipe, Threaded', 490, { brand: 'Corvane' }],
    ],
    'Pipes > MS Pipes - Corvane': ['pipe',
      ['Corvane MS Pipe', 410, { brand: 'Corvane' }], ['Corvane MS Pipe, Primed', 430, { brand: 'Corvane' }],
    ],
    'Corvane Pipes and Fittings > PVC Pipes': ['pipe',
      ['Corvane PVC Pipe', 140, { brand: 'Corvane' }], ['Corvane PVC Drain Pipe', 190, { brand: 'Corvane' }],
    ],
    'Corvane Pipes and Fittings > CPVC Pipes': ['pipe',
      ['Corvane CPVC Hot Water Pipe', 210, { brand: 'Corvane' }], ['Corvane CPVC Sprinkler Pipe', 290, { brand: 'Corvane' }],
    ],
    'Corvane Pipes and Fittings > Pressure Pipes': ['pipe',
      ['Corvane Pressure Pipe, 63 mm', 320, { brand: 'Corvane' }], ['Corvane Pressure Main', 690, { brand: 'Corvane' }],
    ],
    'Corvane Pipes and Fittings > PVC Fittings': ['pipe-elbow',
      ['Corvane PVC Elbow', 18, { brand: 'Corvane' }], ['Corvane PVC Tee', 24, { brand: 'Corvane', picture: 'pipe-tee' }],
      ['Corvane PVC Sleeves', 12, { brand: 'Corvane', picture: 'pipe' }],
    ],
    'Corvane Pipes and Fittings > Solvent Cement': ['bottle', ['Corvane Solvent Cement', 45, { brand: 'Corvane' }]],
    'Corvane Pipes and Fittings > Water Tanks': ['water-tank',
      ['Corvane Three-Layer Tank', 3900, { brand: 'Corvane' }], ['Corvane Loft Tank', 2900, { brand: 'Corvane' }],
    ],
    'Steel Fittings > Elbows and Tees': ['pipe-elbow',
      ['GI Elbow', 45, { id: 427 }], ['GI Tee', 62, { id: 428, picture: 'pipe-tee' }],
      ['GI Short Lengths', 85, { id: 429, picture: 'pipe' }], ['Forged Elbow', 140], ['Reducing Tee', 95, { picture: 'pipe-tee' }],
    ],
    'Steel Fittings > Flanges': ['flange',
      ['Slip-On Flange', 240], ['Blind Flange', 260], ['Weld Neck Flange', 380], ['Flange Drilled to Your Drawing', 0],
    ],
    'Valves': ['valve',
      ['Brass Gate Valve', 390], ['Ball Valve', 340], ['Butterfly Valve', 1250], ['Non-Return Valve', 420],
      ['Fire Hydrant Valve', 2900, { picture: null }],
    ],
  },
  fields: place => {
    const { name, price, category } = place;
    // The name is tried before the category, so Corvane Pressure Main gets `rated` although its
    // category, Pressure Pipes, has an entry too.
    const { dropdown_consider, childs } = (sizesOf[name] ?? sizesOf[category] ?? fitting)(price);
    // The empty lists come first and the computed ones replace them, so all six keys are present
    // whichever function ran. The company fields are spread ahead of the rest, so they cannot
    // overwrite the sizes.
    return {
      ...companyFields(place, { business: ['Manufacturer', 'Stockist'], street: 'Foundry Road', about: trelmont.about }),
      subname: name, size: [], dropdown_consider,
      childs: { type: [], size: [], size_pipe: [], size_ml: [], size_pn: [], diameter: [], ...childs },
    };
  },
};
