/*
 * Describes the fields of the registration forms as data: name, label, validators and the message
 * for each error. Individual customers get `individualFields`; `businessFields` puts the company's
 * fields after these and picks the last part by shop. The names are also the keys under which the
 * typed details are handed on, for instance to the company's address.
 */
import { ValidatorFn, Validators } from '@angular/forms';
import { ShopTitle } from '../../core/shop/shop-settings';
import { emailPattern } from '../../core/typing/email-pattern';
import { namePattern } from './identifier';

export type CustomerType = 'individual' | 'business';

/**
 * One input of the form. Without `rules` it accepts anything, and may stay empty.
 */
export interface RegistrationField {
  readonly name: 'name' | 'email' | 'company' | 'company_address' | 'city' | 'state' | 'zipcode' | 'gst_no' | 'pan_no';
  readonly label: string;
  readonly kind?: 'email' | 'code' | 'long text' | 'pincode';
  readonly autocomplete?: string;
  readonly rules?: ValidatorFn[];
  /**
   * Keyed by the error names that Angular reports, which are all lower case: `minLength` fails as
   * `minlength`.
   */
  readonly messages?: Readonly<Record<string, string>>;
}

/**
 * These are static functions that do not use `this`, so they can be taken out of the class.
 */
const { required, minLength, maxLength, min, max, pattern } = Validators;

export const nameField: RegistrationField = {
  name: 'name',
  label: 'Name',
  autocomplete: 'name',
  rules: [required, minLength(2), maxLength(80), pattern(namePattern)],
  messages: {
    required: 'Please enter Name.',
    pattern: 'Enter a valid Name',
    maxlength: 'Name should not have more than 80 characters',
    minlength: 'Name should not have less than 2 characters',
  },
};

export const individualFields: readonly RegistrationField[] = [
  nameField,
  {
    name: 'email',
    label: 'Email',
    kind: 'email',
    autocomplete: 'email',
    rules: [required, pattern(emailPattern)],
    messages: { required: 'Please enter email.', pattern: 'Enter a valid email.' },
  },
];

export const company: RegistrationField = {
  name: 'company',
  label: 'Company Name',
  autocomplete: 'organization',
  rules: [required, maxLength(80)],
  messages: { required: 'Please enter Company Name.', maxlength: 'Company Name should not be more than 80 characters' },
};

export const companyAddress: RegistrationField = {
  name: 'company_address',
  label: 'Company Address',
  kind: 'long text',
  autocomplete: 'street-address',
  rules: [required],
  messages: { required: 'Please enter Company Address.' },
};

/**
 * The bounds of the pincode let through six digits without a leading zero: 099999 is too small,
 * 1000000 too large.
 */
const town: readonly RegistrationField[] = [
  {
    name: 'city',
    label: 'City',
    autocomplete: 'address-level2',
    rules: [required],
    messages: { required: 'Please enter City.' },
  },
  {
    name: 'state',
    label: 'State',
    autocomplete: 'address-level1',
    rules: [required],
    messages: { required: 'Please enter State.' },
  },
  {
    name: 'zipcode',
    label: 'Pincode',
    kind: 'pincode',
    autocomplete: 'postal-code',
    rules: [required, min(100000), max(999999)],
    messages: {
      required: 'Please enter Zipcode.',
      number: 'Enter a valid Zip Code.',
      max: 'Enter a valid Zip Code.',
      min: 'Enter a valid Zip Code.',
    },
  },
];

/**
 * Both numbers have a fixed length, so the same value serves as minimum and maximum. The length
 * checks pass an empty field: without `required` among the given rules, a GST number may be
 * missing, but 14 characters are refused.
 */
export function taxNumbers(...rules: ValidatorFn[]): RegistrationField[] {
  const numbers = [
    { name: 'gst_no', label: 'GST Number', length: 15, missing: 'Please enter GST Number.' },
    { name: 'pan_no', label: 'PAN Number', length: 10, missing: 'Please enter PAN No.' },
  ] as const;
  return numbers.map(({ name, label, length, missing }) => ({
    name,
    label,
    kind: 'code',
    rules: [...rules, minLength(length), maxLength(length)],
    messages: { required: missing, maxlength: `Enter a valid ${label}.`, minlength: `Enter a valid ${label}.` },
  }));
}

/**
 * Shops that differ from the rest; `others` serves every shop without an entry. The first entry
 * asks for the town and takes the GST number unchecked, the second makes both tax numbers
 * optional. The label is changed on a copy, because `companyAddress` is shared.
 */
const companyFields: Partial<Record<ShopTitle, RegistrationField[]>> & { others: RegistrationField[] } = {
  Vindrakol: [
    { ...companyAddress, label: 'Company Full Address' },
    ...town,
    { name: 'gst_no', label: 'GST Number', kind: 'code' },
  ],
  Yarrowin: [companyAddress, ...taxNumbers()],
  others: [companyAddress, ...taxNumbers(required)],
};

/**
 * The order here is the order of the list: person, company, then the shop's own part.
 */
export function businessFields(shop: ShopTitle): readonly RegistrationField[] {
  return [...individualFields, company, ...(companyFields[shop] ?? companyFields.others)];
}
