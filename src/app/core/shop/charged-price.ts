import { amount, fields, number } from '../records/shapes';
import { RawPrice } from '../records/records';
import { ShopTitle } from './shop-settings';

const pricedShape = fields({ raw: fields({ price: amount, sale_price: amount, discount_amount: number }) });

/** What one piece costs in the end, and a price that this takes the place of. */
interface Charged {
  readonly price: RawPrice['price'];
  readonly instead?: RawPrice['price'];
  readonly cost?: RawPrice['cost'];
}

type Rule = (raw: RawPrice, productType: unknown) => Charged;

/** Only variants have a sale price that counts. One without it keeps its price: nothing becomes free of charge. */
const atSalePrice: Rule = ({ price, sale_price }, productType) =>
  productType !== 'Simple' && Number(sale_price) > 0 ? { price: sale_price, instead: price } : { price };

/** The cart's copy at the cart service has it as `cost` too. */
const alsoAsCost: Rule = (raw, productType) => {
  const charged = atSalePrice(raw, productType);
  return charged.instead === undefined ? charged : { ...charged, cost: charged.price };
};

/** The shops that charge another price than `price`, or strike another than the list price. */
const rules: Partial<Record<ShopTitle, Rule>> = {
  Dunmerrow: alsoAsCost,
  Yestrum: atSalePrice,
  // its cards strike the list price
  Wendalis: (raw, productType) => ({ ...alsoAsCost(raw, productType), instead: undefined }),
  Palvestro: ({ price, sale_price }) => ({ price, instead: sale_price }),
  Vospery: (raw, productType) => {
    const inCart = atSalePrice(raw, productType).price;
    const { price, discount_amount = 0 } = raw;
    // its checkout deducts the discount, see `discounts.ts`
    if (discount_amount > 0) return { price: Number((Number(inCart) - discount_amount).toFixed(2)), instead: inCart };
    return { price: inCart, instead: price };
  },
};

/**
 * Catalogues hold up to four prices, and shops differ in which one they charge. Replies pass here on their way in, so
 * that `price` is what one piece costs, wherever it is told or sold, and `full_price` a higher one to strike beside it.
 */
export function withChargedPrices(reply: unknown, shop: ShopTitle): unknown {
  const rule = rules[shop];
  return rule ? charged(reply, rule) : reply;
}

/** Copies only what holds a price: beside it, a reply of some hundred goods has megabytes of pictures and words. */
function charged(value: unknown, rule: Rule): unknown {
  if (typeof value !== 'object' || value === null) return value;
  let copy: object | undefined;
  for (const name in value) {
    const field = (value as Record<string, unknown>)[name];
    const changed = name === 'pricing' ? chargedPricing(field, rule, value) : charged(field, rule);
    if (changed === field) continue;
    copy ??= Array.isArray(value) ? [...(value as unknown[])] : { ...value };
    Object.assign(copy, { [name]: changed });
  }
  return copy ?? value;
}

function chargedPricing(pricing: unknown, rule: Rule, goods: { product_type?: unknown; type?: unknown }): unknown {
  const { raw } = pricedShape(pricing) ?? {};
  if (!raw) return pricing;
  const { instead, ...prices } = rule(raw, goods.product_type ?? goods.type);
  const full_price = Number(instead) > Number(prices.price) ? instead : undefined;
  return { ...(pricing as object), raw: { ...raw, ...prices, full_price } };
}
