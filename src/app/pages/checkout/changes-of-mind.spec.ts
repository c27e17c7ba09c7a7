/*
 * Plays whole checkouts in which the customer changes earlier choices while requests may fail, be
 * late or get lost, and leaves the checking to `runScenario`. A fixed list of action sequences
 * runs first, one test each, and then a property test draws 50 more from `scenarios`. Both kinds
 * pass through the same runner, so a sequence found at random can be added to the list as it is.
 */
import * as fc from 'fast-check';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Action, scenarios } from './testing/scenarios';
import { CheckoutSetUp } from './testing/checkout-fleet';
import { CheckoutVisit } from './testing/checkout-visit';
import { runScenario } from './testing/run-scenario';

/**
 * The set-up of the listed checkouts wherever an entry does not say otherwise. It has no sign-in
 * step.
 */
const usual: Omit<CheckoutSetUp, 'shop'> = {
  steps: ['Delivery', 'Shipping', 'Review', 'Payment'],
  carrier: 'FLATRATE',
  flatRate: { type: 'PER ORDER', rate: 50 },
};

/**
 * Shop, actions, and deviations from the usual set-up. A bare string stands for an action without
 * trouble or hurry.
 */
type Remembered = [ShopTitle, (Action['action'] | Action)[], Partial<CheckoutSetUp>?];

/** Each of these once led to a wrong order, or to none. The checkout is finished after the listed actions. */
const remembered: Remembered[] = [
  ['Zorvik', [], { steps: ['Shipping', 'Delivery', 'Review', 'Payment'] }],
  ['Hestimor', ['goes on', 'goes on', 'picks it up']],
  ['Pelvandy', ['goes on', 'goes on', 'picks it up'], { steps: ['Delivery', 'Shipping', 'Review'] }],
  ['Ostrevy', ['goes on', 'sends it home by air', 'picks it up']],
  ['Ostrevy', ['goes on', 'goes on', { action: 'sends it home by air', trouble: { calls: 'quotes', are: 'failing' } }]],
  ['Ostrevy', ['goes on', { action: 'goes on', hurries: true }, 'corrects the address']],
  ['Wendalis', ['goes on', 'goes on', 'delivers to Vellore']],
  ['Wendalis', ['goes on', 'types a new address']],
  ['Kestrune', ['goes on', 'goes on', 'goes on', 'corrects the address', 'reopens the review']],
  [
    'Vospery',
    [
      'goes on',
      'goes on',
      'applies a coupon',
      { action: 'takes one more', trouble: { calls: 'coupons', are: 'failing' } },
    ],
  ],
  [
    'Zorvik',
    ['goes on', 'goes on', { action: 'takes one more', trouble: { calls: 'quotes', are: 'late' } }, 'goes on', 'pays'],
    { carrier: 'DELHIVERY', flatRate: undefined },
  ],
  [
    'Zorvik',
    [
      'goes on',
      'goes on',
      'goes on',
      { action: 'pays cash', trouble: { calls: 'the order', are: 'late' } },
      'reloads the page',
      'goes on',
      'delivers to the office',
    ],
  ],
  [
    'Pelvandy',
    ['goes on', { action: 'picks it up', hurries: true }, 'sends it home by air'],
    { steps: ['Shipping', 'Delivery', 'Review'] },
  ],
  ['Zorvik', ['waits until the shop has cancelled the order'], { guest: true }],
  ['Zorvik', ['goes on', 'goes on', 'goes on', 'changes the cart in another tab'], { minimumAmount: 500 }],
  ['Dunmerrow', ['goes on', 'goes on', 'takes one more'], { freeFrom: 1500 }],
  [
    'Dristafel',
    ['goes on', 'goes on', { action: 'delivers to the office', trouble: { calls: 'districts', are: 'lost' } }],
  ],
];

describe('whatever was changed before, the order holds what was chosen last', { timeout: 120_000 }, () => {
  // Done once for all checkouts below, not per test.
  beforeAll(() => CheckoutVisit.load());
  // Set before each test, because `restoreAllMocks` takes the silencing away after each one.
  beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
  afterEach(() => vi.restoreAllMocks());

  // The deviations are spread last, so they win over `usual`. An explicit `flatRate: undefined`
  // counts too: it removes the flat rate of 50 instead of keeping it.
  it.each(remembered)('%s: %j', (shop, actions, more) =>
    runScenario({
      setUp: { ...usual, shop, ...more },
      actions: actions.map((action) => (typeof action === 'string' ? { action } : action)),
    }),
  );

  // the seed repeats the same checkouts in every run; without it they are new ones
  it('in random checkouts whose requests fail, are refused, late or lost', () =>
    fc.assert(fc.asyncProperty(scenarios, runScenario), { numRuns: 50, seed: 1226 }));
});
