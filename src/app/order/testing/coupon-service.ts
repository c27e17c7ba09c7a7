import { RequestEnvelope } from '../../core/records/records';

interface PricedLine {
  readonly product_id: number;
  readonly product_cost: number;
  readonly quantity: number;
}

/** What a coupon request asks for. */
export interface CouponQuestion {
  readonly coupon_code: string;
  readonly total_amount: number;
  readonly products: readonly PricedLine[];
}

/** What each code takes off an order of this value: a percentage, an amount, or a percentage up to an amount. */
const worth: Readonly<Record<string, (value: number) => number>> = {
  TEN: (value) => value / 10,
  FORTY: () => 40,
  UPTO40: (value) => Math.min(value / 10, 40),
};

export const couponCodes = Object.keys(worth);

export const couponQuestion = ({ extras }: RequestEnvelope) => extras?.find as unknown as CouponQuestion;

/** Spreads the coupon over the lines that it is asked for, by their value. */
export function answerCoupon(body: RequestEnvelope) {
  const { coupon_code, products } = couponQuestion(body);
  const valueOf = ({ product_cost, quantity }: PricedLine) => product_cost * quantity;
  const total = products.reduce((sum, line) => sum + valueOf(line), 0);
  return {
    discount_summary: products.map((line) => ({
      product_id: line.product_id,
      discount_amount: (worth[coupon_code](total) * valueOf(line)) / total,
    })),
  };
}
