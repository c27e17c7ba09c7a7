// What a customer does between a product and its order, one press at a time.
import { step, type Step } from '../../checkout.ts';
import type { Move } from './failing-calls.ts';
import type { Shop } from '../../shop.ts';
import { password } from '../../signing-in.ts';

/**
 * A string matches any part of a button's name in either case; `first` keeps several matches from
 * failing the press.
 */
const button = ({ page }: Shop, name: string | RegExp) => page.getByRole('main').getByRole('button', { name }).first();
/**
 * Gives back a function, so a move can keep it as its `needs`, while `paying` calls it at once
 * with its shop.
 */
const inStep = (key: Step, name: string | RegExp) => (shop: Shop) => step(shop, key).getByRole('button', { name });

export function press(name: string, needs: Move['needs']): Move {
  return { name, needs, make: (_, needed) => needed.press('Enter') };
}

/**
 * `fill` replaces what the field holds, so entering the text again does not double it.
 */
export function enter(name: string, needs: Move['needs'], text: string): Move {
  return { name, needs, make: (_, field) => field.fill(text).then(() => field.press('Enter')) };
}

export const toCheckout: Move[] = [
  press('adding to the cart', (shop) => button(shop, /^add to cart/i)),
  {
    name: 'opening the cart',
    // Nothing presses the stepper: `make` leaves the locator aside and goes to the cart by URL.
    needs: ({ page }) => page.locator('app-product-details .main app-stepper'),
    make: (shop) => shop.go('/cart'),
  },
  press('opening the checkout', (shop) => button(shop, 'PROCEED TO CHECKOUT')),
];

export const signingIn: Move[] = [
  enter('naming the customer', (shop) => step(shop, 'customer').getByLabel('Email/Mobile No'), 'customer@example.com'),
  enter('signing in', (shop) => step(shop, 'customer').locator('input[autocomplete="current-password"]'), password),
];

export const savingDelivery: Move = {
  name: 'saving the delivery',
  needs: inStep('delivery', /^(SAVE|CONTINUE)$/),
  make: async (shop, save) => {
    const timing = step(shop, 'delivery').getByLabel('Preferred Delivery Timings');
    // `count` answers at once, without waiting, so a delivery step without this field goes
    // straight on to saving. `selectOption` alone would wait for the field until it timed out.
    if (await timing.count()) await timing.selectOption('Now');
    await save.press('Enter');
  },
};

export const confirmingAddress = press('confirming the address', inStep('shipping', 'DELIVER HERE'));
export const reviewing = press('reviewing the order', inStep('orderinfo', 'CONTINUE'));

export function paying(method: string): Move {
  return {
    name: 'paying',
    // The move needs only the radio button. CONTINUE is looked up in `make`, after Space has
    // chosen the method, because Enter does not choose a radio button.
    needs: (shop) => step(shop, 'payment').getByRole('radio', { name: method }),
    make: async (shop, choice) => {
      await choice.press('Space');
      await inStep('payment', 'CONTINUE')(shop).press('Enter');
    },
  };
}
