/*
 * Keeps the customers of each shop and answers the requests that look them up, change their
 * profile or subscribe them. The list starts with sample accounts, and sign-in adds to it with
 * records from newCustomer, which gives every account the same shape. Lookups go through find, and
 * what it returns passes through shown before it is sent, so that the password stays behind. A
 * changed e-mail address also clears the checks that were made for it earlier.
 */
import { action, done, list, refused, type Answers, type Call } from '../answer.ts';
import { dropVerified } from './codes.ts';
import { matches, same, textAt, type Data } from '../records.ts';
import { nextId, type Shop } from '../shops.ts';

export interface Customer extends Data {
  id: number;
  name: string;
  phone_number: string;
  email: string;
  password: string;
  customer_type: string;
  status: string;
}

/** These shops have to approve a new account before it may buy. */
const approves = (shop: Shop) => shop.is('Vindrakol', 'Vospery');

/**
 * The order of the parts decides who wins. Defaults come first, the given fields override them,
 * and the values after the fields are worked out last. A status in the fields therefore replaces
 * "Pending", so callers that pass on request data should pick the fields they need. A missing or
 * zero id gets the next free one.
 */
export function newCustomer(shop: Shop, fields: Data): Customer {
  const name = textAt(fields, 'name');
  return {
    customer_group: 'Retail',
    outlet_id: shop.is('Vindrakol') ? 1 : null,
    gender: '',
    country_code: '+91',
    has_also_subscribed: false,
    company_name: '',
    company_address: '',
    gst_number: '',
    status: approves(shop) ? 'Pending' : 'Approved',
    ...fields,
    id: Number(fields['id']) || nextId(),
    name,
    first_name: name,
    last_name: '',
    username: name || textAt(fields, 'phone_number'),
    phone_number: textAt(fields, 'phone_number'),
    email: textAt(fields, 'email').trim().toLowerCase(),
    password: textAt(fields, 'password'),
    customer_type: textAt(fields, 'customer_type') || 'individual customer',
  };
}

const company = {
  company_name: 'Kavin Traders',
  company_address: '14 Mill Street, Chennai',
  gst_number: '33AABCK1234F1Z5',
};

/**
 * The first one is the customer to test with; the others stand for the accounts that sign-in treats differently.
 * Their ids are 101 and on, in every shop.
 */
function firstCustomers(shop: Shop): Customer[] {
  // Fields given for an account win over the id counted from its position. Nila exists only in
  // shops that approve accounts and is 105 there; without her, the next account would move from
  // 106 to 105, which is why it names its id.
  const approved = { status: 'Approved', password: 'Sample#123' };
  return [
    { ...approved, name: 'Asha Raman', phone_number: '9876543210', email: 'customer@example.com' },
    {
      ...approved,
      name: 'Kavin Kumar',
      phone_number: '9876543211',
      email: 'business@example.com',
      customer_type: 'business customer',
      ...company,
    },
    { ...approved, name: 'Mobile Only', phone_number: '9876543212' },
    { ...approved, name: 'No Password', phone_number: '9876543213', email: 'nopassword@example.com', password: '' },
    ...(approves(shop)
      ? [{ name: 'Nila Waiting', phone_number: '9876543214', email: 'waiting@example.com', password: 'Sample#123' }]
      : []),
    { ...approved, id: 106, name: 'Number Alone', phone_number: '9876543215', password: '' },
    ...(shop.is('Dunmerrow')
      ? [
          {
            ...approved,
            id: 107,
            name: 'Yamini Yearly',
            phone_number: '9876543216',
            email: 'yearly@example.com',
            customer_group: 'Yearly',
          },
        ]
      : []),
  ].map((fields, index) => newCustomer(shop, { id: 101 + index, ...fields }));
}

/**
 * Sign-in pushes new accounts on to this same list, so they are found here at once.
 */
export const customersOf = (shop: Shop) => shop.keep('customers', () => firstCustomers(shop));

export const unknownCustomer = 'We do not know this customer.';

