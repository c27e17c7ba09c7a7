import { PackageCartItem, ProductRecord } from '../../core/requests/records';
import { fields, flag, listOf, number, text } from '../../core/requests/shapes';
import { CustomisedCategory } from '../record/order-line';
import { TaxRates, productTaxClass } from '../settings/tax-settings';
import { ProductTaxEntry } from '../sums/product-tax-entry';
import { sumOver } from './priced-cart';
import { packageEntry, taxEntry, taxedPackageShape } from './product-tax-list';

const choicesShape = fields({
  customisedCategory: listOf(
    fields({
      title: text,
      no_of_products: number,
      chargeable: flag,
      variants: listOf(fields({ id: number, sale_price: number })),
    }),
  ),
});

/** Each package with its chosen dishes, then its bundle and its add-ons. What the catalogue lacks is left out. */
export function getBundledProductTaxList(
  packages: readonly PackageCartItem[],
  rates: TaxRates,
  catalogue: readonly ProductRecord[],
): ProductTaxEntry[] {
  const productOf = (id: unknown) => catalogue.find((product) => product.id === Number(id));
  return packages.flatMap((one, package_id) => {
    const { id = '', product_cost = 0, ...parts } = taxedPackageShape(one) ?? {};
    const { customisedCategory, extraCharge } = chosenDishes(productOf(id), parts.checked_products);
    const own = productOf(id) && packageEntry(one, package_id, rates);
    const extras = (ids: readonly number[] | undefined, type: 'bundle' | 'addon', free: boolean) =>
      (ids ?? []).map(productOf).flatMap((product) => {
        const taxClass = product && productTaxClass(rates, product.tax_class_id);
        if (!taxClass) return [];
        const entry = taxEntry(product.id, taxClass, one.package_quantity, product.pricing?.raw?.price);
        return { ...entry, package_id, free, type, package_product: id };
      });
    return [
      ...(own ? [{ ...own, price: extraCharge + product_cost, customisedCategory }] : []),
      ...extras(parts.bundle_products, 'bundle', parts.bundle_chargable ?? false),
      ...extras(parts.add_onproducts, 'addon', false),
    ];
  });
}

/** A checked dish is written as its category's position, the letter "a" and its id. */
function chosenDishes(product: ProductRecord | undefined, checked: readonly string[] = []) {
  const ids: unknown[] = checked.map((dish) => Number(dish.split('a').at(-1)));
  const chosen = (choicesShape(product?.['customise_products'])?.customisedCategory ?? [])
    .map(({ title = '', no_of_products = 0, variants = [], chargeable = false }) => ({
      title,
      no_of_products,
      variants: variants.filter(({ id }) => ids.includes(id)),
      chargeable,
    }))
    .filter(({ variants }) => variants.length);
  const charged = chosen.flatMap(({ variants, chargeable }) => (chargeable ? variants : []));
  const customisedCategory: readonly CustomisedCategory[] = chosen;
  return { customisedCategory, extraCharge: sumOver(charged, ({ sale_price }) => sale_price) };
}
