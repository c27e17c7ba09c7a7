import type { CapacitorConfig } from '@capacitor/cli';

/** The phone app carries one shop, built before with `npm run build -- <shop>`: `SHOP=quirrel npx cap sync`. */
const shop = process.env['SHOP'] ?? 'yarrowin';

const config: CapacitorConfig = {
  appId: `com.example.storefront.${shop}`,
  appName: shop,
  webDir: `dist/${shop}`,
};

export default config;
