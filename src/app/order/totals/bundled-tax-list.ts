import { addOnSum, groupsOf, variantIdOf } from '../../cart/packages/package-choices';
import { PackageCartItem, ProductRecord } from '../../core/requests/records';
import { CustomisedCategory } from '../record/order-line';
import { TaxRates, productTaxClass } from '../settings/tax-settings';
import { ProductTaxEntry } from '../sums/product-tax-entry';
import { packageEntry, taxEntry, taxedPackageShape } from './product-tax-list';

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

function chosenDishes(product: ProductRecord | undefined, checked: readonly string[] = []) {
  const groups = groupsOf(product);
  const ids = checked.map(variantIdOf);
  const customisedCategory: readonly CustomisedCategory[] = groups
    .map(({ title = '', no_of_products = 0, variants = [], chargeable = false }) => ({
      title,
      no_of_products,
      variants: variants.filter(({ id }) => ids.includes(id)),
      chargeable,
    }))
    .filter(({ variants }) => variants.length);
  return { customisedCategory, extraCharge: addOnSum(groups, checked) };
}
