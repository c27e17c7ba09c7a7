import { builtSettings } from './tools/shop-page.mjs';

/** The phone app carries one shop, built before with `npm run build -- <shop>`: `SHOP=quirrel npx cap sync`. */
const shop = process.env['SHOP'] ?? 'yarrowin';

async function config() {
  const { store, environment } = await builtSettings(shop);
  const payments = [store.DOMAIN_NAME, environment.apiURL].map((url) => new URL(url).hostname);
  return {
    appId: `com.example.storefront.${shop}`,
    appName: store.title,
    webDir: `dist/${shop}`,
    android: { path: `phones/${shop}/android` },
    ios: { path: `phones/${shop}/ios` },
    // all other hosts open in the phone's browser, from which no payment finds back
    server: { allowNavigation: [...payments, ...(environment.gatewayHosts ?? [])] },
  };
}

export default config();
