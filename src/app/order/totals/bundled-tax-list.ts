import { groupsOf, variantIdOf } from '../../cart/packages/package-choices';
import { productShape } from '../../core/records/record-shapes';
import { PackageCartItem, ProductRecord } from '../../core/records/records';
import { CustomisedCategory } from '../record/order-line';
import { TaxClass, TaxRates, productTaxClass } from '../settings/tax-settings';
import { ProductTaxEntry } from './product-tax-entry';
import { packageEntry, taxEntry, taxedPackageShape } from './product-tax-list';

/** For a class that the tax zone lacks: no tax is charged then, but the goods are ordered all the same. */
const untaxed: TaxClass = { id: 0, name: '', rate: 0 };

/** The package's product as it was when the customer chose from it. */
export function productIn(one: PackageCartItem): ProductRecord | undefined {
  return productShape(one['product']);
}

/**
 * Each package at the price that is charged for it and with the dishes that were chosen, also when the catalogue has
 * changed since. Then its bundle and its add-ons, as far as the catalogue has them: their prices are only recorded, and
 * part of no total.
 */
export function getBundledProductTaxList(
  packages: readonly PackageCartItem[],
  rates: TaxRates,
  catalogue: readonly ProductRecord[],
): ProductTaxEntry[] {
  const productOf = (id: unknown) => catalogue.find((product) => product.id === Number(id));
  return packages.flatMap((one, package_id) => {
    const { id = '', ...parts } = taxedPackageShape(one) ?? {};
    const own = packageEntry(one, package_id, productTaxClass(rates, parts.product?.tax_class_id) ?? untaxed);
    const extras = (ids: readonly number[] | undefined, type: 'bundle' | 'addon', free: boolean) =>
      (ids ?? []).map(productOf).flatMap((product) => {
        if (!product) return [];
        const taxClass = productTaxClass(rates, product.tax_class_id) ?? untaxed;
        const entry = taxEntry(product.id, taxClass, one.package_quantity, product.pricing?.raw?.price);
        return { ...entry, package_id, free, type, package_product: id };
      });
    return [
      { ...own, customisedCategory: chosenDishes(productIn(one) ?? productOf(id), parts.checked_products) },
      ...extras(parts.bundle_products, 'bundle', parts.bundle_chargable ?? false),
      ...extras(parts.add_onproducts, 'addon', false),
    ];
  });
}

function chosenDishes(product: ProductRecord | undefined, checked: readonly string[] = []): CustomisedCategory[] {
  const ids = checked.map(variantIdOf);
  return groupsOf(product)
    .map(({ title = '', no_of_products = 0, variants = [], chargeable = false }) => ({
      title,
      no_of_products,
      variants: variants.filter(({ id }) => ids.includes(id)),
      chargeable,
    }))
    .filter(({ variants }) => variants.length);
}
