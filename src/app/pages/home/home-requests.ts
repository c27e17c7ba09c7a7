/*
 * Builds the request bodies with which the home page asks for products, either narrowed to
 * categories or for the catalogue at large.
 */
import { ServiceRequest } from '../../core/requests/service-requests';

/** The products of these categories; with none, of all. */
export function filtered(category: string[]): ServiceRequest {
  // Each call builds a new object, so callers may spread it and add fields such as outlet_id
  // beside user_id.
  return {
    user_id: null,
    extras: {
      find: {
        brand: [],
        category,
        theme: [],
        finish: [],
        feature: [],
        price: [],
        size: [],
        thickness: [],
        color: [],
        type: [],
        product_material: [],
        last90days: false,
        last30days: false,
        includeoutofstock: false,
      },
      pagination: true,
      paginationDetails: { limit: 0, pagesize: 77 },
      sorting: true,
      sortingDetails: { sortfield: 'name', sortorder: -1 },
      subcategoryfilter: false,
    },
  };
}

/**
 * One shared object: a spread copies only its top level, so changing extras in a copy would change
 * it here too.
 */
export const catalogue: ServiceRequest = {
  user_id: null,
  extras: {
    find: {},
    pagination: true,
    paginationDetails: { pagesize: 25 },
    sorting: true,
    sortingDetails: { sortfield: 'name', sortorder: 1 },
    subcategoryfilter: false,
  },
};
