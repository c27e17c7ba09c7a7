/*
 * Runs cart changes through CartLines and RepricingService with faked server replies, and judges
 * them by what is left in localStorage, which messages were shown and which requests went out. A
 * case opens a shop with a given cart, takes the rule of one of its pages and presses a control. A
 * change settles in two stages: the call resolves when the line is stored at its plain price, and
 * the `priced` promise it yields settles when the promotion has been dealt with. Many cases hold a
 * reply back on purpose and change line, customer or price meanwhile. Storage has to be filled
 * before the change under test, because the cart is read anew for it.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../core/messages/alert.service';
import { OrderSummaryInitialService } from '../core/messages/event-buses';
import { AppService } from '../core/requests/app.service';
import { CartItem, ProductRecord, RawPrice } from '../core/records/records';
import { ShopTitle } from '../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../core/testing/shop-under-test';
import { LocalService } from '../core/storage/local.service';
import { CartLines, QuantityIntent } from './cart-lines.service';
import { bagQuantities } from './quantities/bag-quantities';
import { cartPageQuantities, relatedQuantities } from './quantities/cart-page-quantities';
import { checkoutQuantities } from './quantities/checkout-quantities';
import { listingQuantities } from './quantities/listing-quantities';
import { productQuantities } from './quantities/product-quantities';
import { CardKind, QuantityRule, ruleFor } from './quantities/quantity-rules';
import { LineChange, RepricingService } from './promotions/repricing.service';
import { homeQuantities } from './quantities/home-quantities';

/**
 * Both variables are replaced by `open`, so a case has to open a shop before it prepares answers
 * or reads messages.
 */
let services: FakeServices;
let alerts: string[];

/**
 * Fills storage before CartLines is injected. The limit is 10 pieces for the whole cart, and the
 * expected numbers below are worked out from it.
 */
function open(title: ShopTitle, lines: CartItem[] = []): CartLines {
  services = openShop(title);
  localStorage.setItem('cart', JSON.stringify(lines));
  localStorage.setItem('max_cart_qty', '10');
  localStorage.setItem('session_id', 'visit');
  // A minute ahead, so that the session outlasts the test. The cases about its end set a moment in
  // the past afterwards.
  localStorage.setItem('session_expiry', String(Date.now() + 60_000));
  alerts = [];
  // Notices without a text are left out, so an empty list means that no message was worded, not
  // that the alert service was silent.
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  // A new mock for each opened shop, so the calls counted later belong to the present case.
  window.scrollTo = vi.fn();
  return TestBed.inject(CartLines);
}

/**
 * Has no `sub_total` and no discount fields. A stored line that still equals `line(...)` has
 * therefore not been written by re-pricing, which several cases use as proof that a neighbour was
 * left alone.
 */
function line(product_id: number, quantity: number, raw: RawPrice = {}): CartItem {
  return { product_id, quantity, cost: 20, product: { id: product_id, pricing: { raw } } };
}

/**
 * Reads the storage itself rather than a service, so it shows what another tab would find. Without
 * a stored cart the parse of the empty text throws, which fails the case.
 */
function stored(): CartItem[] {
  return JSON.parse(localStorage.getItem('cart') ?? '') as CartItem[];
}

/** Waits until a change has its promotion. */
const priced = async (change: Promise<LineChange | undefined>) => (await change)?.priced;

/**
 * The minimum of 3 decides the cases in which the minimum must fit below the limit: beside 7
 * pieces it makes 10 and fits, beside 8 it makes 11 and does not.
 */
const product: ProductRecord = { id: 1, pricing: { raw: { price: 20, cost: 15, minimumorderquantity: 3 } } };
/**
 * The rule of the page chooses between the two wordings through `saysInTheCart`, so a mix-up of
 * rules shows in the text.
 */
const inCart = 'Maximum allowed quantity in the cart is 10 only';
const plain = 'Maximum allowed quantity is 10 only';

