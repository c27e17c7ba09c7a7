import { Injectable, inject } from '@angular/core';
import { RequestExtras } from '../../core/records/records';
import { Answer, ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, listOf, number } from '../../core/records/shapes';
import { withNewerChanges } from '../newer-changes';
import { CustomerAddressRecord, SavedAddress, savedAddressShape } from './customer-address';

type Paging = Pick<RequestExtras, 'pagination' | 'paginationDetails'>;

const place = [
  'entire_location',
  'city',
  'state',
  'country',
  'zipcode',
  'longitude',
  'latitude',
] as const satisfies (keyof CustomerAddressRecord)[];

/** The requests to the address service. Each screen words a failure itself, so nothing is alerted here. */
@Injectable({ providedIn: 'root' })
export class CustomerAddressesService {
  private readonly services = inject(ServiceRequests);

  /** With `id`, that address alone. */
  list(customer_id: number, paging: Paging, id?: number): Promise<Answer<SavedAddress[]>> {
    return this.services.ask(
      'GET_CUSTOMER_ADDRESSES',
      { extras: { find: { customer_id, id }, ...paging, sorting: true, sortingDetails: { email: -1 } } },
      { read: listOf(savedAddressShape), onFailure: 'quiet' },
    );
  }

  /** Answers with the new id. */
  create(address: CustomerAddressRecord): Promise<Answer<number | undefined>> {
    return this.services.ask(
      'CREATE_CUSTOMER_ADDRESSES',
      { payload: { create_address: address } },
      { read: (data) => firstOf(fields({ id: number }))(data)?.id, onFailure: 'quiet' },
    );
  }

  /** Changes only what differs from `before`, the address as it was read: another tab may have changed the rest. */
  async update(id: number, address: CustomerAddressRecord, before: CustomerAddressRecord): Promise<Answer<undefined>> {
    const saved = await this.list(address.customer_id ?? 0, { pagination: false }, id);
    if (!saved.ok) return saved;
    const newest = saved.data.find((each) => each.id === id) ?? before;
    const update_address = withNewerChanges(address, before, newest, place);
    return this.services.ask(
      'UPDATE_CUSTOMER_ADDRESSES',
      { payload: { update_address }, find: { id } },
      { accept: 'confirmed', onFailure: 'quiet' },
    );
  }

  delete(id: number): Promise<Answer<undefined>> {
    return this.services.ask(
      'DELETE_CUSTOMER_ADDRESSES',
      { payload: {}, find: { id } },
      { accept: 'confirmed', onFailure: 'quiet' },
    );
  }
}
