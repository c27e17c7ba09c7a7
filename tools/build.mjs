import { cp, mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { compile, compiled } from './compile.mjs';
import { contentPolicy } from './content-policy.mjs';
import { licences } from './licences.mjs';
import { ensurePackages } from './packages.mjs';
import { root, Stop, stopped } from './run.mjs';
import { builtSettings, shopNames, withSettings } from './shop-page.mjs';
import { standInsIn } from './stand-ins.mjs';

async function build() {
  const shops = await shopNames();
  const shop = process.argv[2];
  if (!shop || !shops.includes(shop)) {
    throw new Stop(
      `${shop ? `There is no shop "${shop}".` : 'Which shop? npm run build -- <shop>'} The shops are:\n  ${shops.join(', ')}`,
    );
  }
  await ensurePackages();
  const { register } = await import('tsx/esm/api');
  register();
  const { checkLive, checkShops } = await import('./shop-check.ts');
  await checkShops();
  await checkLive(shop);
  await compile('production');

  const { picturesOf, shopPicture } = await import('./pictures.ts');

  const settings = await builtSettings(shop);
  const folder = join(root, 'dist', shop);
  await rm(folder, { recursive: true, force: true });
  await cp(compiled('production'), folder, { recursive: true });
  const page = join(folder, 'index.html');
  const html = withSettings(await readFile(page, 'utf8'), settings);
  await writeFile(page, html);
  await writeFile(join(folder, '3rdpartylicenses.txt'), await licences(dirname(compiled('production'))));

  for (const path of picturesOf(settings)) {
    const picture = await shopPicture(path, settings);
    if (!picture) throw new Stop(`Nobody draws ${path}: give it a row in src/app/core/shop/named-pictures.ts.`);
    const file = join(folder, path);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, picture);
  }
  console.info(`dist/${shop} is ready. Let the server send with its index.html:\n`);
  console.info(`Content-Security-Policy: ${contentPolicy(html, settings)}`);
  const standIns = standInsIn(settings);
  if (standIns.length) {
    console.warn(
      `\nWARNING: not for customers yet. These settings still belong to the stand-ins or name a made-up host:\n` +
        `  ${standIns.join('\n  ')}\nGive them their real values in live/${shop}.json. README.md says what they are: "Point a shop at real services".`,
    );
  }
}

await build().catch(stopped);
