import { Injectable, Type, inject } from '@angular/core';
import { ShopTitle } from '../core/shop-settings';
import { Store } from '../core/store';

interface FramePart {
  load: () => Promise<Type<unknown>>;
  /** Stays on the pages that hide the rest of the frame. */
  everywhere?: boolean;
}

const twoHeader: FramePart = { load: async () => (await import('./two-header/two-header.component')).TwoHeaderComponent };
const footer: FramePart = { load: async () => (await import('./footer/footer.component')).FooterComponent };
const twoFooter: FramePart = { load: async () => (await import('./two-footer/two-footer.component')).TwoFooterComponent };
const trombeyFooter: FramePart = {
  load: async () => (await import('./trombey-footer/trombey-footer.component')).TrombeyFooterComponent,
  everywhere: true,
};

interface Frame {
  header: FramePart[];
  footers: FramePart[];
}

/** Shops that differ from a storefront header over a store footer. */
const frames: Partial<Record<ShopTitle, Frame>> = {
  Gorvella: { header: [twoHeader], footers: [footer] },
  Gremtoll: { header: [twoHeader], footers: [footer] },
  Belquist: { header: [twoHeader], footers: [footer] },
  Moribel: { header: [twoHeader], footers: [footer] },
  Quirrel: { header: [twoHeader], footers: [footer] },
  Ostrevy: { header: [twoHeader], footers: [footer] },
  Tovrin: { header: [twoHeader], footers: [footer, twoFooter] },
  Vindrakol: { header: [twoHeader], footers: [trombeyFooter] },
  Trombey: { header: [twoHeader], footers: [trombeyFooter] },
  Elstoven: { header: [twoHeader], footers: [trombeyFooter] },
  Salvinth: { header: [twoHeader], footers: [trombeyFooter] },
  Yarrowin: { header: [twoHeader], footers: [trombeyFooter] },
  Palvestro: { header: [twoHeader], footers: [trombeyFooter] },
  Vospery: { header: [twoHeader], footers: [trombeyFooter] },
  Brisolen: { header: [], footers: [] },
};

const usual: Frame = { header: [twoHeader], footers: [twoFooter] };

interface LoadedPart {
  component: Type<unknown>;
  everywhere?: boolean;
}

/** What stands around the pages of this shop. */
@Injectable({ providedIn: 'root' })
export class PageFrame {
  private readonly frame = frames[inject(Store).title] ?? usual;
  private header: LoadedPart[] = [];
  private footers: LoadedPart[] = [];

  /** Before the first render, so that nothing jumps. */
  async load(): Promise<void> {
    this.header = await loaded(this.frame.header);
  }

  /** They lie below the first screen, so they can wait until the first page is there. */
  async loadFooters(): Promise<void> {
    if (this.footers.length) return;
    try {
      this.footers = await loaded(this.frame.footers);
    } catch (failure) {
      console.warn('The footer did not load; the next page tries again', failure);
    }
  }

  /** On some pages only those parts stay that belong everywhere. */
  shown(bare: boolean): { header: Type<unknown>[]; footers: Type<unknown>[] } {
    const visible = (parts: LoadedPart[]) => parts.filter(({ everywhere }) => everywhere || !bare).map(({ component }) => component);
    return { header: visible(this.header), footers: visible(this.footers) };
  }
}

function loaded(parts: FramePart[]): Promise<LoadedPart[]> {
  return Promise.all(parts.map(async ({ load, everywhere }) => ({ component: await load(), everywhere })));
}
