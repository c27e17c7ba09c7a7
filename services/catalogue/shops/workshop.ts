/*
 * Describes a seal maker, a welding supplier and a tool dealer as constants, with small helpers
 * for the repetitive parts. `parts` makes a fresh list of part numbers for each seal while the
 * module loads, whereas the welding goods share the fixed lists `wires` and `rods`. Each shop ends
 * in a `fields` function that is called later: the first asks for a chart picture, the second
 * builds tables of properties through `table`, and the third looks up the brand in `makers`. The
 * helpers and lists used in the shelves have to stand above the shops.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * The order counts, because `parts` picks from this list by index.
 */
const uses = ['Domestic water pumps', 'Submersible pumps', 'Car cooling pumps', 'Openwell pumps'];

/** Part numbers name the shaft that the seal sits on. */
const parts = (series: string): Choices => ({
  name: 'Part No', options: [12, 16, 20, 25].map(shaft => `${series}-${shaft}`), step: 0.25,
  // Indices 0 to 3 give the weights 22, 31, 40 and 49, and one use each. The remainder only
  // matters once there are more shafts than uses: index 4 would wrap round to 'Domestic water
  // pumps' and weigh 58.
  more: index => ({ description: uses[index % uses.length], weight: 22 + index * 9 }),
});

/**
 * `parts('DC')` gives DC-12, DC-16, DC-20 and DC-25, where the number is the shaft diameter in
 * millimetres that the answer in `question` speaks of. The series letters differ for each seal in
 * this shop; using a pair twice would give two seals the same part numbers. 'Seal Made to Your
 * Drawing' has no series and the price 0. The O-rings put their diameters into braces instead, so
 * four sizes share one entry and the price 6.
 */
export const dristafel: ShopGoods = {
  about: 'lapped flat, pressure tested and packed one by one.',
  points: ['Pressure tested', 'Fits standard housings'],
  question: ['How do I find my part number?', 'It is the shaft diameter in millimetres; measure it with a caliper.'],
  brands: ['Dristafel'],
  weight: 60,
  shelves: {
    'Mechanical Seals > Domestic Pump Seals': ['mechanical-seal',
      ['Carbon Ceramic Seal', 95, { choices: parts('DC') }], ['Rubber Bellow Seal', 110, { choices: parts('DB') }],
      ['Single Spring Seal', 120, { choices: parts('DS') }], ['Silicon Carbide Seal', 240, { choices: parts('DX') }],
      ['Dry Running Seal', 310, { choices: parts('DR') }],
    ],
    'Mechanical Seals > Agricultural Pump Seals': ['mechanical-seal',
      ['Openwell Pump Seal', 180, { choices: parts('AO') }], ['Submersible Pump Seal', 260, { choices: parts('AS') }],
      ['Slurry Seal', 420, { choices: parts('AL') }], ['Monoblock Seal', 160, { choices: parts('AM') }],
      ['Sand Guard Seal', 290, { choices: parts('AG') }],
    ],
    'Mechanical Seals > Automotive Pump Seals': ['mechanical-seal',
      ['Car Water Pump Seal', 140, { choices: parts('VC') }], ['Tractor Water Pump Seal', 190, { choices: parts('VT') }],
      ['Truck Water Pump Seal', 230, { choices: parts('VK') }], ['Generator Pump Seal', 210, { choices: parts('VG') }],
      ['Two-Wheeler Coolant Seal', 85, { choices: parts('VW') }],
    ],
    'Industrial Seals': ['mechanical-seal',
      ['Cartridge Seal', 2400, { choices: parts('IC') }], ['Double Acting Seal', 1850, { choices: parts('ID') }],
      ['Metal Bellow Seal', 3600, { choices: parts('IM'), orderBy: { least: 3, step: 2 } }],
      ['Split Seal for Shafts That Nobody Wants to Take Apart on a Sunday Night', 5200, { choices: parts('IS') }],
      ['Seal Made to Your Drawing', 0],
    ],
    'Seal Spares > O-Rings': ['o-ring',
      ['Nitrile O-Ring, {12|16|20|25} mm', 6], ['Silicone O-Ring Kit', 350], ['Fluorocarbon O-Ring Kit', 690],
      ['EPDM O-Ring Kit', 320],
    ],
    'Seal Spares > Gaskets and Faces': ['o-ring',
      ['Paper Gasket Set', 45], ['Carbon Face', 55], ['Ceramic Seat', 65], ['Spare Rings, Pack of Ten', 80], ['Retainer Ring', 35],
      ['Rubber Seat Ring', 25, { soldOut: true }],
    ],
    'Pump Spares': ['pump',
      ['Test Bench Pump', 240, { filmed: true }], ['Seal Screwdriver', 380, { picture: 'screwdriver' }], ['Bearing Seal Rings', 160, { picture: 'o-ring' }], ['Small Coolant Pump', 120],
      ['Coupled Pump Set', 190, { orderBy: { least: 3, step: 2 } }], ['Seal Fitting Tool', 450, { picture: 'spanner' }], ['Cooling Fan', 60, { picture: null }],
    ],
  },
  // The function uses nothing but `picture`, so pumps and tools ask for the same seal chart as the
  // seals do.
  fields: ({ picture }) => ({ chart_image: [{ image_source: picture('mechanical-seal', 'size-chart') }] }),
};