describe('one step', () => {
  // Shop, kind of card, press, quantity before, raw amounts, quantity after; no last number means
  // that the line is gone. A step up is refused when the limit is reached before it, not when the
  // step passes it: with 5 at a time, 9 becomes 14 although the limit is 10. Kestrune goes down by
  // one whatever the decrement says, and lets 5 become 4 at a minimum of 5 before the next press
  // removes the line.
  const steps: [ShopTitle, CardKind | undefined, QuantityIntent, number, RawPrice, number | undefined][] = [
    ['Kestrune', undefined, 'up', 4, { incrementvalue: 3 }, 7],
    ['Kestrune', undefined, 'up', 9, { incrementvalue: 5 }, 14],
    ['Kestrune', undefined, 'up', 4, { incrementvalue: 0 }, 5],
    ['Kestrune', undefined, 'down', 4, { decrementvalue: 3 }, 3],
    ['Kestrune', undefined, 'down', 5, { minimumorderquantity: 5 }, 4],
    ['Kestrune', undefined, 'down', 4, { minimumorderquantity: 5 }, undefined],
    ['Kestrune', undefined, 'down', 1, {}, undefined],
    ['Harrowind', undefined, 'up', 4, { incrementvalue: 3 }, 5],
    ['Harrowind', 'narrow', 'up', 4, { incrementvalue: 3 }, 7],
    ['Yestrum', undefined, 'down', 9, { minimumorderquantity: 5, decrementvalue: 2 }, 7],
    ['Yestrum', undefined, 'down', 6, { minimumorderquantity: 5 }, 5],
    ['Yestrum', undefined, 'down', 5, { minimumorderquantity: 5 }, undefined],
    ['Yestrum', undefined, 'down', 2, { decrementvalue: 2 }, undefined],
    ['Elstoven', undefined, 'up', 100, { incrementvalue: 50 }, 150],
    ['Elstoven', undefined, 'down', 150, { minimumorderquantity: 100, decrementvalue: 50 }, 100],
    ['Elstoven', undefined, 'down', 100, { minimumorderquantity: 100, decrementvalue: 50 }, undefined],
  ];

  it.each(steps)('%s %s %s from %i %o: %s', async (title, kind, intent, from, raw, to) => {
    const lines = open(title, [line(1, from, raw)]);
    await lines.changeQuantity({ product_id: 1 }, intent, ruleFor(listingQuantities, title, ...(kind ? [kind] : [])));
    // The lines cost 20, so 7 pieces have to be stored with a subtotal of 140; a removed line
    // leaves an empty cart.
    expect(stored().map(({ quantity, sub_total }) => [quantity, sub_total])).toEqual(to ? [[to, to * 20]] : []);
    expect(alerts).toEqual([]);
  });

  it('reads amounts that a page has stored as text, and knows no minimum on the home page', async () => {
    // The spread replaces the numbers of `line` with text. Adding 1 to '2' as text would give
    // '21', so the 3 and the subtotal of 90 prove that both are turned into numbers first.
    const lines = open('Palvestro', [{ ...line(1, 0, { minimumorderquantity: 5 }), quantity: '2', cost: '30' }]);
    await lines.changeQuantity({ product_id: 1 }, 'up', homeQuantities);
    expect(stored()[0]).toMatchObject({ quantity: 3, sub_total: 90 });
    await lines.changeQuantity({ product_id: 1 }, 'down', homeQuantities);
    await lines.changeQuantity({ product_id: 1 }, 'down', homeQuantities);
    // Two presses lead from 3 over 2 to 1. Both results lie below the minimum of 5, and the line
    // is still there.
    expect(stored()[0].quantity).toBe(1);
  });

  it('steps from what another window has stored, and leaves a line alone that has gone there', async () => {
    const lines = open('Ostrevy', [line(1, 2), line(2, 1)]);
    // Written past the services, as another window would do it. The first press has to make 6 out
    // of 5, not 3 out of the 2 that the page began with; the second finds no line and returns
    // before anything is written.
    localStorage.setItem('cart', JSON.stringify([line(1, 5)]));
    await lines.changeQuantity({ product_id: 1 }, 'up', homeQuantities);
    await lines.changeQuantity({ product_id: 2 }, 'up', homeQuantities);
    expect(stored().map(({ product_id, quantity }) => [product_id, quantity])).toEqual([[1, 6]]);
  });
});

describe('the limit of the whole cart', () => {
  it.each<[ShopTitle, string]>([
    ['Zorvik', plain],
    ['Kestrune', inCart],
    ['Hestimor', inCart],
  ])('%s refuses a step up at the limit', async (title, message) => {
    // The pressed line holds 4 pieces, but 4 and 6 make 10: the limit counts the pieces of the
    // whole cart.
    const lines = open(title, [line(1, 4), line(2, 6)]);
    await lines.changeQuantity({ product_id: 1 }, 'up', ruleFor(listingQuantities, title));
    expect([stored()[0].quantity, alerts]).toEqual([4, [message]]);
    // The page scrolls some time after the change has resolved, so the call is waited for.
    await vi.waitFor(() => expect(window.scrollTo).toHaveBeenCalled());
  });

  // The number is what another line holds already. Zorvik adds at 9 although the minimum of 3
  // would make 12, because its rule does not ask that the minimum fit; Harrowind's does, so it
  // refuses at 8. Elstoven refuses at 10 as well: its freedom from the limit holds for steps and
  // typed quantities, not for an add.
  it.each<[ShopTitle, CardKind | undefined, number, 'added' | 'refused' | 'refused at the top']>([
    ['Zorvik', undefined, 9, 'added'],
    ['Zorvik', undefined, 10, 'refused'],
    ['Elstoven', undefined, 10, 'refused'],
    ['Marvolt Cosmetics', undefined, 10, 'refused at the top'],
    ['Salvinth', 'options', 10, 'refused at the top'],
    ['Harrowind', undefined, 7, 'added'],
    ['Harrowind', undefined, 8, 'refused'],
  ])('%s %s: an add to %i pieces is %s', async (title, kind, pieces, outcome) => {
    const lines = open(title, [line(2, pieces)]);
    await lines.add(product, ruleFor(listingQuantities, title, ...(kind ? [kind] : [])));
    expect(stored().length).toBe(outcome === 'added' ? 2 : 1);
    expect(alerts).toEqual(outcome === 'added' ? [] : [plain]);
    // Gives a late scroll the chance to happen. Without this turn of the event loop the plain
    // refusals would pass even if the page did scroll.
    await new Promise((next) => setTimeout(next));
    expect(vi.mocked(window.scrollTo).mock.calls.length > 0).toBe(outcome === 'refused at the top');
  });

  it('is 10 until the setting has arrived', async () => {
    const lines = open('Zorvik', [line(1, 10)]);
    // Has to come after `open`, which stores a limit of its own.
    localStorage.removeItem('max_cart_qty');
    await lines.changeQuantity({ product_id: 1 }, 'up', homeQuantities);
    expect(alerts).toEqual([plain]);
  });
});

describe('what goes into the cart', () => {
  // The last column tells whether the goods go in. Belquist wants a price above zero and accepts
  // one written as text, while Trelmont takes a price of 0 and Umbrel none whatsoever.
  it.each<[ShopTitle, RawPrice['price'], boolean]>([
    ['Belquist', '12.5', true],
    ['Belquist', 0, false],
    ['Belquist', 'on request', false],
    ['Belquist', -50, false],
    ['Belquist', undefined, false],
    ['Trelmont', 0, true],
    ['Umbrel', undefined, true],
  ])('%s, priced %s: %s, as a product and as a variant', async (title, price, goes) => {
    const lines = open(title);
    // Product and variant reach the price test by different ways: `add` hands its record straight
    // on, `addVariant` tests the fetched one before it does so. Different ids keep the two results
    // apart.
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [{ id: 2, pricing: { raw: { price } } }] } });
    await lines.add({ id: 1, pricing: { raw: { price } } }, homeQuantities);
    await lines.addVariant(2, homeQuantities);
    expect(stored().map(({ product_id }) => product_id)).toEqual(goes ? [1, 2] : []);
  });

  it('nothing among packages, which no change of a line touches', async () => {
    // Both presses are tried because they store by different ways: a step goes through re-pricing,
    // a removal writes the remaining lines directly. Neither may alter this line or send the cart
    // to the server.
    const packages = [{ ...line(5, 2), package_quantity: 2, package_total: 180 }];
    const lines = open('Quirrel', packages);
    await lines.add(product, homeQuantities);
    for (const intent of ['up', 'remove'] as const)
      await lines.changeQuantity({ product_id: 5 }, intent, homeQuantities);
    expect([stored(), services.sentTo('CART_KAFKA_UPSERT')]).toEqual([packages, []]);
  });
});

