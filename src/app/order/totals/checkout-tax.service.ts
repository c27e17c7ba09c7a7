import { Injectable, inject } from '@angular/core';
import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';

const extras = {
  find: {},
  pagination: false,
  paginationDetails: { limit: 10, pagesize: 20 },
  sorting: false,
  sortingDetails: { sortfield: 'id', sortorder: -1 },
};

/** A package names its bundle and add-ons by id only, so their prices and tax classes come from the catalogue. */
@Injectable({ providedIn: 'root' })
export class CheckoutTaxService {
  private readonly services = inject(ServiceRequests);

  /** Empty when it cannot be read. */
  async getAllProducts(): Promise<ProductRecord[]> {
    const answer = await this.services.ask(
      'GET_ALL_PRODUCTS',
      { user_id: null, extras },
      { read: listOf(productShape), accept: 'confirmed', onFailure: 'log' },
    );
    return answer.ok ? answer.data : [];
  }
}
