import { ServiceRequest } from './service-requests';

/** The request for a shop's texts, such as its policies, and for its customers' reviews. */
export const contentRequest: ServiceRequest = {
  extras: {
    find: {},
    pagination: true,
    paginationDetails: { limit: 0, pageSize: 10 },
    sorting: true,
    sortingDetails: { email: -1 },
  },
};
