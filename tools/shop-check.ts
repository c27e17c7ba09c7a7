import { existsSync } from 'node:fs';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { goodsOf } from '../services/catalogue/index.ts';
import { rolesByHome, shopTitles, type ShopSettings } from '../src/app/core/shop/shop-settings.ts';
import { jsonFault } from './json-fault.ts';
import { root, Stop } from './run.mjs';
import { laidOver, liveText, shopNames, shopSettings } from './shop-page.mjs';
import { settingsFaults } from './shop-types.mjs';
import { onThisMachine } from './stand-ins.mjs';

const lists = 'src/app/core/shop/shop-settings.ts';
const titles: readonly string[] = shopTitles;
const roles: readonly string[] = Object.values(rolesByHome).flat();

type Checks = readonly (readonly [fails: boolean, fault: string])[];

/**
 * What would open the shop blank or partly as another one, and how to mend it.
 * @param owners the title of the first shop with each domain name and number at the services
 */
function identityChecks({ store, environment }: ShopSettings, owners: Map<string, string>): Checks {
  const { title, name } = store;
  const { orgId, phoneApp } = environment;
  const { DOMAIN_NAME, USER_ID } = store;
  const unique = { DOMAIN_NAME, USER_ID, ...(phoneApp && { 'id of the phone app': phoneApp.id }) };
  const own = Object.entries(unique).map(([key, value]) => {
    const setting = `${key} ${value}`;
    const owner = owners.get(setting) ?? title;
    owners.set(setting, owner);
    return [owner !== title, `The ${key} is also that of ${owner}. Each shop needs one of its own.`] as const;
  });
  return [
    [!titles.includes(title), `The title "${title}" is unknown. Add it to shopTitles in ${lists}.`],
    [name !== title, `The name "${name}" is not the title "${title}". Write the same into both.`],
    [
      !roles.includes(orgId),
      `The orgId "${orgId}" has no home page. Take that of a similar shop, or add it to rolesByHome in ${lists}.`,
    ],
    [!Object.hasOwn(goodsOf, title), `${title} has no goods. Give it a row in services/catalogue/index.ts.`],
    ...own,
  ];
}

