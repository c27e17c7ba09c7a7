import type { Type } from '@angular/core';

/** What a shop's header draws. It finds `HeaderData`, `HeaderNavigation` and `HeaderSearch` by injection. */
export interface HeaderLayout {
  component: Type<unknown>;
  inputs?: Record<string, unknown>;
}
