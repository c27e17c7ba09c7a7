import { readdirSync, readFileSync } from 'node:fs';
import type { ShopSettings, ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { catalogueOf } from './catalogue/index.ts';
import type { Catalogue } from './catalogue/catalogue.ts';

/** One shop's own world inside the fleet: nothing that it keeps is seen by another shop. */
export class Shop {
  private readonly kept = new Map<string, unknown>();

  readonly title: ShopTitle;
  readonly domain: string;

  /** `name` is how its settings file is called, and the first part of its host name on this machine. */
  constructor(
    readonly name: string,
    readonly settings: ShopSettings,
  ) {
    this.title = settings.store.title;
    this.domain = settings.store.DOMAIN_NAME;
  }

  get catalogue(): Catalogue {
    return this.keep('catalogue', () => catalogueOf(this.title));
  }

  is(...titles: ShopTitle[]): boolean {
    return titles.includes(this.title);
  }

  /** State under a name, made on first use. */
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

/** Ids are the fleet's own, so that an order's id names one shop's order only. */
export function nextId(): number {
  return ++lastId;
}
