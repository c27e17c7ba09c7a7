/*
 * Tests the address rules, the address book and the address form together against a shop whose
 * service replies are scripted. `open` fills the storage, creates the book and loads its list, and
 * collects alerts and events for the checks. The tests then look at what was sent, what was told
 * and which address is chosen. Several of them change the signed-in customer, the open form or the
 * stored address while a request is under way.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { AlertService } from '../../../core/messages/alert.service';
import { LocalService } from '../../../core/storage/local.service';
import { openShop, replies } from '../../../core/testing/shop-under-test';
import { AddressBook, AddressBookEvent } from './address-book';
import { AddressForm } from './address-form';
import { addressRules } from './address-rules';

const contact = { address1: 'Flat 1', phone_number: '9876543210', email: 'a@b.in', first_name: 'Asha' };
/**
 * The only default address, and therefore the one chosen when nothing else is.
 */
const home = {
  ...contact,
  id: 1,
  customer_id: 101,
  alias: 'Home',
  entire_location: 'Beach',
  is_preferred_address: true,
};
const office = { ...contact, id: 2, customer_id: 101, entire_location: 'Market', is_preferred_address: false };
/**
 * The envelope of a successful reply, with the payload under `result.data`.
 */
const done = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });

/**
 * Storage has to be filled before the book is injected, because the book reads its customer id
 * while it is being constructed.
 */
async function open(stored: object = { UserId: 101, CustomerData: { userid: 101 } }) {
  const services = openShop('Palvestro');
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value));
  // The null entry must not reach the book: a later test counts two addresses in this list.
  services.answer('GET_CUSTOMER_ADDRESSES', done([home, null, office]));
  TestBed.configureTestingModule({ providers: [AddressBook, AddressForm] });
  const book = TestBed.inject(AddressBook);
  const told: unknown[] = [];
  const events: AddressBookEvent[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => told.push(message));
  // A Subject does not replay, so the subscription has to come before `start`, which may already
  // announce a stored choice.
  book.events.subscribe((event) => events.push(event));
  book.start();
  await book.getCustomerAddresses();
  return { services, book, form: TestBed.inject(AddressForm), told, events };
}

