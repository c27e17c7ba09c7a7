/*
 * Signs customers in and creates accounts, by password or by a code that was checked shortly
 * before, and changes passwords. The handlers find accounts through customerNamed or the kept list
 * and spend checks through useVerified. A check is used up as soon as useVerified succeeds, so its
 * place among the refusals decides which mistakes cost the customer a new code. New accounts are
 * built by newCustomer and pushed on to the shop's list.
 */
import { action, done, flat, Refusal, refused, type Answers, type Call } from '../answer.ts';
import { dropVerified, notVerified, useVerified } from './codes.ts';
import { customerNamed, customersOf, newCustomer, unknownCustomer, type Customer } from './customers.ts';
import { same, textAt, type Data } from '../records.ts';

const isShort = (password: string) => password.length < 6;
const tooShort = 'Password should not be less than 6 characters';
const taken = 'An account with this mobile number or e-mail address already exists.';

/**
 * The company fields stand beside the user as well as the tax number inside it, and the answer is
 * flat, without a result around it.
 */
function signedIn(call: Call, customer: Customer): Data {
  const { company_address, company_name, gst_number } = customer;
  const user = {
    id: customer.id,
    name: customer.name,
    domain_name: call.shop.domain,
    phoneNumber: customer.phone_number,
    customer_group: customer['customer_group'],
    outlet_id: customer['outlet_id'],
    status: customer.status,
    gst_number,
  };
  return flat({ user, company_address, company_name, gst_number });
}

/** A customer who has no e-mail address yet may give one while signing in. */
function attachEmail(call: Call, customer: Customer): void {
  const email = textAt(call.body, 'email').trim().toLowerCase();
  // Nothing happens when no address is given, when the account already has one or when another
  // account uses it. The sign-in itself goes on in all three cases.
  if (!email || customer.email || customerNamed(call.shop, email)) return;
  customer.email = email;
  dropVerified(call.shop, email);
}

function byPassword(call: Call) {
  const suffix = `-${call.shop.domain}`;
  const username = textAt(call.body, 'username');
  const customer = username.endsWith(suffix) ? customerNamed(call.shop, username.slice(0, -suffix.length)) : undefined;
  // An account with an empty password is turned away before the comparison, since an empty entry
  // would otherwise equal it. Unknown names and wrong passwords get the same message.
  if (!customer?.password || customer.password !== textAt(call.body, 'password')) {
    throw new Refusal(401, 'Your password is invalid. Please try again.');
  }
  attachEmail(call, customer);
  return signedIn(call, customer);
}

/** The request carries no code: the number must have been verified just before, and a new e-mail address too. */
function byCode(call: Call) {
  const { shop, body } = call;
  const [username, email] = [textAt(body, 'username').trim(), textAt(body, 'email').trim()];
  const password = textAt(body, 'password');
  const known = customerNamed(shop, username);
  // The second check is needed only when this sign-in would add an address to a known account. For
  // an account that has one, the address sent is ignored.
  const attaches = known !== undefined && !known.email && email !== '';
  // This comes before the answers that depend on the account, so whether a number is known shows
  // only after its check.
  if (!useVerified(shop, username, ...(attaches ? [email] : []))) return refused(notVerified);
  if (password && isShort(password)) return refused(tooShort);
  if (known) {
    attachEmail(call, known);
    if (password) known.password = password;
    return signedIn(call, known);
  }
  // An unknown name can become an account only if the request says which type of customer it is,
  // and only with a mobile number. Without a type, the request is taken as a sign-in that failed.
  if (!textAt(body, 'customer_type') || username.includes('@')) return refused(unknownCustomer);
  if (customerNamed(shop, email)) return refused(taken);
  const customer = newCustomer(shop, { phone_number: username, email, password, customer_type: body['customer_type'] });
  customersOf(shop).push(customer);
  return signedIn(call, customer);
}

