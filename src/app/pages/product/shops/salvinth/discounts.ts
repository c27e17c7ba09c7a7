/*
 * Describes the part of a promotion record that is read here, and turns promotions and dated texts
 * into lines for display. Both exported functions are pure: currency and current time come in as
 * arguments, which lets tests fix them.
 */
import { DiscountText } from '../../../../core/records/records';
import { Read, anything, fields, listOf, numberOrText, text } from '../../../../core/records/shapes';

const stepShape = fields({ quantity: numberOrText, fixed_value: numberOrText, percentage_value: numberOrText });

export const promotionShape = fields({
  automate_discount_values: anything,
  quantity_discount: fields({
    amount_or_percentage: fields({ discount_type: listOf(text), discount_type_values: listOf(stepShape) }),
  }),
});

export type Promotion = Read<typeof promotionShape>;

/** The quantity discounts that the shop gives by itself, step by step. */
export function promotionLines(promotions: readonly Promotion[], currency: string): string[] {
  // Strictly true is required, so the text 'true' is left out.
  return promotions
    .filter(({ automate_discount_values }) => automate_discount_values === true)
    .flatMap(({ quantity_discount }) => {
      // The defaults let a promotion without discount details produce no lines.
      const { discount_type = [], discount_type_values = [] } = quantity_discount?.amount_or_percentage ?? {};
      // Steps run outside and types inside, so the lines for quantity 3 come before those for 6.
      return discount_type_values.flatMap((step) => discount_type.flatMap((type) => lineOf(step, type, currency)));
    });
}

/**
 * Returns a list of one line or none, so that flatMap drops combinations without wording or
 * without a value.
 */
function lineOf(
  { quantity, fixed_value, percentage_value }: Read<typeof stepShape>,
  type: string,
  currency: string,
): string[] {
  if (quantity === undefined) return [];
  if (type === 'Amount' && fixed_value !== undefined)
    return [`Buy ${quantity} and get ${currency}${fixed_value} discount.`];
  if (type === 'Percentage' && percentage_value !== undefined)
    return [`Buy ${quantity} and get ${percentage_value}% discount.`];
  return [];
}

/** The banners of the discounts that run at this moment. */
export function runningBanners(texts: readonly DiscountText[], now: number): string[] {
  // A missing or unreadable date parses to NaN, and comparisons with NaN are false, so such a
  // banner does not run. Both ends are inclusive.
  return texts
    .filter(({ start_date = '', end_date = '' }) => Date.parse(start_date) <= now && now <= Date.parse(end_date))
    .flatMap(({ eligible_banner_message }) => eligible_banner_message || []);
}
