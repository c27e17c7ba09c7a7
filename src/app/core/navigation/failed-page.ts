import { InjectionToken, inject, signal } from '@angular/core';
import { NavigationError, RedirectCommand, Router } from '@angular/router';
import { AlertService, briefly } from '../messages/alert.service';

/** The router's error code for a URL that matches no route. */
const noMatch = 4002;

/** Whether the first page of the visit could not be loaded: there is no other page yet that could show an alert. */
export const firstPageFailed = new InjectionToken('firstPageFailed', { factory: () => signal(false) });

/**
 * For a page that cannot be opened; the customer stays on the page before. A URL without a page is only logged, unless
 * the visit has no page yet.
 */
export function pageFailed(failure: NavigationError): RedirectCommand | undefined {
  if ((failure.error as { code?: number }).code === noMatch) {
    console.warn(`This shop has no page ${failure.url}`);
    return firstPage(failure);
  }
  void scriptFailed(failure);
  return undefined;
}

/** A visit that begins at a URL without a page gets the home page. */
function firstPage({ url }: NavigationError): RedirectCommand | undefined {
  const router = inject(Router);
  if (router.navigated || url === '/') return undefined;
  return new RedirectCommand(router.parseUrl('/'), { replaceUrl: true });
}

/**
 * A page whose script cannot be loaded raises an alert, unless a new release has replaced the scripts: then the app
 * reloads. In place of the visit's first page the app shows a message with a way to try again.
 */
async function scriptFailed({ url, error }: NavigationError): Promise<void> {
  const alerts = inject(AlertService);
  const router = inject(Router);
  const noPage = inject(firstPageFailed);
  const before = router.lastSuccessfulNavigation();
  console.error(error);
  await Promise.resolve();
  // now the router has gone back to an empty URL; a reload is to open this page
  if (!before) history.replaceState(null, '', `#${url}`);
  const replaced = await isReplaced();
  // the customer has opened another page meanwhile
  if (router.lastSuccessfulNavigation() !== before) return;
  if (replaced && (before || !justReloaded())) {
    history.pushState(null, '', `#${url}`);
    location.reload();
  } else if (before) {
    alerts.error('This page could not be opened. Please check your connection and try again.', briefly);
  } else {
    noPage.set(true);
  }
}

/** Whether the server now names other scripts than the ones that run here. */
async function isReplaced(): Promise<boolean> {
  const scripts = [...document.querySelectorAll('script[type="module"][src]')].map(
    (script) => script.getAttribute('src') ?? '',
  );
  try {
    const reply = await fetch(location.pathname + location.search, {
      cache: 'no-store',
      signal: AbortSignal.timeout(5000),
    });
    const page = await reply.text();
    return reply.ok && scripts.some((script) => !page.includes(script));
  } catch {
    return false;
  }
}

/** While servers are updated one by one, the page could otherwise reload without end. */
function justReloaded(): boolean {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'reload';
}
