/*
 * Checks the order summary and the total above the payment button as a customer reads them, by
 * comparing the text of the rendered elements. Each test builds a fake checkout, creates the
 * component, changes the delivery or cart and waits for prices and view to settle. The cases cover
 * the rows of several shops, an emptied cart, the spoken message about changes, and the banners.
 */
import { TestBed } from '@angular/core/testing';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { CheckoutUnderTest, lineOf } from '../../../order/testing/checkout-under-test';
import { act } from '../../../order/testing/generated-checkouts';
import { OrderSummaryComponent } from './order-summary.component';
import { TotalDueComponent } from './total-due.component';

/**
 * Gives the rendered summary and its rows as one string, with '|' between label and amount and ';
 * ' between rows. `freeFrom` is the order amount from which delivery is free; without it the flat
 * rate applies.
 */
async function shownAt(shop: ShopTitle, freeFrom?: number) {
  const fee = { type: 'FIXED AMOUNT', rate: 12.5 };
  const setUp = { shop, freeFrom, fee, flatRate: { type: 'PER ORDER', rate: 40 } };
  const checkout = new CheckoutUnderTest(setUp, [lineOf(1, 1000, 1, 5), lineOf(2, 234.5, 1, 5)]);
  // The summary has to exist before the delivery is set, because its constructor starts the
  // pricing.
  const view = TestBed.createComponent(OrderSummaryComponent);
  const displayMsg = '<b>Well done</b><script>alert(1)</script>';
  act(checkout, { distance: 1, discount: { discount: 10, type: 'FIXED AMOUNT', displayName: 'Early', displayMsg } });
  await checkout.settle();
  await view.whenStable();
  const element = view.nativeElement as HTMLElement;
  const rows = Array.from(
    element.querySelectorAll('tr'),
    ({ cells }) => `${cells[0].textContent}|${cells[1].textContent}`,
  );
  // Non-breaking spaces become ordinary ones, so that the expected texts can be typed. Line breaks
  // stay, since they tell 'SubTotal\n(2 items)' from the label with a space.
  return { element, rows: rows.join('; ').replaceAll('\u00a0', ' ') };
}

describe('the order summary', () => {
  // The same order at every shop: 1,234.50 + 40 + 12.50 - 10 + 70.68 is 1,347.68, shown rounded as
  // 1,348.00. Yestrum has no discount row, yet its total is the same, so the discount of 10 is
  // still taken off there.
  it.each<[ShopTitle, string]>([
    [
      'Trombey',
      'SubTotal (2 items)|SR 1,234.50; Standard Post|SR 40.00; Packing|SR 12.50; Early|- SR 10.00; Tax|SR 70.68; Total|SR 1,348.00',
    ],
    [
      'Vospery',
      'SubTotal\n(2 items)|1,234.50; Standard Post|₹40.00; Packing|₹12.50; Discounts(-)|₹10.00; Tax|₹70.68; Total|₹1,348.00',
    ],
    ['Yestrum', 'SubTotal (2 items)|₹1,234.50; Standard Post|₹40.00; Packing|₹12.50; Tax|₹70.68; Total|₹1,348.00'],
    [
      'Salvinth',
      'SubTotal\n(2 items)|₹ 1,234.50; Standard Post|₹40.00; Packing|₹12.50; Discounts(-)|₹10.00; Tax|₹70.68; Total|₹1348',
    ],
    [
      'Moribel',
      'SubTotal (2 items)|₹1,234.50; Standard Post|₹40; Packing|₹12.50; Early|-₹10.00; Tax|₹70.68; |1348; Total|₹1,348.00',
    ],
  ])('has the rows of %s', async (shop, rows) => {
    expect((await shownAt(shop)).rows).toBe(rows);
  });

  it('asks for no total when the cart has been emptied, although a delivery is still priced', async () => {
    const setUp = { shop: 'Wendalis', flatRate: { type: 'PER ORDER', rate: 40 } } as const;
    const checkout = new CheckoutUnderTest(setUp, [lineOf(1, 1000, 1, 5)]);
    const view = TestBed.createComponent(TotalDueComponent);
    const text = async () => {
      await checkout.settle();
      await view.whenStable();
      return (view.nativeElement as HTMLElement).textContent.trim();
    };
    act(checkout, { distance: 1 });
    // Makes sure that a total was there before the cart is emptied; otherwise the empty text below
    // would prove nothing.
    expect(await text()).toMatch(/^Total ₹\d/);
    checkout.storeCart([]);
    expect(await text()).toBe('');
  });

  it('says in one message what has changed, also a charge that comes back', async () => {
    // Just these two timers are faked, so that promises still resolve by themselves while the loop
    // moves the delay of the message forward.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const checkout = new CheckoutUnderTest({ shop: 'Wendalis', flatRate: { type: 'PER ORDER', rate: 40 } }, [
      lineOf(1, 1000, 1, 5),
    ]);
    const view = TestBed.createComponent(OrderSummaryComponent);
    const said: string[] = [];
    // The delivery is priced, taken away and priced again. Without it the total is 1,000 + 50 =
    // 1,050, and the unchanged sub-total and tax are not repeated in the second and third message.
    for (const distance of [1, null, 1]) {
      act(checkout, { distance });
      await checkout.settle();
      view.detectChanges();
      vi.advanceTimersByTime(300);
      view.detectChanges();
      said.push((view.nativeElement as HTMLElement).querySelector('[aria-live]')?.textContent ?? '');
    }
    // Restored before the comparison, so that a failing one does not leave fake timers to later
    // tests.
    vi.useRealTimers();
    expect(said).toEqual([
      'SubTotal (1 item) ₹1,000.00, Delivery Charges ₹71.00, Tax ₹50.00, Total ₹1,121.00',
      'Total ₹1,050.00',
      'Delivery Charges ₹71.00, Total ₹1,121.00',
    ]);
  });

  it("shows a free delivery, the banner without its script, and Vindrakol's notice", async () => {
    // With a limit of 0 any order is delivered free. The row must still appear, with the word in
    // place of an amount of 0.
    const { element, rows } = await shownAt('Vindrakol', 0);
    expect(rows).toContain('Delivery Charges|FREE');
    const banners = Array.from(element.querySelectorAll('.banner'), ({ innerHTML }) => innerHTML);
    expect(banners).toEqual(['<b>Well done</b>', 'Once order is placed, cannot be cancelled']);
  });
});
