import { inject } from '@angular/core';
import { Router } from '@angular/router';

/**
 * The router's `state` that the page before has passed to the one that is being opened. It counts once: although the
 * history keeps it, this is empty when Back, Forward or a reload opens the page again.
 */
export function handedOver(): Readonly<Record<string, unknown>> {
  const navigation = inject(Router).currentNavigation();
  // the first one of a visit brings what the history has kept
  return (navigation?.id !== 1 && navigation?.trigger === 'imperative' && navigation.extras.state) || {};
}
