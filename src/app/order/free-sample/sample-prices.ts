/*
 * Prices the free samples of an order, one piece of each product, without keeping any state.
 * `sampleLine` prices a single product, while `sampleReview` adds up all of them with the delivery
 * charge, the handling fee and the taxes. Both read a product through `costOf` and `taxClassOf`,
 * but only the line cuts the cost to whole units. At a cost of 99.5 the line has 99 as
 * `price_ex_tax` and the sub-total has 99.5, so the lines need not add up to the review.
 */
import { ProductRecord } from '../../core/records/records';
import { OrderTaxLine, noVariant, orderTaxLine } from '../record/order-line';
import { Id } from '../record/id';
import { PricingSettings } from '../settings/checkout-settings.service';
import { TaxClass, TaxRates, productTaxClass } from '../settings/tax-settings';
import { FlatRateSetting, flatRateCharge } from '../settings/flat-rate';
import { calculateHandlingFee, calculateProductTax, excludesTax, percentOf, sumOf } from '../totals/order-sums';
import { ProductTaxEntry } from '../totals/product-tax-entry';
import { SampleDiscounts, SampleLine, SampleReview } from './sample-order';

export interface SampleDelivery {
  readonly charge: number;
  /** Else it is a partner's quote, which is not taxed. */
  readonly flat: boolean;
}

/**
 * A cost that is missing or is no number counts as 0, so it cannot turn the sums into NaN; a text
 * such as "12.5" counts as 12.5.
 */
const costOf = (product: ProductRecord) => Number(product.pricing?.raw?.cost) || 0;
const taxClassOf = (product: ProductRecord, rates: TaxRates) => productTaxClass(rates, product.pricing?.tax_class_id);

/** Unlike at checkout, a type that is not known charges nothing; nor does a flat rate that is switched off. */
export function sampleFlatRate(flatRate: FlatRateSetting | undefined, lines: number): number {
  return flatRate && /^PER (ITEM|ORDER)$/i.test(flatRate.type) ? flatRateCharge(flatRate, lines) : 0;
}

/** `withDiscounts`: the line repeats the product's own discount fields, as far as it has them. */
export function sampleLine(product: ProductRecord, rates: TaxRates, withDiscounts: boolean): SampleLine {
  // the order service expects whole units here, but not in `price` and in the sub-total
  const price_ex_tax = Math.trunc(costOf(product));
  // A product without a tax class is taxed at 0, so its prices with and without tax are the same.
  const tax_percentage = taxClassOf(product, rates)?.rate ?? 0;
  const tax_amount = percentOf(price_ex_tax, tax_percentage);
  const total_amount = sumOf(price_ex_tax, tax_amount);
  const { discount_percentage, discount_amount, fixed_amount, discount_value } = product;
  // These fields only inform: nothing is taken off `total_amount` for them. With the product's
  // own, a field it lacks is undefined; without them, `fixed_amount` and `discount_value` are not
  // on the line at all.
  const discounts: SampleDiscounts = withDiscounts
    ? { discount_percentage, discount_amount, fixed_amount, discount_value }
    : { discount_percentage: 0, discount_amount: 0 };
  return {
    product_id: String(product.id),
    product_name: product.name ?? '',
    sku: product.sku ?? '',
    quantity: 1,
    image_source: product.assets?.[0]?.image_source ?? '',
    price: product.pricing?.raw?.cost ?? 0,
    price_inc_tax: total_amount,
    price_ex_tax,
    ...discounts,
    tax_percentage,
    tax_amount,
    total_amount,
    variant: noVariant,
  };
}

