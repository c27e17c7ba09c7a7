import { CartItem } from '../../core/records/records';
import { Read, Shape, fields, listOf, number, text } from '../../core/records/shapes';
import { Change } from '../quantity-change';

/** Which service prices a changed line, and what its request says beside product, unit price and quantity. */
export interface Promotion {
  service: 'QUANTITY_PROMOTION' | 'STRUCTURED_PROMOTION';
  /** The changes after which the request names a guest too, as customer 0. */
  customer?: readonly Change[];
  /** The changes after which the request names the line's weight. */
  weight?: readonly Change[];
  /** The reply's price of one piece goes onto the line too. */
  perPiece?: boolean;
  /** What only the page knows, such as the postcode. */
  more?: Record<string, unknown>;
}

/** Whose price is asked for; a guest is customer 0. */
export interface Buyer {
  readonly customer_id: number;
  /** In the shops that price by it. */
  readonly customer_type?: string;
}

const discountSummaryEntryShape = fields({
  product_id: number,
  discount_amount: number,
  after_dicount_price: number,
  per_quantity_amount: number,
});

/** The quantity promotion fills the amounts, the structured ones `discount_summary`. */
const replyAsSent = fields({
  discount_applied_to_product_value: number,
  per_quantity_amount: number,
  discount_amount: number,
  fixed_amount: number,
  discount_percentage: number,
  congratulations_banner_message: text,
  promotion_type: listOf(text),
  discount_summary: listOf(discountSummaryEntryShape),
});

export type PromotionReply = Read<typeof replyAsSent>;

export type DiscountSummaryEntry = Read<typeof discountSummaryEntryShape>;

/** A negative promotion would raise the price: it counts as none, and so do the prices that came with it. */
export const promotionReplyShape: Shape<PromotionReply> = (value) => {
  const reply = replyAsSent(value);
  const discount_summary = reply?.discount_summary?.map((entry) =>
    isNegative(entry) ? { product_id: entry.product_id } : entry,
  );
  return reply && { ...(!isNegative(reply) && reply), discount_summary };
};

function isNegative({ discount_amount = 0, fixed_amount = 0, discount_percentage = 0 }: PromotionReply): boolean {
  return Math.min(discount_amount, fixed_amount, discount_percentage) < 0;
}

/** What `find` of the request holds. A signed-in customer is always named, because the promotion may be theirs alone. */
export function promotionQuery(
  line: CartItem,
  promotion: Promotion,
  change: Change,
  buyer: Buyer,
): Record<string, unknown> {
  return {
    ...promotion.more,
    product_id: Number(line.product_id),
    product_cost: Number(line.cost) || 0,
    quantity: Number(line.quantity),
    ...((buyer.customer_id || promotion.customer?.includes(change)) && buyer),
    ...(promotion.weight?.includes(change) && { weight: weightOf(line), weight_to_consider: true }),
  };
}

export function weightOf({ product, quantity }: CartItem): number {
  return Number(product?.shipping?.weight_to_consider) * Number(quantity) || 0;
}

/** The price without any promotion, in the fields that a reply would fill. */
export function atPlainPrice(line: CartItem, { service, perPiece }: Promotion): CartItem {
  return service === 'QUANTITY_PROMOTION' ? withQuantityDiscount(line, {}) : withDiscount(line, {}, perPiece);
}

/** Discounts belong to the quantity that they were given for, whichever page or service has given them. */
export function withoutDiscounts(line: CartItem): CartItem {
  const plain = line.product?.['discount_value'] === undefined ? line : withQuantityDiscount(line, {});
  return line.after_dicount_price === undefined
    ? plain
    : withDiscount(plain, {}, line.per_quantity_amount !== undefined);
}

/** An amount that the reply lacks counts as not discounted. */
export function withQuantityDiscount(line: CartItem, reply: PromotionReply): CartItem {
  const { discount_amount = 0, fixed_amount = 0, discount_percentage = 0 } = reply;
  return {
    ...line,
    fixed_amount: discount_percentage > 0 ? discount_amount : fixed_amount,
    discount_percentage,
    product: line.product && {
      ...line.product,
      discount_value: reply.discount_applied_to_product_value ?? plainTotal(line),
      per_quantity_amount: reply.per_quantity_amount ?? (Number(line.cost) || 0),
      discount_amount,
      fixed_amount,
      discount_percentage,
    },
  };
}

export function withDiscount(line: CartItem, entry: DiscountSummaryEntry, perPiece = false): CartItem {
  return {
    ...line,
    discount_amount: entry.discount_amount ?? 0,
    after_dicount_price: entry.after_dicount_price ?? plainTotal(line),
    ...(perPiece && { per_quantity_amount: entry.per_quantity_amount ?? (Number(line.cost) || 0) }),
  };
}

export function plainTotal({ quantity, cost }: CartItem): number {
  return Number(quantity) * Number(cost) || 0;
}
