/** The amounts of a checkout, from which the costs and taxes of its order are filled. Never sent itself. */
export interface OrderTotals {
  readonly subTotal: number;
  readonly productTax: number;
  readonly handlingFee: number;
  readonly handlingFeeTax: number;
  readonly shippingCharges: number;
  readonly shippingChargesTax: number;
  /** Not rounded. */
  readonly totalTax: number;
  readonly discountAmount: number;
  readonly discountTax: number;
  /** "PERCENTAGE", or any other text for a fixed fee. */
  readonly handlingCostType: string;
  /** "PERCENTAGE" or "FIXED AMOUNT". */
  readonly discountType: string;
  readonly discountPercentage: number;
  /** Stays 0: the total is the summary's `order_total_amount`. Not used by the app. */
  readonly totalAmount: number;
  readonly shippingMethodName: string;
}

/** What every order's summary holds, a free sample's too. */
export interface OrderAmounts {
  readonly sub_total: number;
  /** The handling fee. */
  readonly packing_cost: number;
  readonly shipping_cost: number;
  readonly tax: number;
  readonly discount_amount: number;
  readonly order_total_amount: number;
  readonly handling_display: string;
  readonly discount_display: string;
}

/** The amounts as the customer saw them at checkout. */
export interface OrderSummaryRecord extends OrderAmounts {
  readonly coupon_code: string | null;
  readonly shipment_cost_with_insurance: number;
  readonly insurance_cost: number;
  readonly is_insured: boolean | null;
  /** These four are 0 but in the shops that sum the tax line by line. */
  readonly sub_total_ex_tax: number;
  readonly sub_total_discounted_ex_tax_amount: number;
  readonly cgst: number;
  readonly sgst: number;
}