/** The costs and taxes of one piece of each product. The total is not rounded to whole units. */
export function sampleReview(
  products: readonly ProductRecord[],
  delivery: SampleDelivery,
  settings: PricingSettings,
  taxRateId: Id,
): SampleReview {
  const { taxCalculationSettings, shippingTax, handlingFeeTax, initialHanglingFee } = settings;
  const taxList = getProductTaxList(products, settings);
  const subTotal = sumOf(...products.map(costOf));
  const productTax = calculateProductTax(taxList, taxCalculationSettings.catalog_prices);
  const { charge } = delivery;
  // Decides three things that have to agree: the tax on the charge, the tax class id beside it (0
  // if untaxed) and whether `order_taxes` has a shipping line. A flat charge whose price already
  // includes tax counts as untaxed here.
  const chargeTaxed = delivery.flat && excludesTax(taxCalculationSettings.shipping_prices);
  const chargeTax = chargeTaxed ? percentOf(charge, shippingTax.rate) : 0;
  const fee = calculateHandlingFee(subTotal, 0, initialHanglingFee.type, initialHanglingFee.rate);
  const feeTax = percentOf(fee, handlingFeeTax.rate);
  const tax = sumOf(productTax, chargeTax, feeTax);
  // With a sub-total of 200, a charge of 40, a fee of 10 and taxes of 20, 4 and 1, this is 275,
  // and `total_ex_tax` is 250. The three costs including tax, 220, 44 and 11, add up to the same
  // 275.
  const total = sumOf(subTotal, charge, fee, tax);

  // Only item lines pass a product id; the shipping and handling lines belong to the whole order.
  const taxLine = (type: OrderTaxLine['line_item_type'], taxClass: TaxClass, amount: number, productId?: Id) =>
    orderTaxLine(type, String(taxRateId), { ...taxClass, id: String(taxClass.id) }, amount, productId);
  return {
    base_cost: {
      base_shipping_cost: charge,
      shipping_cost_tax: chargeTax,
      shipping_cost_tax_class_id: chargeTaxed ? shippingTax.id : 0,
      base_handling_cost: fee,
      base_handling_cost_type: initialHanglingFee.type,
      handling_cost_tax: feeTax,
      handling_cost_tax_class_id: handlingFeeTax.id,
      base_wrapping_cost: 0,
      wrapping_cost_tax: 0,
      wrapping_cost_tax_class_id: 0,
    },
    derived_cost: {
      subtotal_ex_tax: subTotal,
      subtotal_inc_tax: sumOf(subTotal, productTax),
      shipping_cost_ex_tax: charge,
      shipping_cost_inc_tax: sumOf(charge, chargeTax),
      handling_cost_ex_tax: fee,
      handling_cost_inc_tax: sumOf(fee, feeTax),
      wrapping_cost_ex_tax: 0,
      wrapping_cost_inc_tax: 0,
      subtotal_tax: productTax,
      discount_amount: 0,
      total_ex_tax: sumOf(subTotal, charge, fee),
      total_inc_tax: total,
    },
    order_taxes: [
      ...(chargeTaxed ? [taxLine('shipping', shippingTax, chargeTax)] : []),
      taxLine('handling', handlingFeeTax, feeTax),
      ...taxList.map(({ pid, taxId: id, taxClassName: name, taxrate: rate, price }) =>
        taxLine('item', { id, name, rate }, percentOf(price, rate), pid),
      ),
    ],
    order_summary: {
      sub_total: subTotal,
      packing_cost: fee,
      shipping_cost: charge,
      tax,
      discount_amount: 0,
      order_total_amount: total,
      handling_display: initialHanglingFee.name,
      discount_display: '',
    },
  };
}

/**
 * One entry for each product that has a tax class. The others are left out, so they get no item
 * line in `order_taxes`, though their cost still counts in the sub-total.
 */
function getProductTaxList(products: readonly ProductRecord[], rates: TaxRates): ProductTaxEntry[] {
  return products.flatMap((product) => {
    const taxClass = taxClassOf(product, rates);
    if (!taxClass) return [];
    const { id: taxId, name: taxClassName, rate: taxrate } = taxClass;
    return [{ pid: product.id, taxId, taxClassName, taxrate, quantity: 1, price: costOf(product) }];
  });
}
