import { Injectable, Injector, Type, computed, inject, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { debounceTime, filter, firstValueFrom } from 'rxjs';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';
import { unfinishedLists } from '../ui/gradually';
import { ShopHeader } from './header/shop-header';

interface FramePart {
  load: (injector: Injector) => Promise<Type<unknown>>;
  /** Stays on the pages that hide the rest of the frame. */
  everywhere?: boolean;
}

const twoHeader: FramePart = {
  load: async (injector) => {
    // side by side, so that neither waits for the other
    const [header] = await Promise.all([import('./header/two-header.component'), injector.get(ShopHeader).load()]);
    return header.TwoHeaderComponent;
  },
};
const header: FramePart = { load: async () => (await import('./navigation-bar/header.component')).HeaderComponent };
const footer: FramePart = { load: async () => (await import('./footer/food/footer.component')).FooterComponent };
const twoFooter: FramePart = {
  load: async (injector) => (await import('./footer/store/two-footer.component')).loadTwoFooter(injector),
};
const trombeyFooter: FramePart = {
  load: async () => (await import('./footer/latest-products/trombey-footer.component')).TrombeyFooterComponent,
  everywhere: true,
};

interface Frame {
  header: FramePart[];
  footers: FramePart[];
}

const usual: Frame = { header: [twoHeader], footers: [twoFooter] };
const food: Frame = { header: [header], footers: [footer] };
const latestProducts: Frame = { header: [twoHeader], footers: [trombeyFooter] };

/** Shops that have neither the usual frame nor that of the food shops. */
const frames: Partial<Record<ShopTitle, Frame>> = {
  Ostrevy: { header: [twoHeader], footers: [footer] },
  Tovrin: { header: [twoHeader], footers: [footer, twoFooter] },
  Vindrakol: latestProducts,
  Trombey: latestProducts,
  Elstoven: latestProducts,
  Salvinth: latestProducts,
  Yarrowin: latestProducts,
  Palvestro: latestProducts,
  Vospery: latestProducts,
  Brisolen: { header: [], footers: [] },
};

/** The URLs of the pages that keep only the parts which belong everywhere. */
const barePages = /^\/(checkout-new([?;#]|$)|zentrope$)/;

/** Resolves when the customer first scrolls or presses a key, and after a second anyway. */
function footersDue(): Promise<unknown> {
  return new Promise((due) => {
    for (const type of ['scroll', 'keydown']) addEventListener(type, due, { once: true });
    setTimeout(due, 1000);
  });
}

/** What stands around the pages of this shop. */
@Injectable({ providedIn: 'root' })
export class PageFrame {
  private readonly store = inject(Store);
  private readonly frame = frames[this.store.title] ?? (this.store.has('navigationBar') ? food : usual);
  private readonly injector = inject(Injector);
  private readonly loaded = signal<ReadonlyMap<FramePart, Type<unknown>>>(new Map());
  private footersDue?: Promise<unknown>;
  private readonly bare = signal(false);
  private readonly unfinishedLists = toObservable(inject(unfinishedLists));

  readonly header = computed(() => this.shown(this.frame.header));
  readonly footers = computed(() => this.shown(this.frame.footers));

  /** Before the first render, so that nothing jumps. */
  loadHeader(): Promise<void> {
    return this.load(this.frame.header);
  }

  /** The footers lie below the first screen, so the first page's own loads go before theirs. */
  async loadRest(): Promise<void> {
    await this.loadHeader();
    await (this.footersDue ??= footersDue());
    // an item of one list can have a list of its own, which begins in the same task
    await firstValueFrom(
      this.unfinishedLists.pipe(
        debounceTime(0),
        filter((lists) => lists === 0),
      ),
    );
    await this.load(this.frame.footers);
  }

  /** Shows what belongs around the page at this URL. */
  surround(url: string): void {
    this.bare.set(barePages.test(url));
  }

  private shown(parts: FramePart[]): Type<unknown>[] {
    return parts
      .filter(({ everywhere }) => everywhere || !this.bare())
      .flatMap((part) => this.loaded().get(part) ?? []);
  }

  private async load(parts: FramePart[]): Promise<void> {
    const missing = parts.filter((part) => !this.loaded().has(part));
    const components = await Promise.allSettled(missing.map(({ load }) => load(this.injector)));
    for (const [index, component] of components.entries()) {
      if (component.status === 'fulfilled')
        this.loaded.update((loaded) => new Map(loaded).set(missing[index], component.value));
      else console.warn('A part of the frame did not load; the next page tries again', component.reason);
    }
  }
}
