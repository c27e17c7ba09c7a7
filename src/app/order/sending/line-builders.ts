/*
 * Turns a cart line or a package entry into the line that an order sends. The shop's builder, or
 * the generic one, computes the amounts; these are laid over defaults and values from the cart,
 * and a list of members then picks what is sent and in which order. A builder's two halves must
 * therefore agree: an amount that no list names is dropped, and a listed member without a value is
 * left out. Package lines use no builder, but one formula and one list for both sendings. Nothing
 * is kept between calls.
 */
import { CartItem, ProductRecord } from '../../core/records/records';
import { number } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { fixedTwoDecimals, percentOf, sumOf } from '../totals/order-sums';
import { ProductTaxEntry } from '../totals/product-tax-entry';
import { afterPromotion, amountOf } from '../totals/priced-cart';
import { OrderLine, noVariant } from '../record/order-line';

/** An order is sent twice: when the checkout opens, and when it is paid. */
export type OrderSending = 'initiation' | 'update';

/** What the formulas read. */
interface LineFacts {
  readonly line: CartItem;
  /** Of one piece. */
  readonly cost: number;
  /**
   * Like `cost`, it has passed through amountOf in orderLineOf before a builder reads it.
   */
  readonly quantity: number;
  /** In percent. */
  readonly rate: number;
  readonly update: boolean;
  /**
   * Zero unless the caller passes one. Of the builders, only Ostrevy's reads it.
   */
  readonly shipmentCost: number;
}

/**
 * The four picked amounts are required because orderLineOf has no default for them. Anything else
 * that a builder returns replaces the default or the cart's value.
 */
type Amounts = Pick<OrderLine, 'price_ex_tax' | 'price_inc_tax' | 'tax_amount' | 'total_amount'> & Partial<OrderLine>;

interface LineBuilder {
  readonly amounts: (facts: LineFacts) => Amounts;
  /** The members that are sent, in their order. */
  readonly initiation: readonly (keyof OrderLine)[];
  /** Where an update sends others. */
  readonly update?: readonly (keyof OrderLine)[];
}

const names = ['product_id', 'product_name', 'sku'] as const;
/**
 * Unlike `names`, this puts parent_id before sku; the position matters because the lists set the
 * order of the members sent.
 */
const namesOfUpdate = ['product_id', 'product_name', 'parent_id', 'sku'] as const;
const prices = [
  'image_source',
  'price',
  'price_inc_tax',
  'price_ex_tax',
  'discount_percentage',
  'discount_amount',
] as const;
const taxes = ['tax_percentage', 'tax_amount'] as const;
const usual = ['quantity', ...prices, ...taxes, 'total_amount'] as const;
const halves = ['cgst', 'sgst', 'variant'] as const;
const promoted = [
  'discounted_price_ex_tax',
  'total_discounted_price_ex_tax',
  ...halves,
  'uploaded_images',
  'hsn',
] as const;
const ofPackage = ['sku', 'quantity', 'package_id', 'free', 'type', 'package_product'] as const;

/** The tax comes on top. `untaxed` lowers the line's tax and total, but not its price with tax. */
function taxAdded({ cost, quantity, rate }: Pick<LineFacts, 'cost' | 'quantity' | 'rate'>, untaxed = 0): Amounts {
  // With cost 100, quantity 2, rate 10 and `untaxed` 50, the price is 200 without tax and 220 with
  // it, the tax is 10 percent of 150, so 15, and the total is 215.
  const price_ex_tax = sumOf(cost * quantity);
  const tax_amount = percentOf(price_ex_tax - untaxed, rate);
  return {
    price_ex_tax,
    price_inc_tax: sumOf(price_ex_tax, percentOf(price_ex_tax, rate)),
    tax_amount,
    total_amount: sumOf(price_ex_tax, tax_amount),
  };
}

/**
 * Takes the tax out of an amount that contains it: 118 at 18 percent gives 100.
 */
const netRounded = (amount: number, rate: number) => fixedTwoDecimals(amount / (1 + rate / 100));

