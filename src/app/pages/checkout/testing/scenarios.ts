/*
 * Generates random checkout scenarios for property tests with fast-check. A scenario pairs the
 * set-up of a shop with one to twelve customer actions, each of which may come with network
 * trouble or be followed at once by the next. The actions are functions on a visit, looked up by
 * name, so a generated scenario is plain data that can be shrunk and printed. Raw set-up values
 * are drawn independently and then mapped to combinations that fit together.
 */
import * as fc from 'fast-check';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { couponCodes } from '../../../order/testing/coupon-service';
import { CheckoutSetUp } from './checkout-fleet';
import { Carriage, CheckoutVisit, Choice } from './checkout-visit';
import { Trouble, allCalls } from './faulty-network';

const oneOf = fc.constantFrom;
/**
 * A higher freq makes undefined rarer, so a value drawn with 4 is present more often than one with
 * 2.
 */
const maybe = <T>(value: fc.Arbitrary<T>, freq = 2) => fc.option(value, { nil: undefined, freq });

/** What a customer can do. An action that the page does not offer at that moment does nothing. */
export const actions = {
  'goes on': (visit: CheckoutVisit) => visit.atPayment || visit.goOn(),
  // The counterpart of 'goes on', which stops at the payment: an order is paid for only when a
  // scenario says so.
  pays: (visit: CheckoutVisit) => visit.atPayment && visit.goOn(),
  'pays cash': (visit: CheckoutVisit) =>
    visit.atPayment && visit.goOn({ method: visit.visitor.choice('COD') ? 'COD' : 'Store' }),
  'reloads the page': (visit: CheckoutVisit) => visit.reload(),
  'has it delivered': (visit: CheckoutVisit) => take(visit, { pickUp: false }),
  'has it delivered from the harbour': (visit: CheckoutVisit) => take(visit, { pickUp: false, outlet: 'Harbour' }),
  'picks it up': (visit: CheckoutVisit) => take(visit, { pickUp: true }),
  'delivers to the office': (visit: CheckoutVisit) => deliverTo(visit, 'Office'),
  'delivers to Vellore': (visit: CheckoutVisit) => deliverTo(visit, 'Vellore'),
  'sends it home by air': (visit: CheckoutVisit) => deliverTo(visit, 'Home', { mode: 'By Air', insured: true }),
  'reopens the delivery': (visit: CheckoutVisit) => visit.change('Delivery'),
  'reopens the address': (visit: CheckoutVisit) => visit.change('Shipping'),
  'reopens the review': (visit: CheckoutVisit) => visit.change('Review'),
  'corrects the address': (visit: CheckoutVisit) => {
    visit.change('Shipping');
    const { visitor } = visit;
    // Without such a button the action ends here, so it is harmless at any moment of a scenario.
    if (!visitor.press('EDIT')) return;
    visit.look();
    visitor.fill('Flat No', 'Flat 9');
    visitor.press('UPDATE');
  },
  'types a new address': (visit: CheckoutVisit) => {
    visit.change('Shipping');
    const { visitor } = visit;
    if (!visitor.press('+ ADD NEW ADDRESS')) return;
    visit.look();
    if (!visitor.press('EDIT ADDRESS MANUALLY')) return;
    visit.look();
    visitor.fill('Flat No', 'Flat 1');
    visitor.fill('City', 'Delhi');
    visitor.fill('State', 'Delhi');
    // Quotes by pincode are refused for this one, since 110001 % 600000 is not below the limit of
    // 60.
    visitor.fill('Zipcode', '110001');
    visitor.press('SAVE');
  },
  'takes one more': (visit: CheckoutVisit) => void visit.visitor.press('More: Product 1'),
  'takes one less': (visit: CheckoutVisit) => void visit.visitor.press('Less: Product 1'),
  'applies a coupon': (visit: CheckoutVisit) => visit.applyCoupon(),
  'changes the cart in another tab': (visit: CheckoutVisit) => visit.changeElsewhere({ 2: 2 }),
  'waits until the shop has cancelled the order': (visit: CheckoutVisit) => visit.fleet.cancelPending(),
} satisfies Record<string, (visit: CheckoutVisit) => unknown>;

/**
 * The step is checked after the change because the shop may leave out 'Delivery' or the page may
 * not reopen it. Without the check, goOn would act on whichever step is open.
 */
function take(visit: CheckoutVisit, choice: Choice): void {
  visit.change('Delivery');
  if (visit.visitor.step === 'Delivery') visit.goOn(choice);
}

