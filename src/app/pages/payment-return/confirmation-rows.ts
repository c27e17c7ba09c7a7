/*
 * Describes as data the lines of an order's summary of amounts, from the sub-total down to the
 * total. A row's `when` decides from the order's amounts whether the line applies, while `shops`
 * and `except` name shops. The discount rows for particular shops are copies of one base that
 * override only what differs. A shorter list holds the place until there are amounts.
 */
import { StoredAmounts } from '../../order/placed/stored-order';
import { AmountRow } from '../../showcase/amounts-table.component';

type Row = AmountRow<StoredAmounts>;

/**
 * A missing amount becomes NaN, which is not above 0, so it gives false just as '0.00' does.
 */
const above0 = (amount: keyof StoredAmounts) => (amounts: StoredAmounts) => Number(amounts[amount]) > 0;

const subTotal: Row = { label: 'SubTotal', amount: 'sub_total', form: 'decimals', sign: 'spaced' };
const total: Row = { label: 'Total', amount: 'order_total_amount', form: 'plain', sign: 'spaced', look: 'total' };
const discounts: Row = {
  label: 'Discounts(-)',
  amount: 'discount_amount',
  form: 'decimals',
  when: ({ discount_amount }) => !!Number(discount_amount),
};

export const confirmationRows: readonly Row[] = [
  subTotal,
  {
    label: 'Delivery Charge',
    amount: 'shipping_cost',
    form: 'decimals',
    sign: 'spaced',
    when: above0('shipping_cost'),
  },
  {
    label: ({ handling_display }) => handling_display,
    amount: 'packing_cost',
    form: 'plain',
    sign: 'spaced',
    when: above0('packing_cost'),
  },
  {
    label: ({ discount_display }) => discount_display,
    amount: 'discount_amount',
    form: 'decimals',
    minus: '- ',
    // The order's wording decides here, not its amount: with a text and an amount of 0 the
    // condition still holds.
    when: ({ discount_display }) => !!discount_display,
    except: ['Vospery', 'Dunmerrow', 'Pelvandy', 'Harrowind'],
  },
  { ...discounts, shops: ['Vospery'], when: ({ discount_amount = '' }) => discount_amount !== '' },
  { ...discounts, shops: ['Vindrakol'] },
  { ...discounts, form: 'plain', shops: ['Dunmerrow', 'Harrowind', 'Yarrowin', 'Pelvandy', 'Salvinth'] },
  {
    label: 'Tax',
    amount: 'tax',
    form: 'plain',
    sign: 'spaced',
    when: above0('tax'),
    except: ['Yarrowin', 'Marvolt Cosmetics', 'Vospery', 'Wendalis'],
  },
  total,
];

/** Until the order is loaded, the amounts are empty and have no currency sign. */
export const emptyRows: readonly Row[] = [subTotal, total].map((row) => ({ ...row, sign: 'none' }));
