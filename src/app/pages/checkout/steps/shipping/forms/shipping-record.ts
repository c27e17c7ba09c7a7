import { Point } from '../../../../../core/maps/point';
import { CopyValues, copyOf, copyValues, emptyCopy } from '../../../../../customer/addresses/address-copy';
import {
  AddressValues,
  CustomerAddressRecord,
  addressRecord,
  addressValues,
} from '../../../../../customer/addresses/customer-address';

/** An address record with its GST number. The caller adds the GST and billing copies. */
export function shippingRecord(
  customerId: number,
  values: AddressValues & { readonly gst_number: string },
  point?: Point,
  saved?: CustomerAddressRecord,
): CustomerAddressRecord {
  const { customer_id, alias, first_name, ...rest } = addressRecord(customerId, values, point, saved);
  return { customer_id, alias, first_name, gst_number: values.gst_number, ...rest };
}

/**
 * The GST copy of a preselected address. If it is to be the same as the delivery address, it is copied from that one.
 */
export function gstCopyIn(address: CustomerAddressRecord): CopyValues {
  const stored = copyValues('gst_', address.gst_details);
  return stored.same_address ? copyOf(addressValues(address)) : stored;
}

/** The GST copy of an address that the customer selects or edits. Without a GST number it is empty. */
export function numberedGstCopyIn(address: CustomerAddressRecord): CopyValues {
  return address.gst_number ? copyValues('gst_', address.gst_details) : emptyCopy;
}
