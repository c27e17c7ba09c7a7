/*
 * Turns the short description of a shop's goods into the full records that the fleet answers with.
 * `expand` builds the category tree, then hands every row of every shelf to one `ShopShelves`,
 * which writes the product and, where there are choices, a further record for each choice. Ids,
 * former prices, offers and reviews follow from a row's place among the goods, so the order of
 * shelves and rows is part of the data: a row put in the middle changes the values of those behind
 * it. Dates count from the moment of the call.
 */
import type {
  AssetRecord,
  CategoryRecord,
  DiscountText,
  OptionRecord,
  ProductRecord,
  RawPrice,
} from '../../src/app/core/records/records.ts';
import { pictures as pictureFolder, videoFile, videoPage } from '../pictures/url.ts';
import type { Catalogue } from './catalogue.ts';
import type { PictureKind } from './picture-kinds.ts';
import type { Choices, Details, Goods, OrderBy, Place, ShopGoods } from './shop-goods.ts';

const picture = (kind: PictureKind | 'banner', seed: string | number = 1) => `${pictureFolder}/${kind}/${seed}.svg`;

const day = 24 * 60 * 60 * 1000;

/** Ids of goods and variants start above those that pages of the app name themselves. */
const firstFreeId = 1001;
/**
 * Goods count up from 1001 and choices from 5001, so up to 4000 goods can be numbered before the
 * two ranges meet.
 */
const firstChoiceId = 5001;

/** Takes the values of a list in turn, not by chance, so that the goods look the same at every start. */
const inTurn = <T>(values: readonly T[], position: number) => values[position % values.length];

/** Prices as shops write them: 349, 1249. */
function shopPrice(amount: number): number {
  // From 100 upwards the price goes to the nearest ten, less one: 344 becomes 339 and 1200 becomes
  // 1199, while 349 stays as it is. Smaller amounts are only rounded to whole numbers.
  return amount < 100 ? Math.round(amount) : Math.round(amount / 10) * 10 - 1;
}

/** "Copier paper {A4|A3}" names two products. */
function alternatives(name: string): string[] {
  // Takes the leftmost braces and calls itself for the rest, so two groups of two words give four
  // names, the first group changing slowest. A name without braces comes back alone.
  const [whole, inner = ''] = /\{([^}]*)\}/.exec(name) ?? [];
  return whole ? inner.split('|').flatMap((word) => alternatives(name.replace(whole, word))) : [name];
}

/** The second picture is shown on hover and in galleries. */
function pictures(kind: PictureKind | null, seed: string | number, alt_text: string): AssetRecord[] {
  if (!kind) return [];
  return [seed, `${seed}-b`].map((each) => ({
    image_source: picture(kind, each),
    image_source_thumbnail: picture(kind, each),
    image_type: 'image/svg+xml',
    alt_text,
  }));
}

/** The number of a drawing. With a colour's name behind it, the drawing has that colour. */
function coloured(id: number, colour: string | undefined): string {
  // Colour 'Blue' and id 1001 give "1001-blue"; the name is put in lower case because it becomes
  // part of the picture's address.
  return colour ? `${id}-${colour.toLowerCase()}` : String(id);
}

const inDays = (days: number) => new Date(Date.now() + days * day).toISOString();

/** For shops whose checkout deducts no promotion. */
const praise = 'Loved by all';

/** The current offer, and one that has ended. */
function offerTexts(offer: string): DiscountText[] {
  // Praise promises no saving, so the texts must not speak of one that the checkout would then not
  // deduct.
  const saves = offer !== praise;
  return [
    {
      product_card_view_promotion: offer,
      eligible_banner_message: `<p><b>${offer}</b>${saves ? ' on this product' : ''}.</p>`,
      upsell_banner_message: `<p>${offer}: ${saves ? 'the saving shows once it is in your cart' : 'it often sells out'}.</p>`,
      start_date: inDays(-30),
      end_date: inDays(335),
    },
    { eligible_banner_message: '<p>Opening week: free delivery.</p>', start_date: inDays(-97), end_date: inDays(-90) },
  ];
}

const films = (id: number) => ({
  video_assets: ['unpacking', 'in-use'].map((name) => ({ link: videoFile(`${id}-${name}`) })),
  videos: [{ language: 'English', link: videoPage(`${id}-english`) }],
});

interface ShelfPlace {
  path: string[];
  id: number;
}

type GrowingCategory = CategoryRecord & { subcategories?: GrowingCategory[] };

/**
 * Builds the tree from labels such as "Plants > Indoor Plants", and maps each whole label to its
 * path and the id of its last category. Ids follow first appearance: "Plants > Indoor Plants" and
 * then "Plants > Outdoor Plants" give Plants 1, Indoor Plants 2 and Outdoor Plants 3.
 */
