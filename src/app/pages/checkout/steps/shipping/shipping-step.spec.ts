/*
 * Runs the shipping step with its real collaborators against prepared service answers, and checks
 * the confirmed order, the reported events and the requests sent. One helper opens the shop, fills
 * the storage, registers the answers and only then creates the step, because its construction
 * already asks for the checkout settings. A test then replaces single answers, presses DELIVER
 * HERE or sends a command, and compares the outcome. The same few addresses serve throughout, so a
 * changed id, zipcode or coordinate affects many expectations. Later groups cover the address
 * forms: validation, what an edit sends, and what happens to entries while a save is under way.
 */
import { TestBed } from '@angular/core/testing';
import { MapsService } from '../../../../core/maps/maps.service';
import { CheckoutShippingEventsService, ShippingCommand } from '../../../../core/messages/event-buses';
import { LoaderService } from '../../../../core/messages/loader.service';
import { somethingBad } from '../../../../core/requests/failure.service';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { LocalService } from '../../../../core/storage/local.service';
import { openShop, replies } from '../../../../core/testing/shop-under-test';
import { CustomerAddressRecord } from '../../../../customer/addresses/customer-address';
import { CheckoutShippingOrderService } from '../../../../order/delivery/checkout-shipping-order.service';
import { wrongZipcode } from '../../../../ui/address-entry/address-entry';
import { DeliveryMode } from '../../dialogs/delivery-mode';
import { CheckoutStepEvent } from '../../flow/step-events';
import { AddressChoice } from './address-choice';
import { Deliverability } from './deliverability';
import { AddressForms } from './forms/address-forms';
import { noZipcode } from './missing-zipcode';
import { ShippingReports } from './shipping-reports';
import { ShippingStep } from './shipping-step';

const ok = (data: unknown) => ({ success: 1, status_code: 200, message: 'Done', result: { data } });
/**
 * The distance lies deep in rows and elements, in metres, while the outlet's distance_radius of 5
 * counts kilometres: 5000 is still inside and 5001 is not.
 */
const away = (metres: number) => ok({ rows: [{ elements: [{ distance: { value: metres } }] }] });
const contact = { first_name: 'Asha', phone_number: '9876543210', email: 'asha@example.com' };
const place = { ...contact, address1: 'Flat 1', city: 'Chennai', state: 'TN', latitude: 13, longitude: 80 };
const billing_address = { billing_flat_no: 'Accounts', billing_mobile: '123' };
/**
 * The preferred address, which is the selected one once the step has opened. It alone carries a
 * billing_address, so a test can tell whether that copy is sent back with an edit or wrongly added
 * to another address.
 */
const home = {
  ...place,
  id: 1,
  entire_location: 'Home',
  zipcode: '600100',
  is_preferred_address: true,
  billing_address,
};
const withBilling = ok([{ is_billing_address_enabled: true }]);
const office = { ...place, id: 2, entire_location: 'Office', zipcode: '600200' };

/**
 * The `radius` argument switches the distance check of the outlet on or off; it is not a length.
 * `settings` is the whole answer to the checkout settings, so that a test can also let that
 * request go unanswered at first.
 */
