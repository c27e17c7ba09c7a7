import { EnvironmentInjector, inject, runInInjectionContext } from '@angular/core';
import { Route, Router, Routes } from '@angular/router';

/**
 * Asks for the scripts of the page in the URL at once, while the rest of the start still runs.
 * The router asks for them again and finds them there. Resolvers only load scripts, so running them early does no harm.
 */
export function fetchFirstPage(): void {
  const injector = inject(EnvironmentInjector);
  const page = pageAt(location.hash, inject(Router).config);
  const loads = [page?.loadComponent, ...Object.values<unknown>(page?.resolve ?? {})] as ((
    ...route: unknown[]
  ) => unknown)[];
  for (const load of loads) {
    const loaded = load && runInInjectionContext(injector, () => load({}, {}));
    // the router reports a failure when it opens the page
    Promise.resolve(loaded).catch(() => undefined);
  }
}

/** The first entry whose page has this URL. */
export function pageAt(hash: string, routes: Routes): Route | undefined {
  const wanted = segments(hash.replace(/^#|\?.*$/g, ''));
  return routes
    .flatMap(({ path = '', children = [] }) =>
      children.map((page) => ({ page, path: segments(`${path}/${page.path ?? ''}`) })),
    )
    .find(
      ({ path }) =>
        path.length === wanted.length && path.every((part, at) => part.startsWith(':') || part === wanted[at]),
    )?.page;
}

function segments(path: string): string[] {
  return path.split('/').filter((part) => part);
}
