/*
 * Plays checkouts at differently set-up shops and compares their tax, rounded total and recorded
 * summary with fixed amounts. Customers' choices go in through `CheckoutUnderTest`, and `settle`
 * has to finish before final amounts are read from `holder`, because a total read earlier can be
 * missing or out of date. The first group varies shops, lines and prices. The second varies
 * timing: overlapping recomputations, failing settings, a late promotion, and orders that end
 * while a quote is on its way.
 */
import { TestBed } from '@angular/core/testing';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { somethingBad } from '../../core/requests/failure.service';
import { replies } from '../../core/testing/shop-under-test';
import { CheckoutShippingOrderService } from '../delivery/checkout-shipping-order.service';
import { OrderParts } from '../state/order-parts';
import { taxRatesOf, taxSettingsOf } from '../settings/tax-settings';
import { CheckoutUnderTest, ShopSetUp, destinationAt, lineOf } from '../testing/checkout-under-test';
import { Action, act } from '../testing/generated-checkouts';
import { getBundledProductTaxList } from '../totals/bundled-tax-list';

const perOrder = (rate: number) => ({ type: 'PER ORDER', rate });
const fixed = (rate: number) => ({ name: 'Packing', type: 'FIXED AMOUNT', rate });
const off = (discount: number, type: string) => ({ discount, type, displayName: 'Early bird', displayMsg: '' });
/**
 * `promoted(40, 90)` is a line of 45 × 40 = 1800 less 90, which leaves 1710 before tax.
 */
const promoted = (quantity: number, discount_amount: number) => ({
  ...lineOf(1, 45, quantity, 18, { shipping: { weight_to_consider: 100 } }),
  discount_amount,
  after_dicount_price: 45 * quantity - discount_amount,
});
/**
 * At 2.25 off each piece, 40 promoted pieces cost 1710 and miss the limit of 1750, while 41 cost
 * 1752.75 and reach it.
 */
const dunmerrow: ShopSetUp = { shop: 'Dunmerrow', carrier: 'DELHIVERY', freeFrom: 1750 };

async function totalsFor(setUp: ShopSetUp, lines: readonly object[], action: Action = {}) {
  const checkout = new CheckoutUnderTest(setUp, lines);
  // The choices must come before `settle`, which then waits for the recomputations that they
  // cause.
  act(checkout, action);
  await checkout.settle();
  return checkout.holder.totals();
}

// Vitest calls a function returned from `beforeEach` as a clean-up, and a mock is a function;
// `void` keeps it from being returned.
beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());