async function openStep(title: ShopTitle = 'Kestrune', radius = true, settings: object = withBilling) {
  const services = openShop(title);
  TestBed.configureTestingModule({
    providers: [AddressChoice, AddressForms, DeliveryMode, ShippingReports, ShippingStep],
  });
  const storage = TestBed.inject(LocalService);
  storage.set('UserId', '9');
  storage.set('CustomerObject', JSON.stringify({ customer_id: 9 }));
  // The first range has text limits in rising order, the second has numbers in falling order. Both
  // forms have to work, with the limits included: 600200 and 600900 are covered, 600201 is not.
  storage.set(
    'pincode_ranges',
    JSON.stringify([
      { key: '600100', value: '600200' },
      { key: 600900, value: 600800 },
    ]),
  );
  // The null between the two addresses checks that a gap in the list does no harm.
  services.answer('GET_CUSTOMER_ADDRESSES', ok([home, null, office]));
  // This answer has to be registered before ShippingStep is injected, since a field of the step
  // requests the settings during construction.
  services.answer('CHECKOUT_SETTINGS', settings);
  services.answer('OUTLET', ok([{ latitude: 1, longitude: 2, enable_distance_radius: radius, distance_radius: 5 }]));
  services.answer('GET_LOCATION_DISTANCE', away(1000));
  for (const settings of ['GET_SHIPMENTMETHODS', 'GETSHIPPINGCARRIERS', 'GETSHIPPING_SETTINGS'] as const)
    services.answer(settings, ok([{}]));
  // Listening starts before the step is created, so an event or overlay from its construction
  // would be recorded too. `covered` holds the last state of the overlay and has to be false again
  // after a run, whether it succeeded or not.
  const seen = { events: [] as CheckoutStepEvent[], covered: false };
  TestBed.inject(ShippingReports).events.subscribe((event) => seen.events.push(event));
  TestBed.inject(LoaderService).loading.subscribe(() => (seen.covered = true));
  TestBed.inject(LoaderService).complete.subscribe(() => (seen.covered = false));
  const step = TestBed.inject(ShippingStep);
  // The tick runs pending effects and `replies` waits for the answers, so a test starts with the
  // addresses loaded and home selected.
  TestBed.tick();
  await replies();
  const [choice, forms, order] = [
    TestBed.inject(AddressChoice),
    TestBed.inject(AddressForms),
    TestBed.inject(CheckoutShippingOrderService),
  ];
  // Commands take the route of the event bus, which the constructor of ShippingStep listens to, so
  // its private handlers are tested as well.
  const send = (command: ShippingCommand) =>
    TestBed.inject(CheckoutShippingEventsService).updateAdminFormEvent(command);
  return { services, storage, seen, step, choice, forms, order, send };
}

describe('deliverability', () => {
  // Each row gives the shop, whether the radius is checked, the metres, the address and the
  // verdict. Undefined differs from false: no verdict could be reached, which the step reports as
  // a failure and not as an address out of reach. Quirrel goes by the zipcode ranges, so 600200
  // passes at 9000 metres and 600201 fails at 0.
  it.each<[string, ShopTitle, boolean, number | undefined, object, boolean | undefined]>([
    ['at the radius', 'Moribel', true, 5000, home, true],
    ['beyond it', 'Moribel', true, 5001, home, false],
    ['beyond it, unchecked', 'Moribel', false, 9000, home, true],
    ['no point', 'Moribel', true, 0, {}, false],
    ['no point, unchecked', 'Moribel', false, undefined, {}, true],
    ['no distance', 'Moribel', false, undefined, home, undefined],
    ['at the end of a range, far away', 'Quirrel', true, 9000, office, true],
    ['in a range, no distance', 'Quirrel', true, undefined, home, true],
    ['at the end of a reversed range', 'Quirrel', true, 0, { ...home, zipcode: '600900' }, true],
    ['past the range, next door', 'Quirrel', true, 0, { ...home, zipcode: '600201' }, false],
    ['where no zipcode is known yet', 'Quirrel', true, 0, { ...home, zipcode: '' }, true],
  ])('%s', async (_, title, radius, metres, address, deliverable) => {
    const { services } = await openStep(title, radius);
    // Undefined metres become a successful answer without rows, which is another case than a
    // failed request.
    services.answer('GET_LOCATION_DISTANCE', metres === undefined ? ok({ rows: [] }) : away(metres));
    expect((await TestBed.inject(Deliverability).isDeliverable(address))?.deliverable).toBe(deliverable);
  });
});