describe('after the end of the browsing session, with a page that was open all the while', () => {
  const fresh: ProductRecord = { id: 31, pricing: { raw: { price: 50 } } };
  // The last column holds the ids left at the end. In the row where the former cart had the
  // product too, the quantity tells the outcomes apart: 1 is a new line, 10 would be the old one
  // kept.
  it.each<[string, (lines: CartLines) => Promise<unknown>, number[]]>([
    ['a product is the first of a new cart', (lines) => lines.add(fresh, homeQuantities), [31]],
    ['so is a variant', (lines) => lines.addVariant(31, homeQuantities), [31]],
    ['so is what is bought now', (lines) => lines.ensure(fresh, homeQuantities), [31]],
    ['so it is when the former cart had it too', (lines) => lines.ensure({ ...fresh, id: 1 }, homeQuantities), [1]],
    ['a line of the former cart is gone', (lines) => lines.changeQuantity({ product_id: 1 }, 'up', homeQuantities), []],
  ])('%s', async (_, change, left) => {
    // it is full, too
    const lines = open('Wendalis', [{ product_id: 1, quantity: 10, cost: 8 }]);
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [fresh] } });
    localStorage.setItem('UserId', '42');
    // Moved into the past after the services exist, so the session ends under a page that is
    // already running. The old cart is full, so an add that still counted its pieces would be
    // refused.
    localStorage.setItem('session_expiry', String(Date.now() - 1));
    await change(lines);
    // The next look at the session must not clear away the line that has just begun the new cart.
    TestBed.inject(AppService).trackSession();
    expect(stored().map(({ product_id, quantity }) => [product_id, quantity])).toEqual(left.map((id) => [id, 1]));
  });
});

describe('a typed quantity', () => {
  // Shop, case, what stands in the field, stored quantity of the line, messages. `typing` and
  // `settled` with the same number differ on purpose: 2 is left unstored while the customer types
  // and removes the line once the field is left.
  const typed: [ShopTitle, string, QuantityIntent, number | undefined, string[]][] = [
    ['Salvinth', 'fits', { typing: 6 }, 6, []],
    ['Salvinth', 'passes the limit', { typing: 50 }, 6, [inCart]],
    ['Salvinth', 'may become larger, and is not stored until it has', { typing: 2 }, 4, []],
    ['Salvinth', 'is lower, but enough', { typing: 3 }, 3, []],
    ['Salvinth', 'is emptied to type anew', { typing: 0 }, 4, []],
    ['Salvinth', 'stays below the minimum', { settled: 2 }, undefined, []],
    ['Salvinth', 'stays empty', { settled: 0 }, undefined, []],
    ['Elstoven', 'knows no limit', { settled: 500 }, 500, []],
    [
      'Elstoven',
      'stays below the minimum',
      { settled: 2 },
      undefined,
      ['Minimum Order Quantity for this product is 3'],
    ],
  ];

  it.each(typed)('%s: %s', async (title, _case, intent, quantity, messages) => {
    // The cart holds 8 pieces, 4 of them on the typed line, so its room is 10 - 8 + 4 = 6, and a
    // typed 50 is cut to that. The lowest quantity stored while typing is the smaller of the
    // minimum and what the line holds, min(3, 4) = 3: a 3 is stored, a 2 is not.
    const lines = open(title, [line(1, 4, { minimumorderquantity: 3 }), line(2, 4)]);
    await lines.changeQuantity({ product_id: 1 }, intent, ruleFor(listingQuantities, title));
    expect([stored().find(({ product_id }) => product_id === 1)?.quantity, alerts]).toEqual([quantity, messages]);
  });

  it('may grow on a line that stands below its minimum', async () => {
    // The bar is min(50, 1) = 1 here, so 7 is stored although it is far below 50. Measured by the
    // minimum alone, such a line could not grow until 50 had been typed.
    const lines = open('Elstoven', [line(1, 1, { minimumorderquantity: 50 })]);
    await lines.changeQuantity({ product_id: 1 }, { typing: 7 }, ruleFor(listingQuantities, 'Elstoven'));
    expect(stored()[0].quantity).toBe(7);
  });

  // Room is what the limit leaves beside the other lines. In the first row it is 10 - 11 + 1 = 0,
  // in the others 10 - 12 + 5 = 3 against a minimum of 5. Cutting to the room would leave an
  // impossible quantity, so the line goes, and it does so during typing too.
  it.each<[string, CartItem[], QuantityIntent]>([
    ['others fill the cart', [line(1, 1), line(2, 10)], { typing: 2 }],
    ['less than its minimum is left', [line(1, 5, { minimumorderquantity: 5 }), line(2, 7)], { typing: 9 }],
    ['less than its minimum is left', [line(1, 5, { minimumorderquantity: 5 }), line(2, 7)], { settled: 9 }],
  ])('over the limit takes the line along when %s', async (_case, cart, intent) => {
    const lines = open('Salvinth', cart);
    await lines.changeQuantity({ product_id: 1 }, intent, ruleFor(listingQuantities, 'Salvinth'));
    expect([stored().length, alerts]).toEqual([1, [inCart]]);
  });
});

