/*
 * Runs the payment step against a shop with prepared replies. The shared helper prepares the
 * answer, creates the step, which starts loading at once, and waits for the replies. The tests
 * then change the delivery type, the stored customer group or the choice, and read the step's
 * signals again without another load.
 */
import { TestBed } from '@angular/core/testing';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { LocalService } from '../../../../core/storage/local.service';
import { openShop, replies } from '../../../../core/testing/shop-under-test';
import { CheckoutDeliveryOrderService } from '../../../../order/delivery/checkout-delivery-order.service';
import { emptyDelivery } from '../../../../order/record/empty-order';
import { done } from '../../../../order/testing/checkout-under-test';
import { StepFlow } from '../../flow/step-flow';
import { PaymentStep } from './payment-step';

const method = (name: string, title: string) => ({ name, settings: { title } });
/**
 * The `null` between two real methods must vanish while loading: no expected list below has a gap.
 */
const offline_methods = [method('Cash On Delivery', 'COD'), null, method('Pay In Store', 'Store')];
// the app knows no gateway called "bank"
const online_methods = [method('bank', 'HDFC Gateway'), method('PayU', 'PayU')];

async function stepOf(shop: ShopTitle, record: object = { offline_methods, online_methods }) {
  // Has to come before the step is injected, because its constructor already asks for the methods.
  openShop(shop).answer('GET_PAYMENTMETHODS', done([record]));
  TestBed.configureTestingModule({ providers: [PaymentStep, StepFlow] });
  const step = TestBed.inject(PaymentStep);
  // Until the reply is in, `shown()` is an empty list and nothing is selected.
  await replies();
  return step;
}

const choose = (delivery_type: string) =>
  TestBed.inject(CheckoutDeliveryOrderService).setDeliveryObject({ ...emptyDelivery, delivery_type });

describe('the payment step', () => {
  it.each<[ShopTitle, string, string, string | undefined]>([
    ['Zorvik', 'Delivery', 'COD,PayU', undefined],
    ['Kestrune', 'PickUp In Store', 'Store,PayU', 'PayU'],
    ['Yarrowin', 'Home delivery', 'COD,Store,PayU', 'PayU'],
    ['Vospery', 'Delivery', 'COD,PayU', 'COD'],
    ['Harrowind', 'Delivery', 'COD,Store,PayU', 'PayU'],
    ['Dunmerrow', 'Delivery', 'HDFC Gateway', 'HDFC Gateway'],
  ])('%s with "%s" shows %s and checks %s', async (shop, type, shown, checked) => {
    const step = await stepOf(shop);
    choose(type);
    expect(
      step
        .shown()
        .map(({ title }) => title)
        .join(),
    ).toBe(shown);
    expect(step.selected()?.title).toBe(checked);
  });

  it('checks the last one shown where the preferred kind is missing', async () => {
    const step = await stepOf('Yarrowin', { offline_methods, online_methods: null });
    choose('Delivery');
    expect(step.selected()?.title).toBe('COD');
  });

  it("Dunmerrow's gateway is HDFC whatever its name, and a yearly customer who signs in later pays offline", async () => {
    const step = await stepOf('Dunmerrow');
    expect(step.selected()).toMatchObject({ name: 'HDFC', kind: 'Online Method' });
    const storage = TestBed.inject(LocalService);
    // nobody else orders without paying
    storage.set('customerGroup', 'Monthly');
    expect(step.shown().map(({ title }) => title)).toEqual(['HDFC Gateway']);
    // Stored after loading, so this passes only if the list follows the watched key. HDFC gives
    // way because the new list no longer holds that object.
    storage.set('customerGroup', 'Yearly');
    expect(step.selected()).toMatchObject({ title: 'COD', kind: 'Offline Method' });
  });

  it('keeps a choice until a change of delivery takes it off the list', async () => {
    const step = await stepOf('Kestrune');
    // Picks COD, which the next expectation relies on.
    step.changePaymentMethod(step.shown()[0]);
    choose('Delivery');
    expect(step.selected()?.title).toBe('COD');
    // Pickup takes COD off the list, so the selection falls back to PayU, as in Kestrune's row of
    // the table.
    choose('PickUp In Store');
    expect(step.selected()?.title).toBe('PayU');
  });
});