function categoryTree(goods: ShopGoods): { categories: CategoryRecord[]; places: Map<string, ShelfPlace> } {
  const categories: GrowingCategory[] = [];
  const places = new Map<string, ShelfPlace>();
  let id = 0;
  for (const [label, [firstKind]] of Object.entries(goods.shelves)) {
    const path = label.split(' > ');
    let level = categories;
    for (const name of path) {
      // Looks only among the children of the current parent, so labels with a common beginning
      // share their upper categories.
      let category = level.find((entry) => entry.name === name);
      if (!category) {
        id += 1;
        // A category without a kind of its own is drawn like the first shelf that brought it into
        // the tree.
        const kind = goods.categoryKinds?.[name] ?? firstKind;
        category = {
          id,
          name,
          sort_order: id,
          description: `${name}: ${goods.about}`,
          image: goods.wideCategoryPictures ? picture('banner', `${kind}-${id}`) : picture(kind, `category-${id}`),
          category_icon: picture(kind, `icon-${id}`),
        };
        level.push(category);
      }
      // The last name takes the goods; names before it lead one level down. `??=` keeps the
      // children that an earlier label has already put there.
      if (name === path.at(-1)) places.set(label, { path, id: Number(category['id']) });
      else level = category.subcategories ??= [];
    }
  }
  return { categories, places };
}

/** Every tenth good is taxed at the second rate. */
const taxClassAt = (position: number) => (position % 10 === 3 ? 4 : 1);

function rawPrice(
  goods: ShopGoods,
  position: number,
  price: number,
  was: number,
  choices?: Choices,
  orderBy = goods.orderBy,
): RawPrice {
  // Callers pass undefined for a row without its own order rule; the default parameter then brings
  // in the shop's rule, and without that any number from one is allowed in steps of one.
  const { least = 1, step = 1 } = orderBy ?? {};
  // `shopPrice` can round a former price below the current one, 1200 to 1199, so the higher of the
  // two counts as full.
  const full = Math.max(was, price);
  const reduced = Math.round((price + full) / 2);
  // `charged` names the layout that tells which field holds the price to pay. Shops can choose
  // another than the usual one only for goods with choices. With price 500 and former price 620,
  // `reduced` is 560: the usual layout strikes out 620 and shows 19 percent off, the others strike
  // out 560 and show 11 percent.
  const charged = (choices && goods.chargedPrice) || 'price';
  const struck = charged === 'price' ? full : reduced;
  return {
    // Each of the four is another one, so that it shows where a page tells a price that the cart does not take.
    ...{
      price: { price, sale_price: shopPrice(price * 0.9) },
      'price below sale_price': { price, sale_price: reduced },
      sale_price: { price: reduced, sale_price: price },
    }[charged],
    cost: shopPrice(price * 0.6),
    msrp: full,
    discount_percentage: struck ? Math.round(((struck - price) / struck) * 100) : 0,
    discount_amount: goods.deductsInCheckout ? reduced - price : 0,
    fixed_discount_amount: 0,
    package_cost: goods.packageCost ?? 0,
    minimumorderquantity: least,
    incrementvalue: step,
    decrementvalue: step,
    price_range: '',
    tax_class: [{ id: taxClassAt(position) }],
  };
}

/**
 * Collects the records of one shop and gives out their ids. Variants are kept apart from the
 * products until `all` joins them, because the length of `products` is the position of the next
 * good: variants among them would shift the turns of brands, offers and reviews.
 */
class ShopShelves {
  readonly products: ProductRecord[] = [];
  private readonly variations: ProductRecord[] = [];
  private nextId = firstFreeId;
  private nextChoiceId = firstChoiceId;

  constructor(
    private readonly code: string,
    private readonly goods: ShopGoods,
    private readonly usualOffer: string,
  ) {}

  all(): ProductRecord[] {
    return [...this.products, ...this.variations];
  }

  add(kind: PictureKind, [name, price, details = {}]: Goods, shelf: ShelfPlace): void {
    // The first name keeps the written price, and each further one adds 15 percent of it: 349,
    // then 399, then 449. All names share the same details, so a fixed id suits only a row that
    // expands to a single name.
    alternatives(name).forEach((single, index) =>
      this.addOne(kind, single, index ? shopPrice(price * (1 + index * 0.15)) : price, details, shelf),
    );
  }

