import { Injectable } from '@angular/core';
import { EndpointTable, endpointTable } from '../endpoints/endpoint-table';
import type { PictureName } from './named-pictures';
import { Environment, ShopSettings, ShopTitle, StoreConfig, currencyPrefix } from './shop-settings';
import { ShopTexts } from './shop-texts';
import { Trait, hasTrait } from './traits';

type TextsOf<Block extends keyof ShopTexts> = Required<NonNullable<ShopTexts[Block]>>;

/** Who the shop is to the services. */
export interface StoreIdentity {
  readonly DOMAIN_NAME: string;
  readonly USER_ID: number;
  readonly STORE_ID: number;
  readonly ORGANIZATION_ID: number;
  readonly NAME: ShopTitle;
}

/** The shop that this page serves: its settings, its name at the services and their URLs. */
@Injectable({ providedIn: 'root', useFactory: () => new Store(settingsOfThePage()) })
export class Store {
  readonly config: StoreConfig;
  readonly environment: Environment;
  readonly identity: StoreIdentity;
  readonly endpoints: EndpointTable;
  /** Stands right before an amount. Templates use the pipe `money`. */
  readonly currency: string;

  constructor(readonly settings: ShopSettings) {
    this.config = settings.store;
    this.environment = settings.environment;
    const { DOMAIN_NAME, USER_ID, STORE_ID, ORGANIZATION_ID, name } = settings.store;
    this.identity = { DOMAIN_NAME, USER_ID, STORE_ID, ORGANIZATION_ID, NAME: name };
    this.endpoints = endpointTable(settings.environment.apiURL);
    this.currency = currencyPrefix(settings);
  }

  get title(): ShopTitle {
    return this.config.title;
  }

  is(...titles: ShopTitle[]): boolean {
    return titles.includes(this.config.title);
  }

  has(trait: Trait): boolean {
    return hasTrait(this.config.title, trait);
  }

  /** The URL of a picture with a fixed name. */
  picture(name: PictureName): string {
    const { assetURL } = this.environment;
    return assetURL && name.startsWith('CommonAsset/') ? `${assetURL}/${name}` : name;
  }

  /** The shop's own words, numbers and picture URLs for one block; the fallback's fields stand in for missing ones. */
  texts<Block extends keyof ShopTexts, Key extends keyof TextsOf<Block> = never>(
    block: Block,
    fallback?: Pick<TextsOf<Block>, Key>,
  ): Partial<TextsOf<Block>> & Pick<TextsOf<Block>, Key> {
    const texts: unknown = { ...fallback, ...this.settings.texts[block] };
    return texts as TextsOf<Block>;
  }
}

export function settingsOfThePage(): ShopSettings {
  return JSON.parse(document.getElementById('store')?.textContent ?? '') as ShopSettings;
}
