import { ServiceRequest } from '../../core/requests/service-requests';

/** The first products that hold a choice, by name. No page is ever asked for: they are paged on the device. */
export function listRequest(choice: Record<string, unknown>, pagesize: number): ServiceRequest {
  return {
    user_id: null,
    extras: {
      find: { ...choice, last90days: false, last30days: false, includeoutofstock: false },
      pagination: true,
      paginationDetails: { limit: 1, pagesize },
      sorting: true,
      sortingDetails: { sortfield: 'name', sortorder: -1 },
      subcategoryfilter: false,
    },
  };
}
