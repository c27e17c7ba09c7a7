import * as fc from 'fast-check';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Deed, stories } from './testing/changing-minds';
import { CheckoutSetUp } from './testing/checkout-fleet';
import { CheckoutVisit } from './testing/checkout-visit';
import { tell } from './testing/told-story';

const usual: Omit<CheckoutSetUp, 'shop'> = {
  steps: ['Delivery', 'Shipping', 'Review', 'Payment'],
  carrier: 'FLATRATE',
  flatRate: { type: 'PER ORDER', rate: 50 },
};

type Remembered = [ShopTitle, (Deed['deed'] | Deed)[], Partial<CheckoutSetUp>?];

/** Each has once led to a wrong order, or to none. The last step is left to the straight road. */
const remembered: Remembered[] = [
  ['Zorvik', [], { steps: ['Shipping', 'Delivery', 'Review', 'Payment'] }],
  ['Hestimor', ['goes on', 'goes on', 'picks it up']],
  ['Pelvandy', ['goes on', 'goes on', 'picks it up'], { steps: ['Delivery', 'Shipping', 'Review'] }],
  ['Ostrevy', ['goes on', 'sends it home by air', 'picks it up']],
  ['Ostrevy', ['goes on', 'goes on', { deed: 'sends it home by air', trouble: { calls: 'quotes', are: 'failing' } }]],
  ['Ostrevy', ['goes on', { deed: 'goes on', hurries: true }, 'corrects the address']],
  ['Wendalis', ['goes on', 'goes on', 'delivers to Vellore']],
  ['Wendalis', ['goes on', 'types a new address']],
  ['Kestrune', ['goes on', 'goes on', 'goes on', 'corrects the address', 'reopens the review']],
  [
    'Vospery',
    [
      'goes on',
      'goes on',
      'applies a coupon',
      { deed: 'takes one more', trouble: { calls: 'coupons', are: 'failing' } },
    ],
  ],
  [
    'Zorvik',
    ['goes on', 'goes on', { deed: 'takes one more', trouble: { calls: 'quotes', are: 'late' } }, 'goes on', 'pays'],
    { carrier: 'DELHIVERY', flatRate: undefined },
  ],
  [
    'Zorvik',
    [
      'goes on',
      'goes on',
      'goes on',
      { deed: 'pays cash', trouble: { calls: 'the order', are: 'late' } },
      'reloads the page',
      'goes on',
      'delivers to the office',
    ],
  ],
  [
    'Pelvandy',
    ['goes on', { deed: 'picks it up', hurries: true }, 'sends it home by air'],
    { steps: ['Shipping', 'Delivery', 'Review'] },
  ],
  ['Zorvik', ['waits until the shop has cancelled the order'], { guest: true }],
  ['Zorvik', ['goes on', 'goes on', 'goes on', 'changes the cart in another tab'], { minimumAmount: 500 }],
  ['Dunmerrow', ['goes on', 'goes on', 'takes one more'], { freeFrom: 1500 }],
  [
    'Dristafel',
    ['goes on', 'goes on', { deed: 'delivers to the office', trouble: { calls: 'districts', are: 'lost' } }],
  ],
];

describe('a customer who changes their mind orders what they would have ordered at once', { timeout: 120_000 }, () => {
  beforeAll(() => CheckoutVisit.load());
  beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
  afterEach(() => vi.restoreAllMocks());

  it.each(remembered)('%s: %j', (shop, deeds, more) =>
    tell({
      setUp: { ...usual, shop, ...more },
      deeds: deeds.map((deed) => (typeof deed === 'string' ? { deed } : deed)),
    }),
  );

  // the same stories in every run; without the seed it tells new ones
  it('whatever the shop, and whatever fails meanwhile', () =>
    fc.assert(fc.asyncProperty(stories, tell), { numRuns: 50, seed: 1226 }));
});
