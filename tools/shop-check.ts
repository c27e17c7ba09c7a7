import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { goodsOf } from '../services/catalogue/index.ts';
import { rolesByHome, shopTitles, type ShopSettings } from '../src/app/core/shop/shop-settings.ts';
import { root, Stop } from './run.mjs';
import { settingsFaults } from './shop-types.mjs';

const lists = 'src/app/core/shop/shop-settings.ts';
const titles: readonly string[] = shopTitles;
const roles: readonly string[] = Object.values(rolesByHome).flat();

/** What would open the shop blank, or partly as another one, and how to mend it. */
function faultsOf({ store, environment }: ShopSettings, shopOfDomain: Map<string, string>): string[] {
  const { title, name, DOMAIN_NAME: domain } = store;
  const { orgId } = environment;
  const owner = shopOfDomain.get(domain) ?? title;
  shopOfDomain.set(domain, owner);
  const checks: [fails: boolean, fault: string][] = [
    [!titles.includes(title), `The title "${title}" is unknown. Add it to shopTitles in ${lists}.`],
    [name !== title, `The name "${name}" is not the title "${title}". Write the same into both.`],
    [
      !roles.includes(orgId),
      `The orgId "${orgId}" has no home page. Take that of a similar shop, or add it to rolesByHome in ${lists}.`,
    ],
    [!Object.hasOwn(goodsOf, title), `${title} has no goods. Give it a row in services/catalogue/index.ts.`],
    [owner !== title, `The DOMAIN_NAME is also that of ${owner}. Each shop needs one of its own.`],
  ];
  return checks.filter(([fails]) => fails).map(([, fault]) => fault);
}

/** @param files the text of each settings file, by its name in `shops/` */
export function shopFaults(files: Record<string, string>): string[] {
  const shopOfDomain = new Map<string, string>();
  const faults = Object.entries(files).flatMap(([name, text]) => {
    try {
      return faultsOf(JSON.parse(text) as ShopSettings, shopOfDomain).map((fault) => `shops/${name}: ${fault}`);
    } catch (error) {
      return [`shops/${name}: ${(error as Error).message}`];
    }
  });
  return faults.length ? faults : settingsFaults(files);
}

/** Stops before anything is compiled for shops that would not open. */
export async function checkShops(names: readonly string[]): Promise<void> {
  const files = names.map((name) => `${name}.json`);
  const texts = await Promise.all(files.map((file) => readFile(join(root, 'shops', file), 'utf8')));
  const faults = shopFaults(Object.fromEntries(files.map((file, index) => [file, texts[index]])));
  if (faults.length) throw new Stop(faults.join('\n'));
}
