/*
 * Sends requests ahead of the app, chosen by the address alone: first those for any page, then
 * those of a product page, a combined listing or the cart. Only replies that name pictures are
 * awaited; the others are started and left to run. The products in those replies lead to picture
 * sources, and whether any were found is the result. The shop's title decides which extra requests
 * go out and whose picture stands for a product.
 */
import { outletIdOf } from '../app/catalogue/outlet-id';
import { productById } from '../app/catalogue/product-by-id';
import { sendEarly } from '../app/core/requests/early-requests';
import { addressOf, firstEndpoints } from '../app/core/endpoints/first-endpoints';
import { CartItem, ProductRecord, ResponseEnvelope } from '../app/core/records/records';
import type { ServiceRequest } from '../app/core/requests/service-requests';
import { ShopSettings } from '../app/core/shop/shop-settings';
import { hasTrait } from '../app/core/shop/traits';
import { StorageKey } from '../app/core/storage/storage-keys';
import { offersRelated, relatedInSight, relatedTo } from '../app/pages/cart/state/related-request';
import type { KeptListing } from '../app/pages/listing/listing-page';
import { combinedFind, combinedTerms, prepareTerms } from '../app/pages/listing/load/combined-terms';
import { firstRow } from '../app/pages/listing/load/listed-products';
import { listingCall } from '../app/pages/listing/load/load-table';
import { galleryRow, kindOf } from '../app/pages/product/state/gallery-rows';
import { fetchPictures, pictureOf } from './first-pictures';

type FirstEndpoint = keyof typeof firstEndpoints;

/** What the app asks for when it starts, on any page. */
const startUp: FirstEndpoint[] = ['GET_VANDREL_DETAILS', 'TAXSETTINGS', 'GETSHIPPINGCARRIERS', 'STORE_SETTING_GET_ALL'];

/**
 * Sends what the app starts with, and what a product page, a listing or the cart opens with, and has the pictures of
 * the first screen fetched. Resolves with whether there are any.
 */
export async function sendFirstRequests({ store, environment }: ShopSettings, url: URL): Promise<boolean> {
  const { title, DOMAIN_NAME, USER_ID } = store;
  const stored = (key: StorageKey) => localStorage.getItem(key);
  const outlet = (otherwise?: number) => outletIdOf(stored('vindrakolOutletId'), title, otherwise);

  // Fields in `rest` come last and would replace the shop's domain or user if they had the same
  // names. Undefined fields, such as a missing outlet, drop out of the JSON.
  function send(endpoint: FirstEndpoint, { extras, ...rest }: ServiceRequest): Promise<Response> {
    const body = JSON.stringify({ domain_name: DOMAIN_NAME, user_id: USER_ID, extras, ...rest });
    return sendEarly(addressOf(environment.apiURL, firstEndpoints[endpoint]), body);
  }

  for (const endpoint of startUp) void send(endpoint, { extras: { find: {} } });

  // "/product-details/42" gives 42. Without a match Number(undefined) is NaN, which is falsy like
  // 0, so the next page is tried.
  const id = Number(/^\/product-details\/(\d+)/.exec(url.pathname)?.[1]);
  if (id) {
    // Two requests for the same product: this one, with sorting and outlet, is not read here,
    // while the plainer one below supplies the picture.
    void send('PRODUCT_DETAILS', { ...productById(id, 'sort_order'), outlet_id: outlet() });
    if (title === 'Salvinth') void send('PROMOTIONS_BANNER', { extras: { find: {} } });
    const [product] = await productsOf(send('PRODUCT_DETAILS', productById(id)));
    return fetchPictures([pictureOf(product, galleryRow(title, kindOf(product)).pictures)]);
  }
  if (url.pathname === '/productListing' && url.searchParams.get('type') === 'combine') {
    // after a reload, as the customer has left it
    const { origin = {}, cleared, page = 1, sort } = (history.state ?? {}) as KeptListing;
    // Any other order, or a cleared listing, ends here before a listing request is sent. A kept
    // page number does not: page 3 is asked for as page 3.
    if (cleared || (sort && sort !== 'Recommended')) return false;
    const { terms, flags } = prepareTerms(combinedTerms(url.searchParams.getAll('terms')), title, origin);
    const { endpoint, request } = listingCall('combined', title, combinedFind(terms, flags), page, outlet);
    const products = firstRow(await productsOf(send(endpoint, request)), title);
    // their cards sell variants, and show the first one
    const whose = title === 'Vospery' || title === 'Dunmerrow' ? 'child' : 'product';
    return fetchPictures(products.map((product) => pictureOf(product, whose)));
  }
  if (url.pathname === '/cart') {
    // its page and the header show the same message
    if (!hasTrait(title, 'enquiryCart')) void send('PROMOTIONS_BANNER', { extras: { find: {} } });
    // With nothing stored the list is empty, `lines[0]` is undefined and no picture is fetched for
    // it.
    const lines = JSON.parse(stored('cart') ?? '[]') as CartItem[];
    // Started before the related products are awaited, so the first line's picture does not wait
    // for that reply.
    const ofLine = fetchPictures([lines[0]?.image_source]);
    if (!offersRelated(title)) return ofLine;
    const related = await productsOf(send('RELATEDPRODUCT_API', relatedTo(lines)));
    // The call must stand before `|| ofLine`: the other way round, a picture of the first line
    // would keep the related ones from being fetched.
    return fetchPictures(related.slice(0, relatedInSight(title, lines)).map((product) => pictureOf(product))) || ofLine;
  }
  return false;
}

/**
 * A response's body can be read only once, so a clone is read and the original stays readable for
 * whoever else holds it. A reply without data gives an empty list, but a failed request or invalid
 * JSON rejects, and so does `sendFirstRequests`.
 */
async function productsOf(reply: Promise<Response>): Promise<ProductRecord[]> {
  const { result } = (await (await reply).clone().json()) as ResponseEnvelope<ProductRecord[]>;
  return result?.data ?? [];
}