/** The price includes the tax. */
function taxIncluded({ cost, rate }: LineFacts, price: number, price_ex_tax = netRounded(price, rate)): Amounts {
  // Rounded to a whole number, while price_ex_tax comes from the unrounded price, so the tax
  // absorbs the difference. A price of 99.5 at 18 percent gives 100 with tax, 84.32 without, a tax
  // of 15.68 and halves of 7.84.
  const price_inc_tax = Math.round(sumOf(price));
  const tax_amount = fixedTwoDecimals(price_inc_tax - price_ex_tax);
  const half = fixedTwoDecimals(tax_amount / 2);
  return {
    price_ex_tax,
    price_inc_tax,
    tax_amount,
    total_amount: sumOf(price_ex_tax, tax_amount),
    single_price_ex_tax: netRounded(cost, rate),
    cgst: half,
    sgst: half,
  };
}

function promotionOf({ discount_percentage, discount_amount }: CartItem) {
  return { discount_percentage: amountOf(discount_percentage), discount_amount: amountOf(discount_amount) };
}

/**
 * An initiation sends a total of 0 here; only an update carries the computed one. `price` is what
 * the tax is worked out from, and per_quantity_amount, or else the cost, gives the discounted
 * price of one piece.
 */
function promotionIncluded(facts: LineFacts, price: number, exTax?: number): Amounts {
  const { line, cost, rate, update } = facts;
  // When `exTax` is undefined, the default parameter of taxIncluded applies and derives it from
  // `price`.
  const amounts = taxIncluded(facts, price, exTax);
  return {
    ...amounts,
    ...promotionOf(line),
    total_amount: update ? amounts.total_amount : 0,
    after_dicount_price: afterPromotion(line),
    discounted_price_ex_tax: netRounded(number(line.per_quantity_amount) ?? cost, rate),
    total_discounted_price_ex_tax: sumOf(price, -amounts.tax_amount),
  };
}

const generic: LineBuilder = {
  amounts: (facts) => taxAdded(facts),
  initiation: [...names, 'parent_id', ...usual, 'variant'],
  update: [...namesOfUpdate, ...usual, 'variant'],
};

/**
 * The fixed amount lowers the taxed base: cost 100, one piece, rate 10 and a fixed amount of 20
 * give a tax of 8 and a total of 108.
 */
const fixedPromotion: LineBuilder = {
  amounts: (facts) => {
    const { line, update } = facts;
    const discount_amount = amountOf(line.fixed_amount);
    // An update reads the percentage from the product's record, an initiation from the cart line.
    const discount_percentage = amountOf(update ? line.product?.['discount_percentage'] : line.discount_percentage);
    return { ...taxAdded(facts, discount_amount), discount_percentage, discount_amount };
  },
  initiation: [...names, 'hsn', ...usual, 'variant'],
  update: [...names, ...usual, 'variant', 'hsn'],
};

/**
 * `parentOf` supplies the parent_id that replaces the empty default. `last` can only append hsn to
 * both lists; without it the value is computed but not sent.
 */
const taxInclusive = (parentOf: (line: CartItem) => OrderLine['parent_id'], ...last: 'hsn'[]): LineBuilder => ({
  amounts: (facts) => ({ ...taxIncluded(facts, facts.cost * facts.quantity), parent_id: parentOf(facts.line) }),
  initiation: ['product_id', 'parent_id', 'product_name', 'sku', ...usual, 'single_price_ex_tax', ...halves, ...last],
  update: [...namesOfUpdate, ...usual, 'single_price_ex_tax', ...halves, ...last],
});

const promotionInclusive = (amounts: LineBuilder['amounts']): LineBuilder => ({
  amounts,
  initiation: [
    ...names,
    'quantity',
    ...prices,
    'after_dicount_price',
    ...taxes,
    'total_amount',
    'single_price_ex_tax',
    ...promoted,
  ],
  update: [...names, ...usual, 'single_price_ex_tax', 'after_dicount_price', ...promoted],
});

