/*
 * Checks when a browsing session is kept, renewed or ended, and what becomes of the cart and of a
 * payment under way. Each case fills `localStorage`, calls `trackSession` or `keepCart` under a
 * clock that stands still, and then compares storage and the cart count with what it expects.
 */
import { TestBed } from '@angular/core/testing';
import { AppService } from './app.service';
import { PaymentHandOff } from '../storage/payment-hand-off.service';
import { openShop } from '../testing/shop-under-test';

describe('the browsing session', () => {
  // A fixed time lets the cases sit one millisecond to either side of a limit.
  const now = 1_800_000_000_000;
  const day = 86_400_000;
  let app: AppService;

  beforeEach(() => {
    openShop('Kestrune');
    vi.spyOn(Date, 'now').mockReturnValue(now);
    app = TestBed.inject(AppService);
    // One line of one piece, so the count is 1 whether lines or pieces are counted.
    localStorage.setItem('cart', '[{"product_id":1,"quantity":1}]');
  });
  afterEach(() => vi.restoreAllMocks());

  // Both limits are met exactly. An end of `now` still holds, and `now - 1` has passed. A cart
  // changed `day - 1` milliseconds ago stays, and one changed `day` ago goes. Without
  // `cartChangedAt` a signed-in customer's cart counts as old.
  it.each<[string, Record<string, string>, { renewed: boolean; cart: boolean }]>([
    ['is created where there is none', {}, { renewed: true, cart: true }],
    ['is created where half of it is missing', { session_expiry: String(now + 5) }, { renewed: true, cart: true }],
    ['lasts to the last instant', { session_id: 'old', session_expiry: String(now) }, { renewed: false, cart: true }],
    [
      'ends for a guest, whose cart stays',
      { session_id: 'old', session_expiry: String(now - 1) },
      { renewed: true, cart: true },
    ],
    [
      'ends with the cart of a signed-in customer',
      { session_id: 'old', session_expiry: String(now - 1), UserId: '42' },
      { renewed: true, cart: false },
    ],
    [
      'ends without a cart that was changed in the last day',
      { session_id: 'old', session_expiry: String(now - 1), UserId: '42', cartChangedAt: String(now - day + 1) },
      { renewed: true, cart: true },
    ],
    [
      'ends with a cart that was not',
      { session_id: 'old', session_expiry: String(now - 1), UserId: '42', cartChangedAt: String(now - day) },
      { renewed: true, cart: false },
    ],
    [
      'ends in checkout without the cart',
      { session_id: 'old', session_expiry: String(now - 1), UserId: '42', InCheckout: 'true' },
      { renewed: true, cart: true },
    ],
  ])('%s', (_, stored, { renewed, cart }) => {
    // Belongs to the old session, so that the checks below can tell whether it has moved to the
    // new one.
    const left = { orderId: 7, customerId: 42, session: 'old', payableAgain: true };
    for (const [key, value] of Object.entries({ ...stored, paymentHandOff: JSON.stringify(left) }))
      localStorage.setItem(key, value);
    app.trackSession();
    if (renewed) {
      // The fixed 4 and the 8, 9, a or b come from the bits that `randomUUID` sets: a ninth byte
      // of ff becomes bf.
      expect(localStorage.getItem('session_id')).toMatch(
        /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/,
      );
      expect(localStorage.getItem('session_expiry')).toBe(String(now + day));
    } else {
      expect(localStorage.getItem('session_id')).toBe('old');
    }
    // a payment for a cart that goes on still takes what it pays out of it, but nothing new goes into its order
    const { session, payableAgain } = JSON.parse(localStorage.getItem('paymentHandOff') ?? '{}') as PaymentHandOff;
    // The hand-off follows a cart that goes on. When the cart ends, `removeSession` has already
    // dropped the old id, so `renewSession` has none to follow and the hand-off keeps 'old'.
    expect(session === localStorage.getItem('session_id')).toBe(cart && 'session_id' in stored);
    expect(payableAgain).toBe(renewed && cart && 'session_id' in stored ? undefined : true);
    expect(localStorage.getItem('cart')).toBe(cart ? '[{"product_id":1,"quantity":1}]' : '[]');
    expect(app.totalCartItems()).toBe(cart ? 1 : 0);
    // The end of a session signs nobody out.
    expect(localStorage.getItem('UserId')).toBe(stored['UserId'] ?? null);
  });

  it('outlives a clock that is wrong for a while, with its cart', () => {
    // Far beyond the one day that a new session gets. Were it taken for ended, the cart would go
    // too, as no recent change is stored.
    const end = String(now + 900 * day);
    for (const [key, value] of Object.entries({ session_id: 'old', session_expiry: end, UserId: '42' }))
      localStorage.setItem(key, value);
    app.trackSession();
    expect(['session_id', 'session_expiry'].map((key) => localStorage.getItem(key))).toEqual(['old', end]);
    expect(app.totalCartItems()).toBe(1);
  });

  it.each([
    ['begins anew when it has ended', now - 1],
    ['goes on for a day', now + 1],
  ])('of a customer who pays %s, and the cart stays', (_, end) => {
    // With these values `trackSession` would empty the cart in the first case; `keepCart` renews
    // the session without removing anything.
    for (const [key, value] of Object.entries({ session_id: 'old', session_expiry: String(end), UserId: '42' }))
      localStorage.setItem(key, value);
    app.keepCart();
    expect(localStorage.getItem('session_expiry')).toBe(String(now + day));
    expect(localStorage.getItem('session_id') === 'old').toBe(end > now);
    expect(app.totalCartItems()).toBe(1);
  });
});
