export type Endpoint = readonly [port: number, path: string];

/** What the head start asks for. Every visit begins with downloading it, so it has none of the others. */
export const firstEndpoints = {
  GET_VANDREL_DETAILS: [6531, '/vandrel/getall'],
  PRODUCT_DETAILS: [9444, '/product/getbyid'],
  RELATEDPRODUCT_API: [9446, '/product/getrelatedproducts'],
  GET_SEARCH_RESULT: [9447, '/product/searchresultspage'],
  GET_FILTER_PRODUCTS: [9448, '/product/filterproducts'],
  STORE_SETTING_GET_ALL: [9520, '/storesettings/getall'],
  TAXSETTINGS: [9531, '/taxsettings/getall'],
  PROMOTIONS_BANNER: [9534, '/promotionsbanner/getall'],
  GETSHIPPINGCARRIERS: [9536, '/customshippingcarriers/getall'],
} as const satisfies Record<string, Endpoint>;

export const addressOf = (apiURL: string, [port, path]: Endpoint) => `${apiURL}:${port}${path}`;
