import { outletIdOf } from '../app/catalogue/outlet-id';
import { productById } from '../app/catalogue/product-by-id';
import { sendEarly } from '../app/core/requests/early-requests';
import { addressOf, firstEndpoints } from '../app/core/requests/first-endpoints';
import { CartItem, ProductRecord, ResponseEnvelope } from '../app/core/requests/records';
import type { ServiceRequest } from '../app/core/requests/service-requests';
import { ShopSettings } from '../app/core/shop/shop-settings';
import { hasTrait } from '../app/core/shop/traits';
import { StorageKey } from '../app/core/storage/storage-keys';
import { offersRelated, relatedTo } from '../app/pages/cart/state/related-request';
import type { KeptListing } from '../app/pages/listing/listing-page';
import { combinedFind, combinedTerms, prepareTerms } from '../app/pages/listing/load/combined-terms';
import { listingCall } from '../app/pages/listing/load/load-table';

type FirstEndpoint = keyof typeof firstEndpoints;

/** What the app asks for when it starts, on any page. */
const startUp: FirstEndpoint[] = ['GET_VANDREL_DETAILS', 'TAXSETTINGS', 'GETSHIPPINGCARRIERS', 'STORE_SETTING_GET_ALL'];

/**
 * Sends what the app starts with, and what a product page, a listing or the cart opens with, and fetches the first
 * pictures that the reply names. Resolves with whether there are any.
 */
export async function sendFirstRequests({ store, environment }: ShopSettings, url: URL): Promise<boolean> {
  const { title, DOMAIN_NAME, USER_ID } = store;
  const stored = (key: StorageKey) => localStorage.getItem(key);
  const outlet = (otherwise?: number) => outletIdOf(stored('vindrakolOutletId'), title, otherwise);

  function send(endpoint: FirstEndpoint, { extras, ...rest }: ServiceRequest): Promise<Response> {
    const body = JSON.stringify({ domain_name: DOMAIN_NAME, user_id: USER_ID, extras, ...rest });
    return sendEarly(addressOf(environment.apiURL, firstEndpoints[endpoint]), body);
  }

  for (const endpoint of startUp) void send(endpoint, { extras: { find: {} } });

  const id = Number(/^\/product-details\/(\d+)/.exec(url.pathname)?.[1]);
  if (id) {
    void send('PRODUCT_DETAILS', { ...productById(id, 'sort_order'), outlet_id: outlet() });
    if (title === 'Salvinth') void send('PROMOTIONS_BANNER', { extras: { find: {} } });
    return fetchPictures(send('PRODUCT_DETAILS', productById(id)), 1);
  }
  if (url.pathname === '/productListing' && url.searchParams.get('type') === 'combine') {
    // after a reload, as the customer has left it
    const { origin = {}, cleared, page = 1, sort } = (history.state ?? {}) as KeptListing;
    if (cleared || (sort && sort !== 'Recommended')) return false;
    const { terms, flags } = prepareTerms(combinedTerms(url.searchParams.getAll('terms')), title, origin);
    const { endpoint, request } = listingCall('combined', title, combinedFind(terms, flags), page, outlet);
    return fetchPictures(send(endpoint, request), 2);
  }
  if (url.pathname === '/cart') {
    // its page and the header show the same message
    if (!hasTrait(title, 'enquiryCart')) void send('PROMOTIONS_BANNER', { extras: { find: {} } });
    const lines = JSON.parse(stored('cart') ?? '[]') as CartItem[];
    const ofLine = fetchPicture(lines[0]?.image_source);
    const related = offersRelated(title) && (await fetchPictures(send('RELATEDPRODUCT_API', relatedTo(lines)), 2));
    return related || ofLine;
  }
  return false;
}

async function fetchPictures(reply: Promise<Response>, count: number): Promise<boolean> {
  const { result } = (await (await reply).clone().json()) as ResponseEnvelope<ProductRecord[]>;
  const sources = (result?.data ?? []).slice(0, count).flatMap(({ assets }) => assets?.[0]?.image_source ?? []);
  return sources.filter(fetchPicture).length > 0;
}

function fetchPicture(src: unknown): boolean {
  const there = !!src && typeof src === 'string';
  if (there) Object.assign(new Image(), { fetchPriority: 'high', src });
  return there;
}
