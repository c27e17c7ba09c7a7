import { Injectable, inject, signal } from '@angular/core';
import { Store } from '../../core/shop/store';
import { HeaderLayout } from './header-layout';
import { headerLayouts } from './shops';

/** This shop's layout of the storefront header. The frame loads it together with the header's component. */
@Injectable({ providedIn: 'root' })
export class ShopHeader {
  private readonly loadLayout = headerLayouts[inject(Store).title] ?? headerLayouts.others;

  readonly layout = signal<HeaderLayout | undefined>(undefined);

  async load(): Promise<void> {
    this.layout.set((await this.loadLayout()).blocks);
  }
}
