import { Router } from '@angular/router';

/** Tells pages apart: the one that is open or, on a slow line, still opening. The page before can be used until then. */
export function newestPage(router: Router): number | undefined {
  return (router.currentNavigation() ?? router.lastSuccessfulNavigation())?.id;
}