describe('re-pricing', () => {
  const salvinth = ruleFor(listingQuantities, 'Salvinth');
  // Fits three pieces at 20: 60 less 6 is 54, or 18 a piece.
  const discount = {
    success: 1,
    status_code: 200,
    result: {
      data: {
        discount_applied_to_product_value: 54,
        per_quantity_amount: 18,
        discount_amount: 6,
        fixed_amount: 0,
        discount_percentage: 10,
      },
    },
  };

  it('puts the promotion onto the changed line, and its plain price until then', async () => {
    const lines = open('Salvinth', [line(1, 2), line(2, 1)]);
    services.answer('QUANTITY_PROMOTION', discount);
    const change = await lines.changeQuantity({ product_id: 1 }, 'up', salvinth);
    // Looked at before `priced` is awaited, when the line already has its new quantity but no
    // promotion: 3 x 20 = 60.
    expect(stored()[0]).toMatchObject({
      fixed_amount: 0,
      discount_percentage: 0,
      product: { discount_value: 60, per_quantity_amount: 20, discount_amount: 0 },
    });
    await change?.priced;
    // An exact comparison, so a field sent in addition fails it. Customer 0 stands for nobody
    // being signed in.
    expect(services.sentTo('QUANTITY_PROMOTION')[0].extras?.find).toEqual({
      customer_id: 0,
      product_id: 1,
      product_cost: 20,
      quantity: 3,
    });
    // The reply's own `fixed_amount` is 0; the 6 on the line is its `discount_amount`. The
    // subtotal stays at the plain 60, and the reduced 54 is kept with the product.
    expect(stored()[0]).toMatchObject({
      sub_total: 60,
      fixed_amount: 6,
      discount_percentage: 10,
      product: { discount_value: 54, per_quantity_amount: 18, discount_amount: 6 },
    });
    // Has not even gained a subtotal, so re-pricing one line does not rewrite its neighbours.
    expect(stored()[1]).toEqual(line(2, 1));
  });

  it('ends with the quantity that it was for, also on a page that asks for none', async () => {
    const lines = open('Kestrune', [line(1, 2)]);
    services.answer('QUANTITY_PROMOTION', discount);
    await priced(lines.changeQuantity({ product_id: 1 }, 'up', ruleFor(listingQuantities, 'Kestrune')));
    expect(stored()[0]).toMatchObject({ product: { discount_value: 54, discount_amount: 6 } });
    // The discount now on the line was granted for 3 pieces. The fourth has to take it off even
    // though no new one is asked for here, which leaves 4 x 20 = 80.
    await lines.changeQuantity({ product_id: 1 }, 'up', homeQuantities);
    expect(stored()[0]).toMatchObject({ quantity: 4, product: { discount_value: 80, discount_amount: 0 } });
  });

  // the fields that the checkout deducts
  const byQuantity = (line: CartItem) => line.product?.['discount_amount'];
  const structured = (line: CartItem) => line.discount_amount;

  it.each<[ShopTitle, (line: CartItem) => unknown]>([
    ['Salvinth', byQuantity],
    ['Pelvandy', byQuantity],
    ['Dunmerrow', structured],
    ['Harrowind', structured],
    ['Yarrowin', structured],
  ])('%s has the promotion of the new quantity after every change, on every page', async (title, deducted) => {
    const pages: Record<string, QuantityRule> = {
      home: homeQuantities,
      bag: bagQuantities,
      related: relatedQuantities(title),
      review: checkoutQuantities(title, 560001),
    };
    for (const kind of ['narrow', 'options', 'buy now', 'children'] as const) {
      pages[`listing ${kind}`] = ruleFor(listingQuantities, title, kind);
      pages[`cart ${kind}`] = ruleFor(cartPageQuantities, title, kind);
      pages[`product ${kind}`] = ruleFor(productQuantities, title, kind);
    }
    const lines = open(title);
    // The discount is twice the quantity asked about, so the stored amount reveals which quantity
    // a promotion was meant for. It is given both at the top and in a summary, since the shops
    // read different places.
    const reply = ({ extras }: { extras?: { find?: Record<string, unknown> } }) => {
      const discount_amount = 2 * Number(extras?.find?.['quantity']);
      return {
        success: 1,
        status_code: 200,
        result: { data: { discount_amount, discount_summary: [{ discount_amount }] } },
      };
    };
    services.answer('QUANTITY_PROMOTION', reply);
    services.answer('STRUCTURED_PROMOTION', reply);
    // Steps of 1 and no minimum make the rules of the pages agree on the quantities, so one
    // expected list serves them all.
    const raw = { price: 20, cost: 20, incrementvalue: 1, decrementvalue: 1 };
    for (const [page, rule] of Object.entries(pages)) {
      // Every page begins with an empty cart, or the add would meet the line of the page before.
      localStorage.setItem('cart', '[]');
      await priced(lines.add({ id: 1, pricing: { raw } }, rule));
      const found = [deducted(stored()[0])];
      for (const intent of ['up', 'up', 'down', { typing: 5 }] as const) {
        await priced(lines.changeQuantity({ product_id: 1 }, intent, rule));
        found.push(deducted(stored()[0]));
      }
      // The quantities are 1, 2, 3, 2 and 5, doubled by the reply. A stale promotion shows as a
      // repeated number, and the page's name is printed with the failure.
      expect(found, page).toEqual([2, 4, 6, 4, 10]);
    }
  });

  // Three pieces at 20 cost 60. Taken at its word, a discount of -6 would raise that to 66, so the
  // line has to keep its plain amounts instead.
  it.each<[ShopTitle, object, object]>([
    [
      'Salvinth',
      { discount_amount: -6, discount_applied_to_product_value: 66, per_quantity_amount: 22 },
      { product: { discount_value: 60, per_quantity_amount: 20, discount_amount: 0, fixed_amount: 0 } },
    ],
    [
      'Pelvandy',
      { fixed_amount: -6, discount_applied_to_product_value: 66 },
      { fixed_amount: 0, product: { discount_value: 60, fixed_amount: 0 } },
    ],
    [
      'Yarrowin',
      { discount_summary: [{ product_id: 1, discount_amount: -6, after_dicount_price: 66, per_quantity_amount: 22 }] },
      { discount_amount: 0, after_dicount_price: 60, per_quantity_amount: 20 },
    ],
  ])('counts a negative promotion of %s as none', async (title, data, plainly) => {
    const lines = open(title, [line(1, 2)]);
    const reply = { success: 1, status_code: 200, result: { data } };
    // The shops ask different services, for one line and for the whole cart alike, so the same
    // reply is laid ready at all three.
    for (const service of ['QUANTITY_PROMOTION', 'STRUCTURED_PROMOTION', 'STRUCTURED_GROUP_PROMOTION'] as const)
      services.answer(service, reply);
    await priced(lines.changeQuantity({ product_id: 1 }, 'up', bagQuantities));
    expect(stored()[0]).toMatchObject(plainly);
    // The whole cart is priced by another request than a single line, and the negative amount must
    // be refused there as well.
    await TestBed.inject(RepricingService).repriceAll();
    expect(stored()[0]).toMatchObject(plainly);
  });

  it.each<[string, (lines: CartLines, rule: QuantityRule) => Promise<unknown>]>([
    ['the quantity has changed again', (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'up', rule)],
    ['the line has gone', (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'remove', rule)],
    ['another customer has come', () => Promise.resolve(TestBed.inject(LocalService).set('UserId', '43'))],
  ])('drops a reply when %s', async (_case, meanwhile) => {
    const lines = open('Salvinth', [line(1, 2)]);
    TestBed.inject(LocalService).set('UserId', '42');
    // Keeps the resolvers, so that the test decides when a reply arrives. The first belongs to the
    // change under test; a second step adds another, which stays unanswered.
    const held: ((reply: object) => void)[] = [];
    services.answer('QUANTITY_PROMOTION', () => new Promise((resolve) => held.push(resolve)));
    const change = await lines.changeQuantity({ product_id: 1 }, 'up', salvinth);
    await meanwhile(lines, salvinth);
    // Taken after the interruption, so a difference at the end can come from the late reply alone.
    // A dropped reply resolves `priced` with nothing.
    const before = stored();
    held[0](discount);
    expect(await change?.priced).toBeUndefined();
    expect(stored()).toEqual(before);
  });

  it('leaves the plain price after a failure, and after an answer that is none', async () => {
    // Begins with a discount from earlier, which the first step has to take off before any reply
    // arrives.
    const lines = open('Harrowind', [{ ...line(1, 2), discount_amount: 5, after_dicount_price: 35 }]);
    // The first answer reports success and carries a discount of 9, but its status code is not
    // 200, so it counts as none. The second fails outright; `priced` must still resolve, or the
    // await below would throw.
    for (const answer of [
      { success: 1, status_code: 202, result: { data: { discount_summary: [{ discount_amount: 9 }] } } },
      () => Promise.reject(new Error('gone')),
    ]) {
      services.answer('STRUCTURED_PROMOTION', answer);
      const change = await lines.changeQuantity({ product_id: 1 }, 'up', ruleFor(listingQuantities, 'Harrowind'));
      await change?.priced;
    }
    // Two steps from 2 make 4, and 4 x 20 = 80 with nothing deducted. No message is shown: the
    // customer merely keeps the plain price.
    expect(stored()[0]).toMatchObject({ quantity: 4, discount_amount: 0, after_dicount_price: 80 });
    expect(alerts).toEqual([]);
  });
});

