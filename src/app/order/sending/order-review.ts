/*
 * Derives the cost section of an order record from the checkout's totals. Base costs are copied,
 * sums with tax are added, and the tax lines follow as items, shipping, handling. A shipping line
 * appears only when shipping is charged, while the handling line is there even at zero. Nothing is
 * fetched or stored here, so the caller must pass totals and rates that belong together.
 */
import { TaxRates } from '../settings/tax-settings';
import { percentOf, sumOf } from '../totals/order-sums';
import { Totals } from '../totals/totals';
import { Id } from '../record/id';
import { OrderTaxLine, orderTaxLine } from '../record/order-line';
import { OrderReview } from '../record/order-record';

/** What a free delivery would have cost. It is recorded, but part of no total. */
export interface WaivedDelivery {
  /**
   * Replaces the charged amount in the recorded shipping costs.
   */
  readonly deliveryCharge: number;
  readonly deliveryTax: number;
}

/** The costs and taxes of an order, from the amounts that the customer sees. */
export function orderReviewOf(totals: Totals, rates: TaxRates, rateId: Id, waived?: WaivedDelivery): OrderReview {
  const { subTotal, productTax, handlingFee, handlingFeeTax, shippingCharges, shippingChargesTax, ...more } =
    totals.orderObj;
  const shipping = waived?.deliveryCharge ?? shippingCharges;
  // Uses the charged shipping, not the waived one: a subtotal of 500, a handling fee of 20 and a
  // waived delivery of 40 give 520, while 40 is recorded as the shipping cost.
  const total_ex_tax = sumOf(subTotal, shippingCharges, handlingFee);
  return {
    base_cost: {
      base_shipping_cost: shipping,
      shipping_cost_tax: shippingChargesTax,
      shipping_cost_tax_class_id: rates.shippingTax.id,
      base_handling_cost: handlingFee,
      base_handling_cost_type: more.handlingCostType,
      handling_cost_tax: handlingFeeTax,
      handling_cost_tax_class_id: rates.handlingFeeTax.id,
      base_wrapping_cost: 0,
      wrapping_cost_tax: 0,
      wrapping_cost_tax_class_id: 0,
    },
    derived_cost: {
      subtotal_ex_tax: subTotal,
      subtotal_inc_tax: sumOf(subTotal, productTax),
      shipping_cost_ex_tax: shipping,
      shipping_cost_inc_tax: sumOf(shipping, waived?.deliveryTax ?? shippingChargesTax),
      handling_cost_ex_tax: handlingFee,
      handling_cost_inc_tax: sumOf(handlingFee, handlingFeeTax),
      wrapping_cost_ex_tax: 0,
      wrapping_cost_inc_tax: 0,
      subtotal_tax: productTax,
      discount_amount: more.discountAmount,
      total_ex_tax,
      total_inc_tax: sumOf(total_ex_tax, more.totalTax),
    },
    order_taxes: [
      ...getProductOrderTaxes(totals, rateId),
      ...(shippingCharges > 0 ? [orderTaxLine('shipping', rateId, rates.shippingTax, shippingChargesTax)] : []),
      orderTaxLine('handling', rateId, rates.handlingFeeTax, handlingFeeTax),
    ],
    order_summary: totals.orderSummary,
  };
}

/** A discount in percent lowers an item's tax; a fixed one does not. */
function getProductOrderTaxes({ orderObj, taxList }: Totals, rateId: Id): OrderTaxLine[] {
  const inPercent = orderObj.discountAmount > 0 && orderObj.discountType.toUpperCase() === 'PERCENTAGE';
  return taxList.map(({ pid, taxId, taxClassName, taxrate, quantity, price }) => {
    // Two pieces at 100 with 10 percent off have a share of 20, so a rate of 5 taxes 180 and gives
    // 9. With a fixed discount the share is 0 and the tax is 10.
    const share = inPercent ? percentOf(quantity * price, orderObj.discountPercentage) : 0;
    const taxClass = { id: taxId, name: taxClassName, rate: taxrate };
    return orderTaxLine('item', rateId, taxClass, percentOf(quantity * price - share, taxrate), pid);
  });
}
