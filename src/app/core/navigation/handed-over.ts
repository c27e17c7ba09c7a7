import { inject } from '@angular/core';
import { Router } from '@angular/router';

/**
 * What the page before has given to the one that is being opened. The history keeps it, but it is said once: there is
 * nothing when Back, Forward or a reload opens the page again.
 */
export function handedOver(): Readonly<Record<string, unknown>> {
  const router = inject(Router);
  const navigation = router.currentNavigation();
  return (router.navigated && navigation?.trigger === 'imperative' && navigation.extras.state) || {};
}
