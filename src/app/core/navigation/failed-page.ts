import { inject } from '@angular/core';
import { NavigationError, Router } from '@angular/router';
import { AlertService, briefly } from '../messages/alert.service';

/** The router's own mark of a URL that no entry of the table matches. */
const noMatch = 4002;

/**
 * A page that does not open leaves the customer where they are. A URL that the shop has no page for passes quietly;
 * a page whose script cannot be loaded is told, unless a new release has replaced the scripts: then the new one opens it.
 */
export async function pageFailed({ url, error }: NavigationError): Promise<void> {
  if ((error as { code?: number }).code === noMatch) return console.warn(`This shop has no page ${url}`);
  const alerts = inject(AlertService);
  const firstPage = !inject(Router).navigated;
  console.error(error);
  if ((await isReplaced()) && !(firstPage && justReloaded())) {
    history.pushState(null, '', `#${url}`);
    location.reload();
  } else {
    alerts.error('This page could not be opened. Please check your connection and try again.', briefly);
  }
}

/** Whether the server now names other scripts than the ones that run here. */
async function isReplaced(): Promise<boolean> {
  const scripts = [...document.querySelectorAll('script[type="module"][src]')].map(
    (script) => script.getAttribute('src') ?? '',
  );
  try {
    const reply = await fetch(location.pathname + location.search, { cache: 'no-store' });
    const page = await reply.text();
    return reply.ok && scripts.some((script) => !page.includes(script));
  } catch {
    return false;
  }
}

/** Servers that change over one by one could otherwise send a page round in circles. */
function justReloaded(): boolean {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'reload';
}
