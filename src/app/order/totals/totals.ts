import { OrderSummaryRecord, OrderTotals } from '../record/order-amounts';
import { PricingSettings } from '../settings/checkout-settings.service';
import { HandlingFee } from '../settings/shipping-settings';
import {
  calculateHandlingFee,
  calculateProductTax,
  calculateTotal,
  calculateTotalTax,
  excludesTax,
  roundTwoDecimals,
} from './order-sums';
import { ProductTaxEntry } from './product-tax-entry';
import { DeliveryRow, DeliveryTerms, deliveryRowOf, flatRateMethod } from './delivery-row';
import { DiscountTerms, Discounts, discountsOf, isPercentage } from './discounts';
import { PricedCart, amountOf, calculateSubTotal, sumOver } from './priced-cart';
import { getProductTaxList } from './product-tax-list';
import { taxBreakdownOf } from './tax-breakdown';

export interface TotalsSettings extends PricingSettings {
  /** The products' package costs take the place of the handling fee. */
  readonly productlevelhandlingfee: boolean;
}

/** What the customer has chosen in the steps, and what was quoted for it. */
export interface Terms extends DeliveryTerms, DiscountTerms {
  /** Of the chosen way of delivery; until then the shop's first one applies. */
  readonly handlingFee?: HandlingFee;
}

/** What the order's summary repeats from storage. */
export type SummaryNotes = Pick<
  OrderSummaryRecord,
  'coupon_code' | 'shipment_cost_with_insurance' | 'insurance_cost' | 'is_insured'
>;

export interface Totals {
  readonly orderObj: OrderTotals;
  readonly orderSummary: OrderSummaryRecord;
  readonly discounts: Discounts;
  readonly delivery: DeliveryRow;
  /** As shown and charged. The summary's `tax` differs from it in the shops that split the tax line by line. */
  readonly tax: number;
  readonly taxList: readonly ProductTaxEntry[];
}

/** Every amount of a checkout. The screen and the order both read this, so they cannot disagree. */
export function totalsOf(cart: PricedCart, terms: Terms, settings: TotalsSettings, notes: SummaryNotes): Totals {
  const subTotal = calculateSubTotal(cart);
  const discounts = discountsOf(cart, terms);
  const delivery = deliveryRowOf(cart, terms);
  const fee = terms.handlingFee ?? settings.initialHanglingFee;
  const handlingFee = settings.productlevelhandlingfee
    ? packageCostOf(cart)
    : Math.max(0, calculateHandlingFee(subTotal, discounts.amount, fee.type, fee.rate));

  const taxList = getProductTaxList(cart, settings);
  const { catalog_prices, shipping_prices, apply_discount_on_prices } = settings.taxCalculationSettings;
  const percentage = isPercentage(terms.discount);
  const { tax, ...taxes } = calculateTotalTax(calculateProductTax(taxList, catalog_prices), {
    handlingFee: { amount: handlingFee, rate: settings.handlingFeeTax.rate },
    shipping: {
      amount: delivery.amount,
      rate: settings.shippingTax.rate,
      taxed: delivery.method === flatRateMethod && excludesTax(shipping_prices),
    },
    discount: {
      amount: discounts.deliveryTime,
      rate: settings.productTax.rate,
      taxed: !percentage && excludesTax(apply_discount_on_prices),
    },
  });
  const { tax: recordedTax, ...breakdown } = taxBreakdownOf(cart, taxList, tax);

  const orderObj: OrderTotals = {
    ...taxes,
    subTotal,
    handlingFee,
    handlingCostType: fee.type,
    shippingCharges: delivery.amount,
    shippingMethodName: delivery.method,
    discountAmount: discounts.deliveryTime,
    discountType: terms.discount?.type ?? '',
    discountPercentage: percentage ? amountOf(terms.discount?.discount) : 0,
    totalAmount: 0,
  };
  const orderSummary: OrderSummaryRecord = {
    sub_total: subTotal,
    packing_cost: handlingFee,
    shipping_cost: delivery.amount,
    tax: recordedTax,
    discount_amount: discounts.amount,
    order_total_amount: calculateTotal(subTotal, discounts.amount, handlingFee, delivery.amount, tax),
    handling_display: settings.initialHanglingFee.name || fee.name,
    discount_display: discounts.deliveryTime > 0 ? (terms.discount?.displayName ?? '') : '',
    ...notes,
    ...breakdown,
  };
  return { orderObj, orderSummary, discounts, delivery, tax, taxList };
}

function packageCostOf({ lines }: PricedCart): number {
  return roundTwoDecimals(
    sumOver(lines, ({ quantity, product }) => amountOf(quantity) * (product?.pricing?.raw?.package_cost ?? 0)),
  );
}
