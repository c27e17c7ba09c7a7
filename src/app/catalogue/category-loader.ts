import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { CategoryRecord, RequestExtras } from '../core/requests/records';
import { RequestFailure } from '../core/requests/request-failure';
import { Store } from '../core/shop/store';

/** What differs between the callers; the whole tree comes back unless `extras` asks for a page of it. */
export interface CategoryQuery {
  outlet_id?: number | null;
  /** -1 is ascending. */
  sortfield?: 'name' | 'sort_order';
  sortorder?: 1 | -1;
  extras?: Partial<RequestExtras>;
}

/** Reads the shop's categories, each with its subcategories. */
@Injectable({ providedIn: 'root' })
export class CategoryLoader {
  private readonly app = inject(AppService);
  private readonly store = inject(Store);

  /** Rejects when the request fails or is refused. */
  async load({ outlet_id, sortfield = 'name', sortorder = -1, extras }: CategoryQuery = {}): Promise<CategoryRecord[]> {
    const reply = await this.app.postApiCall<CategoryRecord[]>(
      {
        domain_name: this.store.identity.DOMAIN_NAME,
        user_id: null,
        outlet_id,
        extras: {
          find: {},
          pagination: false,
          paginationDetails: { limit: 1, pagesize: 25 },
          sorting: true,
          sortingDetails: { sortfield, sortorder },
          ...extras,
        },
      },
      this.store.endpoints.GET_ALLCATEGORIES,
    );
    const categories = reply.result?.data;
    if (!Array.isArray(categories) && reply.success === 0)
      throw new RequestFailure(reply.status_code ?? 200, { message: reply.message });
    return Array.isArray(categories) ? categories : [];
  }
}
