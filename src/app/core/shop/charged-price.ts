import { pricingShape } from '../requests/record-shapes';
import { RawPrice } from '../requests/records';
import { ShopTitle } from './shop-settings';

/** What one piece costs in the end, and a price that this takes the place of. */
interface Charged {
  readonly price: RawPrice['price'];
  readonly instead?: RawPrice['price'];
}

type Rule = (raw: RawPrice, productType: unknown) => Charged;

/** Only variants have a sale price that counts. One without it keeps its price: nothing becomes free of charge. */
const atSalePrice: Rule = ({ price, sale_price }, productType) =>
  productType !== 'Simple' && Number(sale_price) > 0 ? { price: sale_price, instead: price } : { price };

/** The shops that charge another price than `price`, or strike another than the list price. */
const rules: Partial<Record<ShopTitle, Rule>> = {
  Dunmerrow: atSalePrice,
  Yestrum: atSalePrice,
  // its cards strike the list price
  Wendalis: (raw, productType) => ({ price: atSalePrice(raw, productType).price }),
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

function charged(value: unknown, rule: Rule): unknown {
  if (Array.isArray(value)) return value.map((entry) => charged(entry, rule));
  if (typeof value !== 'object' || value === null) return value;
  const record = Object.fromEntries(Object.entries(value).map(([name, field]) => [name, charged(field, rule)]));
  const pricing = pricingShape(record['pricing']);
  if (!pricing?.raw) return record;
  const { price, instead } = rule(pricing.raw, record['product_type']);
  const full_price = Number(instead) > Number(price) ? instead : undefined;
  return { ...record, pricing: { ...pricing, raw: { ...pricing.raw, price, full_price } } };
}