describe('the address book', () => {
  // Each value may raise one error at most. The 51 letters are no valid mail either, yet only the
  // length is reported; nine digits fail on length, while ten digits beginning with 0 fail as
  // invalid. An empty landmark passes, an empty mobile does not.
  it.each([
    ['flat', 'No #4', 'Please Remove &, \\, %, #, ; Character'],
    ['landmark', 'a\\b', 'Please Remove &, \\, %, #, ; Character'],
    ['landmark', '', undefined],
    ['mobile', '', 'Enter Mobile Number'],
    ['mobile', '987654321', 'Mobile number must be 10 characters long.'],
    ['mobile', '0876543210', 'Please enter a valid Mobile'],
    ['mail', 'asha@example', 'Please enter a valid Email'],
    ['mail', 'A'.repeat(51), 'Length of Mail exceeds 50 characters'],
    ['name', 'Anne-Marie', 'Please enter a valid Name'],
    ['name', 'a'.repeat(51), 'Length of Name exceeds 50 characters'],
  ] as const)('judges the %s "%s"', (field, value, message) => {
    // `errors` is null for a valid value, which gives an empty list here.
    const { validators, messages } = addressRules[field];
    const errors = Object.keys(new FormControl(value, validators).errors ?? {});
    expect(errors.map((error) => messages[error])).toEqual(message ? [message] : []);
  });

  // Each expected row holds the id, alias and default mark of an update. Only address 1 was a
  // default, so it alone is sent again, with its alias kept.
  it.each([
    [false, []],
    [true, [[1, 'Home', false]]],
  ])('clears default marks only for a new default (%s), with one alert', async (isDefault, cleared) => {
    const { services, book, told } = await open();
    await book.save({ is_preferred_address: isDefault });
    const updates = services.sentTo('UPDATE_CUSTOMER_ADDRESSES').map(({ extras, payload }) => {
      const { alias, is_preferred_address } = payload?.['update_address'] as typeof home;
      return [extras?.find['id'], alias, is_preferred_address];
    });
    expect(updates).toEqual(cleared);
    expect(told).toEqual(['Address Added Successfully']);
  });

  it('hands no address to the next customer when a save is answered late', async () => {
    const { services, book, told } = await open();
    // Customer 102 takes over before the reply arrives, so the book must stop before it clears
    // defaults or shows an alert.
    services.answer('CREATE_CUSTOMER_ADDRESSES', () => {
      TestBed.inject(LocalService).set('UserId', '102');
      return done([{ id: 3 }]);
    });
    await book.save({ is_preferred_address: true });
    expect([services.sentTo('UPDATE_CUSTOMER_ADDRESSES'), told]).toEqual([[], []]);
  });

  it('deletes a second address while the first is on its way, and none twice', async () => {
    const { services, book } = await open();
    services.answer('DELETE_CUSTOMER_ADDRESSES', done([]));
    // The first call marks id 1 as pending before it waits, so the second returns without a
    // request. Three calls thus send two deletions.
    await Promise.all([1, 1, 2].map((id) => book.deleteAddress(id)));
    expect([services.sentTo('DELETE_CUSTOMER_ADDRESSES').length, book.availableSavedAddress()]).toEqual([2, []]);
  });

  it('chooses the default, and keeps the choice of a radio over a reload', async () => {
    const { book } = await open();
    expect(book.checkedAddressIndex()).toBe(1);
    book.setSelectedAddress(office);
    // The reload looks for the chosen id 2 in the new list and falls back to the default only if
    // it is missing.
    await book.getCustomerAddresses();
    expect(book.checkedAddressIndex()).toBe(2);
  });

  // The stored choice is the office, id 2. Stored under customer 102 it is ignored, and the
  // default, id 1, is chosen once the list arrives.
  it.each([
    [101, 2],
    [102, 1],
  ])('takes up a stored choice of customer %i only for that customer', async (customer_id, chosen) => {
    const { book } = await open({ UserId: 101, CustomerData: { userid: 101 }, addressTab: { ...office, customer_id } });
    expect(book.checkedAddressIndex()).toBe(chosen);
  });

  it('keeps an address that could not be deleted, and says why', async () => {
    const { services, book, told, events } = await open();
    services.answer('DELETE_CUSTOMER_ADDRESSES', { success: 0, message: 'Not now.' });
    await book.deleteAddress(1);
    // Address 1 was the chosen one, so "remove" is sent before the service answers, and it stays
    // the last event although the deletion fails.
    expect([book.availableSavedAddress()?.length, told, events.at(-1)]).toEqual([2, ['Not now.'], 'remove']);
  });

  it('saves an edited address under its id, and leaves a form alone that was opened meanwhile', async () => {
    const { services, form } = await open();
    // Replaced by the resolver of the pending reply as soon as the update is requested.
    let answer: (reply: object) => void = () => undefined;
    services.answer('UPDATE_CUSTOMER_ADDRESSES', () => new Promise((resolve) => (answer = resolve)));
    form.editAddress(office);
    const saving = form.saveAddress();
    // Lets the request go out first; otherwise `answer` would still be the empty function and the
    // save would never finish.
    await replies();
    form.editAddress(home);
    answer(done([]));
    await saving;
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES')).toMatchObject([
      { extras: { find: { id: 2 } }, payload: { update_address: { entire_location: 'Market', latitude: null } } },
    ]);
    // The form still shows the address opened second, so the late reply neither closed nor
    // overwrote it.
    expect([form.addAddressFlag(), form.group.value.address]).toEqual([true, 'Beach']);
  });

  const region = { city: 'Chennai', state: 'TN', country: 'India', zipcode: '600028' };
  const place = { entire_location: 'Beach, Chennai, TN 600028', ...region, latitude: 13, longitude: 80.3 };
  // What a newly typed place clears. The city is not among it and keeps the value the form was
  // opened with.
  const nowhere = { state: '', country: '', zipcode: '', latitude: null, longitude: null };

  const moved = { entire_location: 'Fort Road', city: 'Vellore', zipcode: '632004', latitude: 12.9 };
  // The same address as changed elsewhere after this form was opened.
  const changedElsewhere = { ...moved, phone_number: '9000000000', landmark: 'Gate' };

  // The columns are what is typed, what the service holds by now, and how the update differs from
  // the address first opened. With only the name typed, the newer phone number and landmark
  // survive; a typed place replaces the newer location, and the city goes back to Chennai.
  it.each([
    ['nothing', {}, {}, {}],
    ['the name', { name: 'Asha Rao' }, {}, { first_name: 'Asha Rao' }],
    ['the place', { address: 'Lodi Road' }, {}, { entire_location: 'Lodi Road', ...nowhere }],
    ['the name, in an older tab', { name: 'Li' }, changedElsewhere, { ...changedElsewhere, first_name: 'Li' }],
    [
      'the place, in an older tab',
      { address: 'Lodi Road' },
      changedElsewhere,
      { ...changedElsewhere, entire_location: 'Lodi Road', ...nowhere, city: 'Chennai' },
    ],
  ])('changes only what the customer changes: %s', async (_, typed, newer, changed) => {
    const { services, form } = await open();
    services.answer('UPDATE_CUSTOMER_ADDRESSES', done([]));
    const { id, ...saved } = { ...home, ...place, company_name: 'Rao & Co' };
    // The edited address comes second in the list, so it has to be found by its id.
    services.answer('GET_CUSTOMER_ADDRESSES', done([office, { id, ...saved, ...newer }]));
    form.editAddress({ id, ...saved });
    form.group.patchValue(typed);
    await form.saveAddress();
    // `company_name` is never typed here, so it must be sent back unchanged.
    const update_address = { ...saved, ...changed };
    expect(services.sentTo('UPDATE_CUSTOMER_ADDRESSES')).toMatchObject([{ payload: { update_address } }]);
  });

  // A `UserId` without `CustomerData` counts as no customer too: no list is requested, no deletion
  // is sent and the form stays closed.
  it.each([[{}], [{ UserId: 101 }]])('does nothing without a customer: %o', async (stored) => {
    const { services, book, form } = await open(stored);
    form.addNewAddress();
    await book.deleteAddress(1);
    expect([...services.sentTo('GET_CUSTOMER_ADDRESSES'), ...services.sentTo('DELETE_CUSTOMER_ADDRESSES')]).toEqual([]);
    expect(form.addAddressFlag()).toBe(false);
  });
});
