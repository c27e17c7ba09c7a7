import { readFile } from 'node:fs/promises';
import { builtSettings } from './tools/shop-page.mjs';

/** For the phone shell's own tool, which `npm run phone -- <shop>` runs. */
const shop = process.env['SHOP'] ?? 'yarrowin';

/** A store asks why an app has this one, also where nothing uses it. */
async function pluginsWithoutPosition(): Promise<string[]> {
  const project = JSON.parse(await readFile('package.json', 'utf8')) as Record<string, object | undefined>;
  return Object.keys({ ...project['dependencies'], ...project['devDependencies'] }).filter(
    (name) => name !== '@capacitor/geolocation',
  );
}

async function config() {
  const { store, environment } = await builtSettings(shop);
  return {
    appId: environment.phoneApp?.id,
    appName: store.title,
    webDir: `dist/phones/${shop}`,
    includePlugins: environment.maps ? undefined : await pluginsWithoutPosition(),
    // before the page is drawn, and beyond its ends; else it is black on a phone with dark colours
    backgroundColor: '#ffffff',
    android: { path: `phones/${shop}/android` },
    ios: { path: `phones/${shop}/ios` },
    // the page reaches under the bars, and is light there: "LIGHT" stands for dark letters
    plugins: { SystemBars: { initialViewportFitValueHint: 'cover', style: 'LIGHT' } },
  };
}

export default config();
