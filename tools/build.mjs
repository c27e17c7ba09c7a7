/*
 * Writes the asked shop into dist and prints the header its server must send. The policy comes
 * from the finished html because it holds hashes of the page's inline scripts.
 */
import { join } from 'node:path';
import { contentPolicy } from './content-policy.mjs';
import { root, stopped } from './run.mjs';
import { askedShop, checkedSettings, warn, writeShop } from './shop-folder.mjs';

async function build() {
  const shop = await askedShop('npm run build --');
  const settings = await checkedSettings(shop);
  const { html, remarks } = await writeShop(shop, settings, join(root, 'dist', shop));
  console.info(`dist/${shop} is ready. Let the server send with its index.html:\n`);
  console.info(`Content-Security-Policy: ${contentPolicy(html, settings)}`);
  warn(shop, settings, remarks);
}

await build().catch(stopped);
