import { ShopSettings } from '../app/core/shop/shop-settings';
import { formFor, namedIn, ownFormOf } from '../app/order/payment/gateway-forms';
import { cameBack, earlyFormId, opening } from '../app/pages/payment-return/sheet-page';

/** A phone would look at a white page for seconds. Where the form needs nothing of the app, it leaves at once. */
export function openGatewayEarly(url: URL, { store }: ShopSettings): void {
  if (cameBack()) return;
  const { gateway, orderId } = namedIn(url);
  const page = orderId ? ownFormOf(gateway, store.DOMAIN_NAME, orderId) : undefined;
  const form = page && formFor(page);
  const shown = Object.assign(form ?? document.createElement('p'), { id: earlyFormId });
  shown.style.cssText = 'position: absolute; top: 3rem; width: 100%; text-align: center; font: 1rem system-ui';
  shown.append(opening);
  document.documentElement.append(shown);
  form?.submit();
}
