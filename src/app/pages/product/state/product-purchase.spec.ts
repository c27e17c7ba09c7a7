/*
 * Opens the product page of one shop at a time, presses its buttons and reads the outcome from the
 * stored cart, the alerts, the URL and the promotion requests sent. Each test begins with `open`,
 * which sets up the fake services, the cart and the list of alerts; an answer replaced later in a
 * test is meant for the requests that follow. The controllers are the real ones, provided by an
 * empty component. Shops differ in starting quantity, cost, limit and promotion service, and the
 * tables pin those differences row by row.
 */
import { Component, Injector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { CartLines, QuantityIntent } from '../../../cart/cart-lines.service';
import { bagQuantities } from '../../../cart/quantities/bag-quantities';
import { AlertService } from '../../../core/messages/alert.service';
import { ProductDetailsService } from '../../../core/messages/event-buses';
import { CartItem, ProductRecord, RawPrice } from '../../../core/records/records';
import { unknownReason } from '../../../core/requests/failure.service';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../../core/testing/shop-under-test';
import { ProductChoice } from './product-choice';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';
import { ProductPromotion } from './product-promotion';
import { ProductPurchase } from './product-purchase';

const controllers = [ProductDetailsPage, ProductFacts, ProductChoice, ProductPurchase, ProductPromotion];

@Component({ template: '', providers: controllers })
class PageComponent {}

/**
 * The two wordings are not interchangeable: a refused new line gives this one, while a changed
 * line gives one or the other by shop and kind of product.
 */
const plain = 'Maximum allowed quantity is 10 only';
const inCart = 'Maximum allowed quantity in the cart is 10 only';
/**
 * The figures all differ, so an expected cost tells which price was used: 20 is the price and 18
 * the sale price. The minimum of 3 shows whether a shop starts a line at the minimum or at 1.
 */
const raw = { price: 20, cost: 15, sale_price: 18, minimumorderquantity: 3 };
/**
 * Only the price differs from the product's, so a cost of 30 can only have come from the option.
 * As the default it is chosen without a press.
 */
const option = { id: 2, option: 'Large', is_default: true, pricing: { raw: { ...raw, price: 30 } } };
const simple: ProductRecord = { id: 1, name: 'Box', product_type: 'Simple', pricing: { raw } };
const variable = {
  ...simple,
  product_type: 'Variable',
  assets: [{ image_source: 'box.svg' }],
  variant: { option_values: [option] },
};
const withChildren = { ...variable, variant: { ...variable.variant, variant_child: true } };
/**
 * The reply is the same for any quantity or cost, so 54 on a line proves that the reply was
 * written, not that it was worked out from the line.
 */
const discount = {
  success: 1,
  status_code: 200,
  result: {
    data: {
      discount_applied_to_product_value: 54,
      discount_percentage: 10,
      discount_summary: [{ after_dicount_price: 54 }],
    },
  },
};

let services: FakeServices;
let alerts: string[];

/**
 * The cost stays 20 whatever prices are passed; `prices` only feeds the nested product, where the
 * minimum and the steps are read.
 */
const line = (product_id: number, quantity: number, prices: RawPrice = raw): CartItem => ({
  product_id,
  quantity,
  cost: 20,
  product: { id: product_id, pricing: { raw: prices } },
});
/**
 * Parses the storage anew at each call, so it sees what was really written and gives undefined
 * once a line is gone.
 */
const stored = (id: number) =>
  (JSON.parse(localStorage.getItem('cart') ?? '[]') as CartItem[]).find(({ product_id }) => product_id === id);
const url = () => TestBed.inject(Router).url;

/** The page of product 1, whose variant is 2, for a signed-in and approved customer. */
async function open(title: ShopTitle, product: ProductRecord, lines: CartItem[] = []) {
  services = openShop(title);
  // The cart has to be stored before the navigation, because the page's constructor already works
  // on the stored cart.
  localStorage.setItem('cart', JSON.stringify(lines));
  for (const key of ['UserId', 'cartPricedFor']) localStorage.setItem(key, '42');
  window.scrollTo = vi.fn();
  // Only a request for id 1 gets the product; any other id gets the bare record of variant 2, with
  // its pricing but no name or pictures.
  services.answer('PRODUCT_DETAILS', ({ extras }) => ({
    success: 1,
    result: { data: [extras?.find['id'] === 1 ? product : { id: 2, pricing: option.pricing }] },
  }));
  services.answer('GET_CUSTOMER', {
    success: 1,
    result: { data: [{ status: 'Approved', customer_type: 'business' }] },
  });
  services.answer('QUANTITY_PROMOTION', discount);
  services.answer('STRUCTURED_PROMOTION', discount);
  alerts = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  const router = TestBed.inject(Router);
  // The test's route comes first because the router takes the first match. The shop's own routes
  // stay behind it, so that the checkout, cart and login URLs can still be reached.
  router.resetConfig([{ path: 'product/:id', component: PageComponent }, ...router.config]);
  const { routeDebugElement } = await RouterTestingHarness.create('/product/1');
  // The controllers are provided by the component, so they are found through its element and not
  // through TestBed. Without an element, the empty injector makes the first `get` throw.
  const injector = routeDebugElement?.injector ?? Injector.NULL;
  // The empty component injects nothing, so these calls create the controllers. They must come
  // before the first wait: ProductPromotion has to be subscribed when the page announces that both
  // records are loaded.
  const page = {
    purchase: injector.get(ProductPurchase),
    choice: injector.get(ProductChoice),
    promotion: injector.get(ProductPromotion),
  };
  // At Salvinth the promotion is asked for only after both records have arrived, so its reply
  // comes a round later than theirs; hence two waits.
  await replies();
  await replies();
  return page;
}

/** Holds the promotion's replies back, until the test hands them in. */
function holdPromotions(): ((reply: object) => void)[] {
  const held: ((reply: object) => void)[] = [];
  // Each request adds its own resolver, so held[0] answers the first request and held[1] the
  // second, in whatever order the test likes.
  services.answer('QUANTITY_PROMOTION', () => new Promise((resolve) => held.push(resolve)));
  return held;
}

/**
 * Grouped by service, not by time: quantity requests come first even if a structured one was sent
 * earlier.
 */
const asked = () => [
  ...services.sentTo('QUANTITY_PROMOTION').map(({ extras }) => ['quantity', extras?.find]),
  ...services.sentTo('STRUCTURED_PROMOTION').map(({ extras }) => ['structured', extras?.find]),
];

/**
 * The keys are also test titles, and the tables expect the checkout for those that begin with
 * "buy", so a new press has to be named accordingly.
 */
const presses = {
  add: (purchase: ProductPurchase) => purchase.addTocart(),
  'add variant': (purchase: ProductPurchase) => purchase.addVariant(2),
  buy: (purchase: ProductPurchase) => purchase.buyNow(),
  'buy variant': (purchase: ProductPurchase) => purchase.buyNow(2),
};
type Press = keyof typeof presses;

// In the first table the last column is the promotion request expected, as service, cost and
// further criteria; a row without it expects none. The costs follow the product: 20 for the simple
// one, 30 for the plain variant and 18, the sale price, for the variant with children.
describe('a new line', () => {
  // prettier-ignore
  it.each<[ShopTitle, Press, ProductRecord, id: number, quantity: number, cost: number, [string, number, object?]?]>([
    ['Zorvik', 'add', simple, 1, 1, 20],
    ['Elstoven', 'add', simple, 1, 3, 20],
    ['Salvinth', 'add', simple, 1, 1, 20, ['quantity', 20, { customer_id: 42 }]],
    ['Salvinth', 'add variant', variable, 2, 3, 30, ['quantity', 30, { customer_id: 42 }]],
    ['Pelvandy', 'buy variant', variable, 2, 3, 30, ['quantity', 30, { customer_id: 42 }]],
    ['Wendalis', 'buy', simple, 1, 1, 20, ['quantity', 20, { customer_id: 42 }]],
    ['Wendalis', 'add variant', withChildren, 2, 1, 18, ['structured', 18, { customer_id: 42 }]],
    ['Wendalis', 'buy variant', withChildren, 2, 1, 18, ['quantity', 18, { customer_id: 42 }]],
    ['Vospery', 'add variant', withChildren, 2, 1, 18],
    ['Yestrum', 'add variant', withChildren, 2, 3, 18],
    ['Dristafel', 'add variant', variable, 2, 1, 30],
    ['Dunmerrow', 'add variant', withChildren, 2, 3, 18, ['structured', 18, { customer_id: 42, weight: 0, weight_to_consider: true }]],
    ['Harrowind', 'add variant', variable, 2, 3, 30, ['structured', 30, { customer_id: 42, customer_type: 'business' }]],
    ['Vindrakol', 'add variant', variable, 2, 3, 30],
    ['SorrelbyStore', 'buy variant', variable, 2, 1, 30],
    ['Yarrowin', 'add', simple, 1, 1, 20, ['structured', 20, { customer_id: 42, customer_type: 'business' }]],
  ])('%s: %s', async (title, press, product, product_id, quantity, cost, promotion = undefined) => {
    const { purchase } = await open(title, product);
    await presses[press](purchase);
    await replies();
    // The subtotal is checked against the row's own figures: Yestrum starts at the minimum of 3
    // with a cost of 18, which makes 54.
    expect(stored(product_id)).toMatchObject({ quantity, cost, sub_total: quantity * cost });
    // The whole list is compared, so a second request, or one to the other service, fails the row
    // as well.
    expect(asked()).toEqual(promotion ? [[promotion[0], { product_id, product_cost: promotion[1], quantity, ...promotion[2] }]] : []);
    expect(url()).toBe(press.startsWith('buy') ? '/checkout-new' : '/product/1');
  });

  it('of a confirmed size is named, pictured, taxed and weighed after its product, and comes once', async () => {
    const shared = { sku: 'BOX', tax_class_id: 4, shipping: { weight: 250 } };
    const { purchase, choice } = await open('Zorvik', { ...variable, ...shared });
    // The variant is flagged as default, yet nothing is added until the customer confirms a size.
    // The third press also gives undefined, because the line is there already.
    expect(await purchase.addTocart()).toBeUndefined();
    choice.onConfirm(option);
    await purchase.addTocart();
    expect(await purchase.addTocart()).toBeUndefined();
    expect(stored(2)).toMatchObject({
      product_name: 'Box - Large',
      image_source: 'box.svg',
      brand: '',
      cost: 30,
      quantity: 1,
      product: shared,
    });
  });

  it.each<[ShopTitle, Press, ProductRecord, pieces: number, added: boolean]>([
    ['Vospery', 'add variant', withChildren, 10, true],
    ['Yestrum', 'add variant', variable, 10, true],
    ['Yestrum', 'add variant', withChildren, 8, false],
    ['Yestrum', 'add variant', { ...withChildren, pricing: { raw: { minimumorderquantity: 2 } } }, 8, true],
    ['Harrowind', 'add', simple, 8, false],
    ['Vindrakol', 'add variant', { ...variable, pricing: { raw: { minimumorderquantity: 1 } } }, 8, false],
    ['Harrowind', 'buy', simple, 10, true],
    ['Marvolt Cosmetics', 'add', simple, 10, false],
    ['Marvolt Cosmetics', 'buy', simple, 10, true],
    ['SorrelbyStore', 'buy', simple, 9, true],
    ['Salvinth', 'buy variant', variable, 10, false],
  ])('%s: %s, case %#, and the limit', async (title, press, product, pieces, added) => {
    // The pieces belong to another product, 9, so they count towards the limit of 10 without being
    // the line itself. At Yestrum 8 and the minimum of 3 make 11 and are refused, while a product
    // minimum of 2 makes exactly 10 and passes. At Vindrakol the product's minimum of 1 does not
    // help: the variant's 3 still counts.
    const { purchase } = await open(title, product, [line(9, pieces)]);
    await presses[press](purchase);
    // A simple product is stored under 1 and a variant under 2, so either one counts as added.
    expect([!!(stored(1) ?? stored(2)), alerts]).toEqual([added, added ? [] : [plain]]);
    expect(url() === '/checkout-new').toBe(added && press.startsWith('buy'));
  });

  it('is missed aloud when its record cannot be fetched', async () => {
    const { purchase } = await open('Vospery', withChildren);
    // Set only after the page has opened, so the failure hits the variant's record that the press
    // asks for and not the page's own two.
    services.fail('PRODUCT_DETAILS', { message: 'Down' });
    await purchase.addVariant(2);
    services.answer('PRODUCT_DETAILS', { success: 1, result: { data: [] } });
    await purchase.addVariant(2);
    // A failure shows its own message, and a successful answer without a record shows the general
    // one; neither leaves a line behind.
    expect([stored(2), alerts]).toEqual([undefined, ['Down', unknownReason]]);
  });

  it('is for customers only at Dunmerrow', async () => {
    const { purchase } = await open('Dunmerrow', withChildren);
    // The page was opened signed in, so this shows that the customer is looked up at the press and
    // not when the page opens.
    localStorage.removeItem('UserId');
    await purchase.addVariant(2);
    await replies();
    expect([stored(2), url()]).toEqual([undefined, '/login-new']);
  });
});

it('the line beside the choice is that of the size, and that of the product only until a size is chosen', async () => {
  const { purchase, choice } = await open('Vindrakol', variable, [line(1, 4)]);
  const shown = () => purchase.lines().map(({ product_id, quantity }) => [product_id, quantity]);
  expect(shown()).toEqual([[1, 4]]);
  choice.onConfirm(option);
  // The line of product 1 is still in the cart, but it no longer belongs to the choice once size 2
  // is confirmed.
  expect(shown()).toEqual([]);
  await purchase.addVariant(2);
  expect(shown()).toEqual([[2, 3]]);
});

// In the first table `to` is the quantity left, and undefined means that the line is removed. With
// a minimum of 3, Elstoven removes a line going down from 3, while Zorvik ignores the minimum and
// goes from 2 to 1. A step of 0 holds the quantity at Dunmerrow and Elstoven, but Vindrakol still
// goes from 9 to 8. Typing 12 at Salvinth is cut to 10 with a message.
describe('a changed line', () => {
  it.each<[ShopTitle, ProductRecord, QuantityIntent, from: number, RawPrice, to: number | undefined, string?]>([
    ['Zorvik', simple, 'down', 2, raw, 1],
    ['Wendalis', withChildren, 'down', 2, raw, undefined],
    ['Harrowind', simple, 'down', 2, raw, undefined],
    ['Yarrowin', simple, 'up', 2, { incrementvalue: 5 }, 3],
    ['Yarrowin', simple, 'up', 10, {}, 10, inCart],
    ['SorrelbyStore', simple, 'up', 10, {}, 10, plain],
    ['Dunmerrow', withChildren, 'down', 7, { decrementvalue: 0 }, 7],
    ['Dunmerrow', withChildren, 'down', 7, {}, 6],
    ['Elstoven', simple, 'up', 50, { incrementvalue: 0 }, 50],
    ['Elstoven', simple, 'down', 3, raw, undefined],
    ['Vindrakol', simple, 'down', 9, { decrementvalue: 0 }, 8],
    ['Dristafel', variable, { typing: 9 }, 2, {}, 9],
    ['Dristafel', variable, { typing: 10 }, 2, {}, 10, plain],
    ['Salvinth', variable, { typing: 12 }, 2, {}, 10, plain],
    ['Salvinth', simple, { typing: 10 }, 2, {}, 10],
    ['Salvinth', simple, { typing: 12 }, 2, {}, 10, inCart],
  ])('%s, case %#', async (title, product, intent, from, prices, to, message = undefined) => {
    const { purchase } = await open(title, product, [line(1, from, prices)]);
    await purchase.change({ product_id: 1 }, intent);
    expect([stored(1)?.quantity, alerts]).toEqual([to, message ? [message] : []]);
  });

  it('loses its discount on a page that asks for none', async () => {
    const { purchase } = await open('Pelvandy', variable);
    // Waits for the price as well as for the line, so that a late reply cannot put the discount
    // back after the change below.
    await (
      await purchase.addVariant(2)
    )?.priced;
    await TestBed.inject(CartLines).changeQuantity({ product_id: 2 }, 'up', bagQuantities);
    // The variant starts at its minimum of 3 and goes up to 4, and 4 times 30 is 120, the full
    // amount without a discount.
    expect(stored(2)).toMatchObject({ discount_percentage: 0, product: { discount_value: 120 } });
  });

  it('takes the units of the personalisation in place of its own, past the limit too', async () => {
    const { purchase } = await open('Yarrowin', simple, [line(9, 10)]);
    // The cart already holds 10 pieces of another product, so an ordinary new line would be over
    // the limit.
    await purchase.savePersonalised({ quantity: 2, uploaded_images: ['a', 'b'] });
    await (
      await purchase.savePersonalised({ quantity: 1, uploaded_images: ['c'] })
    )?.priced;
    // The second save replaces the units: 1 and not 3, with a subtotal of 20. The 54 is simply the
    // figure of the fixed reply.
    expect(stored(1)).toMatchObject({ quantity: 1, sub_total: 20, uploaded_images: ['c'], after_dicount_price: 54 });
  });
});

describe('Buy Now', () => {
  it('takes a line that fills the cart to the checkout as it is', async () => {
    // Here the ten pieces are the variant's own line, unlike in the table of new lines, where
    // another product fills the cart and the same press is refused.
    const { purchase } = await open('Salvinth', variable, [line(2, 10)]);
    await purchase.buyNow(2);
    expect([stored(2)?.quantity, alerts, url()]).toEqual([10, [], '/checkout-new']);
  });

  it('waits for the latest price of its line', async () => {
    const { purchase } = await open('Salvinth', simple);
    const held = holdPromotions();
    const bought = purchase.buyNow();
    await replies();
    await purchase.change({ product_id: 1 }, 'up');
    // This answers the request for the old quantity. The change has sent a newer one, so the
    // customer must not be taken on yet.
    held[0](discount);
    await replies();
    expect(url()).toBe('/product/1');
    held[1](discount);
    await bought;
    expect(url()).toBe('/checkout-new');
  });

  // The second address matches the same route, so the component stays alive there; the purchase
  // cannot rely on being destroyed to know that the customer has moved on.
  it.each(['/cart', '/product/7'])('leaves a customer at %s, and still writes the price', async (elsewhere) => {
    const { purchase } = await open('Salvinth', simple);
    const held = holdPromotions();
    const bought = purchase.buyNow();
    await TestBed.inject(Router).navigateByUrl(elsewhere);
    await replies();
    held[0](discount);
    await bought;
    expect([url(), stored(1)?.discount_percentage]).toEqual([elsewhere, 10]);
  });

  it('stays and says so when the price fails, but goes on when there is no discount', async () => {
    const { purchase } = await open('Harrowind', simple);
    services.fail('STRUCTURED_PROMOTION');
    await purchase.buyNow();
    // The line stays in the cart at its full price, 3 times 20, so the customer can press again.
    expect([url(), alerts, stored(1)?.after_dicount_price]).toEqual(['/product/1', [unknownReason], 60]);
    // An empty summary is a successful answer without a discount, and must not be taken for a
    // failure.
    services.answer('STRUCTURED_PROMOTION', { ...discount, result: { data: { discount_summary: [] } } });
    await purchase.buyNow();
    expect(url()).toBe('/checkout-new');
  });
});

describe('the promotion of the page', () => {
  it('is asked for when Salvinth opens, and goes with a failure or with its line', async () => {
    const { purchase, promotion } = await open('Salvinth', simple, [line(1, 1)]);
    // No button has been pressed yet: the request comes from opening the page with the product's
    // line in the cart.
    expect(asked()).toEqual([['quantity', { product_id: 1, product_cost: 20, quantity: 1, customer_id: 42 }]]);
    expect(promotion.shown()?.reply.discount_percentage).toBe(10);
    services.fail('QUANTITY_PROMOTION');
    await purchase.change({ product_id: 1 }, 'up');
    await replies();
    // The failure removes the remembered promotion, so the one given for quantity 1 is not shown
    // beside quantity 2.
    expect(promotion.shown()).toBeUndefined();
    services.answer('QUANTITY_PROMOTION', discount);
    await purchase.change({ product_id: 1 }, 'down');
    await replies();
    expect(promotion.shown()?.asked.quantity).toBe(1);
    // Going down from 1 removes the line, and its promotion goes at once, without waiting for a
    // reply.
    await purchase.change({ product_id: 1 }, 'down');
    expect(promotion.shown()).toBeUndefined();
  });

  it('is asked for again after a removal in the mini cart, where a failure resets nothing', async () => {
    await open('Kestrune', variable, [{ ...line(2, 4), discount_percentage: 5 }]);
    services.fail('QUANTITY_PROMOTION');
    // The notice has to follow the opening of the page, because ProductPromotion clears the bus
    // when it is created and ignores notices until the detail record is there.
    TestBed.inject(ProductDetailsService).updateAdminFormEvent({ name: 'removeCart' });
    await replies();
    // The request is for variant 2, the default choice, and takes its cost of 20 and its quantity
    // of 4 from the stored line, not from the option's price of 30.
    expect(asked()).toEqual([['quantity', { product_id: 2, product_cost: 20, quantity: 4, customer_id: 42 }]]);
    expect(stored(2)?.discount_percentage).toBe(5);
  });
});
