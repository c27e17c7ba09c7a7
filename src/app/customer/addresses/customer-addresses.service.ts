import { Injectable, inject } from '@angular/core';
import { RequestExtras } from '../../core/requests/records';
import { Answer, ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, listOf, number } from '../../core/requests/shapes';
import { CustomerAddressRecord, SavedAddress, savedAddressShape } from './customer-address';

type Paging = Pick<RequestExtras, 'pagination' | 'paginationDetails'>;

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

  update(id: number, address: CustomerAddressRecord): Promise<Answer<undefined>> {
    return this.services.ask(
      'UPDATE_CUSTOMER_ADDRESSES',
      { payload: { update_address: address }, find: { id } },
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