describe('DELIVER HERE', () => {
  it('shows an alert and confirms nothing if distance or charge fail; then a double press confirms once', async () => {
    const { services, seen, step, order } = await openStep();
    services.fail('GET_LOCATION_DISTANCE');
    await step.deliverHere();
    // Exactly one event is expected: a failed request gives an alert but no 'undeliverable',
    // because choosing another outlet would not help.
    expect(seen).toEqual({ events: [{ type: 'alert', msgType: 'error', msg: somethingBad }], covered: false });
    expect(step.readOnlyAddress()).toBe(false);
    services.answer('GET_LOCATION_DISTANCE', away(0));
    services.fail('GET_SHIPMENTMETHODS');
    await step.deliverHere();
    expect(seen.events.slice(1)).toMatchObject([{ msg: somethingBad }]);
    expect([step.readOnlyAddress(), seen.covered]).toEqual([false, false]);
    services.answer('GET_SHIPMENTMETHODS', ok([{}]));
    // The first press sets the run before its first await. The second therefore finds a run with
    // the same addresses and returns, and the step moves on once instead of twice.
    await Promise.all([step.deliverHere(), step.deliverHere()]);
    expect(seen.events.slice(2)).toEqual([{ step: 'next' }]);
    expect([order.shippingAddress(), order.billingAddress(), seen.covered]).toEqual([home, home, false]);
  });

  // The first answer settles as false, so `confirm` requests the settings again before it hands
  // the address over. Without that, the billing flag would still be false and the order would get
  // no billing address from this press.
  it('asks again whether orders have a billing address, if the shop has not answered', async () => {
    const { services, step, order } = await openStep('Kestrune', true, { success: 0 });
    services.answer('CHECKOUT_SETTINGS', withBilling);
    await step.deliverHere();
    expect(order.billingAddress()).toEqual(home);
  });

  // The columns are shop, typed location, saved zipcode and expected result. Undefined means that
  // the customer is asked, while '' means that the order goes on without a zipcode. A saved 60002
  // has only five digits and counts as none, so 600 028 from the text replaces it; the 245 100 of
  // a street name must not be joined into a zipcode.
  it.each<[ShopTitle, string, unknown, string | undefined]>([
    ['Dristafel', '5 Lake Road, Chennai 600028', '', '600028'],
    ['Dristafel', '5 Lake Road, Chennai 600 028', '60002', '600028'],
    ['Dristafel', 'Behind the old mill', '', undefined],
    ['Dristafel', '245 100 Feet Road, Velachery', '', undefined],
    ['Dristafel', 'Behind the old mill', '60001', undefined],
    ['Moribel', 'Behind the old mill', '60001', ''],
  ])('%s takes the zipcode of "%s" from its text in place of "%s", or asks for it: %s', async (...row) => {
    const [title, entire_location, saved, zipcode] = row;
    const { services, seen, step, choice, forms, order } = await openStep(title);
    const lookUps = vi.spyOn(TestBed.inject(MapsService), 'addressAt');
    services.answer('GET_CUSTOMER_ADDRESSES', ok([{ ...home, entire_location, zipcode: saved }]));
    // The list was already loaded by `openStep`, so the new answer takes effect only after this
    // reload.
    await choice.getAddresses();
    await step.deliverHere();
    // nobody waits for a zipcode that the order does not need
    expect(lookUps).toHaveBeenCalledTimes(title === 'Moribel' ? 0 : 1);
    // After a refusal the order has not received the address, hence the empty zipcode.
    expect(order.shippingAddress().zipcode).toBe(zipcode ?? '');
    expect(seen.events).toEqual(
      zipcode === undefined
        ? [{ type: 'alert', msgType: 'error', msg: saved ? wrongZipcode : noZipcode }]
        : [{ step: 'next' }],
    );
    expect([forms.open(), forms.manual()]).toEqual(zipcode === undefined ? ['edit', true] : [undefined, false]);
    // an order needs it now; whoever opens the form to change the street does not have to know it
    for (const stops of zipcode === undefined && saved ? [true, false] : []) {
      // The first pass saves the form that `askForZipcode` opened, where 60001 is an error. The
      // second saves the form that `editCustomerAddress` opened below, where the same untouched
      // 60001 must not stop the customer.
      await forms.saveAddress();
      expect(forms.address.shippingForm.controls.zipcode.hasError('zipcode2')).toBe(stops);
      forms.editCustomerAddress(choice.customerAddresses()[0]);
      forms.enterManually();
    }
  });

  // Spaces, a number instead of text, and Devanagari digits all end as the same plain six digits
  // if the country is India or missing. With another country the zipcode stays as written, so the
  // five digits of 44600 are accepted for Nepal.
  it.each([
    ['600 017', '', '600017'],
    [600017, 'India', '600017'],
    ['६०००१७', ' india', '600017'],
    ['SW1A 1AA', 'United Kingdom', 'SW1A 1AA'],
    ['44600', 'Nepal', '44600'],
  ])(
    'goes on with the zipcode %s of "%s" as %s, also where it ends a typed address',
    async (saved, country, zipcode) => {
      const { services, step, choice, order } = await openStep('Dristafel');
      const gst_details = { gst_zipcode: saved };
      const typed = { ...home, entire_location: `Flat 1,Chennai,TN,${saved}`, zipcode: saved, country, gst_details };
      services.answer('GET_CUSTOMER_ADDRESSES', ok([typed]));
      await choice.getAddresses();
      await step.deliverHere();
      const confirmed = {
        zipcode,
        entire_location: `Flat 1,Chennai,TN,${zipcode}`,
        gst_details: { gst_zipcode: zipcode },
      };
      // The zipcode has to agree in all three places, the field, the end of the typed location and
      // the GST details, for delivery and billing alike.
      expect([order.shippingAddress(), order.billingAddress()]).toMatchObject([confirmed, confirmed]);
      expect(services.sentTo('DISTRICT_PINCODE')).toMatchObject([{ extras: { find: { pincode: zipcode } } }]);
    },
  );

  it('drops the run for an address that is no longer selected', async () => {
    const { seen, step, choice } = await openStep();
    const run = step.deliverHere();
    // The run is still waiting for the approval here. When it resumes, the selected id is 2 and
    // not 1, so it ends without an alert, and the overlay is removed all the same.
    choice.setSelectedAddress(office);
    await run;
    expect(seen).toEqual({ events: [], covered: false });
  });

  it('goes back to the confirmed addresses and their distributors when another step is reopened', async () => {
    const { services, step, choice, forms, order, send } = await openStep('Dristafel');
    // The answer repeats the requested zipcode as the district, so the last expectation shows
    // whose distributors the order holds.
    services.answer('DISTRICT_PINCODE', ({ extras }) => ok({ district: extras?.find?.['pincode'] }));
    send('deliveryCharges');
    // Nothing is confirmed yet, so `deliveryCharges` must not start a run.
    expect(services.sentTo('GET_CUSTOMER')).toEqual([]);
    choice.setSelectedBillingAddress(office);
    await step.deliverHere();
    send('editShipping');
    choice.setSelectedAddress(office);
    // At 9000 metres office is beyond the radius of 5 kilometres. The refusal raises the flag
    // below but leaves home in the order.
    services.answer('GET_LOCATION_DISTANCE', away(9000));
    await step.deliverHere();
    expect(choice.is_exist_deliverable()).toBe(true);
    // The copy form is opened while office is selected, so that `resetShipping` has to move it
    // back to home as well.
    forms.openCopyForm('gst_');
    send('resetShipping');
    await replies();
    expect(forms.copies.gst_.address()).toEqual(home);
    expect(choice.chosen()).toEqual({ address: home, sameAsShipping: false, billing: office });
    expect([order.shippingAddress(), order.billingAddress(), order.distributorDetails()]).toEqual([
      home,
      office,
      { distributors: [], district: '600100' },
    ]);
  });

  it('has to be pressed again once the delivery or the billing address has been edited', async () => {
    const { seen, step, choice } = await openStep();
    choice.setSelectedBillingAddress(office);
    await step.deliverHere();
    // Id 3 belongs neither to the confirmed delivery address nor to the billing address, so the
    // confirmation stays. Id 2 is the billing address, and saving it withdraws the confirmation.
    choice.saved(3, { ...office, address1: 'Another one' });
    expect([step.readOnlyAddress(), seen.events]).toEqual([true, [{ step: 'next' }]]);
    choice.saved(office.id, { ...office, address1: 'Flat 9' });
    expect([step.readOnlyAddress(), seen.events.slice(1)]).toEqual([false, ['unconfirmed']]);
    const run = step.deliverHere();
    // This edit ends the run under way. No second 'unconfirmed' follows, since nothing was
    // confirmed any more, and the count of events stays at 2.
    choice.saved(home.id, { ...home, address1: 'Flat 8' });
    await run;
    expect([step.readOnlyAddress(), seen.events.length, seen.covered]).toEqual([false, 2, false]);
  });

  it('removes everything when the customer signs out, and requests nothing for a guest', async () => {
    const { services, storage, step, choice } = await openStep();
    await step.deliverHere();
    storage.remove('CustomerObject');
    TestBed.tick();
    expect([choice.customerAddresses(), choice.initialLoad(), step.readOnlyAddress()]).toEqual([[], false, false]);
    // The single request is the one from opening the step; the sign-out adds none.
    expect(services.sentTo('GET_CUSTOMER_ADDRESSES')).toHaveLength(1);
  });
});

