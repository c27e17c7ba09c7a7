import type { ShopSettings } from '../../core/shop/shop-settings';
import type { StorageKey } from '../../core/storage/storage-keys';
import { gatewayFormPath } from '../../order/payment/gateway-forms';

/**
 * What the phone's browser shows of the website while it lies over the shop's app: the way to a gateway, and the way
 * back. Both are drawn without header, footers and whatever else a visit starts with.
 */
export type SheetPage = 'form' | 'return';

/** In a browser that knows the order, it was paid on the website. `url` is what follows the "#". */
export function sheetPageAt(url: URL, { environment }: ShopSettings): SheetPage | undefined {
  if (url.pathname === gatewayFormPath) return 'form';
  if (!environment.phoneApp || !/^\/(confirmation|cancellation)$/.test(url.pathname) || !isPhone()) return undefined;
  const id = Number(url.searchParams.get('id'));
  return id && !knownOrders().includes(id) ? 'return' : undefined;
}

export const urlAfterHash = (): URL => new URL(`https://shop.invalid/${location.hash.replace(/^#\/*/, '')}`);

/** What index.html shows on the way to a gateway, before the app's scripts are there: the form itself, if it has left. */
export const earlyFormId = 'payment-form';
export const opening = 'Opening the payment page…';

/** By Back or Forward. */
export function cameBack(): boolean {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'back_forward';
}

function isPhone(): boolean {
  // a tablet may call itself a computer
  return (
    /Android|iPhone|iPad|iPod/.test(navigator.userAgent) ||
    (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1)
  );
}

function knownOrders(): unknown[] {
  const stored = (key: StorageKey): unknown => {
    try {
      return JSON.parse(localStorage.getItem(key) ?? 'null');
    } catch {
      return null;
    }
  };
  const left = stored('paymentHandOff') as { orderId?: unknown } | null;
  return [left?.orderId, stored('sentOrders'), stored('confirmedOrders')].flat();
}
