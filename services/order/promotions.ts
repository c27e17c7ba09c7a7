/*
 * Works out what a customer saves: by product promotions, quantity, coupons, early delivery and a
 * free sample. Prices of cart lines go through `bestPromotion`, which lets the product's promise,
 * its parent's, the business price and the quantity steps compete and keeps one. The promises are
 * read out of the text on the product card, so that text is the source of the figures. The banner
 * and the list of offers draw on the same texts and steps. Coupons are reckoned apart, over all
 * lines at once, and nothing here changes an order.
 */
import type { ProductRecord } from '../../src/app/core/records/records.ts';
import { done, list, page, refused, type Answers, type Call } from '../answer.ts';
import { listed } from '../products.ts';
import { at, listAt, numberAt, same, textAt, type Data } from '../records.ts';
import { sellsFood } from '../settings.ts';
import type { Shop } from '../shops.ts';
import { isCouponUsed } from './orders.ts';

/**
 * Rounds to hundredths. The epsilon lifts amounts that binary fractions hold slightly too low:
 * 1.005 becomes 1.01, where plain rounding would give 1.
 */
const money = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** Percentages off for larger quantities. */
const quantitySteps = [
  { quantity: 10, percentage_value: 5 },
  { quantity: 50, percentage_value: 10 },
];
/**
 * Decides both what `bestPromotion` grants and what the banner and offers announce, so that these
 * agree.
 */
const rewardsQuantity = (shop: Shop) => shop.is('Salvinth', 'Dunmerrow', 'Harrowind', 'Kestrune');

/** These shops sell to businesses at a lower price; whoever does not say what they are pays the usual one. */
function businessDiscount(shop: Shop, find: Data) {
  // The start of the text decides, in capitals or not: `BUSINESS CUSTOMER` counts, an empty type
  // does not.
  const business = shop.is('Yarrowin', 'Harrowind') && /^business/i.test(textAt(find, 'customer_type'));
  return { percentage: business ? 15 : 0, fixed: 0, kind: 'Customer discount' };
}

/** What a product's own card promises, as in "Buy 2, save 5%" or "Save ₹20"; the currency does not matter. */
function promise(product: ProductRecord | undefined, quantity = Infinity) {
  // All texts of the product are joined and the first match counts. An unknown product gives an
  // empty text and so saves nothing.
  const text = (product?.discounts_text ?? []).map((one) => one.product_card_view_promotion ?? '').join(' ');
  // A text without "buy" holds from the first piece. The default quantity of Infinity passes any
  // minimum, which lets `promised` read the percentage without a cart.
  const least = Number(/buy (\d+)/i.exec(text)?.[1] ?? 1);
  const figure = (pattern: RegExp) => (quantity < least ? 0 : Number(pattern.exec(text)?.[1] ?? 0));
  // The lookahead keeps percentages out: in "save 12%" neither 12 nor a shortened 1 may match, as
  // a percent sign or a digit follows. "Save ₹20" gives 20.
  const fixed = figure(/save \D*(\d+)(?![\d.%])/i);
  return {
    percentage: figure(/(\d+(?:\.\d+)?)\s*%/),
    fixed,
    kind: fixed && least > 1 ? 'Quantity discount' : 'Product discount',
  };
}

const promised = (product: ProductRecord) => promise(product).percentage;

/** Words without a figure, as in "Loved by all", save nothing. */
const praised = ({ discounts_text }: ProductRecord) =>
  /^\D+$/.test(discounts_text?.[0]?.product_card_view_promotion ?? '');

/** Promotions do not add up: a line gets the one that saves most. */
function bestPromotion({ shop, find }: Call, line: unknown) {
  // A negative quantity counts as none, so a line never has a negative value.
  const quantity = Math.max(0, numberAt(line, 'quantity'));
  const full = money(numberAt(line, 'product_cost') * quantity);
  const products = shop.catalogue.products;
  const product = products.find((one) => same(one.id, at(line, 'product_id')));
  // A size or variant also gets what its parent's card promises.
  const parent = products.find((one) => same(one.id, at(product, 'parent.id')));
  // At 50 pieces both steps qualify and enter the contest, where 10% beats 5%.
  const steps = (product && rewardsQuantity(shop) ? quantitySteps : [])
    .filter((step) => quantity >= step.quantity)
    .map((step) => ({ percentage: step.percentage_value, fixed: 0, kind: 'Quantity discount' }));
  // Nothing saves more than the line costs. A fixed amount is taken once per line: 3 pieces at 40
  // with "Save ₹20" cost 100 instead of 120, or 33.33 each. On a tie the earlier entry stays, so
  // the product's own promise goes before its parent's. The three fixed entries mean that `reduce`
  // never meets an empty list.
  const best = [promise(product, quantity), promise(parent, quantity), businessDiscount(shop, find), ...steps]
    .map((one) => ({ ...one, saved: money(Math.min(full, one.fixed + (full * one.percentage) / 100)) }))
    .reduce((first, second) => (second.saved > first.saved ? second : first));
  const left = money(full - best.saved);
  return { ...best, left, each: quantity ? money(left / quantity) : 0 };
}