describe('the forms', () => {
  // Valid in every shop used here: 600150 lies inside the first range, so Quirrel accepts it too.
  // Each row below spoils only the fields it names.
  const typed = {
    flat_no: 'F',
    city: 'C',
    state: 'S',
    zipcode: '600150',
    mobile: '9000000000',
    email: 'a@b.in',
    full_name: 'A. B',
  };

  // Faults are written as control name and error key, and the list has to match completely. The
  // same values differ by kind: a new address reports the flat number '#1' but not the empty city,
  // an edit the reverse. For Quirrel, 600201 is well formed but one past the range.
  it.each<[ShopTitle, 'new' | 'edit', Partial<typeof typed & { landmark: string; gst_number: string }>, string[]]>([
    ['Kestrune', 'new', {}, []],
    ['Kestrune', 'new', { flat_no: '#1', city: '' }, ['flat_no flatnosplchar']],
    ['Kestrune', 'edit', { flat_no: '#1', city: '' }, ['city city1']],
    ['Kestrune', 'new', { zipcode: '60001' }, ['zipcode zipcode2']],
    ['Kestrune', 'edit', { zipcode: '1234567' }, ['zipcode zipcode2']],
    ['Kestrune', 'edit', { landmark: 'a\\b' }, ['landmark landmarksplchar']],
    ['Kestrune', 'new', { mobile: '0000000000', full_name: "' " }, ['mobile incorrect', 'full_name incorrect']],
    ['Kestrune', 'new', { email: 'a@b,co.in', gst_number: '14' }, ['email pattern', 'gst_number minlength']],
    ['Quirrel', 'edit', { zipcode: '600201' }, ['zipcode incorrect']],
  ])('%s, %s address by hand with %j', async (title, kind, values, faults) => {
    const { services, forms } = await openStep(title);
    if (kind === 'new') forms.openAddressForm();
    else forms.editCustomerAddress(home);
    forms.enterManually();
    const form = forms.address.shippingForm;
    form.patchValue({ ...typed, ...values });
    await forms.saveAddress();
    const marks = Object.entries(form.controls).flatMap(([name, { errors }]) =>
      Object.keys(errors ?? {}).map((key) => `${name} ${key}`),
    );
    // Errors of the location are left out, because these rows are about the fields typed by hand.
    expect(marks.filter((mark) => !mark.startsWith('location'))).toEqual(faults);
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES')).toEqual([]);
    // An empty list here demands that nothing was sent. Otherwise the location is put together
    // from flat, city, state and zipcode, and the latitude is null because a typed address has no
    // point.
    expect(services.sentTo('CREATE_CUSTOMER_ADDRESSES')).toMatchObject(
      faults.length ? [] : [{ payload: { create_address: { entire_location: 'F,C,S,600150', latitude: null } } }],
    );
  });

  // The id is taken off because it travels in the search part of an update and not in the payload.
  // The last name, company and GST details are there to show that an edit carries them through.
  const { id, ...found } = { ...home, last_name: 'Rao', company_name: 'Rao & Co', gst_details: { gst_city: 'Salem' } };
  // The location is exactly what the form would put together from the fields, and there are no
  // coordinates: so looks an address typed by hand. In the next record the location merely repeats
  // the flat, and the coordinates remain.
  const byHand = { ...found, entire_location: 'Flat 1,Chennai,TN,600100', latitude: null, longitude: null };
  const company = { ...found, entire_location: found.address1 };
  const delhi = { city: 'Delhi', zipcode: '110001' };

  it('judge a place by the zipcode that came with it: one that was typed can be corrected', async () => {
    const { forms } = await openStep('Quirrel');
    forms.openAddressForm();
    const { entry, shippingForm } = forms.address;
    const verdicts = [];
    // The zipcode typed at the end of a pass is what the next one starts with. In the second pass
    // the place brings none, so 600999 stays and is not held against the place, though it is
    // outside both ranges. In the third, 600201 comes with the place, replaces it and is refused.
    for (const zipcode of [undefined, undefined, '600201']) {
      entry.changeAddress({ location: 'Pond', zipcode, point: { latitude: 13, longitude: 80 } });
      await replies();
      verdicts.push([shippingForm.value.zipcode, entry.is_deliverable()]);
      shippingForm.patchValue({ zipcode: '600999' });
    }
    expect(verdicts).toEqual([
      ['', true],
      ['600999', true],
      ['600201', false],
    ]);
  });

  // The last column holds only the differences from the saved record. A new flat rewrites the
  // location of a typed address, but a location such as 'Home' stays. A new city and zipcode also
  // clear the coordinates, which would otherwise still point to the former place.
  it.each<[string, ShopTitle, CustomerAddressRecord, Partial<typeof typed>, CustomerAddressRecord]>([
    ['nothing', 'Kestrune', found, {}, {}],
    ['nothing, by hand', 'Marvolt Cosmetics', found, {}, {}],
    ['the number', 'Kestrune', found, { mobile: '9000000000' }, { phone_number: '9000000000' }],
    ['the flat, by hand', 'Marvolt Cosmetics', found, { flat_no: '2' }, { address1: '2' }],
    [
      'the flat of a typed address',
      'Kestrune',
      byHand,
      { flat_no: '2' },
      { address1: '2', entire_location: '2,Chennai,TN,600100' },
    ],
    ['the number of a company', 'Kestrune', company, { mobile: '9000000000' }, { phone_number: '9000000000' }],
    [
      'the flat of a company',
      'Kestrune',
      company,
      { flat_no: '2' },
      { address1: '2', entire_location: '2,Chennai,TN,600100' },
    ],
    [
      'the place, by hand',
      'Marvolt Cosmetics',
      found,
      delhi,
      { ...delhi, entire_location: 'Flat 1,Delhi,TN,110001', latitude: null, longitude: null },
    ],
  ])('an edit changes only what the customer changes: %s', async (_, title, saved, values, changed) => {
    const { services, choice, forms } = await openStep(title);
    services.answer('GET_CUSTOMER_ADDRESSES', ok([{ id, ...saved }]));
    await choice.getAddresses();
    forms.editCustomerAddress(choice.customerAddresses()[0]);
    forms.address.shippingForm.patchValue(values);
    await forms.saveAddress();
    // The differences are laid over the whole saved record, so a field that the edit lost or
    // altered on the way fails the comparison.
    const update_address = { ...saved, ...changed };
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES')).toMatchObject([{ payload: { update_address } }]);
  });

  it('keeps a refused edit, sends its billing copy back, and shows the saved one even if the reload fails', async () => {
    const { services, seen, choice, forms } = await openStep('Marvolt Cosmetics');
    forms.editCustomerAddress(home);
    forms.address.shippingForm.patchValue({ flat_no: 'Flat 2' });
    services.answer('UPDATE_CUSTOMER_ADDRESSES', { success: 0, message: 'Not now' });
    await forms.saveAddress();
    expect([forms.editAddressId(), seen.events]).toEqual([1, [{ type: 'alert', msgType: 'error', msg: 'Not now' }]]);
    // The reload is made to fail only when the update arrives, so the save itself succeeds. The
    // list can then show 'Flat 2' only from what was sent.
    services.answer('UPDATE_CUSTOMER_ADDRESSES', () => {
      services.fail('GET_CUSTOMER_ADDRESSES');
      return ok([]);
    });
    await forms.saveAddress();
    await replies();
    // Index 1 is the second attempt, as the refused one was sent too.
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES')[1]).toMatchObject({
      payload: { update_address: { billing_address } },
      extras: { find: { id: 1 } },
    });
    expect([forms.open(), choice.selectedAddress()?.address1]).toEqual([undefined, 'Flat 2']);
  });

  it.each([
    ['a new address', undefined, 7],
    ['an edit', home, 1],
  ])('keeps what is typed while %s is being saved, and then changes the same address', async (_, address, id) => {
    const { services, seen, forms } = await openStep('Marvolt Cosmetics');
    if (address) forms.editCustomerAddress(address);
    else forms.openAddressForm();
    const { shippingForm } = forms.address;
    shippingForm.patchValue({ ...typed, flat_no: 'Flat 5' });
    // Runs while the save is being answered, as if the customer went on typing: 'Flat 5' is sent,
    // 'Flat 55' is in the form when the reply comes. Closing the form then would lose the later
    // entry.
    const typeOn = () => {
      shippingForm.patchValue({ flat_no: 'Flat 55' });
      return ok([{ id }]);
    };
    services.answer(address ? 'UPDATE_CUSTOMER_ADDRESSES' : 'CREATE_CUSTOMER_ADDRESSES', typeOn);
    await forms.saveAddress();
    expect([!!forms.open(), shippingForm.value.flat_no]).toEqual([true, 'Flat 55']);
    expect(seen.events.at(-1)).toMatchObject({ msgType: 'warn', msg: 'Your latest changes are not saved yet.' });

    services.answer('UPDATE_CUSTOMER_ADDRESSES', ok([]));
    await forms.saveAddress();
    // For the new address, id 7 is known only from the reply to its creation. The second save has
    // to use it for an update, or the customer would have the address twice.
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES').at(-1)).toMatchObject({
      extras: { find: { id } },
      payload: { update_address: { address1: 'Flat 55' } },
    });
    expect(forms.open()).toBeUndefined();
  });

  it('sends a GST copy with the saved address, not a cancelled entry, and in spite of a short mobile number', async () => {
    const { services, choice, forms } = await openStep();
    forms.setSelectedAddress(office);
    forms.openAddressForm();
    forms.address.shippingForm.patchValue(typed);
    // Opening the copy form cancels the half-filled new address, so the request below has to carry
    // the fields of office and none of `typed`.
    forms.openCopyForm('gst_');
    const copy = forms.copies.gst_;
    copy.useSameAddress(true);
    await forms.saveCopy(copy);
    expect(copy.group.controls.gst_number.errors).toEqual({ minlength: true });
    // The GST number has to be complete, but a short mobile number does not stop a copy. Changing
    // the location after `useSameAddress(true)` ends the sameness, so gst_same_address is sent as
    // false and the city as empty.
    copy.group.patchValue({ gst_number: '33ABCDE1234F1Z5', mobile: '12345', location: 'Elsewhere' });
    await forms.saveCopy(copy);
    await replies();
    const sent = services.sentTo('UPDATE_CUSTOMER_ADDRESSES');
    const gst_details = { gst_location: 'Elsewhere', gst_city: '', gst_mobile: '12345', gst_same_address: false };
    // One request in all, which also proves that the first `saveCopy` sent nothing.
    expect(sent).toMatchObject([
      { payload: { update_address: { ...place, gst_details } }, extras: { find: { id: 2 } } },
    ]);
    expect(sent[0].payload?.['update_address']).not.toHaveProperty('billing_address');
    expect(choice.selectedAddress()?.id).toBe(2);
  });
});
