import { Injectable, Type, inject, signal } from '@angular/core';
import { Store } from '../../core/shop/store';
import { HeaderLayout, headerLayouts } from './shops';

/** Fetches the header's root and this shop's layout side by side, so that neither waits for the other. */
@Injectable({ providedIn: 'root' })
export class ShopHeader {
  private readonly loadLayout = headerLayouts[inject(Store).title] ?? headerLayouts.others;

  readonly layout = signal<HeaderLayout | undefined>(undefined);

  async load(): Promise<Type<unknown>> {
    const [root, own] = await Promise.all([import('./two-header.component'), this.loadLayout()]);
    this.layout.set(own.blocks);
    return root.TwoHeaderComponent;
  }
}
