import { Injectable, inject } from '@angular/core';
import { Router, Routes } from '@angular/router';

/**
 * Says which pages the shop has. Its role may lack one that a menu or footer names: such an entry would lead nowhere, and
 * is not drawn.
 */
@Injectable({ providedIn: 'root' })
export class ShopPages {
  private readonly router = inject(Router);

  /** `url` is one of the app, such as "/blogs". */
  has(url: string): boolean {
    return leads(
      this.router.config,
      url
        .replace(/[?#].*/, '')
        .split('/')
        .filter(Boolean),
    );
  }
}

function leads(routes: Routes, steps: readonly string[]): boolean {
  return routes.some(({ path = '', children }) => {
    if (path === '**') return true;
    const own = path.split('/').filter(Boolean);
    const fits = own.every((step, position) => (step.startsWith(':') ? steps[position] : step === steps[position]));
    const rest = steps.slice(own.length);
    return fits && (children?.length ? leads(children, rest) : !rest.length);
  });
}
