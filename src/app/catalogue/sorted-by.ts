import { ServiceRequest } from '../core/requests/service-requests';

/** Asks for up to 300 products, in ascending order. */
export function sortedBy(sortfield: 'name' | 'id'): ServiceRequest {
  return {
    user_id: null,
    extras: {
      find: {},
      pagination: true,
      paginationDetails: { limit: 1, pagesize: 300 },
      sorting: true,
      sortingDetails: { sortfield, sortorder: -1 },
    },
  };
}