/** One cart line after its promotion: amounts are those of the whole line, quantity included. */
function priced(call: Call, line: unknown) {
  const { percentage, saved, left, each } = bestPromotion(call, line);
  return {
    product_id: at(line, 'product_id'),
    discount_percentage: percentage,
    discount_amount: saved,
    after_dicount_price: left,
    per_quantity_amount: each,
  };
}

function quantityPromotion(call: Call) {
  // Here the search fields themselves are the line, with `product_id`, `product_cost` and
  // `quantity`.
  const { percentage, fixed, kind, saved, left, each } = bestPromotion(call, call.find);
  return done({
    discount_applied_to_product_value: left,
    per_quantity_amount: each,
    // the checkout adds these two up
    discount_amount: fixed ? 0 : saved,
    fixed_amount: fixed ? saved : 0,
    discount_percentage: percentage,
    congratulations_banner_message: saved ? `<p>You save ${call.shop.currency}${saved} on this product.</p>` : '',
    promotion_type: saved ? [kind] : [],
  });
}

const summary = (call: Call, lines: unknown[]) => done({ discount_summary: lines.map((line) => priced(call, line)) });

/**
 * Products get in by a percentage or by words alone. The latter have a percentage of 0, which
 * `banner` has to reckon with.
 */
const onOffer = (shop: Shop) => listed(shop).filter((product) => promised(product) > 0 || praised(product));

function offerTexts(shop: Shop): string[] {
  // The texts come from the table that sets the prices, as in "Buy 10 and get 5% discount".
  const steps = rewardsQuantity(shop)
    ? quantitySteps.map((step) => `Buy ${step.quantity} and get ${step.percentage_value}% discount`)
    : [];
  return [
    ...onOffer(shop)
      .slice(0, 3)
      .map((product) => `${product.name}: ${product.discounts_text?.[0]?.product_card_view_promotion}`),
    ...steps,
  ];
}

const offers = (call: Call) => done({ eligible_banner_message: offerTexts(call.shop) });

/** Moribel's home page takes this off the dish when it goes into the cart. */
const dishOfTheWeek = {
  id: 2,
  name: 'Dish of the week',
  eligible_banner_message: '<p>Dish of the week: 10% off the Marinara, from our home page</p>',
  product_discount: {
    amount_or_percentage: {
      discounted_percentage: 10,
      discounted_amount: 0,
      product_details: [{ product_name: 'Marinara', order_execution: 1 }],
    },
  },
};

function banner(call: Call) {
  const products = onOffer(call.shop);
  const texts = offerTexts(call.shop);
  if (!texts.length) return page(call, [], 0);
  // One figure stands for all products, so it is the lowest, and a product with mere praise brings
  // it to 0. With no products the minimum is Infinity, which is sent as 0 below.
  const percentage = Math.min(...products.map((product) => promised(product)));
  return list(call, [
    ...(call.shop.is('Moribel') ? [dishOfTheWeek] : []),
    {
      id: 1,
      name: 'Offers of the season',
      eligible_banner_message: `<p>${texts[0]}</p>`,
      automate_discount_values: rewardsQuantity(call.shop),
      quantity_discount: {
        amount_or_percentage: {
          discount_type: ['Percentage'],
          discount_type_values: rewardsQuantity(call.shop)
            ? quantitySteps.map((step) => ({ ...step, fixed_value: 0 }))
            : [],
        },
      },
      product_discount: {
        amount_or_percentage: {
          discounted_percentage: Number.isFinite(percentage) ? percentage : 0,
          discounted_amount: 0,
          product_details: products.map((product) => ({
            product_id: product.id,
            product_name: product.name,
            order_execution: 1,
          })),
        },
      },
    },
  ]);
}

/** A percentage, an amount, or a percentage up to an amount. */
interface Coupon {
  /**
   * Left out, it counts as 100, so that `most` alone makes a flat amount.
   */
  percentage?: number;
  /**
   * The cap on what the coupon saves; left out, there is none.
   */
  most?: number;
  /**
   * The order value from which the coupon holds; 0 asks for nothing.
   */
  least: number;
  ended?: boolean;
}