/**
 * Four diameters and two spools make eight pairs. All entries on the four welding wire shelves
 * share this object, so a new diameter appears on mild steel and stainless wire alike.
 */
const wires: Choices = {
  name: 'Size', options: ['0.8 mm', '1.0 mm', '1.2 mm', '1.6 mm'], step: 0.05,
  within: { field: 'type', values: ['5 kg spool', '15 kg spool'] },
};
/**
 * Three diameters and two boxes make six pairs, shared by the whole 'Electrodes and Rods' shelf,
 * filler rods included.
 */
const rods: Choices = {
  name: 'Size', options: ['2.5 mm', '3.15 mm', '4.0 mm'], within: { field: 'type', values: ['2 kg box', '5 kg box'] }, step: 0.08,
};

/**
 * Turns a plain record into a list of rows, so `{ Carbon: '0.08' }` becomes one row with the name
 * 'Carbon' and the value '0.08'. Rows follow the order in which the keys are written, except that
 * keys which look like whole numbers would come first. Values are strings so that they appear as
 * typed. An empty record gives a table with headings and no rows.
 */
const table = (section_title: string, header_name: string, header_value: string, rows: Record<string, string>) => ({
  section_title, header_name, header_value,
  attr: Object.entries(rows).map(([attr_name, attr_value]) => ({ attr_name, attr_value })),
});

/**
 * The shop's weight of 15000 equals the larger spool of 15 kg in grams. Of the three shops here
 * only this one sets `chargedPrice`, and its value is a field name, not an amount, so it has to be
 * spelled like the field. The size lists add diameters and packs, which is why names such as
 * 'ER70S-6 Copper Coated Wire' mention neither.
 */
export const dunmerrow: ShopGoods = {
  about: 'drawn, copper coated and wound so that it feeds without a snag.',
  points: ['Even copper coat', 'Precision layer wound'],
  question: ['Which gas do I need?', 'Argon with 18% carbon dioxide for mild steel.'],
  brands: ['Dunmerrow'],
  weight: 15000,
  chargedPrice: 'sale_price',
  shelves: {
    'Welding Wires > Mild Steel Wires': ['wire-spool',
      ['ER70S-6 Copper Coated Wire', 1450, { choices: wires }], ['ER70S-3 Wire', 1390, { choices: wires }],
      ['ER70S-2 Wire', 1620, { choices: wires }], ['Copper-Free Wire', 1580, { choices: wires }],
      ['Robot Grade Wire in a Drum', 1690, { choices: wires }], ['Submerged Arc Wire', 1540, { choices: wires }],
    ],
    'Welding Wires > Low Alloy Wires': ['wire-spool',
      ['ER80S-D2 Wire', 2450, { choices: wires }], ['ER80S-B2 Wire', 2690, { choices: wires }],
      ['ER90S-B3 Wire', 2890, { choices: wires }], ['ER110S-G Wire', 3450, { choices: wires }],
    ],
    'Welding Wires > Stainless Wires': ['wire-spool',
      ['ER308L Wire', 5200, { choices: wires }], ['ER309L Wire', 6900, { choices: wires }],
      ['ER316L Wire', 7400, { choices: wires }], ['ER310 Wire', 9200, { choices: wires }],
      ['ER347 Wire', 8100, { choices: wires, soldOut: true }],
    ],
    'Welding Wires > Flux Cored Wires': ['wire-spool',
      ['E71T-1 Flux Cored Wire', 2100, { choices: wires }], ['E71T-11 Gasless Wire', 2350, { choices: wires }],
      ['Hardfacing Wire', 3900, { choices: wires }], ['Metal Cored Wire', 2690, { choices: wires }],
    ],
    'Electrodes and Rods': ['welding-rod',
      ['E6013 Electrode', 320, { choices: rods }], ['E7018 Electrode', 410, { choices: rods }],
      ['E308L Electrode', 980, { choices: rods }], ['Cast Iron Electrode', 1650, { choices: rods, orderBy: { least: 3, step: 2 } }],
      ['TIG Filler Rod for Mild Steel', 690, { choices: rods }],
      ['TIG Filler Rod for Aluminium, Cleaned, Counted and Sealed in a Tube That Survives a Damp Workshop', 1250, { choices: rods }],
    ],
    'Torches and Spares': ['welding-torch',
      ['MIG Torch, 3 m', 4200], ['TIG Torch, 4 m', 4900], ['Chipping Hammer', 250, { picture: 'hammer' }],
      ['Torch Screwdriver', 180, { picture: 'screwdriver', orderBy: { least: 3, step: 2 } }], ['Dressing Hammer', 650, { picture: 'hammer' }],
      ['Cylinder Spanner', 320, { picture: 'spanner' }], ['Gas Regulator', 1850, { picture: 'valve' }],
    ],
    'Protective Gear': ['welding-helmet',
      ['Auto-Darkening Helmet', 2450], ['Hand Shield', 290], ['Flip-Front Helmet', 190],
      ['Welding Gloves', 380, { picture: 'glove' }], ['Leather Spark Cover', 750, { picture: 'leather-hide' }],
      ['Safety Boots', 1450, { picture: 'boot' }], ['Fire-Resistant Jacket', 1650, { picture: 'jacket' }],
      ['Spatter Blanket', 0, { picture: null }],
    ],
  },
  // Takes no argument, so the content is the same for whichever goods it is called. Each call
  // builds new tables, and a caller that alters its result leaves later ones untouched. In the
  // second table the unit follows a slash in the row name, as in 'Tensile strength/MPa', to go
  // with the heading 'Property-Unit'.
  fields: () => ({
    attributes: [
      table('Chemical Composition', 'Element', 'Share in %', { Carbon: '0.08', Manganese: '1.45', Silicon: '0.85' }),
      table('Mechanical Properties', 'Property-Unit', 'Value', { 'Tensile strength/MPa': '540', 'Elongation/%': '26' }),
    ],
  }),
};

