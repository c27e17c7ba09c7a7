import { Injectable, inject } from '@angular/core';
import { categoryShape } from '../core/records/record-shapes';
import { CategoryRecord, RequestExtras } from '../core/records/records';
import { ServiceRequests } from '../core/requests/service-requests';
import { listOf } from '../core/records/shapes';

/** What differs between the callers; the whole tree comes back unless `extras` asks for a page of it. */
export interface CategoryQuery {
  outlet_id?: number | null;
  /** -1 is ascending. */
  sortfield?: 'name' | 'sort_order';
  sortorder?: 1 | -1;
  extras?: Partial<RequestExtras>;
  accept?: 'lenient' | 'success' | 'confirmed';
}

/** Reads the shop's categories, each with its subcategories. */
@Injectable({ providedIn: 'root' })
export class CategoryLoader {
  private readonly services = inject(ServiceRequests);

  /** Rejects when the request fails or is refused. */
  async load({
    outlet_id,
    sortfield = 'name',
    sortorder = -1,
    extras,
    accept = 'lenient',
  }: CategoryQuery = {}): Promise<CategoryRecord[]> {
    const answer = await this.services.ask(
      'GET_ALLCATEGORIES',
      {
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
      { read: listOf(categoryShape), accept, onFailure: 'quiet' },
    );
    if (!answer.ok) throw answer.failure;
    return answer.data;
  }
}

/** By name, the last first, whatever the case of its letters. */
export function fromZToA(categories: readonly CategoryRecord[]): CategoryRecord[] {
  return [...categories].sort((one, other) => other.name.localeCompare(one.name, 'en', { sensitivity: 'accent' }));
}
