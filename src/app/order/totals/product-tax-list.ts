/*
 * Turns a stored cart into the entries that the product tax is computed from. Each line or package
 * is matched with a tax class of the zone and dropped if it finds none. Shops listed in
 * `discountedPrices` go another way in `lineEntry`: their class comes from the raw pricing, and
 * the price of the whole line after its promotion replaces quantity times price. `taxRateOf` later
 * reads a line's rate back from the finished list.
 */
import { CartItem, PackageCartItem } from '../../core/records/records';
import { fields, flag, listOf, number, numberOrText, text } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Id } from '../record/id';
import { TaxClass, TaxRates, productTaxClass } from '../settings/tax-settings';
import { ProductTaxEntry } from './product-tax-entry';
import { PricedCart, amountOf, discountedOrPlain } from './priced-cart';

const storedPromotionPrice = (line: CartItem) => line.after_dicount_price;

/** Where the shops that tax a line after its promotion find that price. */
const discountedPrices: Partial<Record<ShopTitle, (line: CartItem) => unknown>> = {
  Salvinth: (line) => line.product?.['discount_value'],
  Yarrowin: storedPromotionPrice,
  Dunmerrow: storedPromotionPrice,
};

/**
 * Only the id, the tax class and `customized` are read in here.
 */
export const taxedPackageShape = fields({
  id: numberOrText,
  product: fields({ tax_class_id: numberOrText }),
  customized: flag,
  checked_products: listOf(text),
  bundle_products: listOf(number),
  bundle_chargable: flag,
  add_onproducts: listOf(number),
});

/** One entry a line or package, in the cart's order; none for a line whose class the tax zone lacks. */
export function getProductTaxList({ shop, lines, packages }: PricedCart, rates: TaxRates): ProductTaxEntry[] {
  return [
    ...lines.map((line) => lineEntry(line, rates, discountedPrices[shop])),
    ...packages.map((one, position) => {
      // The position is counted before entries are dropped: if the second of three packages has no
      // class, the others keep 0 and 2.
      const taxClass = productTaxClass(rates, taxedPackageShape(one)?.product?.tax_class_id);
      return taxClass && packageEntry(one, position, taxClass);
    }),
  ].filter((entry) => !!entry);
}

/** In percent; 0 for a line without an entry. */
export function taxRateOf(taxList: readonly ProductTaxEntry[], { product_id }: CartItem): number {
  // An entry's id may be text, so it is converted before the strict comparison. The first entry of
  // a product decides.
  return taxList.find(({ pid }) => Number(pid) === product_id)?.taxrate ?? 0;
}

export function taxEntry(pid: Id, taxClass: TaxClass, quantity: unknown, price: unknown): ProductTaxEntry {
  const { id: taxId, name: taxClassName, rate: taxrate } = taxClass;
  return { pid, taxId, taxClassName, taxrate, quantity: amountOf(quantity), price: amountOf(price) };
}

/**
 * `package_total` stands as the price of one, so a quantity of 2 with a total of 500 is taxed as
 * 1000.
 */
export function packageEntry(one: PackageCartItem, package_id: number, taxClass: TaxClass): ProductTaxEntry {
  const { id = '', customized } = taxedPackageShape(one) ?? {};
  return {
    ...taxEntry(id, taxClass, one.package_quantity, one.package_total),
    package_id,
    free: false,
    type: customized ? 'package' : 'normal',
    package_product: id,
  };
}

function lineEntry(line: CartItem, rates: TaxRates, discounted?: (line: CartItem) => unknown) {
  const { product, product_id, quantity, cost } = line;
  const classId = discounted ? product?.pricing?.raw?.tax_class?.[0]?.id : product?.tax_class_id;
  const taxClass = productTaxClass(rates, classId);
  const entry = taxClass && taxEntry(product_id, taxClass, quantity, cost);
  if (!entry || !discounted) return entry;
  // A line that names no class can still have been given one. The 0 keeps it untaxed, since only a
  // missing amount falls back to quantity times price, and the entry still carries its rate.
  if (!classId) return { ...entry, rawSalvinthCost: 0 };
  // here the last group that knows the class sets its rate
  const same = rates.taxclasses.flat().filter(({ id }) => Number(id) === Number(classId));
  // A promotion price of 170 for two pieces is taxed as 170; without one the line's plain price
  // counts.
  return { ...entry, taxrate: same[same.length - 1].rate, rawSalvinthCost: discountedOrPlain(discounted(line), line) };
}
