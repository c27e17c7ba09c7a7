/*
 * Generates random shops, carts and customer actions with fast-check, and plays them on a checkout
 * under test. `play` applies the actions one by one and lets some replies arrive after each, so
 * that answers overtake one another. `outcomeOf` folds the same actions into the single one that
 * stands at the end, which `act` can apply to another checkout for comparison.
 */
import { TestBed } from '@angular/core/testing';
import * as fc from 'fast-check';
import { CartItem } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { HandlingFee } from '../settings/shipping-settings';
import { DeliveryDiscount } from '../totals/discounts';
import { CheckoutUnderTest, ShopSetUp, destinationAt, lineOf } from './checkout-under-test';

const shops: ShopTitle[] = [
  'Zorvik',
  'Moribel',
  'Hestimor',
  'Salvinth',
  'Pelvandy',
  'Yarrowin',
  'Dunmerrow',
  'Harrowind',
  'Vospery',
  'Vindrakol',
  'Wendalis',
  'Marvolt Cosmetics',
];

/**
 * A higher `freq` makes `undefined` rarer.
 */
const maybe = <T>(value: fc.Arbitrary<T>, freq = 2) => fc.option(value, { nil: undefined, freq });
/**
 * Drawn in whole cents, both ends included.
 */
const money = (max: number) => fc.integer({ min: 0, max: max * 100 }).map((cents) => cents / 100);
const oneOf = fc.constantFrom;

const fees = fc.record({ name: oneOf('Packing'), type: oneOf('percentage', 'FIXED AMOUNT'), rate: money(20) });

export const setUps: fc.Arbitrary<ShopSetUp> = fc.record({
  shop: oneOf(...shops),
  carrier: oneOf('FLATRATE', 'DELHIVERY', 'PICKDROP', 'DUNZO'),
  flatRate: fc.record({ type: oneOf('PER ORDER', 'per item'), rate: oneOf(15, 49.5, 200) }),
  fee: maybe(fees),
  freeFrom: maybe(oneOf(0, 1500, 4000)),
  fixedPrices: maybe(oneOf([{ km: 2, price_for_km: 40 }])),
  includingTax: fc.boolean(),
  packageCosts: fc.boolean(),
  promotion: maybe(money(20)),
});

/** Every shop's promotion fields hold the same amount, so that its expected promotion is easy to tell. */
const lines = fc
  .record({
    cost: money(500).map((cost) => cost + 20),
    quantity: fc.integer({ min: 1, max: 9 }),
    // the tax zone has no class 28
    rate: maybe(oneOf(5, 12, 18, 28), 5),
    offPerPiece: maybe(money(5)),
    coupon: maybe(money(5)),
    package_cost: maybe(money(5)),
    is_free_shipping: oneOf(false, false, true),
    asText: fc.boolean(),
  })
  .map(({ cost, quantity, rate, offPerPiece, coupon, package_cost, is_free_shipping, asText }) => (id: number) => {
    // At 100 a piece, 3 pieces and 5 off each, the line's discount is 15 and 285 is left. Without
    // `offPerPiece` both stay undefined.
    const discount_amount = offPerPiece && offPerPiece * quantity;
    const left = discount_amount && cost * quantity - discount_amount;
    const line = lineOf(id, cost, quantity, rate, {
      discount_amount,
      discount_value: left,
      shipping: { weight: 100, weight_to_consider: 100, is_free_shipping },
      pricing: { raw: { discount_amount: offPerPiece, fixed_discount_amount: coupon, package_cost } },
    });
    // Spread last below, so the texts replace the numbers only after the sums are done; `false`
    // adds nothing.
    const figures = asText && { cost: String(cost), quantity: String(quantity) };
    return { ...line, discount_amount, after_dicount_price: left, ...figures };
  });

/**
 * Ids follow the position from 1, so they are unique within a cart and recur from one cart to the
 * next.
 */
export const carts: fc.Arbitrary<readonly CartItem[]> = fc
  .array(lines, { minLength: 1, maxLength: 4 })
  .map((makers) => makers.map((make, position) => make(position + 1)));

export const distances = oneOf(0, 1.2, 7, 30);

const discounts: fc.Arbitrary<DeliveryDiscount> = fc.record({
  discount: money(15),
  type: oneOf('PERCENTAGE', 'FIXED AMOUNT'),
  displayName: oneOf('Early bird'),
  displayMsg: oneOf('Well done'),
});

/** A change of cart or choice. `null` takes a choice back: no discount, or pick-up in place of an address. */
export interface Action {
  readonly cart?: readonly CartItem[];
  readonly fee?: HandlingFee;
  readonly discount?: DeliveryDiscount | null;
  readonly distance?: number | null;
}

/**
 * An address or pick-up is drawn twice as often as each other kind.
 */
const actions: fc.Arbitrary<Action> = fc.oneof(
  fc.record({ cart: carts }),
  fc.record({ fee: fees }),
  fc.record({ discount: fc.option(discounts, { freq: 3 }) }),
  { arbitrary: fc.record({ distance: fc.option(distances, { freq: 4 }) }), weight: 2 },
);

/**
 * Numbers beyond the waiting replies are fine, as `release` wraps them.
 */
const turns = (minLength: number) => fc.array(fc.nat(6), { minLength, maxLength: 12, size: 'max' });

/** A shop, a first cart, and what the customer does; after each action some replies arrive, the rest at the end. */
export const checkouts = fc.record({
  setUp: setUps,
  cart: carts,
  steps: fc.array(fc.record({ action: actions, arriving: turns(0) }), { minLength: 1, maxLength: 7 }),
  rest: turns(1),
});

export type Checkout = typeof checkouts extends fc.Arbitrary<infer T> ? T : never;

export function act(checkout: CheckoutUnderTest, { cart, fee, discount, distance }: Action): void {
  const { summary } = checkout;
  if (cart) checkout.storeCart(cart);
  if (fee) summary.handlingFee(fee);
  if (discount) summary.discount(discount);
  if (discount === null) summary.removeDiscount();
  // Not awaited, since its price may be held back until a later `release`. The type check lets
  // distance 0 through.
  if (typeof distance === 'number') void checkout.deliver(destinationAt(distance));
  if (distance === null) summary.removeShipping();
  // Runs pending effects now, before `play` releases any reply.
  TestBed.tick();
}

/** Leaves the replies that have not arrived yet waiting: `settle(rest)` lets them through. */
export async function play({ setUp, cart, steps }: Checkout): Promise<CheckoutUnderTest> {
  const checkout = new CheckoutUnderTest(setUp, cart);
  // Set only after construction, so requests already answered by then do not wait.
  checkout.holding = true;
  for (const { action, arriving } of steps) {
    act(checkout, action);
    // One after another, because each number counts within what still waits.
    for (const which of arriving) await checkout.release(which);
  }
  return checkout;
}

/** The cart and the choices that stand at the end, as one action. */
export function outcomeOf({ cart, steps }: Checkout): Action & { readonly cart: readonly CartItem[] } {
  // Later actions win field by field, `null` included: distance 7, a fee, then distance `null`
  // leaves the fee and pick-up.
  return steps.reduce((outcome, { action }) => ({ ...outcome, ...action }), { cart });
}
