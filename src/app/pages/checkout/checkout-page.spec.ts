/*
 * Drives `CheckoutPage` and `StepFlow` without any step component: a test opens a shop with a
 * given order of steps, then reports events as the steps would, and looks at which step is open.
 * `open` prepares the replies and the stored customer before it creates the page, and `press`
 * plays a sentence of named events, waiting after each. The longest table covers which finished
 * steps count again after a change; the other tests cover fallbacks, outlets, commands to the
 * steps and the dialog for the way of shipping.
 */
import { TestBed } from '@angular/core/testing';
import { CheckoutShippingEventsService } from '../../core/messages/event-buses';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { DeliveryChargeService } from '../../order/delivery/delivery-charge.service';
import { CheckoutDeliveryOrderService } from '../../order/delivery/checkout-delivery-order.service';
import { CheckoutPage } from './checkout-page';
import { DeliveryMode } from './dialogs/delivery-mode';
import { DefaultOutlet } from './flow/default-outlet';
import {
  CheckoutDeliveryEventsService,
  CheckoutOrderdetailsEventsService,
  CheckoutStepEvent,
  CustomerLoginEventsService,
} from './flow/step-events';
import { StepFlow } from './flow/step-flow';
import { StepKey, stepTable } from './flow/step-table';

const list = (...data: object[]) => ({ success: 1, result: { data } });

/** Steps at the positions 1, 2, 3 and so on. "-" is no step, so its position stays empty. */
const stepsOf = (names: string) => names.split(' ').map((step_name, index) => ({ step_name, sequence: index + 1 }));

const usual = 'Customer Delivery Shipping Review Payment';
/**
 * Without a delivery step nobody chooses an outlet, so the page has to look for a default one.
 */
const noDelivery = 'Customer Shipping Review Payment';

/**
 * The events that the steps report, by the words used in the tables. `satisfies` checks each event
 * and still keeps the exact keys, from which `press` takes its type.
 */
const presses = {
  signIn: ['customer', { name: 'checkoutflow', step: 2, type: 'INDIVIDUAL CUSTOMER' }],
  business: ['customer', { name: 'checkoutflow', step: 2, type: 'BUSINESS CUSTOMER' }],
  deliver: ['delivery', { step: 'next', type: 'Delivery' }],
  pickUp: ['delivery', { step: 'next', type: 'PickUp In Store' }],
  address: ['shipping', { step: 'next' }],
  edited: ['shipping', 'unconfirmed'],
  refused: ['shipping', 'undeliverable'],
  review: ['orderinfo', { step: 'next' }],
  changeCustomer: ['customer', { name: 'closeRemaining' }],
  changeDelivery: ['delivery', { name: 'closeRemaining' }],
  changeAddress: ['shipping', { name: 'closeRemaining' }],
  changeReview: ['orderinfo', { name: 'closeRemaining' }],
} satisfies Record<string, [StepKey, CheckoutStepEvent]>;

let services: FakeServices;

async function open(individual = usual, business = usual) {
  services = openShop('Zorvik');
  TestBed.configureTestingModule({ providers: [CheckoutPage, StepFlow, DefaultOutlet, DeliveryMode] });
  // The names differ in letter case from the upper-case ones that the page looks up, and are still
  // found.
  const flows = [
    { name: 'Individual Customer', steps: stepsOf(individual) },
    { name: 'business customer', steps: stepsOf(business) },
  ];
  // The page asks for the flows in its constructor, so the reply must be ready before that.
  services.answer('CHECKOUT_FLOW', list(...flows));
  // The type is neither of the two known ones, so the page falls back to the individual customers'
  // flow until a sign-in reports a type.
  TestBed.inject(CustomerLoginStorageService).setCustomerData({
    type: 'guest of honour',
    userid: 5,
    subscribed: false,
    logintype: '',
  });
  const page = TestBed.inject(CheckoutPage);
  await replies();
  const press = async (names: string) => {
    for (const name of names.split(' ') as (keyof typeof presses)[]) {
      page.report(presses[name][0], presses[name][1]);
      // Some events are handled asynchronously, such as a confirmed address that waits for the
      // outlets. Without the pause the next event would overtake them.
      await replies();
    }
  };
  return { page, press, flow: TestBed.inject(StepFlow) };
}

