/*
 * Turns a product's records into the sections that a shop shows. Small makers each build one
 * section from the shared source or return undefined, and a table lists for each shop which makers
 * run and in what order. Some makers are built by functions that take a heading or units, or that
 * wrap another maker to drop the line below its section. To change a shop's page, change its list;
 * to change a maker is to change every shop that lists it.
 */
import { Figure, ProductRecord } from '../../../../core/records/records';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Fact, Section, withUnit } from './section';

/** What the sections are made of. */
export interface SectionSource {
  readonly record: ProductRecord;
  /** The outlet's record, which comes by a request of its own. */
  readonly product?: ProductRecord;
  readonly chartImages?: string;
  readonly offers: readonly string[];
  readonly email?: string;
}

/** Gives nothing where the product has nothing to show. */
type Maker = (source: SectionSource) => Section | undefined;

/**
 * The comparison as a number is for text: '0' is truthy but must count as not set, just like 0,
 * undefined and ''.
 */
const isSet = (value: Figure | undefined) => !!value && Number(value) !== 0;

/**
 * Wraps a maker so that no line is drawn below its section. Undefined passes through, so a missing
 * section stays missing, and the flag goes onto a copy.
 */
const joined =
  (make: Maker): Maker =>
  (source) => {
    const section = make(source);
    return section && { ...section, joined: true };
  };

/**
 * The description decides: a title alone gives no section, while a description without a title
 * gives one without a heading.
 */
const instruction: Maker = ({ record: { description = {} } }) => {
  const { instruction_title, instruction_description } = description;
  return instruction_description ? { heading: instruction_title, markup: [instruction_description] } : undefined;
};

/**
 * Goes through the instruction maker, so the title is shown just where a description exists too,
 * and as plain text instead of a heading.
 */
const instructionTitle: Maker = (source) => {
  const title = instruction(source)?.heading;
  return title ? { lines: [title] } : undefined;
};

const storage: Maker = ({ record }) => {
  const note = record.additional_info?.how_to_store;
  return note ? { heading: 'How To Store', lines: [note] } : undefined;
};

const bullets: Maker = ({ record }) => {
  const points = record.description?.['bullet_points'];
  return points ? { markup: [points] } : undefined;
};

const features =
  (heading: string): Maker =>
  (source) => ({ ...bullets(source), heading });

/**
 * The four fixed rows keep their labels even without values, and a width of 0 is printed as "0
 * cm"; the diameter is added last and is left out at 0.
 */
const dimensions =
  (length: string, weight: string): Maker =>
  ({ record: { shipping = {} } }) => {
    const facts: Fact[] = [
      ['Width: ', withUnit(shipping.product_width, length)],
      ['Height: ', withUnit(shipping.product_height, length)],
      ['Length: ', withUnit(shipping.product_length, length)],
      ['Weight: ', withUnit(shipping.product_weight, weight)],
    ];
    if (isSet(shipping.diameter)) facts.push(['Diameter: ', withUnit(shipping.diameter, length)]);
    return { heading: 'PRODUCT DIMENSIONS', facts };
  };

const printSize: Maker = ({ record: { shipping = {}, print_size, product_size, weight } }) => {
  // Takes the first value unless it is missing or 0: a product height of 4 stays 4, whereas a
  // width of 0 gives way to the print size.
  const either = (value?: Figure, fallback?: Figure) => withUnit(isSet(value) ? value : fallback);
  return {
    heading: 'PRODUCT DIMENSIONS',
    facts: [
      ['Print Size: ', either(shipping.product_width, print_size)],
      ['Product Size: ', either(shipping.product_height, product_size)],
      ['Product Weight: ', either(shipping.product_weight, weight)],
    ],
  };
};

const chart: Maker = ({ chartImages: url }) => (url ? { picture: { url, alt: 'Size chart' } } : undefined);

/**
 * Uses the second asset of the outlet's record, so there is no picture until that record has come
 * or if it has fewer than two. The alternative text falls back to the product's name.
 */
const secondPicture: Maker = ({ product }) => {
  const { image_source: url, alt_text } = product?.assets?.[1] ?? {};
  return url ? { picture: { url, alt: alt_text || product?.name || '' } } : undefined;
};

const sizeHelp: Maker = ({ email }) => (email ? { sizeHelpAt: email } : undefined);

const offers: Maker = (source) => ({ heading: 'OFFERS', lines: [source.offers.join(', ')] });

/**
 * Steps without a name are dropped, not shown as empty paragraphs.
 */
const selectionProcess: Maker = ({ record }) => ({
  heading: 'Selection Process:',
  lines: record.selection_process?.flatMap(({ name }) => name || []),
});

/**
 * For shops that the table below doesn't list.
 */
const usual = [instruction, bullets];

/**
 * An empty list differs from a missing entry: Dunmerrow shows no sections, while Quelmar, which
 * isn't listed, gets the usual ones.
 */
const byShop: Partial<Record<ShopTitle, readonly Maker[]>> = {
  Dristafel: [chart, secondPicture],
  Dunmerrow: [],
  Elstoven: [joined(instruction), bullets],
  Gorvella: [instruction, storage, bullets],
  Harrowind: [joined(instruction), bullets],
  'Marvolt Cosmetics': [instructionTitle],
  Ostrevy: [joined(instruction), dimensions(' inches', ' Kg')],
  Pelvandy: [chart],
  Salvinth: [
    joined(instructionTitle),
    dimensions(' cm', ' grams'),
    joined(chart),
    sizeHelp,
    features('Product Features'),
  ],
  SorrelbyStore: [],
  Tovrin: [instructionTitle, selectionProcess],
  Vospery: [instructionTitle, joined(offers), features('Features')],
  Wendalis: [chart],
  Yarrowin: [joined(instructionTitle), printSize],
  Yestrum: [],
};

/** The sections that a shop shows of a product, top to bottom. */
export function detailSections(shop: ShopTitle, source: SectionSource): Section[] {
  // The fallback must be ?? so that it steps in for a missing entry. Makers that return undefined
  // add nothing, as flatMap flattens the empty array away.
  return (byShop[shop] ?? usual).flatMap((make) => make(source) ?? []);
}