/** Each brand of the home tiles stands for one kind of goods. */
const makers: Record<string, string> = {
  'Power Tools': 'Halvrek', 'Hand Tools': 'Halvrek', 'Head and Eye Protection': 'Torlint', 'Hand Protection': 'Brandocq',
  'Foot Protection': 'Quillor', 'Lighting and Electrical': 'Osmerby', 'Pipes and Valves': 'Dravenko',
};

/**
 * There is no `brands` list here, because `fields` derives the brand from the category. The last
 * part of each shelf path is a key of `makers`, so renaming a shelf or adding one means editing
 * that table too. In 'Brass Ball Valve, {1/2|3/4|1} Inch' the bar separates the three sizes, while
 * the slash is part of a fraction.
 */
export const trombey: ShopGoods = {
  about: 'an original from the maker, with the maker\'s guarantee.',
  points: ['Maker\'s guarantee', 'Spare parts in stock'],
  question: ['Do you quote for long lists?', 'Within the hour on working days.'],
  facets: { feature: ['Site use', 'Workshop use'] },
  weight: 1500,
  shelves: {
    'Tools > Power Tools': ['drill',
      ['Impact Drill, {500|750|1000} W', 189], ['Cordless Driver', 279], ['Cordless Drill', 165], ['Hammer Drill', 349],
      ['Rotary Hammer Drill', 899], ['Compact Drill Driver', 129],
    ],
    'Tools > Hand Tools': ['tool',
      ['Claw Hammer', 35, { picture: 'hammer' }], ['Spanner Set, 12 Pieces', 95, { picture: 'spanner' }], ['Screwdriver Set', 59, { picture: 'screwdriver' }], ['Insulated Screwdriver', 42, { picture: 'screwdriver' }],
      ['Heavy Spanner, 32 mm', 79, { picture: 'spanner' }], ['Tool Bag', 89, { picture: 'bag' }],
    ],
    'Safety > Head and Eye Protection': ['welding-helmet',
      ['Grinding Visor, {Small|Medium|Large}', 25], ['Welding Helmet', 145], ['Face Shield', 39],
      ['Dust Masks, Box of Twenty', 28, { picture: 'face-mask' }],
    ],
    'Safety > Hand Protection': ['glove',
      ['Nitrile Coated Gloves', 9], ['Leather Rigger Gloves', 18], ['Cut Resistant Gloves', 26], ['Heat Gloves', 34],
    ],
    'Safety > Foot Protection': ['boot',
      ['Steel Toe Boots', 149], ['Safety Shoes, Low Cut', 119, { picture: 'shoe' }], ['Rubber Boots', 65],
      ['Boots for Concrete Crews Who Stand in It From Six in the Morning', 189, { soldOut: true }],
    ],
    'Electrical and Plumbing > Lighting and Electrical': ['lamp',
      ['LED Table Lamp, {5|9|12} W', 59], ['Cable Drum, 50 m', 175, { picture: 'wire-spool' }], ['Lamps for a Whole Site Office', 0],
      ['Bedside Lamp', 35], ['Insulation Tape, Ten Rolls', 15, { picture: 'tape' }],
    ],
    'Electrical and Plumbing > Pipes and Valves': ['valve',
      ['Brass Ball Valve, {1/2|3/4|1} Inch', 19], ['Gate Valve', 69], ['PVC Elbow, Pack of Ten', 12, { picture: 'pipe-elbow' }],
      ['Water Pump, 1 HP', 420, { picture: 'pump' }], ['Water Tank, 1000 Litres', 390, { picture: null }],
    ],
  },
  // Looks up the category and not the top one, since the table is keyed by names such as 'Hand
  // Tools'; 'Tools' has no row and would give an undefined name. Power tools and hand tools both
  // lead to 'Halvrek'.
  fields: ({ category }) => ({ brand: { name: makers[category] } }),
};