/** The app puts a port and a path behind such a URL. */
const schemeAndHost = /^https?:\/\/(\[[\da-f:]+\]|[^/:?#\s]+)$/i;

const javaWords =
  /\b(abstract|assert|boolean|break|byte|case|catch|char|class|const|continue|default|do|double|else|enum|extends|false|final|finally|float|for|goto|if|implements|import|instanceof|int|interface|long|native|new|null|package|private|protected|public|return|short|static|strictfp|super|switch|synchronized|this|throw|throws|transient|true|try|void|volatile|while)\b/;

/** What a phone, a store or the builder of the app would refuse. */
function phoneAppChecks({ phoneApp }: ShopSettings['environment']): Checks {
  if (!phoneApp) return [];
  const { id, version } = phoneApp;
  return [
    [
      // Android has no "-", an iPhone no "_", and browsers write a link's scheme in small letters
      !/^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/.test(id),
      `The phone app's id "${id}" has to be two or more parts with points between them, such as "in.shop.app". Each has small letters and digits alone, and begins with a letter.`,
    ],
    [
      javaWords.test(id),
      `The phone app's id "${id}" cannot have the part "${javaWords.exec(id)?.[0]}": it is a word of the language Java.`,
    ],
    [
      !/^(0|[1-9]\d{0,2})(\.(0|[1-9]\d{0,2})){2}$/.test(version) || version === '0.0.0',
      `The phone app's version "${version}" has to be three numbers below 1000, such as "1.0.0".`,
    ],
  ];
}

/** Whether a browser can ask there. */
const isWebURL = (url: string) => /^https?:/i.test(url) && URL.canParse(url);

function mapsChecks({ maps }: ShopSettings['environment'], domain: string): Checks {
  if (!maps) return [];
  const { tileURL, credits, placesURL } = maps;
  const mixed = (url: string) => /^https:/i.test(domain) && /^http:/i.test(url) && !onThisMachine.test(url);
  return [
    [
      !/^https?:\/\/[^/{]+\/./i.test(tileURL) ||
        !['{z}', '{x}', '{y}'].every((part) => tileURL.includes(part)) ||
        // no map can be drawn with another name in braces; {r} asks for sharper pictures
        /\{(?![xyzr]\})/.test(tileURL),
      `The tileURL "${tileURL}" has to be a URL with {z}, {x} and {y} in its path, and nothing else in braces, such as "https://tiles.test/{z}/{x}/{y}.png".`,
    ],
    [!credits.length, 'The credits are empty. The licences of maps ask for a line that names their makers.'],
    [
      !isWebURL(placesURL) || /\/(api|reverse)\/?([?#]|$)/.test(placesURL),
      `The placesURL "${placesURL}" has to be the URL of the place service without "api" or "reverse" at its end.`,
    ],
    ...[tileURL, placesURL].map(
      (url) => [mixed(url), `"${url}" has to begin with "https:", as the shop itself does.`] as const,
    ),
  ];
}

/** What would make requests or payments fail, or pictures and videos disappear. */
function formChecks({ store: { DOMAIN_NAME }, environment, theme, texts }: ShopSettings): Checks {
  const { apiURL, assetURL, orderCipher, pictureHosts = [], videoPlayers = [] } = environment;
  return [
    ...Object.entries({ DOMAIN_NAME, apiURL }).map(
      ([key, url]) =>
        [
          !schemeAndHost.test(url),
          `The ${key} "${url}" has to be scheme and host, without a port or a closing "/".`,
        ] as const,
    ),
    [
      /^https:/i.test(DOMAIN_NAME) && /^http:/i.test(apiURL) && !onThisMachine.test(apiURL),
      `The apiURL "${apiURL}" has to begin with "https:": browsers let no shop on HTTPS ask services on HTTP.`,
    ],
    [
      assetURL !== undefined && !/^https?:\/\/.*[^/]$/i.test(assetURL),
      `The assetURL "${assetURL}" has to begin with "https://" or "http://" and to end without a "/".`,
    ],
    ...pictureHosts.map(
      (host) =>
        [
          !/^https?:\/\/[^/]+$/i.test(host),
          `The picture host "${host}" has to be scheme and host, without a closing "/".`,
        ] as const,
    ),
    ...videoPlayers.map(
      (player) =>
        [
          !/^https?:\/\/.+\/$/i.test(player),
          `The video player "${player}" has to be a video's URL without its id: it ends with a "/".`,
        ] as const,
    ),
    ...[
      texts.contact?.map,
      texts.gallery?.video,
      texts.home?.timelines?.facebook.plugin,
      texts.home?.timelines?.twitter.script,
    ].map((url) => [!!url && !isWebURL(url), `"${url}" has to be a whole URL, with "https://".`] as const),
    ...(['--shop-accent', '--shop-ink'] as const).map(
      (name) =>
        [!/^#[\da-f]{6}$/i.test(theme[name]), `The theme's ${name} has to be a colour such as "#1c6b5a".`] as const,
    ),
    ...mapsChecks(environment, DOMAIN_NAME),
    [Buffer.byteLength(orderCipher.key) !== 32, 'The key of the orderCipher has to have 32 characters.'],
    [!/^[\da-f]{32}$/i.test(orderCipher.iv), 'The iv of the orderCipher has to have 32 hexadecimal digits.'],
    ...phoneAppChecks(environment),
  ];
}

/** @param files the text of each settings file, by its name in `shops/` */
export function shopFaults(files: Record<string, string>): string[] {
  const misspelt = Object.entries(files).flatMap(([name, text]) => {
    const fault = jsonFault(text);
    return fault ? [`shops/${name}${fault}`] : [];
  });
  if (misspelt.length) return misspelt;
  const failing = (checksOf: (settings: ShopSettings) => Checks) =>
    Object.entries(files).flatMap(([name, text]) => {
      try {
        const checks = checksOf(JSON.parse(text) as ShopSettings);
        return checks.filter(([fails]) => fails).map(([, fault]) => `shops/${name}: ${fault}`);
      } catch {
        // a part is missing
        return settingsFaults({ [name]: text });
      }
    });
  const owners = new Map<string, string>();
  const mistaken = failing((settings) => identityChecks(settings, owners));
  if (mistaken.length) return mistaken;
  const mistyped = settingsFaults(files);
  return mistyped.length ? mistyped : failing(formChecks);
}

/** What is wrong with the text of `live/<shop>.json`, or with the settings that it gives. */
export function liveFaults(shop: string, text: string, settings: ShopSettings): string[] {
  const name = `${shop}.json`;
  const fault = jsonFault(text);
  if (fault) return [`live/${name}${fault}`];
  const mistyped = settingsFaults({ [name]: text }, 'live');
  if (mistyped.length) return mistyped;
  const checks = formChecks(laidOver(settings, JSON.parse(text)));
  return checks.filter(([fails]) => fails).map(([, told]) => `live/${name}: ${told}`);
}

/** Stops before anything is compiled. Looks at all shops, because no two may be the same to the services. */
export async function checkShops(): Promise<void> {
  const files = (await shopNames()).map((name) => `${name}.json`);
  const texts = await Promise.all(files.map((file) => readFile(join(root, 'shops', file), 'utf8')));
  const faults = shopFaults(Object.fromEntries(files.map((file, index) => [file, texts[index]])));
  if (faults.length) throw new Stop(faults.join('\n'));
}

/**
 * What an owner has laid into `live/` for the shop, but under a name that nobody reads: editors add a hidden ".txt", and
 * only some computers take capital letters for small ones.
 */
async function misnamedFiles(shop: string): Promise<string[]> {
  const names = await readdir(join(root, 'live')).catch(() => []);
  return names.flatMap((name) => {
    const meant = name.toLowerCase().replace(/(?<=\.json)\.txt$/, '');
    const isMeant = meant === shop || meant === `${shop}.json`;
    return !isMeant || existsSync(join(root, 'live', meant)) ? [] : [`live/${name} has to be called live/${meant}.`];
  });
}

/** Stops a build whose live settings have a fault. */
export async function checkLive(shop: string): Promise<void> {
  const misnamed = await misnamedFiles(shop);
  if (misnamed.length) throw new Stop(misnamed.join('\n'));
  const text = await liveText(shop);
  const faults = text === undefined ? [] : liveFaults(shop, text, await shopSettings(shop));
  if (faults.length) throw new Stop(faults.join('\n'));
}
