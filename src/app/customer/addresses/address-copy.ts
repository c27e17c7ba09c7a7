import { Shape, fields, flag, text } from '../../core/records/shapes';
import { withPlainPostcode } from './plain-postcode';

export type CopyPrefix = 'gst_' | 'billing_';

/** In the order in which they are sent. */
const texts = [
  'location',
  'flat_no',
  'landmark',
  'city',
  'state',
  'country',
  'zipcode',
  'mobile',
  'email',
  'full_name',
] as const;

type CopyTexts = Readonly<Record<(typeof texts)[number], string>>;

/** A GST or billing copy as a form holds it. `same_address`: it was taken from the delivery address. */
export type CopyValues = CopyTexts & { readonly same_address: boolean };

/** A GST or billing copy as the address service keeps it. Read it with `copyValues`. */
export type AddressCopy = {
  readonly [Field in keyof CopyValues | 'latitude' | 'longitude' as `${CopyPrefix}${Field}`]?: unknown;
};

const recordShape: Shape<AddressCopy> = fields({});

/** A copy goes on into the order as it came, with its postcode as couriers know it. */
export function copyShape(prefix: CopyPrefix): Shape<AddressCopy> {
  return (value) => {
    const copy = recordShape(value);
    return copy && withPlainPostcode(copy, `${prefix}zipcode`, `${prefix}location`);
  };
}

function textsOf(read: (field: keyof CopyTexts) => string): CopyTexts {
  return Object.fromEntries(texts.map((field) => [field, read(field)])) as CopyTexts;
}

export const emptyCopy: CopyValues = { ...textsOf(() => ''), same_address: false };

/** What a stored copy lacks is empty. */
export function copyValues(prefix: CopyPrefix, copy: AddressCopy = {}): CopyValues {
  const same_address = flag(copy[`${prefix}same_address`]) ?? false;
  return { ...textsOf((field) => text(copy[`${prefix}${field}`]) ?? ''), same_address };
}

export function copyOf(delivery: CopyTexts): CopyValues {
  return { ...textsOf((field) => delivery[field]), same_address: true };
}

/** False for a copy that was taken from the delivery address and has been changed since. */
export function isCopyOf(delivery: CopyTexts, values: CopyValues): boolean {
  return values.same_address && texts.every((field) => values[field] === delivery[field]);
}

/** A copy's point is never sent. */
export function copyRecord(prefix: CopyPrefix, values: CopyValues): AddressCopy {
  const copy = { ...textsOf((field) => values[field]), latitude: '', longitude: '', same_address: values.same_address };
  return Object.fromEntries(Object.entries(copy).map(([field, value]) => [prefix + field, value]));
}
