import { readdirSync, readFileSync } from 'node:fs';
import { currencyPrefix, type ShopSettings, type ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { catalogueOf } from './catalogue/index.ts';
import type { Catalogue } from './catalogue/catalogue.ts';

/** One shop's settings, goods and data. No shop sees the data of another. */
export class Shop {
  private readonly kept = new Map<string, unknown>();

  readonly title: ShopTitle;
  readonly domain: string;
  /** Stands right before an amount. */
  readonly currency: string;

  /** `name` is that of the settings file, and the first part of the shop's host name on this machine. */
  constructor(
    readonly name: string,
    readonly settings: ShopSettings,
  ) {
    this.title = settings.store.title;
    this.domain = settings.store.DOMAIN_NAME;
    this.currency = currencyPrefix(settings);
  }

  get catalogue(): Catalogue {
    return this.keep('catalogue', () => catalogueOf(this.title));
  }

  is(...titles: ShopTitle[]): boolean {
    return titles.includes(this.title);
  }

  /** The shop's data of this name, such as its orders. `first` makes it on first use. */
  keep<T>(name: string, first: () => T): T {
    if (!this.kept.has(name)) this.kept.set(name, first());
    return this.kept.get(name) as T;
  }
}

const folder = new URL('../shops/', import.meta.url);

export function readShops(): Shop[] {
  return readdirSync(folder)
    .filter((name) => name.endsWith('.json'))
    .map((name) => {
      const settings = JSON.parse(readFileSync(new URL(name, folder), 'utf8')) as ShopSettings;
      return new Shop(name.replace('.json', ''), settings);
    });
}

let lastId = 1000;

/** Ids are counted for all shops together, so that no two shops have an order of the same id. */
export function nextId(): number {
  return ++lastId;
}