const coupons: Record<string, Coupon> = {
  WELCOME10: { percentage: 10, least: 0 },
  TAKE500: { most: 500, least: 0 },
  UPTO500: { percentage: 10, most: 500, least: 0 },
  BIGCART15: { percentage: 15, least: 2000 },
  SUMMER20: { percentage: 20, least: 0, ended: true },
};

/** Spreads the coupon over the lines that it is asked for, by their value; the last one gets what rounding has left. */
function coupon(call: Call) {
  const code = textAt(call.find, 'coupon_code').trim().toUpperCase();
  // A number after a hyphen is dropped for the lookup only: `welcome10-7` finds WELCOME10, while
  // the check for use takes the whole code, so each number can be used separately.
  const found = coupons[code.replace(/-\d+$/, '')];
  if (!found) return refused('This coupon code is not valid.');
  if (isCouponUsed(call.shop, code)) return refused('This coupon code has already been used.');
  if (found.ended) return refused('This coupon code has expired.');
  const lines = listAt(call.find, 'products');
  const value = (line: unknown) => numberAt(line, 'product_cost') * numberAt(line, 'quantity');
  const asked = lines.reduce<number>((sum, line) => sum + value(line), 0);
  // A total sent by the caller goes before the sum of the lines; a total of 0 falls back to that
  // sum.
  if ((numberAt(call.find, 'total_amount') || asked) < found.least)
    return refused(`This coupon code needs an order of at least ${call.shop.currency}${found.least}.`);
  const { percentage = 100, most = Infinity } = found;
  // With UPTO500, lines of 4000 and 2000 would save 600 and are capped at 500. The lines get
  // 333.33 and 166.67. TAKE500 on goods worth 300 saves 300, as 100% is the limit.
  let left = money(Math.min((asked * percentage) / 100, most));
  // Goods worth nothing give a share of 0 instead of a division by zero.
  const share = asked && left / asked;
  return done({
    discount_summary: lines.map((line, index) => {
      // `left` shrinks from line to line, so the lines must be handled in order for the shares to
      // add up to the whole.
      const discount_amount = index < lines.length - 1 ? money(value(line) * share) : left;
      left = money(left - discount_amount);
      return { product_id: at(line, 'product_id'), discount_amount };
    }),
  });
}

/** Food that is ordered for another day is cheaper. */
function deliveryDiscount(call: Call): Data {
  // Without a zone this is midnight in local time, so tomorrow counts as later and today does not.
  // A date that cannot be parsed compares as false and leaves the decision to the hours.
  const day = new Date(`${textAt(call.extras, 'details.deliver_date')}T00:00`);
  const early = sellsFood(call.shop) && (day > new Date() || numberAt(call.extras, 'details.hours') >= 24);
  const fixed = call.shop.is('Gremtoll');
  return done({
    discount_percentage: early && !fixed ? 5 : 0,
    discount_amount: early && fixed ? 25 : 0,
    promotion_type: 'Time based discount',
    congratulations_banner_message: early
      ? `<p>You save ${fixed ? `${call.shop.currency}25` : '5%'} by ordering a day ahead.</p>`
      : '',
  });
}

/** New customers of these shops choose a free sample. */
function registrationOffer(call: Call) {
  // Other shops get an empty page rather than a refusal.
  if (!call.shop.is('Salvinth', 'Yarrowin', 'Elstoven', 'Moribel', 'Gremtoll', 'Palvestro', 'Hestimor', 'Vospery'))
    return page(call, [], 0);
  const goods = listed(call.shop);
  const simple = goods.filter((product) => product.product_type === 'Simple');
  // some shops have nothing without sizes
  const samples = (simple.length ? simple : goods).slice(0, 2);
  return list(call, [
    {
      id: 1,
      has_usage_limit: samples.length > 0,
      customertype: ['INDIVIDUAL CUSTOMER', 'BUSINESS CUSTOMER'],
      new_registration_discount: {
        choose_free_product: { select_free_product: samples.map(({ id, name }) => ({ id, name })) },
      },
    },
  ]);
}

export const promotionAnswers = {
  QUANTITY_PROMOTION: quantityPromotion,
  // A single product is priced as a list of one, so both answers have the same shape.
  STRUCTURED_PROMOTION: (call) => summary(call, [call.find]),
  STRUCTURED_GROUP_PROMOTION: (call) => summary(call, listAt(call.find, 'products')),
  GET_ALL_OFFERS: offers,
  GET_ALL_OFFERS_CUSTID: offers,
  PROMOTIONS_BANNER: banner,
  GETALL_COUPONCODES: coupon,
  GET_DISCOUNTS: deliveryDiscount,
  REGISTRATION_OFFER: registrationOffer,
} satisfies Answers;
