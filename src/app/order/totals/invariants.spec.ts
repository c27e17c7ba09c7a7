/*
 * Tests the checkout's totals with generated shops, carts and actions instead of fixed examples.
 * The first property plays a sequence, settles it, works out subtotal, discount and total again
 * from the final outcome, and compares the result with a second checkout that was given that
 * outcome alone. The second lets the quotes fail once a delivery has its price, then changes the
 * cart and expects an amount no lower than before.
 */
import * as fc from 'fast-check';
import { CartItem } from '../../core/records/records';
import { CheckoutUnderTest, ShopSetUp, destinationAt, quoteEndpoints } from '../testing/checkout-under-test';
import { act, carts, checkouts, outcomeOf, play, setUps } from '../testing/generated-checkouts';

/**
 * A missing amount adds 0, while text that is not a number turns the whole sum into `NaN`.
 */
const sum = (cart: readonly CartItem[], amount: (line: CartItem) => unknown) =>
  cart.reduce((total, line) => total + Number(amount(line) ?? 0), 0);

/**
 * Vindrakol's promotion is a share of the subtotal, so 10 percent of 500 gives 50. The listed
 * shops carry theirs on the lines as money, and Vospery adds its fixed amount once a line,
 * whatever the quantity.
 */
function promotionAndCoupon({ shop, promotion = 0 }: ShopSetUp, cart: readonly CartItem[], subTotal: number): number {
  if (shop === 'Vindrakol') return (subTotal * promotion) / 100;
  if (!['Salvinth', 'Pelvandy', 'Yarrowin', 'Dunmerrow', 'Harrowind', 'Vospery'].includes(shop)) return 0;
  const coupon = shop === 'Vospery' ? sum(cart, (line) => line.product?.pricing?.raw?.fixed_discount_amount) : 0;
  return sum(cart, (line) => line.discount_amount) + coupon;
}

describe('after any actions and any order of replies', { timeout: 120_000 }, () => {
  it('the amounts add up, and depend on the final cart and choices alone', () =>
    fc.assert(
      fc.asyncProperty(checkouts, async (generated) => {
        const checkout = await play(generated);
        expect(await checkout.settle(generated.rest)).toBe(true);
        const totals = checkout.holder.totals();
        if (!totals) throw new Error('no totals');
        const { orderSummary: record, orderObj, tax } = totals;
        const outcome = outcomeOf(generated);

        const figures: unknown[] = Object.values({ ...orderObj, ...record });
        expect(figures.filter((figure) => typeof figure === 'number' && !Number.isFinite(figure))).toEqual([]);
        const subTotal = sum(outcome.cart, (line) => Number(line.cost) * Number(line.quantity));
        const exact = subTotal - record.discount_amount + record.packing_cost + record.shipping_cost + tax;
        // The small extra lifts halves that binary fractions leave just short: 0.7 less 0.2 is
        // 0.49999999999999994 and must still end in 1.
        expect(record.order_total_amount).toBe(Math.floor(exact + 0.5 + 1e-7));

        const { discount = 0, type = '' } = outcome.discount ?? {};
        const forTheTime = type === 'PERCENTAGE' ? (subTotal * discount) / 100 : discount;
        const expected = forTheTime + promotionAndCoupon(generated.setUp, outcome.cart, subTotal);
        // Rounding to two decimals moves a discount by at most 0.005; the rest of the margin is
        // for binary fractions.
        expect(Math.abs(record.discount_amount - expected)).toBeLessThan(0.0051);

        if (typeof outcome.distance !== 'number') expect(totals.delivery).toMatchObject({ amount: 0, show: false });

        // This checkout never sees the steps in between, so equal totals show that neither history
        // nor the order of replies leaves a trace.
        const direct = new CheckoutUnderTest(generated.setUp, outcome.cart);
        act(direct, outcome);
        await direct.settle();
        expect(direct.holder.totals()).toEqual(totals);
      }),
    ));

  it('a quote that fails after a change of the cart never lowers the charge', () => {
    const paidFor = (cart: readonly CartItem[]) => [...cart, { ...cart[0], product_id: 9, product: paidProduct }];
    const paidProduct = { id: 9, shipping: { is_free_shipping: false } };
    vi.spyOn(console, 'warn').mockReturnValue();
    return fc.assert(
      fc.asyncProperty(setUps, carts, fc.array(carts, { minLength: 1, maxLength: 3 }), async (any, cart, changes) => {
        const quoted = any.carrier !== 'FLATRATE' || ['Vindrakol', 'Wendalis'].includes(any.shop);
        fc.pre(quoted);
        // A rate for the whole order stays the same when a change leaves fewer lines; a rate for
        // each line would fall with them.
        const flatRate = { type: 'PER ORDER', rate: any.flatRate?.rate ?? 0 };
        const setUp = { ...any, flatRate, freeFrom: undefined, fixedPrices: undefined };
        const checkout = new CheckoutUnderTest(setUp, paidFor(cart));
        await checkout.deliver(destinationAt(7));
        await checkout.settle();
        const before = checkout.holder.totals()?.delivery.amount ?? 0;
        // With nothing charged at first, the last expectation would hold for any amount.
        expect(before).toBeGreaterThanOrEqual(70);

        for (const endpoint of quoteEndpoints) checkout.services.fail(endpoint);
        for (const next of changes) act(checkout, { cart: paidFor(next) });
        expect(await checkout.settle()).toBe(true);
        expect(checkout.holder.totals()?.delivery.amount).toBeGreaterThanOrEqual(before);
      }),
    );
  });
});
