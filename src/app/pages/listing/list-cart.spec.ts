/*
 * Runs one press on minus through `ListCart` and the cart against a shop set up for tests, once
 * per window width.
 */
import { TestBed } from '@angular/core/testing';
import { CartService } from '../../cart/cart.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { ListCart } from './list-cart';

it.each([
  [true, []],
  [false, [3]],
])('Harrowind’s minus takes the whole minimum order on narrow screens only (narrow: %s)', async (narrow, left) => {
  // `ListCart` sets up its width check in a field initialiser, so this must be in place before it
  // is injected.
  window.matchMedia = vi
    .fn()
    .mockReturnValue({ matches: narrow, addEventListener: vi.fn(), removeEventListener: vi.fn() });
  openShop('Harrowind');
  TestBed.configureTestingModule({ providers: [ListCart] });
  const cart = TestBed.inject(CartService);
  cart.addToCart({ id: 1, pricing: { raw: { price: 10, minimumorderquantity: 4 } } });
  const [line] = cart.lines();
  expect(line.quantity).toBe(4);
  // From 4, the narrow card goes to nothing and the line disappears; the wide card goes to 3.
  TestBed.inject(ListCart).change(line, 'down');
  await replies();
  expect(cart.lines().map(({ quantity }) => quantity)).toEqual(left);
});