describe('the totals', () => {
  // The total is rounded to whole units, the tax to two decimals. First row: goods 699.98 + 300,
  // fee 30 and flat rate 49; tax 125.9964 + 15 + 79 × 18% = 155.22, so 1234.20 becomes 1234.
  // Second row: the discount takes 54 from 540, the fee is 3% of the remaining 486 = 14.58, and
  // 2.01 km costs the 40 set for 3 km. Its tax is 27 on the undiscounted goods plus 2.62 on the
  // fee. For Dunmerrow, 1710 + 307.80 + 130 for delivery gives 2148; at 42 pieces delivery is
  // free.
  it.each<[string, ShopSetUp, object[], Action, tax: number, total: number]>([
    [
      'two tax classes, a fee and the flat rate',
      { shop: 'Zorvik', fee: fixed(30), flatRate: perOrder(49) },
      [lineOf(1, 349.99, 2, 18), lineOf(2, 60, 5, 5)],
      { distance: 3 },
      155.22,
      1234,
    ],
    [
      'discount and fee in percent, a price by distance',
      { shop: 'Moribel', fixedPrices: [{ km: 3, price_for_km: 40 }] },
      [lineOf(1, 180, 3, 5)],
      { distance: 2.01, discount: off(10, 'PERCENTAGE'), fee: { name: '', type: 'PERCENTAGE', rate: 3 } },
      29.62,
      570,
    ],
    [
      'pick-up with a fixed discount',
      { shop: 'Gremtoll', flatRate: perOrder(49) },
      [lineOf(1, 95, 3, 5)],
      { distance: null, fee: fixed(10), discount: off(25, 'FIXED AMOUNT') },
      14.8,
      285,
    ],
    [
      'prices that include their tax',
      { shop: 'Hestimor', includingTax: true, flatRate: perOrder(60) },
      [lineOf(1, 1099, 2, 12)],
      { distance: 3 },
      10.8,
      2269,
    ],
    ['a promotion that keeps delivery paid', dunmerrow, [promoted(40, 90)], { distance: 20 }, 307.8, 2148],
    ['and one piece more than it takes to be free', dunmerrow, [promoted(42, 94.5)], { distance: 20 }, 323.19, 2119],
    [
      'a promotion above the price of its line, which lowers no other',
      dunmerrow,
      [{ ...lineOf(1, 20, 1, 18), discount_amount: 50, after_dicount_price: 0 }, lineOf(2, 100, 1, 5)],
      {},
      5,
      105,
    ],
    [
      "Yarrowin's promotion, and the tax on the rest",
      { shop: 'Yarrowin' },
      [{ ...lineOf(1, 100, 2, 18), discount_amount: 20, after_dicount_price: 180 }],
      {},
      32.4,
      212,
    ],
    [
      "Salvinth's promotion of a fixed amount, and the tax on the rest",
      { shop: 'Salvinth' },
      [lineOf(1, 100, 2, 18, { discount_amount: 0, fixed_amount: 30, discount_value: 170 })],
      {},
      30.6,
      201,
    ],
    [
      'a flat rate and a fixed discount that include their tax',
      {
        shop: 'Zorvik',
        flatRate: perOrder(49),
        taxation: { shipping_prices: 'Including Tax', apply_discount_on_prices: 'including tax' },
      },
      [lineOf(1, 100, 2, 5)],
      { distance: 3, discount: off(25, 'FIXED AMOUNT') },
      10,
      234,
    ],
    ['a line without its discounted price', dunmerrow, [lineOf(1, 100, 2, 18)], {}, 36, 236],
    ['a class that the zone lacks', { shop: 'Zorvik' }, [lineOf(1, 100, 2, 28)], {}, 0, 200],
    ['no class of its own at Salvinth', { shop: 'Salvinth' }, [lineOf(1, 100, 2)], {}, 0, 200],
    [
      'package costs in place of the fee',
      { shop: 'Zorvik', packageCosts: true, fee: fixed(30), flatRate: perOrder(49) },
      [lineOf(1, 100, 2, 5, { pricing: { raw: { package_cost: 25 } } })],
      {},
      19,
      269,
    ],
    ['packages', { shop: 'Quirrel' }, [{ id: 1, package_total: 300, package_quantity: 2 }], {}, 30, 630],
    ['a discount above the goods', { shop: 'Zorvik' }, [lineOf(1, 20, 1)], { discount: off(50, 'FIXED AMOUNT') }, 0, 0],
  ])('%s', async (_, setUp, lines, action, tax, total) => {
    const totals = await totalsFor(setUp, lines, action);
    // Both numbers are compared at once, so a failure shows tax and total together. Missing totals
    // fail the comparison instead of throwing.
    expect([totals?.tax, totals?.orderSummary.order_total_amount]).toEqual([tax, total]);
  });

  it('include the fee of the pick-up where goods can only be picked up', async () => {
    const checkout = new CheckoutUnderTest({ shop: 'Trombey' }, [lineOf(1, 100, 1)]);
    const charging = (handling_fee: number) => ({ is_enabled: true, handling_fees: { handling_fee } });
    const delivery_details = { no_deliveries_only_pickup: true };
    // The two ways carry different fees, so the result tells which one was read. With pick-up
    // only, `shippingSettingsOf` takes the 10 of the pick-up and passes over the 30 of the flat
    // rate.
    checkout.answer('GET_SHIPMENTMETHODS', () => [
      { delivery_details, flat_rate: charging(30), pickup_in_store: charging(10) },
    ]);
    // Settings may already have been read with the former answer. This call makes sure that a run
    // begins after the change, even if another is still under way.
    checkout.summary.updateProducts();
    await checkout.settle();
    expect(checkout.holder.orderSummary()?.packing_cost).toBe(10);
  });

  // plain goods do not cost their sale price
  const vospery = (id: number, cost: number, discount_amount: number, quantity: number, rate: number) =>
    lineOf(id, cost, quantity, rate, { pricing: { raw: { sale_price: cost * 0.9, discount_amount } } });

  // The expected numbers stand in the order in which they are destructured below. Yarrowin takes
  // its tax out of the promoted price: 1062 / 1.18 = 900, tax 162, half of it 81. Wendalis records
  // one piece, not three: 500 × 12% = 60, 500 − 60 = 440, and 500 / 1.12 = 446.43.
  it.each<[ShopSetUp['shop'], object[], number[]]>([
    ['Hestimor', [lineOf(1, 1099, 2, 12)], [235.5, 117.75, 1962.5, 1962.5]],
    ['Marvolt Cosmetics', [lineOf(1, 118, 2, 18)], [36, 18, 200, 0]],
    ['Yarrowin', [{ ...lineOf(1, 590, 2, 18), after_dicount_price: 1062 }], [162, 81, 900, 900]],
    ['Wendalis', [lineOf(1, 500, 3, 12)], [60, 30, 440, 446.43]],
    ['Vospery', [vospery(1, 100, 10, 3, 12), vospery(2, 50, 0, 2, 5)], [39, 7, 140, 8.93]],
  ])('%s records the tax line by line', async (shop, lines, expected) => {
    const record = (await totalsFor({ shop, includingTax: true }, lines))?.orderSummary;
    const { tax, cgst, sub_total_ex_tax, sub_total_discounted_ex_tax_amount } = record ?? {};
    expect([tax, cgst, sub_total_ex_tax, sub_total_discounted_ex_tax_amount]).toEqual(expected);
  });

  it('lists a package with its charged dishes, its bundle and the add-ons that the catalogue has', () => {
    // The handling fee needs a label that the zone knows, though no fee is charged here: without
    // it `taxRatesOf` gives undefined and there would be no list to compare.
    const settings = taxSettingsOf({ class: { tax_class_product: 'GST', tax_class_handling_fee: 'GST' } });
    const zone = { tax_rates: [{ tax_class_rates: [{ tax_class_name: 'GST', tax_class_rate_percent: 5 }] }] };
    const rates = taxRatesOf(zone, settings);
    const customisedCategory = [
      { title: 'Rice', chargeable: false, variants: [{ id: 15, sale_price: 10 }] },
      { title: 'Sweets', chargeable: true, variants: [22, 23].map((id) => ({ id, sale_price: 30 })) },
    ];
    const extra = { id: 2, pricing: { raw: { price: 40 } } };
    const catalogue = [{ id: 1, customise_products: { customisedCategory } }, extra];
    // Each checked entry joins a category's index to a variant's id: `1a22` is variant 22 of
    // Sweets. Variant 23 is left unchecked, so it must not be listed.
    const chosen = {
      id: 1,
      package_total: 230,
      package_quantity: 2,
      customized: true,
      checked_products: ['0a15', '1a22'],
    };
    const extras = { bundle_products: [2], bundle_chargable: true, add_onproducts: [2, 7] };
    // `toMatchObject` ignores further fields but compares the lengths of arrays. Three entries
    // therefore prove that add-on 7, which the catalogue lacks, was dropped.
    expect(rates && getBundledProductTaxList([{ ...chosen, ...extras }], rates, catalogue)).toMatchObject([
      { type: 'package', price: 230, quantity: 2, customisedCategory: [{ title: 'Rice' }, { variants: [{ id: 22 }] }] },
      { type: 'bundle', price: 40, free: true },
      { type: 'addon', price: 40, free: false },
    ]);
  });
});

