import { ServiceRequest } from '../core/requests/service-requests';

/** The request to PRODUCT_DETAILS for one product or variant. An id that is no number is sent as null. */
export function productById(id: number, sortfield = ''): ServiceRequest {
  return productBy({ id }, sortfield);
}

export function productBy(find: { id: number } | { memberId: string }, sortfield = ''): ServiceRequest {
  return {
    extras: {
      find,
      pagination: false,
      paginationDetails: { limit: 0, pageSize: 2 },
      sorting: true,
      sortingDetails: { sortfield, sortorder: 1 },
    },
  };
}