  private addOne(kind: PictureKind, name: string, price: number, details: Details, shelf: ShelfPlace): void {
    const { goods } = this;
    const position = this.products.length;
    // A fixed id does not use up a number of the counter.
    const id = details.id ?? this.nextId++;
    const category = shelf.path.at(-1)!;
    const topCategory = shelf.path[0];
    // Undefined means the picture of the shelf, null means no picture at all; the choices follow
    // the same picture.
    const shown = details.picture === undefined ? kind : details.picture;
    const was = details.was ?? shopPrice(price * inTurn([1.25, 1, 1.1, 1.4], position));
    const brand = details.brand ?? (goods.brands && inTurn(goods.brands, position));
    const text = `${name}: ${goods.about}`;
    // Here too null differs from undefined: null takes the shop's usual choices away from this
    // product, undefined keeps them.
    const choices = details.choices === undefined ? goods.choices : (details.choices ?? undefined);
    const isNew = position % 6 === 2;
    const weight = details.weight ?? goods.weight ?? 250;
    const place: Place = { id, name, price, weight, position, category, topCategory, picture };
    const secondName = goods.alsoKnownAs?.[category];

    // The row's fields win over the shop's, and both override the defaults in the record below.
    // `shipping` and `description` are merged one level deep instead, so a shop can set one text
    // there and keep the others.
    const own = { ...goods.fields?.(place), ...details.fields } as Partial<ProductRecord>;
    // Positions 1, 10, 19 and so on carry the usual offer, unless the good has no price; an offer
    // in the row comes first.
    const offer = details.offer ?? (position % 9 === 1 && price ? this.usualOffer : undefined);
    const [question, answer] = goods.question;

    const product: ProductRecord = {
      id,
      name,
      subname: '',
      quantity: 1,
      unit: 1,
      memberId: `${this.code}${id}`,
      sku: `${this.code}-${String(id).padStart(4, '0')}`,
      product_type: choices ? 'Variable' : 'Simple',
      type: choices ? 'Variable' : 'Simple',
      stock_status: details.soldOut ? 'Out of Stock' : 'Available',
      sort_order: position + 1,
      is_featured_products: position % 4 === 0,
      is_new_arrival: isNew ? 1 : 0,
      created_on: inDays(-(isNew ? 5 + position : 200 + position)),
      brand: brand ? { name: brand } : undefined,
      pricing: { raw: rawPrice(goods, position, price, was, choices, details.orderBy) },
      tax_class_id: taxClassAt(position),
      hsn: String(4800 + shelf.id),
      categories: [category, ...(secondName ? [secondName] : [])].map((each) => ({
        id: shelf.id,
        categories: each,
        path: `/${shelf.path.join('/')}`,
      })),
      parentcategories: [{ name: topCategory }],
      categorynames: shelf.path.map((each) => ({ name: each })),
      assets: pictures(shown, coloured(id, this.colourOf(name, position)), name),
      ...(position % 7 === 5
        ? {}
        : {
            reviews: { average: inTurn([4.5, 4, 5, 3.5, 4.2], position), total_reviews: 3 + ((position * 17) % 140) },
          }),
      discounts_text: offer ? offerTexts(offer) : [],
      ...(details.filmed && films(id)),
      ...this.facetValues(name, position, choices),
      ...own,
      shipping: {
        weight,
        weight_to_consider: weight,
        is_free_shipping: position % 10 === 6,
        ...(own['shipping'] as object),
      },
      description: {
        short_desc: `<p>${text}</p>`,
        description: `<p>${text}</p>`,
        bullet_points: `<ul>${goods.points.map((point) => `<li>${point}</li>`).join('')}</ul>`,
        other_description: `<p><b>${question}</b><br>${answer}</p>`,
        instruction_title: '',
        instruction_description: '',
        meta_title: '',
        meta_description: '',
        meta_keywords: '',
        ...own.description,
      },
    };
    // The product has to be in the list before its choices are made, as `addChoices` looks up its
    // position there.
    this.products.push(product);
    if (choices) this.addChoices(product, choices, shown, price, was, details.orderBy);
  }

  /** A product and its sizes are drawn in the colour under which the filters find it. "Paper, Blue" names its own. */
  private colourOf(name: string | undefined, position: number): string | undefined {
    const colours = this.goods.facets?.['color'];
    // Only these four colours at the very end of a name count; other names take the shop's colours
    // in turn, or none where the shop has no colour facet.
    return /, (Pink|Blue|Green|Yellow)$/.exec(name ?? '')?.[1] ?? (colours && inTurn(colours, position));
  }