describe('re-pricing the whole cart', () => {
  const summary = (...discount_summary: object[]) => ({
    success: 1,
    status_code: 200,
    result: { data: { discount_summary } },
  });

  it('writes each entry onto its line, unless that has changed since', async () => {
    const lines = open('Yarrowin', [line(1, 2), line(2, 3), line(3, 1)]);
    localStorage.setItem('UserId', '42');
    localStorage.setItem('cartPricedFor', '42');
    services.answer('GET_CUSTOMER', { success: 1, result: { data: [{ customer_type: 'business customer' }] } });
    // Filled in when the request is made. Calling it earlier would reach the empty function and
    // leave the request unanswered.
    let reply: (reply: object) => void = () => undefined;
    services.answer('STRUCTURED_GROUP_PROMOTION', () => new Promise((resolve) => (reply = resolve)));
    const notices: unknown[] = [];
    TestBed.inject(OrderSummaryInitialService).currentData.subscribe((notice) => notice && notices.push(notice));
    const priced = TestBed.inject(RepricingService).repriceAll({ notice: 'groupPromoCharges' });
    // The request has to leave with 3 pieces of product 2 before the next step makes them 4.
    await replies();
    await lines.changeQuantity({ product_id: 2 }, 'up', homeQuantities);
    // Has no entry for product 3. The 9 for product 2 was worked out for a quantity that no longer
    // holds, so just the first line may take its entry.
    reply(
      summary(
        { product_id: 1, discount_amount: 4, after_dicount_price: 36, per_quantity_amount: 18 },
        { product_id: 2, discount_amount: 9 },
      ),
    );
    await priced;
    // The empty objects match anything: they fix the number of products sent, while the first one
    // is checked in full.
    expect(services.sentTo('STRUCTURED_GROUP_PROMOTION')[0].extras?.find).toMatchObject({
      customer_id: 42,
      customer_type: 'business customer',
      products: [{ product_id: 1, product_cost: 20, quantity: 2 }, {}, {}],
    });
    expect(stored()[0]).toMatchObject({ discount_amount: 4, after_dicount_price: 36, per_quantity_amount: 18 });
    // A line that was not written may lack the field, which counts as no discount.
    expect(
      stored()
        .slice(1)
        .map(({ discount_amount }) => discount_amount ?? 0),
    ).toEqual([0, 0]);
    expect(notices).toEqual([{ name: 'groupPromoCharges' }]);
  });

  it('brings the promotion for everybody back where a customer signs out', async () => {
    const lines = open('Salvinth', [line(1, 2)]);
    const storage = TestBed.inject(LocalService);
    storage.set('UserId', '42');
    // Two amounts tell the customers apart: 9 for someone signed in, 6 for everybody.
    services.answer('QUANTITY_PROMOTION', ({ extras }) => {
      const discount_amount = extras?.find?.['customer_id'] ? 9 : 6;
      return { success: 1, status_code: 200, result: { data: { discount_amount } } };
    });
    await priced(lines.changeQuantity({ product_id: 1 }, 'up', ruleFor(listingQuantities, 'Salvinth')));
    expect(stored()[0].product?.['discount_amount']).toBe(9);
    storage.remove('UserId');
    // Runs the effects that follow the sign-out; the request they cause is answered in the step
    // after.
    TestBed.tick();
    await replies();
    expect(stored()[0].product?.['discount_amount']).toBe(6);
  });

  // The wording of a row steers it: with 'after' the reply is awaited before the customer changes,
  // otherwise it is still under way.
  it.each([
    ['a sign-out before', undefined],
    ['a sign-out after', undefined],
    ['another customer before', '43'],
    ['another customer after', '43'],
  ])("ends a customer's prices with %s their reply", async (when, next) => {
    open('Yarrowin', [line(1, 2)]);
    const storage = TestBed.inject(LocalService);
    storage.set('UserId', '42');
    // Grants the discount to customer 42 alone, so a trace of it at the end can only be that
    // customer's.
    services.answer('STRUCTURED_GROUP_PROMOTION', ({ extras }) =>
      extras?.find?.['customer_id'] === 42
        ? summary({ product_id: 1, discount_amount: 4, after_dicount_price: 36 })
        : {},
    );
    const priced = TestBed.inject(RepricingService).repriceAll();
    if (when.endsWith('after')) await priced;
    if (next) storage.set('UserId', next);
    else storage.remove('UserId');
    await priced;
    TestBed.tick();
    await replies();
    // Missing fields and plain ones are both right: no discount, and 2 x 20 = 40 to pay.
    expect([stored()[0].discount_amount ?? 0, stored()[0].after_dicount_price ?? 40]).toEqual([0, 40]);
  });

  it('tells weights for a delivery, and asks nothing for an empty cart', async () => {
    open('Dunmerrow', [{ ...line(1, 2), product: { id: 1, shipping: { weight_to_consider: '0.5' } } }]);
    const repricing = TestBed.inject(RepricingService);
    await repricing.repriceAll({ delivery: { pincode: 560001 } });
    // The weight is stored as text for one piece and sent as a number for the line: '0.5' x 2 = 1.
    expect(services.sentTo('STRUCTURED_GROUP_PROMOTION')[0].extras?.find).toEqual({
      pincode: 560001,
      weight_to_consider: true,
      products: [{ product_id: 1, product_cost: 20, quantity: 2, weight: 1 }],
    });
    localStorage.setItem('cart', '[]');
    await repricing.repriceAll({ delivery: {} });
    // Still the one request from before, so the empty cart has sent none.
    expect(services.sentTo('STRUCTURED_GROUP_PROMOTION')).toHaveLength(1);
  });

  it('is not undone by the late price of a single line', async () => {
    const lines = open('Dunmerrow', [line(1, 2)]);
    let late: (reply: object) => void = () => undefined;
    services.answer('STRUCTURED_PROMOTION', () => new Promise((resolve) => (late = resolve)));
    services.answer('STRUCTURED_GROUP_PROMOTION', summary({ product_id: 1, discount_amount: 5 }));
    // The step's own request stays open while the whole cart is priced for another postcode.
    // Quantity and cost of the line are the same before and after, so they cannot expose the late
    // 9 as stale.
    const change = await lines.changeQuantity({ product_id: 1 }, 'up', checkoutQuantities('Dunmerrow', 560001));
    await TestBed.inject(RepricingService).repriceAll({ delivery: { pincode: 600004 } });
    late(summary({ product_id: 1, discount_amount: 9 }));
    expect(await change?.priced).toBeUndefined();
    expect(stored()[0].discount_amount).toBe(5);
  });

  it('stays owed when only a late reply is left of it, as after a sign-out and back in', async () => {
    const lines = open('Harrowind', [line(1, 2)]);
    const storage = TestBed.inject(LocalService);
    const arriving: ((reply: object) => void)[] = [];
    services.answer('STRUCTURED_PROMOTION', () => new Promise((resolve) => arriving.push(resolve)));
    // Re-pricing the whole cart fails throughout, so after a change of customer nothing restores
    // the discount and the line remains owed.
    services.fail('STRUCTURED_GROUP_PROMOTION');
    const discount = summary({ product_id: 1, discount_amount: 9, after_dicount_price: 51 });
    // Leads from 2 over 3 and 2 to 3 again and leaves three requests open. The first and the third
    // ask the same question, at the same quantity and for the same customer.
    for (const intent of ['up', 'down', 'up'] as const)
      await lines.changeQuantity({ product_id: 1 }, intent, { steps: 'ones' });
    await replies();
    arriving[2](discount);
    const discounted = () => [stored()[0].discount_amount, localStorage.getItem('promotionsOwed')];
    // Waited for because replies are gathered before the cart is stored. The answer to the newest
    // request settles the line: 60 - 9 = 51, and nothing is owed.
    await vi.waitFor(() => expect(discounted()).toEqual([9, '[]']));
    // Customer 42 comes and goes, which ends the discount given to nobody in particular and leaves
    // the shop signed out as before.
    for (const customer of ['42', '']) {
      storage.set('UserId', customer);
      TestBed.tick();
      await replies();
    }
    // The oldest reply fits again by product, quantity, cost and customer. It must still be
    // dropped, because it was asked for before those changes; product 1 stays owed until a new
    // request is answered.
    arriving[0](discount);
    await replies();
    expect(discounted()).toEqual([0, '[1]']);
  });

  it('stores the cart once for all replies that come together, and does not wait long for a late one', async () => {
    open(
      'Salvinth',
      [1, 2, 3, 4].map((id) => line(id, 1)),
    );
    let late: (reply: object) => void = () => undefined;
    // Four fates: 1 and 2 are answered at once, 3 fails and 4 hangs until the test releases it.
    services.answer('QUANTITY_PROMOTION', ({ extras }) => {
      const id = extras?.find?.['product_id'];
      const reply = { success: 1, status_code: 200, result: { data: { discount_amount: 5 } } };
      if (id === 3) return Promise.reject(new Error('gone'));
      return id === 4 ? new Promise((resolve) => (late = resolve)) : reply;
    });
    // Counts what the services store. The test's own writes go straight to localStorage and are
    // not seen here.
    const stores = vi.spyOn(TestBed.inject(LocalService), 'set');
    const written = () => stores.mock.calls.filter(([key]) => key === 'cart').length;
    const discounts = () => stored().map(({ product }) => product?.['discount_amount'] ?? 0);
    localStorage.setItem('promotionsOwed', '[1,2,3,4]');
    TestBed.inject(RepricingService).askOwed();
    await replies();
    // Two replies have arrived by now, yet nothing is written: they are gathered for one store of
    // the cart.
    expect(written()).toBe(0);
    await vi.waitFor(() => expect(discounts()).toEqual([5, 5, 0, 0]));
    // One write holds both discounts. The failed line and the hanging one stay owed, so they can
    // be asked for again.
    expect([written(), localStorage.getItem('promotionsOwed')]).toEqual([1, '[3,4]']);
    late({ success: 1, status_code: 200, result: { data: { discount_amount: 7 } } });
    await replies();
    expect([discounts(), localStorage.getItem('promotionsOwed')]).toEqual([[5, 5, 0, 7], '[3]']);
  });

  it('drops the prices of a former postcode', async () => {
    open('Dunmerrow', [line(1, 2)]);
    const repricing = TestBed.inject(RepricingService);
    services.answer('STRUCTURED_GROUP_PROMOTION', ({ extras }) => {
      const discount_summary = extras?.find?.['pincode'] === 1 ? [{ product_id: 1, discount_amount: 5 }] : [];
      return { success: 1, status_code: 200, result: { data: { discount_summary } } };
    });
    // Both requests are under way together, and the postcode asked last has no discount. The 5
    // belongs to the first and must not outlive it.
    await Promise.all([1, 2].map((pincode) => repricing.repriceAll({ delivery: { pincode } })));
    // Searches the whole stored text, so the field may turn up neither on the line nor in its
    // product.
    expect(localStorage.getItem('cart')).not.toContain('discount_amount');
  });
});

