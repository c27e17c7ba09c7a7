import { readFileSync } from 'node:fs';
import type { CapacitorConfig } from '@capacitor/cli';

/** The phone app carries one shop, built before with `npm run build -- <shop>`: `SHOP=quirrel npx cap sync`. */
const shop = process.env['SHOP'] ?? 'yarrowin';
const { store } = JSON.parse(readFileSync(`shops/${shop}.json`, 'utf8')) as { store: { title: string } };

const config: CapacitorConfig = {
  appId: `com.example.storefront.${shop}`,
  appName: store.title,
  webDir: `dist/${shop}`,
};

export default config;