/** The customer with this mobile number or e-mail address. */
export function customerNamed(shop: Shop, identifier: string): Customer | undefined {
  const name = identifier.trim().toLowerCase();
  const field = name.includes('@') ? 'email' : 'phone_number';
  // An empty identifier has to find nobody, because it would otherwise equal the empty phone
  // number of an account that has none.
  return name ? customersOf(shop).find((one) => one[field] === name) : undefined;
}

/** Callers only need to know whether there is a password, so it is never sent. */
function shown({ password, ...customer }: Customer): Data {
  // An account without a password is returned without the field, which is how a caller can tell
  // the two apart.
  return password ? { ...customer, password: '********' } : customer;
}

/**
 * An id, phone number or e-mail address that is empty, null, zero or a list does not name one
 * customer. Such a request gets an empty result and no error, as for a guest with an id of 0.
 */
const find = (call: Call) => {
  // The password is taken out of the conditions, so that a lookup cannot filter by it.
  const { password: _, ...wanted } = call.find;
  // Addresses are stored in lower case, so the wanted one is brought to the same form before it is
  // compared.
  if (wanted['email'] !== undefined) wanted['email'] = textAt(wanted, 'email').trim().toLowerCase();
  // only a request that names one customer is answered, never one for the whole list
  if (!['id', 'phone_number', 'email'].some((field) => wanted[field] && !Array.isArray(wanted[field]))) return [];
  return customersOf(call.shop).filter((customer) => matches(customer, wanted));
};

const lookUp = (call: Call) => list(call, find(call).map(shown));

/**
 * This answer uses shorter names for the type: "individual customer" becomes "individual", and any
 * other type becomes "business".
 */
function signedInDetails(call: Call) {
  return list(
    call,
    find(call).map((customer) => ({
      ...shown(customer),
      customer_type: customer.customer_type === 'individual customer' ? 'individual' : 'business',
    })),
  );
}

/** Answers whether an e-mail address is taken, whatever mobile number the request has beside it. */
function checkMember(call: Call) {
  const taken = customerNamed(call.shop, textAt(call.find, 'email'));
  return done(taken ? [{ id: taken.id }] : [], taken ? 'Member already exists' : '');
}

function update(call: Call) {
  const change = action(call, 'customer_creation');
  const customer = customersOf(call.shop).find((one) => same(one.id, call.find['id']));
  if (!customer) return refused(unknownCustomer);
  // Both identifiers are checked before anything is written, so a refusal leaves the record
  // untouched. A field that was not sent becomes an empty text and finds nobody, and a customer's
  // own number or address is no conflict.
  const other = [change['phone_number'], change['email']]
    .map((identifier) => customerNamed(call.shop, String(identifier ?? '')))
    .find((one) => one && one !== customer);
  if (other) return refused('Another account already uses this mobile number or e-mail address.');
  // The old address is remembered here because the loop below overwrites it.
  const { email } = customer;
  // Only these four fields are taken from the request; a status or password sent along has no
  // effect. A field left out keeps its value, while null empties it.
  for (const field of ['name', 'email', 'phone_number', 'gender']) {
    if (change[field] !== undefined) customer[field] = String(change[field] ?? '');
  }
  customer.email = customer.email.trim().toLowerCase();
  // The comparison comes after the new address is in lower case, so a change of capitals alone
  // does not count as a new address.
  if (customer.email !== email) dropVerified(call.shop, customer.email);
  customer['first_name'] = customer['username'] = customer.name;
  return done([{ id: customer.id }], 'Your profile has been updated.');
}

function subscribe(call: Call) {
  const email = textAt(action(call, 'customerSubcribe'), 'email').trim().toLowerCase();
  if (!/^\S+@\S+\.\S+$/.test(email)) return refused('Please enter a valid e-mail address.');
  const customer = customerNamed(call.shop, email);
  // An address without an account gets the same answer, but nothing is noted for it.
  if (customer) customer['has_also_subscribed'] = true;
  return done([]);
}

export const customerAnswers = {
  GETALL_USERS: lookUp,
  GETALL_CUSTOMER: lookUp,
  GET_CUSTOMER: lookUp,
  GET_CUSTOMER_DETAILS: signedInDetails,
  GETALL_CUSTOMER_DETAILS: checkMember,
  UPDATE_CUSTOMER: update,
  SUBSCRIBE: subscribe,
} satisfies Answers;