describe('variants', () => {
  it('come into the cart as records of their own, at their sale price', async () => {
    const lines = open('Dunmerrow');
    const record = {
      id: 31,
      name: 'Dark 500 g',
      shipping: { weight_to_consider: 0.5 },
      pricing: { raw: { price: 50, sale_price: 40, minimumorderquantity: 2 } },
    };
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [record] } });
    // The line starts at its minimum of 2 and at the sale price: 2 x 40 = 80.
    await lines.addVariant(31, ruleFor(listingQuantities, 'Dunmerrow', 'options'));
    expect(stored()[0]).toMatchObject({
      product_id: 31,
      quantity: 2,
      cost: 40,
      sub_total: 80,
      discount_amount: 0,
      after_dicount_price: 80,
    });
    await replies();
    // Two pieces of 0.5 weigh 1. The price sent is the sale price that the line was stored with.
    expect(services.sentTo('STRUCTURED_PROMOTION')[0].extras?.find).toEqual({
      product_id: 31,
      product_cost: 40,
      quantity: 2,
      customer_id: 0,
      weight: 1,
      weight_to_consider: true,
    });
  });

  it('go into the cart that another tab has begun anew during the wait, but not into that of the next customer', async () => {
    for (const [customer, added] of [
      ['42', 1],
      ['43', 0],
    ] as const) {
      const lines = open('Wendalis');
      localStorage.setItem('UserId', '42');
      // Runs while `addVariant` waits for the record: the session ends, and then a customer is
      // there again. With the same id the variant goes in; with another one the answer belongs to
      // somebody who has left.
      services.answer('PRODUCT_DETAILS', () => {
        TestBed.inject(AppService).removeSession();
        localStorage.setItem('UserId', customer);
        return { success: 1, result: { data: [{ id: 31, pricing: { raw: { price: 50 } } }] } };
      });
      await lines.addVariant(31, homeQuantities);
      expect(stored()).toHaveLength(added);
      // Gives the second round services of its own instead of those that know the first customer.
      TestBed.resetTestingModule();
    }
  });

  // The stock text is compared as it is written: 'out of stock' in small letters does not keep the
  // goods out at Salvinth.
  it.each<[ShopTitle, string, string[], outlet?: string]>([
    ['Salvinth', 'Out of Stock', ['Pack of 50 is out of stock.']],
    ['Salvinth', 'Available', []],
    ['Salvinth', 'out of stock', []],
    ['Pelvandy', 'Out of Stock', ['Pack of 50 is out of stock.']],
    // its cart is an enquiry
    ['Umbrel', 'Out of Stock', []],
    // the cards of their listings sell whatever the stock
    ['Vospery', 'Out of Stock', []],
    ['Yestrum', 'Out of Stock', []],
    // its outlets have stocks of their own, which a record that is fetched by its id does not tell
    ['Vindrakol', 'Out of Stock', [], '5'],
  ])('stay out of the cart when they have sold out: %s, %s', async (...row) => {
    const [title, stock_status, told, outlet = ''] = row;
    const lines = open(title);
    // With an outlet above 1 in effect the stock of the record is not consulted, so the Vindrakol
    // row goes in although it says that the goods are gone.
    TestBed.inject(LocalService).set('vindrakolOutletId', outlet);
    const record = { id: 31, name: 'Pack of 50', stock_status, pricing: { raw: { price: 50 } } };
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [record] } });
    // Signed in and approved, so that where approval is asked for it does not stop the add and the
    // stock alone decides.
    localStorage.setItem('UserId', '9');
    services.answer('GET_CUSTOMER', { success: 1, result: { data: [{ status: 'Approved' }] } });
    await lines.addVariant(31, ruleFor(listingQuantities, title, 'options'));
    // A message goes with a refusal, so the expected number of lines follows from whether one is
    // told.
    expect([stored().length, alerts]).toEqual([told.length ? 0 : 1, told]);
  });

  // At Palvestro a sale price above the price is passed over. Vospery stores 70, from which the
  // discount of 20 leaves 50.
  it.each([
    ['Yestrum', { price: 50, sale_price: 40 }, 40],
    ['Palvestro', { price: 50, sale_price: 70 }, 50],
    // the checkout deducts the discount
    ['Vospery', { price: 50, sale_price: 70, discount_amount: 20 }, 70],
  ] as const)('cost what the cards of the shop tell: %s, %o', async (title, raw, cost) => {
    const lines = open(title);
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [{ id: 31, pricing: { raw } }] } });
    await lines.addVariant(31, ruleFor(listingQuantities, title));
    // the cart service reads the product's record too
    expect(stored()[0]).toMatchObject({ cost, product: { pricing: { raw: { price: cost } } } });
  });
});

