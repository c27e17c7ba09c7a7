/**
 * Runs inside index.html of a production build, while the app's scripts are still on their way, and gets for the first
 * page what it can. It uses the app's own rules, as far as they need no Angular. The app works without it.
 */
import { expectPicture } from '../app/core/requests/early-requests';
import { ShopSettings } from '../app/core/shop/shop-settings';
import { sheetPageAt, urlAfterHash } from '../app/pages/payment-return/sheet-page';
import { paintFirstSlide } from './first-slide';
import { gallery } from './gallery';
import { tellMissingApp } from './missing-app';
import { sendFirstRequests } from './first-requests';
import { openGatewayEarly } from './payment-form';

tellMissingApp();

const dataOf = <T>(id: string) => JSON.parse(document.getElementById(id)?.textContent ?? '') as T;

const shop = dataOf<ShopSettings>('store');
const url = urlAfterHash();

function fetchScripts(): void {
  for (const { at, files } of dataOf<{ at: string; files: string[] }[]>('first-scripts')) {
    if (!new RegExp(at).test(url.pathname)) continue;
    for (const href of files)
      document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
  }
}

async function fetchLogo(): Promise<void> {
  const { logo, narrowLogo } = shop.texts.header ?? {};
  const src = (innerWidth < 1100 && narrowLogo) || (logo ?? (await gallery())?.logo?.logo_image_source);
  if (typeof src === 'string') new Image().src = src;
}

const sheetPage = sheetPageAt(url, shop);
if (sheetPage === 'form') openGatewayEarly(url, shop);
if (!sheetPage) {
  fetchScripts();
  // whatever fails here, the app meets again, and deals with it
  fetchLogo().catch(() => undefined);
  if (url.pathname === '/') paintFirstSlide(shop).catch(() => undefined);
  else expectPicture(sendFirstRequests(shop, url).catch(() => false));
}
