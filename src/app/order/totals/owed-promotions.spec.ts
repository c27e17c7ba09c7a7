/*
 * Tests what becomes of a promotion when the call that asks for it fails or is cut off. Each test
 * adds a piece to the cart, settles the checkout and counts the calls sent, mostly next to the
 * order's total. The total shows whether the promotion arrived, the count whether it was asked for
 * too often or not at all.
 */
import { TestBed } from '@angular/core/testing';
import { CartLines } from '../../cart/cart-lines.service';
import { ShopTitle } from '../../core/shop/shop-settings';
import { replies } from '../../core/testing/shop-under-test';
import { CheckoutUnderTest, lineOf } from '../testing/checkout-under-test';

/**
 * Both are answered and counted together, so the tests need not know which one a shop calls.
 */
const services = ['QUANTITY_PROMOTION', 'STRUCTURED_PROMOTION'] as const;
const shops: ShopTitle[] = ['Salvinth', 'Pelvandy', 'Harrowind', 'Yarrowin'];

/** Two pieces at 100, without tax, save 30 in each shop's own fields. */
function open(shop: ShopTitle): CheckoutUnderTest {
  const checkout = new CheckoutUnderTest({ shop }, [lineOf(1, 100, 1, 28)]);
  for (const service of services)
    checkout.answer(service, () => ({
      discount_amount: 30,
      discount_summary: [{ product_id: 1, discount_amount: 30, after_dicount_price: 170 }],
    }));
  return checkout;
}

async function plus(): Promise<void> {
  await TestBed.inject(CartLines).changeQuantity({ product_id: 1 }, 'up', { steps: 'standard' });
  await replies();
}

const asked = (checkout: CheckoutUnderTest) => services.flatMap((service) => checkout.services.sentTo(service)).length;

it.each(shops)('%s: payment asks again for a promotion whose call has failed, until it is answered', async (shop) => {
  const checkout = open(shop);
  for (const service of services) checkout.services.fail(service);
  await plus();
  // The first call comes from the added piece, the second from settling. Both fail, yet payment
  // may go on at the plain price of 2 x 100.
  expect([await checkout.settle(), checkout.holder.orderTotal(), asked(checkout)]).toEqual([true, 200, 2]);
  // an answer without a promotion is one too
  for (const service of services) checkout.answer(service, () => (shop === 'Pelvandy' ? undefined : {}));
  expect([await checkout.settle(), checkout.holder.orderTotal(), asked(checkout)]).toEqual([true, 200, 3]);
  await checkout.settle();
  expect(asked(checkout)).toBe(3);
});

it.each(shops)('%s: the checkout opens with the promotion that a reload has cut off', async (shop) => {
  const cutOff = open(shop);
  // Replies are held back, so the copy of the storage below has the new quantity without its
  // promotion.
  cutOff.holding = true;
  await plus();
  const stored = { ...localStorage };

  const checkout = open(shop);
  await checkout.settle();
  Object.assign(localStorage, stored);
  // Browsers send this event only to other windows, so a change made in the same one has to be
  // announced by hand.
  window.dispatchEvent(new Event('storage'));
  // `start` sets up an effect and `takeUntilDestroyed`, which both need an injection context.
  TestBed.runInInjectionContext(() => checkout.summary.start());
  await replies();
  // Opening alone has asked, before anything settles. Settling then finds the answer, 200 - 30,
  // and sends no second call.
  expect(asked(checkout)).toBe(1);
  expect([await checkout.settle(), checkout.holder.orderTotal(), asked(checkout)]).toEqual([true, 170, 1]);
});

it('leaves it to Dunmerrow to ask for the whole cart, with its postcode', async () => {
  const checkout = open('Dunmerrow');
  checkout.services.fail('STRUCTURED_PROMOTION');
  await plus();
  await checkout.settle();
  expect(asked(checkout)).toBe(1);
});