/**
 * Keeps to the same rule as take: it goes on only if 'Shipping' is really open. The carriage is by
 * road unless the caller names another.
 */
function deliverTo(visit: CheckoutVisit, address: string, carriage: Carriage = { mode: 'By Road' }): void {
  visit.change('Shipping');
  if (visit.visitor.step === 'Shipping') visit.goOn({ address, carriage });
}

/**
 * The trouble holds from this action on and is replaced by that of the next one, so an action
 * without trouble ends it.
 */
export interface Action {
  readonly action: keyof typeof actions;
  readonly trouble?: Trouble;
  /** The next action follows without waiting for replies. */
  readonly hurries?: boolean;
}

const shops: ShopTitle[] = [
  'Wendalis',
  'Hestimor',
  'Salvinth',
  'Pelvandy',
  'Vospery',
  'Ostrevy',
  'Dunmerrow',
  'Dristafel',
  'Zorvik',
  'Moribel',
  'Yarrowin',
  'Kestrune',
];

/**
 * The subarray has a minimum length of 3 out of 3, so it is a full shuffle and only the order of
 * the steps varies. Listing 0 twice makes a shop without a minimum twice as likely as one with
 * 500.
 */
const setUps: fc.Arbitrary<CheckoutSetUp> = fc
  .record({
    shop: oneOf(...shops),
    order: fc.shuffledSubarray(['Delivery', 'Shipping', 'Review'], { minLength: 3 }),
    leavesOut: maybe(oneOf('Delivery', 'Review'), 4),
    carrier: oneOf('FLATRATE', 'DUNZO', 'DELHIVERY'),
    radius: fc.boolean(),
    minimumAmount: oneOf(0, 0, 500),
    fee: maybe(oneOf({ type: 'FIXED AMOUNT', rate: 10 })),
    freeFrom: maybe(oneOf(1500), 3),
    billing: fc.boolean(),
    guest: fc.boolean(),
    coupon: oneOf(...couponCodes),
  })
  .map(({ order, leavesOut, ...setUp }) => {
    // Ostrevy has rates of its own
    const carrier = setUp.shop === 'Ostrevy' ? 'FLATRATE' : setUp.carrier;
    const paysAtReview = setUp.shop === 'Pelvandy';
    // A shop that pays at the review gets no 'Payment' step, so its 'Review' has to stay even if
    // it was drawn to be left out. Elsewhere, the order Review, Delivery, Shipping without
    // 'Delivery' becomes Review, Shipping, Payment.
    const steps = order.filter((step) => step !== leavesOut || (paysAtReview && step === 'Review'));
    const flat = carrier === 'FLATRATE';
    const flatRate = flat ? { type: 'PER ORDER', rate: 50 } : undefined;
    // they apply only to deliveries from the main outlet to "Home"
    const fixedPrices = flat && setUp.radius ? [{ km: 3, price_for_km: 40 }] : undefined;
    // PAY NOW tests no minimum
    const minimumAmount = paysAtReview ? 0 : setUp.minimumAmount;
    // The spread comes first so that the adjusted minimum and carrier replace the drawn ones.
    return {
      ...setUp,
      minimumAmount,
      carrier,
      flatRate,
      fixedPrices,
      steps: paysAtReview ? steps : [...steps, 'Payment'],
    };
  });

const names = Object.keys(actions) as Action['action'][];

const troubles: fc.Arbitrary<Trouble> = fc
  .record({ calls: oneOf(...allCalls), are: oneOf('failing', 'refused', 'late', 'lost') })
  // after a failed correction the page shows the old address, but the service has the new one
  .filter(({ calls, are }) => calls !== 'addresses' || are !== 'lost');

/**
 * 'goes on' is also among the names, so it makes up 2/5 + 3/5 * 1/20 = 43% of the actions. This
 * weight helps scenarios to get past the first steps.
 */
const anyAction: fc.Arbitrary<Action> = fc.record({
  action: fc.oneof({ arbitrary: oneOf('goes on' as const), weight: 2 }, { arbitrary: oneOf(...names), weight: 3 }),
  trouble: maybe(troubles, 4),
  hurries: maybe(oneOf(true), 4),
});

/**
 * The size 'max' lets lists grow up to maxLength, whatever default size fast-check is set to.
 */
export const scenarios = fc.record({
  setUp: setUps,
  actions: fc.array(anyAction, { minLength: 1, maxLength: 12, size: 'max' }),
});

export type Scenario = typeof scenarios extends fc.Arbitrary<infer T> ? T : never;