function register(call: Call) {
  const fields = action(call, 'create_customer');
  const [phone, email] = [textAt(fields, 'phone_number'), textAt(fields, 'email')];
  if (!useVerified(call.shop, phone)) return refused(notVerified);
  if (customerNamed(call.shop, phone) || customerNamed(call.shop, email)) return refused(taken);
  if (isShort(textAt(fields, 'password'))) return refused(tooShort);
  // Only the listed fields reach the new record. A status sent with the form is dropped here;
  // newCustomer would let it replace the shop's default.
  const details = [
    'name',
    'email',
    'phone_number',
    'password',
    'customer_type',
    'company_name',
    'company_address',
    'gst_number',
    'pan_number',
  ];
  const customer = newCustomer(call.shop, Object.fromEntries(details.map((field) => [field, textAt(fields, field)])));
  customersOf(call.shop).push(customer);
  const { id, name, customer_type, phone_number, gst_number } = customer;
  return done([{ id, name, customer_type, phone_number, gst_number }], 'You have been registered successfully.');
}

function resetPassword(call: Call) {
  const password = textAt(action(call, 'update'), 'password');
  const identifier = textAt(call.find, 'username');
  const customer = customerNamed(call.shop, identifier);
  // An unknown customer is refused before the check is spent. A password that is too short is
  // refused after it, so the next try needs a new code.
  if (!customer) return refused(unknownCustomer);
  if (!useVerified(call.shop, identifier)) return refused(notVerified);
  if (isShort(password)) return refused(tooShort);
  customer.password = password;
  return flat({ message: 'Your password has been changed.' });
}

function changePassword(call: Call) {
  const password = textAt(action(call, 'password_details'), 'new_password');
  const customer = customersOf(call.shop).find((one) => same(one.id, call.find['id']));
  if (!customer) return refused(unknownCustomer);
  // The number comes from the stored account and not from the request, so a check made for some
  // other number does not help.
  if (!useVerified(call.shop, customer.phone_number)) return refused(notVerified);
  if (isShort(password)) return refused(tooShort);
  if (password === customer.password) return refused('The new password is the same as the current password.');
  customer.password = password;
  return done([], 'Your password has been changed.');
}

/** An association's members register with the details that their company gave. */
function addMember(call: Call) {
  const fields = action(call, 'create_member');
  const [mobile, email] = [textAt(fields, 'mobile'), textAt(fields, 'email')];
  if (customerNamed(call.shop, mobile) || customerNamed(call.shop, email))
    return refused('This member is already registered.');
  if (!useVerified(call.shop, mobile)) return refused(notVerified);
  // blanks and invisible characters do not make it another member's id
  const memberId = textAt(fields, 'memberId')
    .normalize('NFKC')
    .toUpperCase()
    .replace(/[^A-Z\d]/g, '');
  // By now the id has lost everything but letters and digits, so " qm 1001 " is looked up as
  // "QM1001".
  const member = call.shop.catalogue.products.find((product) => same(product.memberId, memberId));
  // For an id in the catalogue, the verified mobile number must also be the one listed for that
  // member.
  if (member && textAt(member, 'contact_details.mobile') !== mobile)
    return refused('Please verify the mobile number of this member.');
  // No status is passed on, so the shop's default applies and the account waits where accounts
  // need approval.
  const customer = newCustomer(call.shop, {
    name: textAt(fields, 'ownerName'),
    phone_number: mobile,
    email,
    password: textAt(fields, 'password'),
    company_name: textAt(fields, 'nameOfOrganization'),
    member_id: memberId,
  });
  customersOf(call.shop).push(customer);
  return done([{ id: customer.id }]);
}

export const signInAnswers = {
  LOGIN: byPassword,
  OTP_LOGIN: byCode,
  REGISTRATION: register,
  RESET_PASSWORD: resetPassword,
  CHANGE_PASSWORD: changePassword,
  ADD_MEMBER: addMember,
} satisfies Answers;
