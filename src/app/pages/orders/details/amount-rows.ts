import { ShopTitle } from '../../../core/shop/shop-settings';
import { StoredAmounts } from '../../../order/placed/stored-order';
import { AmountRow } from '../../../showcase/amounts-table.component';

type Row = AmountRow<StoredAmounts>;

const usual = { form: 'plain', sign: 'spaced' } as const;
const tax: Row = { ...usual, label: 'Tax', amount: 'tax' };

/** These shops have a discount row of their own. */
const ownDiscount: readonly ShopTitle[] = ['Dunmerrow', 'Pelvandy', 'Harrowind', 'Yarrowin', 'Salvinth', 'Vindrakol'];
const plainDiscount: Row = { label: 'Discount(-)', amount: 'discount_amount', form: 'grouped' };

/** Their customers read of a tax only where one was added. */
const onlyCharged: readonly ShopTitle[] = [
  'Vindrakol',
  'Pelvandy',
  'Hestimor',
  'Marvolt Cosmetics',
  'Vospery',
  'Wendalis',
  'Yarrowin',
];

export const amountRows: readonly Row[] = [
  { ...usual, label: 'SubTotal', amount: 'sub_total', form: 'grouped' },
  {
    ...usual,
    label: 'Delivery Charge',
    amount: 'shipping_cost',
    when: ({ shipping_cost }) => Number(shipping_cost) > 0,
  },
  {
    ...usual,
    label: ({ handling_display }) => handling_display,
    amount: 'packing_cost',
    when: ({ packing_cost }) => Number(packing_cost) > 0,
  },
  {
    label: ({ discount_display }) => discount_display,
    amount: 'discount_amount',
    form: 'grouped',
    minus: '- ',
    when: ({ discount_display }) => !!discount_display,
    except: [...ownDiscount, 'Vospery'],
  },
  { ...plainDiscount, shops: ['Vospery'], when: ({ discount_amount = '' }) => discount_amount !== '' },
  { ...plainDiscount, shops: ownDiscount, when: ({ discount_amount }) => !!Number(discount_amount) },
  { ...tax, except: onlyCharged },
  { ...tax, shops: onlyCharged, when: ({ tax }) => Number(tax) > 0 },
  { ...tax, shops: ['Yarrowin'], screens: 'narrow', word: () => 'Inclusive', when: ({ tax }) => Number(tax) <= 0 },
  { ...usual, label: 'Total', amount: 'order_total_amount', look: 'total' },
];