const builders: Partial<Record<ShopTitle, LineBuilder>> = {
  Harrowind: {
    amounts: (facts) => ({ ...taxAdded(facts), ...promotionOf(facts.line) }),
    initiation: [...names, ...usual, 'variant'],
  },
  Vospery: {
    // The coupon counts once per line and the other discount once per piece: 10 and 5 with three
    // pieces make 25. Both sendings record that sum, but only an update takes it off the taxed
    // base.
    amounts: (facts) => {
      const { fixed_discount_amount: coupon = 0, discount_amount: each = 0 } = facts.line.product?.pricing?.raw ?? {};
      const discount_amount = sumOf(coupon, each * facts.quantity);
      return { ...taxAdded(facts, facts.update ? discount_amount : 0), discount_amount };
    },
    initiation: [...names, ...usual, 'variant'],
  },
  Ostrevy: {
    // The shipment cost is set for both sendings, but only the update list names it, so an
    // initiation drops it.
    amounts: (facts) => ({ ...taxAdded(facts), shipment_cost: facts.shipmentCost }),
    initiation: generic.initiation,
    update: [...names, 'quantity', ...prices, ...taxes, 'shipment_cost', 'total_amount', 'variant'],
  },
  Salvinth: fixedPromotion,
  Pelvandy: fixedPromotion,
  Hestimor: taxInclusive(({ product }) => product?.parent?.id ?? ''),
  'Marvolt Cosmetics': taxInclusive(() => '', 'hsn'),
  Yarrowin: promotionInclusive((facts) => promotionIncluded(facts, afterPromotion(facts.line))),
  // its invoices show the amounts of one piece, whatever the quantity
  Wendalis: promotionInclusive((facts) => {
    const { line, cost, rate, update } = facts;
    // The third argument replaces the default of taxIncluded, so price_ex_tax follows the cost in
    // both sendings, even where `price` is the one after promotion.
    return promotionIncluded(facts, update ? cost : afterPromotion(line), fixedTwoDecimals(cost - (cost * rate) / 100));
  }),
};

/**
 * Defaults for members that some builders do not compute. They are spread first, so that any later
 * value wins.
 */
const plain = { parent_id: '', discount_percentage: 0, discount_amount: 0, variant: noVariant };

function inOrder(values: OrderLine, members: readonly (keyof OrderLine)[]): OrderLine {
  // Only undefined is dropped; 0, false and an empty text are sent. The new object takes its keys
  // in the order of `members`.
  const sent = members.filter((name) => values[name] !== undefined);
  return Object.fromEntries(sent.map((name) => [name, values[name]])) as unknown as OrderLine;
}

/** A cart line as the shop's invoices need it. `rate` is its tax in percent. */
export function orderLineOf(
  shop: ShopTitle,
  sending: OrderSending,
  line: CartItem,
  rate: number,
  shipmentCost = 0,
): OrderLine {
  const builder = builders[shop] ?? generic;
  const [cost, quantity] = [amountOf(line.cost), amountOf(line.quantity)];
  const values: OrderLine = {
    ...plain,
    product_id: line.product_id,
    product_name: line.product_name ?? '',
    sku: line.sku ?? '',
    hsn: line.product?.hsn,
    quantity,
    image_source: line.image_source ?? '',
    uploaded_images: line.uploaded_images,
    price: cost,
    tax_percentage: rate,
    ...builder.amounts({ line, cost, quantity, rate, update: sending === 'update', shipmentCost }),
  };
  // The values of OrderSending are also the names of the builder's lists. A builder without an
  // update list sends the members of its initiation.
  return inOrder(values, builder[sending] ?? builder.initiation);
}

/** A package, or one product of its bundle or its add-ons. */
export function packageLineOf(sending: OrderSending, entry: ProductTaxEntry, product: ProductRecord): OrderLine {
  const { pid, price, quantity, taxrate, package_id, free, type, package_product, customisedCategory } = entry;
  // At an initiation customise_products is undefined, so inOrder drops it and one list serves both
  // sendings. The discounts stay at the zeros of `plain`.
  const values: OrderLine = {
    ...plain,
    product_id: pid,
    product_name: product.name ?? '',
    customise_products: sending === 'update' ? { customisedCategory } : undefined,
    sku: product.sku ?? '',
    quantity,
    package_id,
    free,
    type,
    package_product,
    image_source: product.assets?.[0]?.image_source ?? '',
    price,
    tax_percentage: taxrate,
    ...taxAdded({ cost: price, quantity, rate: taxrate }),
  };
  return inOrder(values, [
    'product_id',
    'product_name',
    'customise_products',
    ...ofPackage,
    ...prices,
    ...taxes,
    'total_amount',
    'variant',
  ]);
}