it('the page shows the steps of a flow at the positions 1 to 5, whatever the letter case of their names', () => {
  // Gift is unknown and Shipping stands at position 6, so both are dropped. Payment is listed at 1
  // and again at 4: the later entry counts, and it comes after the customer step that also stands
  // at 4.
  const steps = [...stepsOf('payment Gift REVIEW customer Delivery Shipping'), { step_name: 'Payment', sequence: 4 }];
  expect(stepTable(steps).map(({ key }) => key)).toEqual(['orderinfo', 'customer', 'payment', 'delivery']);
});

const toPayment = 'signIn deliver address review';

// Each row gives the positions of the steps, the events in order, and the step that is open at the
// end.
it.each([
  [usual, 'signIn', 'delivery'],
  [usual, toPayment, 'payment'],
  [usual, 'signIn pickUp review', 'payment'],
  ['Customer - Shipping Review Payment', 'signIn', 'shipping'],
  ['Customer Delivery Review Shipping Payment', 'signIn pickUp', 'orderinfo'],
  ['Customer Delivery Review Shipping Payment', 'signIn pickUp review', 'payment'],
  ['Delivery Customer Shipping Review Payment', 'signIn', 'delivery'],
  ['Customer Payment Review', 'signIn', 'orderinfo'],
  [usual, `${toPayment} changeCustomer`, 'customer'],
  [usual, `${toPayment} changeAddress changeReview review`, 'payment'],
  // the address is asked for again after a pick-up, and for another outlet
  [usual, `${toPayment} changeDelivery pickUp changeDelivery deliver changeReview review`, 'shipping'],
  [usual, `${toPayment} changeDelivery deliver changeReview review`, 'shipping'],
  // in any order of steps, a finished step does not open again by itself
  ['Customer Shipping Delivery Review Payment', 'signIn address deliver', 'shipping'],
  ['Customer Shipping Delivery Review Payment', 'signIn address deliver address', 'orderinfo'],
  ['Customer Shipping Delivery Review Payment', 'signIn address deliver address review', 'payment'],
  ['Customer Shipping Delivery Review Payment', 'signIn refused', 'delivery'],
  ['Customer Shipping Delivery Review Payment', 'signIn refused pickUp', 'orderinfo'],
  ['Customer Shipping Delivery Review Payment', 'signIn refused deliver refused', 'shipping'],
  ['Customer Shipping Delivery Review Payment', 'signIn address changeAddress refused', 'shipping'],
  [usual, 'signIn deliver refused', 'shipping'],
  ['Customer Review Shipping Delivery Payment', 'signIn review address pickUp', 'payment'],
  ['Customer Review Shipping Delivery Payment', 'signIn review address pickUp changeDelivery deliver', 'shipping'],
  [usual, `${toPayment} changeAddress edited address`, 'payment'],
  [usual, `${toPayment} changeAddress edited changeReview review`, 'shipping'],
  // an opened review has to be confirmed again, because it tests the order's limits
  ['Customer Review Shipping Payment', 'signIn review address changeReview changeAddress address', 'orderinfo'],
  // the delivery step finishes after the customer has opened another step
  [usual, 'signIn changeCustomer deliver', 'customer'],
])('in the flow "%s", "%s" leads to %s', async (steps, pressed, step) => {
  const { flow, press } = await open(steps);
  await press(pressed);
  // `current()` is read before `mayPay`, because `mayPay` can itself open another step.
  expect([flow.current(), flow.isOpen('payment'), flow.mayPay('payment')]).toEqual([
    step,
    step === 'payment',
    step === 'payment',
  ]);
});

it('a business goes the way of the individual customers where the shop has set up none for it', async () => {
  // The "-" gives the business flow no usable step, so its table is empty and the next one is
  // taken.
  const { flow, press } = await open(usual, '-');
  await press('business deliver address review');
  expect(flow.current()).toBe('payment');
});