  private facetValues(product: string, position: number, choices: Choices | undefined): Record<string, unknown> {
    const values = Object.entries(this.goods.facets ?? {}).map(
      ([facet, names]) =>
        [facet, facet === 'color' ? this.colourOf(product, position) : inTurn(names, position)] as const,
    );
    // `type` and `size` go into `facets`, since `type` on the product itself already says "Simple"
    // or "Variable". Other facets become lists such as `[{ name: 'Blue' }]`. A product chosen by
    // size is found under all its sizes, not just the one whose turn it is.
    const { type, size, ...others } = Object.fromEntries(values);
    return {
      ...Object.fromEntries(Object.entries(others).map(([facet, name]) => [facet, [{ name }]])),
      facets: {
        ...(type ? { type: [type] } : {}),
        ...(choices?.name === 'Size' ? { size: choices.options } : size ? { size: [size] } : {}),
      },
    };
  }

  private addChoices(
    product: ProductRecord,
    choices: Choices,
    kind: PictureKind | null,
    price: number,
    was: number,
    orderBy: OrderBy | undefined,
  ): void {
    const { name, options, marked = 0, within, step = 0.2, units, more } = choices;
    const position = this.products.indexOf(product);
    // The first option keeps the amount exactly; with the usual step of 0.2, a price of 349 goes
    // on to 419 and 489. Former prices rise in the same way, so the reductions stay alike.
    const raise = (amount: number, index: number) => (index ? shopPrice(amount * (1 + index * step)) : amount);
    const prices = options.map((_, index) => raise(price, index));

    // Makes two records under one id: the option returned for the product's `variant`, and a
    // "Variation" in the product list through which that id is found. `fields` is spread last, so
    // the label and the default mark win over what `more` brings.
    const choice = (label: string, index: number, fields: Partial<OptionRecord>, look: string): OptionRecord => {
      const id = this.nextChoiceId++;
      const record = {
        id,
        is_default: false,
        unit: units?.[index] ?? 1,
        assets: pictures(kind, look, `${product.name}, ${label}`),
        pricing: { raw: rawPrice(this.goods, position, prices[index], raise(was, index), choices, orderBy) },
        ...(product.company_name && { memberId: product.memberId, company_name: product.company_name }),
        ...more?.(index),
        ...fields,
      };
      // The variant inherits the rest, such as brand, categories and texts, but not reviews,
      // offers or facets. The copy is shallow: nested records like `shipping` are the same objects
      // as the product's, so changing one in place changes both.
      const { variant, reviews, discounts_text, facets, ...shared } = product;
      this.variations.push({
        ...shared,
        id,
        unit: record.unit,
        assets: record.assets,
        pricing: record.pricing,
        name: `${product.name} - ${label}`,
        sku: `${product.sku}-${id}`,
        product_type: 'Variation',
        type: 'Variation',
        parent: { id: product.id },
        is_featured_products: false,
        is_new_arrival: 0,
      });
      return record;
    };

    // An option takes its id before its children: with two values within, the first option is
    // 5001, its children 5002 and 5003, and the next option 5004. Children cost the same as their
    // option, and the first child in each group is the default.
    const values = options.map((option, index) => ({
      ...choice(
        option,
        index,
        { option, is_default: index === marked },
        coloured(product.id, this.colourOf(product.name, position)),
      ),
      ...(within
        ? {
            child: within.values.map((value, look) =>
              choice(
                `${option}, ${value}`,
                index,
                { [within.field]: value, is_default: look === 0 },
                within.field === 'color' ? coloured(product.id, value) : `${product.id}-${look}`,
              ),
            ),
          }
        : {}),
    }));
    Object.assign(product, { variant: { name, variant_child: Boolean(within), option_values: values } });

    // Children add no prices of their own, so the options' prices give the whole range. There must
    // be at least one option, as the minimum of nothing is Infinity.
    const [low, high] = [Math.min(...prices), Math.max(...prices)];
    // Changes the product's own price record in place; the choices have theirs from separate
    // `rawPrice` calls and keep their amounts.
    if (this.goods.pricesOnChoicesAlone)
      Object.assign(product.pricing!.raw!, { price: 0, sale_price: 0, cost: 0, msrp: 0 });
    else
      Object.assign(product.pricing!.raw!, {
        price_range: low === high ? '' : `${low} - ${high}`,
        price_range_from: low,
        price_range_to: high,
      });
  }
}

/** @param deducts whether the shop's checkout deducts what a card promises */
export function expand(code: string, goods: ShopGoods, deducts: boolean): Catalogue {
  // Both steps walk the same `goods.shelves`, so each label looked up in `places` below is there.
  const { categories, places } = categoryTree(goods);
  const shelves = new ShopShelves(code, goods, deducts ? 'Buy 2, save 5%' : praise);
  for (const [label, [kind, ...rows]] of Object.entries(goods.shelves)) {
    for (const row of rows) shelves.add(kind, row, places.get(label)!);
  }
  return { categories, products: shelves.all() };
}
