/*
 * Loads the footer of the current shop on demand and keeps it in a signal. `load` picks an import
 * function by the store's title, waits for the module and stores its `row`; until then the signal
 * is undefined.
 */
import { Injectable, inject, signal } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { FooterRow } from './store-footer';

type Loader = () => Promise<{ row: FooterRow }>;

/**
 * Literal paths inside functions let the bundler split the modules, and each is fetched when its
 * function is called. The type requires `others`, so the fallback cannot be left out.
 */
const rows: Partial<Record<ShopTitle, Loader>> & { others: Loader } = {
  Dristafel: () => import('./shops/dristafel'),
  Dunmerrow: () => import('./shops/dunmerrow'),
  Harrowind: () => import('./shops/harrowind'),
  Hestimor: () => import('./shops/hestimor'),
  Kestrune: () => import('./shops/kestrune'),
  'Marvolt Cosmetics': () => import('./shops/marvoltcosmetics'),
  Pelvandy: () => import('./shops/pelvandy'),
  Quelmar: () => import('./shops/quelmar'),
  SorrelbyStore: () => import('./shops/sorrelbystore'),
  Tovrin: () => import('./shops/tovrin'),
  Trelmont: () => import('./shops/trelmont'),
  Umbrel: () => import('./shops/umbrel'),
  Wendalis: () => import('./shops/wendalis'),
  Yestrum: () => import('./shops/yestrum'),
  others: () => import('./shops/others'),
};

/** Loads the footer of this shop alone. The frame waits for it before it draws the footer. */
@Injectable({ providedIn: 'root' })
export class ShopFooter {
  private readonly store = inject(Store);
  readonly row = signal<FooterRow | undefined>(undefined);

  async load(): Promise<void> {
    // `row` is itself a function, and `set` stores it without calling it. If the import fails, the
    // promise rejects and the signal keeps its former value.
    this.row.set((await (rows[this.store.title] ?? rows.others)()).row);
  }
}
