import { ServiceRequest } from './service-requests';

/** How the services that keep a shop's texts, and its customers' words, are asked for them. */
export const contentRequest: ServiceRequest = {
  extras: {
    find: {},
    pagination: true,
    paginationDetails: { limit: 0, pageSize: 10 },
    sorting: true,
    sortingDetails: { email: -1 },
  },
};