describe('a line from another day, pressed beside a price', () => {
  const raw = (price: number): RawPrice => ({ price, msrp: 1000 });
  const at = (price: number): ProductRecord => ({ id: 1, pricing: { raw: raw(price) } });
  const pieces = (quantity: number) => ({ quantity, uploaded_images: [] });
  // Three pieces at 20 with an old discount. A press beside another price has to take that
  // discount off.
  const held = () => [{ ...line(1, 3, { ...raw(20), minimumorderquantity: 2 }), discount_amount: 6 }, line(2, 1)];

  // The price beside the control, the press, then quantity and cost afterwards. A lower price is
  // taken at once. A higher one is taken when pieces are bought, but not when the quantity falls
  // or stays: 3 to 2 beside 25 keeps 20, and so do new pictures for the same 3. A price of 0
  // beside the control changes nothing.
  it.each<[string, price: number, (lines: CartLines, rule: QuantityRule) => Promise<unknown>, [number, number]]>([
    ['plus', 15, (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'up', rule), [4, 15]],
    ['plus', 25, (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'up', rule), [4, 25]],
    ['minus', 15, (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'down', rule), [2, 15]],
    ['minus, which buys nothing', 25, (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'down', rule), [2, 20]],
    ['a typed quantity', 25, (lines, rule) => lines.changeQuantity({ product_id: 1 }, { typing: 5 }, rule), [5, 25]],
    ['plus on enquiry', 0, (lines, rule) => lines.changeQuantity({ product_id: 1 }, 'up', rule), [4, 20]],
    ['add', 15, (lines) => lines.add(at(15), homeQuantities), [3, 15]],
    ['buy now', 25, (lines) => lines.ensure(at(25), homeQuantities), [3, 25]],
    ['buy now of a variant', 15, (lines, rule) => lines.ensure(1, rule), [3, 15]],
    ['a piece more with its pictures', 25, (lines) => lines.replace(at(25), pieces(4), homeQuantities), [4, 25]],
    ['other pictures, which buy nothing', 25, (lines) => lines.replace(at(25), pieces(3), homeQuantities), [3, 20]],
  ])('%s, at %i', async (_press, price, press, [quantity, cost]) => {
    const lines = open('Kestrune', held());
    // The presses that hand over a product leave this rule unused and take the price from that
    // product; a variant named by its id has no other source than `beside`.
    await press(lines, { ...homeQuantities, beside: { pricing: { raw: raw(price) } } });
    // The product is compared on its own, since its raw prices change just where the cost does.
    const { product, ...rest } = stored()[0];
    expect(rest).toMatchObject({ quantity, cost, sub_total: quantity * cost });
    // the limits of the goods stay, and so do the other lines
    if (cost !== 20) expect(product?.pricing?.raw).toEqual({ ...raw(price), minimumorderquantity: 2 });
    expect(stored()[1]).toEqual(line(2, 1));
  });

  it("takes today's discount at Vospery, whose cart holds the price before it", async () => {
    const lines = open('Vospery', [{ ...line(1, 1, { price: 900 }), cost: 900 }]);
    // 900 less 400 is 500. The cost is the same as before, so the discount is the one thing that
    // is new and must reach the line all the same.
    const beside = { pricing: { raw: { price: 500, full_price: 900, discount_amount: 400 } } };
    await lines.changeQuantity({ product_id: 1 }, 'up', { ...homeQuantities, beside });
    expect(stored()[0]).toMatchObject({
      cost: 900,
      product: { pricing: { raw: { price: 900, discount_amount: 400 } } },
    });
  });

  it('drops the promotion that was asked for at the former price', async () => {
    const lines = open('Salvinth', [line(1, 2)]);
    const arriving: ((reply: object) => void)[] = [];
    services.answer('QUANTITY_PROMOTION', () => new Promise((resolve) => arriving.push(resolve)));
    // Asks for a promotion at 20 a piece; the next call asks again at 15.
    await lines.ensure(1, homeQuantities);
    await lines.ensure(1, { ...homeQuantities, beside: { pricing: { raw: { price: 15 } } } });
    const data = { discount_applied_to_product_value: 36, discount_amount: 4 };
    // 36 is 2 x 20 less 4, so it belongs to the old price. The quantity is 2 in both requests, so
    // the cost has to tell them apart; what stays is 2 x 15 = 30.
    arriving[0]({ success: 1, status_code: 200, result: { data } });
    await replies();
    expect(stored()[0]).toMatchObject({ cost: 15, product: { discount_value: 30, discount_amount: 0 } });
  });
});

it('changes nothing for a customer whose approval is refused', async () => {
  const lines = open('Vindrakol', [line(1, 2)]);
  const rule = ruleFor(listingQuantities, 'Vindrakol');
  // Approval is asked before the cart is looked at, so a refusal leaves the line as it was and
  // leads to the login page.
  await lines.changeQuantity({ product_id: 1 }, 'up', rule);
  expect([stored()[0].quantity, TestBed.inject(Router).url]).toEqual([2, '/login-new']);
});