it('an address stays confirmed as long as the chosen outlet is the one that its charge was asked for', async () => {
  const { flow, press } = await open('Customer Shipping Delivery Review Payment');
  const [charges, choice] = [TestBed.inject(DeliveryChargeService), TestBed.inject(CheckoutDeliveryOrderService)];
  // The same place as in `from` below, but with text and number exchanged and another distance.
  // Neither difference may make it another outlet.
  const outlet = { latitude: '13', longitude: 80, enabled: false, distance: 0, pinCode: '600001' };
  services.answer('GET_SHIPMENTMETHODS', list({ free_shipping: { is_enabled: true } }));
  const offer = await charges.quote({ outlet, address: {}, distance: 1 });
  // `quote` can resolve with a string instead of an offer. Throwing it makes the test fail with
  // those words.
  if (typeof offer === 'string') throw new Error(offer);
  charges.accept(offer);
  const from = (pincode: string) =>
    choice.info.set({ outlet_latitude: 13, outlet_longitude: '80.0', distance: 7, pincode });
  // With the pin code of the quoted outlet, choosing the delivery leaves the address confirmed,
  // and the flow goes on to the review.
  from('600001');
  await press('signIn address deliver');
  expect(flow.current()).toBe('orderinfo');
  // Only the pin code changes, which is enough to make the address count as unconfirmed.
  from('600002');
  await press('changeDelivery deliver');
  expect(flow.current()).toBe('shipping');
});

it('PAY NOW in the review opens an unfinished step instead', async () => {
  const { flow, press } = await open();
  await press('signIn deliver address');
  // The review may pay although it is not confirmed yet, since the steps before it are finished.
  expect(flow.mayPay('orderinfo')).toBe(true);
  // Delivering anew takes back the confirmed address, and `changeReview` then opens the review
  // over it.
  await press('review changeDelivery deliver changeReview');
  // The order in this array matters: `mayPay` refuses and opens the shipping step, and `current()`
  // reads the result.
  expect([flow.mayPay('orderinfo'), flow.current()]).toEqual([false, 'shipping']);
});

it('finished steps get the command to show their summaries, and to open again when the flow reaches them', async () => {
  const { press } = await open();
  const commands: string[] = [];
  // Leaves out empty values, so that only real commands are compared.
  const collect = (command: string) => command && commands.push(command);
  TestBed.inject(CustomerLoginEventsService).currentData.subscribe(collect);
  TestBed.inject(CheckoutDeliveryEventsService).currentData.subscribe(collect);
  TestBed.inject(CheckoutShippingEventsService).currentData.subscribe(collect);
  TestBed.inject(CheckoutOrderdetailsEventsService).currentData.subscribe(collect);
  await press(`${toPayment} changeDelivery deliver`);
  // The last command comes from the second delivery, after which the address has to be confirmed
  // again.
  expect(commands).toEqual(['resetLogin', 'resetOrder', 'resetShipping', 'editShipping']);
});

const outlet = { id: 7, name: 'Harbour' };

// A single outlet is taken as the default. Two leave the choice open, and a refusal gives none,
// but neither stops the flow. In the last row the flow has a delivery step, so no default is
// assigned.
it.each([
  ['business address', list(outlet), 7],
  ['business address', list(outlet, outlet), ''],
  ['business address', { success: 0 }, ''],
  ['signIn deliver address', list(outlet), ''],
])('"%s" with the outlets %j goes on with the outlet "%s"', async (pressed, outlets, id) => {
  const { flow, press } = await open(usual, noDelivery);
  // Early enough after `open`, because the outlets matter only once the address is confirmed.
  services.answer('GET_OUTLETS', outlets);
  await press(pressed);
  const { outlet_id } = TestBed.inject(CheckoutDeliveryOrderService).deliveryObj();
  expect([flow.current(), outlet_id]).toEqual(['orderinfo', id]);
});

it('"Done" resolves with the way of shipping; closed without it, the dialog selects what the order holds', async () => {
  const { press } = await open();
  const mode = TestBed.inject(DeliveryMode);
  const first = mode.choose();
  // Nothing was selected before, so this also shows the defaults: by road and not insured.
  mode.deliverhere();
  expect(await first).toEqual({ shipment_by: 'By Road', is_insured: false });
  // Tells the dialog what the order holds, which is what it has to go back to when it is closed.
  mode.returnTo({ shipment_by: 'By Road', is_insured: true });
  const second = mode.choose();
  mode.onItemChange('By Air');
  mode.changed(false);
  // Drops the change to air without insurance: the promise resolves with undefined, and the
  // selection is by road and insured again.
  mode.close();
  expect([await second, mode.selectedDelivery(), mode.is_insured()]).toEqual([undefined, 'By Road', true]);
  // A pick-up needs no shipping, so the page makes the dialog forget its selection.
  await press('signIn pickUp');
  expect(mode.selectedDelivery()).toBeUndefined();
});
