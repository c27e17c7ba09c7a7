/*
 * Answers the requests to list, create, change and delete customers' addresses. All of them work
 * on one list per shop, which starts with sample addresses for the sample customers and is then
 * changed in place. Creating and updating both end by calling prefer, so that a newly preferred
 * address takes over from the customer's earlier one.
 */
import { action, done, list, refused, type Answers, type Call } from '../answer.ts';
import { customersOf } from './customers.ts';
import { at, matches, same, type Data } from '../records.ts';
import { nextId, type Shop } from '../shops.ts';

const home = {
  entire_location: 'Rose Garden, 5 Beach Road, Chennai, Tamil Nadu 600028, India',
  address1: 'Flat 3B',
  landmark: 'Opposite the park',
  city: 'Chennai',
  zipcode: '600028',
  latitude: 13.0332,
  longitude: 80.2707,
};
const office = {
  entire_location: '12 Temple Street, Chennai, Tamil Nadu 600017, India',
  address1: 'Second floor',
  landmark: 'Above the bank',
  city: 'Chennai',
  zipcode: '600017',
  latitude: 13.043,
  longitude: 80.236,
};
/** Too far for every kitchen; only parcels are delivered there. */
const far = {
  entire_location: '8 Fort Road, Vellore, Tamil Nadu 632004, India',
  address1: 'House 8',
  landmark: 'Near the fort',
  city: 'Vellore',
  zipcode: '632004',
  latitude: 12.9202,
  longitude: 79.1325,
};

/** By customer. The first one is the preferred one. */
const samplePlaces: Record<number, Data[] | undefined> = {
  101: [home, office, far],
  102: [home],
  105: [home],
  107: [home],
};

/** The customers to test with have addresses, so that a checkout can start at once. */
function firstAddresses(shop: Shop): Data[] {
  // A customer without an entry in the sample places gets no address. Customer 101 gets three, of
  // which the one at index 0 is preferred.
  return customersOf(shop).flatMap((customer) =>
    (samplePlaces[customer.id] ?? []).map((place, index) => ({
      id: nextId(),
      customer_id: customer.id,
      alias: '',
      first_name: customer.name,
      last_name: '',
      company_name: '',
      gst_number: '',
      ...place,
      state: 'Tamil Nadu',
      country: 'India',
      country_code: '104',
      email: customer.email,
      phone_number: customer.phone_number,
      is_preferred_address: index === 0,
      address_type: '',
    })),
  );
}

/**
 * The samples are made from the customers kept at that moment. Every handler has to come through
 * here, so that all of them see the same list.
 */
const addressesOf = (shop: Shop) => shop.keep('addresses', () => firstAddresses(shop));

/** Without a customer's id there are no addresses. */
const load = (call: Call) =>
  list(
    call,
    at(call.find, 'customer_id') ? addressesOf(call.shop).filter((address) => matches(address, call.find)) : [],
  );

/** Makes this the customer's only preferred address, if it is one. */
function prefer(shop: Shop, address: Data): void {
  // Saving an address that is not preferred leaves the customer's other addresses as they are.
  if (!address['is_preferred_address']) return;
  for (const other of addressesOf(shop)) {
    if (other !== address && same(other['customer_id'], address['customer_id'])) other['is_preferred_address'] = false;
  }
}

function create(call: Call) {
  const fields = action(call, 'create_address');
  if (!customersOf(call.shop).some((customer) => same(customer.id, fields['customer_id'])))
    return refused('Please sign in to save an address.');
  // The new id comes after the form's fields, so an id sent by the form is replaced.
  const address = { ...fields, id: nextId() };
  addressesOf(call.shop).push(address);
  prefer(call.shop, address);
  return done([{ id: address.id }], 'The address has been saved.');
}

/** Forms send the part of the record that they show; the rest stays. */
function update(call: Call) {
  const address = addressesOf(call.shop).find((one) => same(one['id'], call.find['id']));
  if (!address) return refused('This address no longer exists.');
  const { id, customer_id } = address;
  // The old id and customer_id are assigned last and win over the form. A form that sends
  // customer_id 102 for an address of customer 101 changes its other fields, but the address stays
  // with 101.
  Object.assign(address, action(call, 'update_address'), { id, customer_id });
  prefer(call.shop, address);
  return done([{ id }], 'The address has been updated.');
}

function remove(call: Call) {
  const addresses = addressesOf(call.shop);
  const index = addresses.findIndex((one) => same(one['id'], call.find['id']));
  if (index < 0) return refused('This address no longer exists.');
  // This has to change the kept list itself; a filtered copy would leave the address in place for
  // the next request.
  addresses.splice(index, 1);
  return done([], 'The address has been deleted.');
}

export const addressAnswers = {
  GET_CUSTOMER_ADDRESSES: load,
  CREATE_CUSTOMER_ADDRESSES: create,
  UPDATE_CUSTOMER_ADDRESSES: update,
  DELETE_CUSTOMER_ADDRESSES: remove,
} satisfies Answers;
