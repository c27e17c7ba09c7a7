import { outletIdOf } from '../app/catalogue/outlet-id';
import { productById } from '../app/catalogue/product-by-id';
import { sendEarly } from '../app/core/requests/early-requests';
import { EndpointKey, endpointTable } from '../app/core/requests/endpoint-table';
import { ProductRecord, ResponseEnvelope } from '../app/core/requests/records';
import type { ServiceRequest } from '../app/core/requests/service-requests';
import { ShopSettings } from '../app/core/shop/shop-settings';
import { StorageKey } from '../app/core/storage/storage-keys';
import { combinedFind, combinedTerms, prepareTerms } from '../app/pages/listing/load/combined-terms';
import { listingCall } from '../app/pages/listing/load/load-table';

/** Sends what a product page or a listing opens with, and fetches the first pictures that the reply names. */
export async function sendFirstRequests({ store, environment }: ShopSettings, url: URL): Promise<void> {
  const { title, DOMAIN_NAME, USER_ID } = store;
  const outlet = (otherwise?: number) =>
    outletIdOf(localStorage.getItem('vindrakolOutletId' satisfies StorageKey), title, otherwise);

  async function send(endpoint: EndpointKey, { extras, ...rest }: ServiceRequest, pictures: number): Promise<void> {
    const body = JSON.stringify({ domain_name: DOMAIN_NAME, user_id: USER_ID, extras, ...rest });
    const reply = await sendEarly(endpointTable(environment.apiURL)[endpoint], body);
    const { result } = (await reply.clone().json()) as ResponseEnvelope<ProductRecord[]>;
    for (const { assets } of result?.data?.slice(0, pictures) ?? []) {
      const src = assets?.[0]?.image_source;
      if (typeof src === 'string') Object.assign(new Image(), { fetchPriority: 'high', src });
    }
  }

  const id = Number(/^\/product-details\/(\d+)/.exec(url.pathname)?.[1]);
  if (id) {
    await Promise.all([
      send('PRODUCT_DETAILS', { ...productById(id, 'sort_order'), outlet_id: outlet() }, 0),
      send('PRODUCT_DETAILS', productById(id), 1),
    ]);
  } else if (url.pathname === '/productListing' && url.searchParams.get('type') === 'combine') {
    const { terms, flags } = prepareTerms(combinedTerms(url.searchParams.getAll('terms')), title, {});
    const { endpoint, request } = listingCall('combined', title, combinedFind(terms, flags), 1, outlet);
    await send(endpoint, request, 4);
  }
}