describe('the summary', () => {
  it('recomputes one run at a time, and once more for all that came meanwhile', async () => {
    const checkout = new CheckoutUnderTest({ shop: 'Zorvik' }, [lineOf(1, 100, 1)]);
    // All three fees arrive before any answer can, so they share a single further run instead of
    // starting one each.
    for (const rate of [10, 20, 50]) checkout.summary.handlingFee(fixed(rate));
    expect(checkout.holder.totals()).toBeUndefined();
    await checkout.settle();
    // Only the last fee counts: 100 + 5 tax, and 50 + 9 tax, make 164.
    expect([checkout.services.sentTo('TAXSETTINGS').length, checkout.holder.orderTotal()]).toEqual([2, 164]);
  });

  it.each(['TAXSETTINGS', 'GET_TAXZONES', 'GET_SHIPMENTMETHODS', 'STORE_SETTING_GET_ALL'] as const)(
    'has no total without %s, says so once, and tries again for payment',
    async (endpoint) => {
      const checkout = new CheckoutUnderTest({ shop: 'Zorvik' }, [lineOf(1, 100, 1)]);
      await checkout.settle();
      checkout.services.fail(endpoint);
      // `start` calls `takeUntilDestroyed` and `effect`, which need an injection context. Starting
      // again also drops the total of the successful first run.
      TestBed.runInInjectionContext(() => checkout.summary.start());
      expect([await checkout.settle(), checkout.holder.totals()]).toEqual([false, undefined]);
      // The one alert also covers repeated failures: `updateAmounts` tells the customer only if
      // the run before had not failed.
      expect(checkout.alerts).toEqual([somethingBad]);
      checkout.answerAll();
      // Nothing here asks for a recomputation, so `settle` itself has to try the failed setting
      // again.
      expect([await checkout.settle(), checkout.holder.orderTotal()]).toEqual([true, 105]);
    },
  );

  it('keeps payment waiting for a promotion and for the quote that follows from it', async () => {
    const checkout = new CheckoutUnderTest(dunmerrow, [lineOf(1, 45, 40, 18)]);
    await checkout.deliver(destinationAt(20));
    await checkout.settle();
    // Before the promotion the goods cost 45 × 40 = 1800, above the limit of 1750.
    expect(checkout.holder.freeShipping()).toBe(true);
    const discount_summary = [{ product_id: 1, discount_amount: 90, after_dicount_price: 1710 }];
    checkout.answer('STRUCTURED_GROUP_PROMOTION', () => ({ discount_summary }));
    checkout.holding = true;
    // Left without `await` on purpose: `settle` must wait for the re-pricing, and then for the
    // delivery quote needed once 1710 falls below the limit.
    void TestBed.inject(RepricingService).repriceAll({ notice: 'updateProducts' });
    await checkout.settle();
    expect(checkout.holder.orderTotal()).toBe(2148);
  });

  // Browsers send `storage` events only to other documents, so the event is dispatched by hand.
  // The tick runs the effect in `OrderParts`, which has to see each change of customer.
  const inAnotherTab = (change: () => void) => {
    change();
    window.dispatchEvent(new Event('storage'));
    TestBed.tick();
  };

  it.each<[string, () => void]>([
    ['after the order', () => TestBed.inject(OrderParts).clear()],
    ['when another customer comes', () => inAnotherTab(() => localStorage.setItem('UserId', '10'))],
    [
      'at a sign-out in another tab, though the customer comes back',
      () => {
        inAnotherTab(() => localStorage.removeItem('UserId'));
        // Had no tick followed the sign-out, the user id would read 9 before and after, and the
        // order would go on. As it is, the sign-out raises the count and the return leaves it
        // alone.
        inAnotherTab(() => localStorage.setItem('UserId', '9'));
      },
    ],
  ])('holds nothing %s, and drops the quote that was on its way', async (_, end) => {
    const checkout = new CheckoutUnderTest({ shop: 'Zorvik', carrier: 'DUNZO' }, [lineOf(1, 100, 1)]);
    const addresses = TestBed.inject(CheckoutShippingOrderService);
    addresses.setShippingandBillingAddress({ first_name: 'Asha' }, true, true);
    checkout.holding = true;
    act(checkout, { fee: fixed(50), discount: off(10, 'PERCENTAGE'), distance: 3 });
    await replies();
    // Ending the order resets `newest`, so a quote that arrives later no longer matches its
    // destination and is not accepted.
    end();
    await checkout.settle();
    expect([addresses.shippingAddress().first_name, addresses.billingAddress().first_name]).toEqual(['', '']);
    // Just the goods and their tax remain, 100 + 5: the fee of 50, the discount and the delivery
    // have all gone.
    expect(checkout.holder.orderTotal()).toBe(105);
  });
});
