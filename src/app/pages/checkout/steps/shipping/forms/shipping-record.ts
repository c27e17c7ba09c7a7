import { Point } from '../../../../../core/maps/point';
import { CopyValues, copyOf, copyValues, emptyCopy } from '../../../../../customer/addresses/address-copy';
import {
  AddressValues,
  CustomerAddressRecord,
  addressRecord,
  addressValues,
} from '../../../../../customer/addresses/customer-address';

/** The record with its GST number, which stands after the name; the copies follow at its end. */
export function shippingRecord(
  customerId: number,
  values: AddressValues & { readonly gst_number: string },
  point?: Point,
  saved?: CustomerAddressRecord,
): CustomerAddressRecord {
  const { customer_id, alias, first_name, ...rest } = addressRecord(customerId, values, point, saved);
  return { customer_id, alias, first_name, gst_number: values.gst_number, ...rest };
}

/** For the preferred address: a GST copy that says it is the delivery address is taken from that address. */
export function gstCopyIn(address: CustomerAddressRecord): CopyValues {
  const stored = copyValues('gst_', address.gst_details);
  return stored.same_address ? copyOf(addressValues(address)) : stored;
}

/** For an address that the customer marks or edits, a GST copy counts only beside a GST number. */
export function numberedGstCopyIn(address: CustomerAddressRecord): CopyValues {
  return address.gst_number ? copyValues('gst_', address.gst_details) : emptyCopy;
}
