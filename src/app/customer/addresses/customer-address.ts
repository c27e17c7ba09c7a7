import { Point } from '../../core/maps/point';
import { Shape, flag, number, record, text } from '../../core/records/shapes';
import { AddressCopy, copyShape } from './address-copy';
import { withPlainPostcode } from './plain-postcode';

/** A delivery address as the address service keeps it. It contains its GST and billing copies, where it has them. */
export interface CustomerAddressRecord {
  readonly customer_id?: number | null;
  readonly alias?: string;
  /** The recipient's full name. */
  readonly first_name?: string;
  /** Empty, or 15 characters. */
  readonly gst_number?: string;
  readonly last_name?: string;
  readonly company_name?: string;
  /** The whole address on one line. */
  readonly entire_location?: string;
  /** Flat number, building or street. */
  readonly address1?: string;
  readonly landmark?: string;
  readonly city?: string;
  readonly state?: string;
  readonly country?: string;
  readonly country_code?: string;
  readonly zipcode?: string;
  readonly email?: string;
  readonly phone_number?: string;
  /** The customer's default address. */
  readonly is_preferred_address?: boolean;
  readonly address_type?: string;
  readonly longitude?: number | null;
  readonly latitude?: number | null;
  readonly gst_details?: AddressCopy;
  readonly billing_address?: AddressCopy;
}

export interface SavedAddress extends CustomerAddressRecord {
  readonly id: number;
}

const recordShape = record<SavedAddress>(
  {
    id: number,
    customer_id: number,
    alias: text,
    first_name: text,
    last_name: text,
    company_name: text,
    entire_location: text,
    address1: text,
    landmark: text,
    city: text,
    state: text,
    country: text,
    country_code: text,
    zipcode: text,
    email: text,
    phone_number: text,
    is_preferred_address: flag,
    address_type: text,
    longitude: number,
    latitude: number,
    gst_number: text,
    gst_details: copyShape('gst_'),
    billing_address: copyShape('billing_'),
  },
  'id',
);

export const savedAddressShape: Shape<SavedAddress> = (value) => {
  const address = recordShape(value);
  return address && withPlainPostcode(address, 'zipcode', 'entire_location');
};

/** What an address form holds. */
export interface AddressValues {
  readonly location: string;
  readonly flat_no: string;
  readonly landmark: string;
  readonly city: string;
  readonly state: string;
  readonly country: string;
  readonly zipcode: string;
  readonly mobile: string;
  readonly email: string;
  readonly full_name: string;
  readonly default_shipping: boolean;
}

/**
 * The record without GST and billing parts, its fields in the order in which they are sent. Of a `saved` address it
 * keeps what no form shows.
 */
export function addressRecord(
  customerId: number,
  values: AddressValues,
  point?: Point,
  saved: CustomerAddressRecord = {},
): CustomerAddressRecord {
  return {
    customer_id: customerId,
    alias: saved.alias ?? '',
    first_name: values.full_name,
    last_name: saved.last_name ?? '',
    company_name: saved.company_name ?? '',
    entire_location: values.location,
    address1: values.flat_no,
    landmark: values.landmark,
    city: values.city,
    state: values.state,
    country: values.country,
    country_code: saved.country_code ?? '104',
    zipcode: values.zipcode,
    email: values.email,
    phone_number: values.mobile,
    is_preferred_address: values.default_shipping,
    address_type: saved.address_type ?? '',
    longitude: point?.longitude ?? null,
    latitude: point?.latitude ?? null,
  };
}

/** What a form starts with to change the address; without one, an empty form. */
export function addressValues(address: CustomerAddressRecord = {}): AddressValues {
  return {
    location: address.entire_location ?? '',
    flat_no: address.address1 ?? '',
    landmark: address.landmark ?? '',
    city: address.city ?? '',
    state: address.state ?? '',
    country: address.country ?? '',
    zipcode: address.zipcode ?? '',
    mobile: address.phone_number ?? '',
    email: address.email ?? '',
    full_name: address.first_name ?? '',
    default_shipping: address.is_preferred_address ?? false,
  };
}

/** The text of an address that was typed, not found. */
export function typedLocation({ flat_no, city, state, zipcode }: AddressValues): string {
  return [flat_no, city, state, zipcode].filter(Boolean).join(',');
}

/**
 * The text of an address whose location has not been changed itself. One that was typed follows its parts, as does the
 * one line of a company's address; one that was found stays.
 */
export function locationAfter(saved: AddressValues, changed: AddressValues): string {
  const [before, now] = [typedLocation(saved), typedLocation(changed)];
  const follows = changed.location === saved.location && [before, saved.flat_no].includes(saved.location);
  return follows && now !== before ? now : changed.location;
}

/** The text of a saved address whose town or postcode has been corrected by hand. The street that was found stays. */
export function correctedLocation(saved: AddressValues, changed: AddressValues): string {
  if (saved.location === typedLocation(saved)) return typedLocation(changed);
  let { location } = saved;
  for (const part of ['city', 'state', 'zipcode'] as const) {
    if (changed[part] === saved[part]) continue;
    const at = lastWord(location, saved[part]);
    if (at < 0) return typedLocation(changed);
    location = location.slice(0, at) + changed[part] + location.slice(at + saved[part].length);
  }
  return location;
}

/** Where the text names it last, and not as a part of a longer word: a street can bear the name of its town. */
function lastWord(text: string, word: string): number {
  const inWord = (letter = '') => /[\p{L}\d]/u.test(letter);
  let at = word ? text.lastIndexOf(word) : -1;
  while (at >= 0 && (inWord(text[at - 1]) || inWord(text[at + word.length])))
    at = at ? text.lastIndexOf(word, at - 1) : -1;
  return at;
}
