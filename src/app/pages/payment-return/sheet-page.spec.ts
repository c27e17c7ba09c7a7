/*
 * Checks when a return URL gets the small page for the app's customers and when the usual page of
 * the shop. The cases vary the browser, the stored orders and the shop's environment, and each is
 * tried with both return paths.
 */
import type { ShopSettings } from '../../core/shop/shop-settings';
import { sheetPageAt } from './sheet-page';

const android = 'Mozilla/5.0 (Linux; Android 15) Chrome/140.0.0.0 Mobile';
const computer = 'Mozilla/5.0 (X11; Linux x86_64) Chrome/140.0.0.0';
const tablet = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/17.0 Safari/605.1.15';
const phoneApp = { id: 'in.shop.app', version: '1.0.0' };

describe('a page of return', () => {
  afterEach(() => {
    vi.unstubAllGlobals();
    localStorage.clear();
  });

  // The URLs name order 77, so stored orders 5 and 6 do not make it known, whereas 77 under any
  // one key does. The empty environment is a shop without a phone app.
  it.each<[string, string, Record<string, unknown>, object?]>([
    ['return', android, {}],
    ['return', tablet, { paymentHandOff: { orderId: 5 }, sentOrders: [5], confirmedOrders: [6] }],
    ['return', android, { paymentHandOff: 'broken', sentOrders: null }],
    ['usual', computer, {}],
    ['usual', android, {}, {}],
    ['usual', android, { paymentHandOff: { orderId: 77 } }],
    ['usual', android, { sentOrders: [5, 77] }],
    ['usual', android, { confirmedOrders: [77] }],
  ])('is the %s one', (page, userAgent, stored, environment = { phoneApp }) => {
    // The tablet's user agent names a Macintosh, so only its 5 touch points tell it from a
    // computer.
    vi.stubGlobal('navigator', { userAgent, maxTouchPoints: userAgent === tablet ? 5 : 0 });
    for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value));
    const settings = { environment } as ShopSettings;
    for (const path of ['confirmation?id=77&customer_id=9', 'cancellation?id=77&reason=Declined'])
      expect(sheetPageAt(new URL(`https://shop.invalid/${path}`), settings) ?? 'usual').toBe(page);
  });
});
