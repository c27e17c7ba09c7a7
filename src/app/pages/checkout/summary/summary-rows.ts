/*
 * Describes the lines of the order summary as data: which amount a row shows, its label and
 * format, and when and in which shops it applies. `summaryData` flattens the totals into the
 * record that the rows read, and `summaryRows` picks the list for a shop. Shared base rows are
 * spread into variants, so a change to a base row reaches the shops that don't override that
 * property.
 */
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Totals } from '../../../order/totals/totals';
import { AmountRow } from '../../../showcase/amounts-table.component';

/** Until the shop's settings are loaded, only the sub-total is known. */
export function summaryData(subTotal: number, itemCount: number, totals?: Totals) {
  // Missing amounts become 0, which the `when` conditions below take as "no row". `delivery` and
  // `record` stay undefined, so labels read them with `?.`.
  return {
    subTotal,
    itemCount,
    delivery: totals?.delivery,
    record: totals?.orderSummary,
    shippingCharges: totals?.delivery.amount ?? 0,
    handlingFee: totals?.orderSummary.packing_cost ?? 0,
    discount: totals?.discounts.amount ?? 0,
    tax: totals?.tax ?? 0,
    total: totals?.orderSummary.order_total_amount ?? 0,
  };
}

export type SummaryData = ReturnType<typeof summaryData>;

type Row = AmountRow<SummaryData>;

/**
 * `beforeMany` separates the word from the count: '\n' gives 'SubTotal\n(2 items)'. A single item
 * gets a space in either case.
 */
const counted = (beforeMany: string) => (data: SummaryData) =>
  data.itemCount === 1 ? 'SubTotal (1 item)' : `SubTotal${beforeMany}(${data.itemCount} items)`;

const subTotal: Row = { label: counted(' '), amount: 'subTotal', form: 'grouped', when: (data) => data.itemCount > 0 };

const delivery: Row = {
  label: (data) => data.delivery?.displayName,
  amount: 'shippingCharges',
  form: 'grouped',
  word: (data) => (data.delivery?.free ? 'FREE' : undefined),
  // Asks for `show` and not for an amount above 0, so that a free delivery keeps its row.
  when: (data) => !!data.delivery?.show,
};

const handlingFee: Row = {
  label: (data) => data.record?.handling_display,
  amount: 'handlingFee',
  form: 'grouped',
  when: (data) => data.handlingFee > 0,
};

const discounts: Row = {
  label: 'Discounts(-)',
  amount: 'discount',
  form: 'grouped',
  look: 'highlighted',
  when: (data) => data.discount !== 0,
};

/**
 * Takes over the amount, format and condition of `discounts`; the label comes from the order
 * record.
 */
const namedDiscount: Row = { ...discounts, label: (data) => data.record?.discount_display, look: 'highlighted-amount' };
const tax: Row = { label: 'Tax', amount: 'tax', form: 'grouped', when: (data) => data.tax > 0 };
const total: Row = { label: 'Total', amount: 'total', form: 'grouped', look: 'total', when: (data) => data.total > 0 };

/**
 * These shops show the discount under the fixed label. A shop in neither this list nor the next,
 * such as Trombey, shows it under its own name with '- ' before the amount.
 */
const promoting: ShopTitle[] = ['Vospery', 'Yarrowin', 'Dunmerrow', 'Pelvandy', 'Harrowind', 'Vindrakol'];
/** Their total includes the discount, but no row shows it. */
const unlisted: ShopTitle[] = ['Marvolt Cosmetics', 'Wendalis', 'Dristafel', 'Yestrum', 'Ostrevy'];

/** A free delivery is no row there. */
const onlyCharged: ShopTitle[] = ['Vospery', 'Harrowind'];

/**
 * The order here is the order on the page. Variants of a row exclude each other through `except`
 * and `shops`; a shop added to one side must be added to the other, or the row appears twice or
 * not at all.
 */
const standard: readonly Row[] = [
  { ...subTotal, except: ['Vospery'] },
  { ...subTotal, label: counted('\n'), sign: 'none', shops: ['Vospery'] },
  { ...delivery, except: onlyCharged },
  { ...delivery, shops: onlyCharged, when: (data) => data.shippingCharges > 0 },
  handlingFee,
  { ...namedDiscount, minus: '- ', except: [...promoting, ...unlisted] },
  { ...discounts, shops: promoting },
  tax,
  total,
];

/**
 * Such a list replaces the standard one entirely, so a row added above does not reach these shops.
 * Moribel shows the total twice: first as a bare 1348 without a label, then as ₹1,348.00.
 */
const ownCards: Partial<Record<ShopTitle, readonly Row[]>> = {
  Salvinth: [
    { ...subTotal, label: counted('\n'), sign: 'spaced' },
    delivery,
    handlingFee,
    discounts,
    tax,
    { ...total, form: 'plain' },
  ],
  Moribel: [
    subTotal,
    { ...delivery, form: 'plain' },
    handlingFee,
    { ...namedDiscount, minus: '-' },
    tax,
    { amount: 'total', form: 'plain', sign: 'none' },
    total,
  ],
};

export function summaryRows(shop: ShopTitle): readonly Row[] {
  return ownCards[shop] ?? standard;
}
