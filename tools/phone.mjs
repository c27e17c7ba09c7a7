import { existsSync } from 'node:fs';
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { ensurePhoneTool } from './packages.mjs';
import { captured, root, Stop, stopped } from './run.mjs';
import { askedShop, checkedSettings, warn, writeShop } from './shop-folder.mjs';
import { onThisMachine } from './stand-ins.mjs';

/** @typedef {'android' | 'ios'} System */

/** @type {Record<System, { title: string, id: RegExp, idFile: string }>} */
const systems = {
  android: {
    title: 'Android',
    idFile: 'app/build.gradle',
    id: /applicationId\s*=?\s*"([^"]+)"/g,
  },
  ios: {
    title: 'iPhone',
    idFile: 'App/App.xcodeproj/project.pbxproj',
    id: /PRODUCT_BUNDLE_IDENTIFIER = "?([^";]+)/g,
  },
};

/** The first version of iOS whose web view the shops run in. */
async function oldestIos() {
  const version = /^iOS >= (.+)$/m.exec(await readFile(join(root, '.browserslistrc'), 'utf8'))?.[1];
  if (!version) throw new Stop('.browserslistrc does not say which iOS is the oldest.');
  return version;
}

/**
 * Phones and stores take an app with another id for another app, so an id is never changed in a project.
 * @param {string} projects the folder of the shop's projects
 * @param {System} system
 * @param {string} id
 */
async function checkId(projects, system, id) {
  const { title, idFile, id: pattern } = systems[system];
  const text = await readFile(join(root, projects, system, idFile), 'utf8').catch(() => '');
  const found = Array.from(text.matchAll(pattern), (match) => match[1]);
  if (!found.length || found.includes(id)) return;
  throw new Stop(
    `The settings call the app "${id}", but the ${title} project in ${projects}/${system} is "${found[0]}".\n` +
      `If that app is in a store, write its id into environment.phoneApp.id: it can never change.\n` +
      `If it is not, move ${projects} away and run this again.`,
  );
}

/**
 * @param {string} node runs the shell's tool
 * @param {string} shop
 * @param {string[]} args
 */
async function shellTool(node, shop, args) {
  const tool = join(root, 'phones/node_modules/@capacitor/cli/bin/capacitor');
  const { code, output } = await captured([tool, ...args], { SHOP: shop, NO_COLOR: '1' }, node);
  // it goes on after some errors
  if (code || /^\[error\]/m.test(output)) throw new Stop(`${output}\n\nThe phone shell failed: ${args.join(' ')}`);
}

/** What is in a record of a project whose making was interrupted. */
const unfinished = 'unfinished';

/**
 * @param {string} file what the command wrote into the shop's projects
 * @returns {Promise<Partial<Record<System, import('./phone/parts.ts').Written | typeof unfinished>>>}
 */
async function recordIn(file) {
  const text = await readFile(join(root, file), 'utf8').catch(() => '{}');
  try {
    return JSON.parse(text);
  } catch {
    throw new Stop(
      `${file} is no JSON, perhaps since two versions of it were merged. Take one of them whole, and run this again.`,
    );
  }
}

async function phone() {
  const shop = await askedShop('npm run phone --');
  const settings = await checkedSettings(shop);
  const { buildNumber, phoneAppOf } = await import('./phone/phone-app.ts');
  const { androidParts, unusedOnAndroid } = await import('./phone/android.ts');
  const { iosParts } = await import('./phone/ios.ts');
  const { writeParts } = await import('./phone/parts.ts');

  const { apiURL } = settings.environment;
  if (/^http:/i.test(apiURL) && !onThisMachine.test(apiURL))
    throw new Stop(`The apiURL "${apiURL}" has to begin with "https:": phones let no app ask services on HTTP.`);
  const app = await phoneAppOf(settings);
  const projects = `phones/${shop}`;
  const record = `${projects}/written.json`;
  const written = await recordIn(record);
  for (const system of /** @type {const} */ (['android', 'ios'])) {
    // half a project still has the id of the shell's template, and is made anew
    if (written[system] !== unfinished) await checkId(projects, system, app.id);
  }
  const node = await ensurePhoneTool();

  console.info('Building the shop …');
  const { remarks } = await writeShop(shop, settings, join(root, 'dist/phones', shop), { inPhoneApp: true });

  const save = () => writeFile(join(root, record), `${JSON.stringify(written, null, 2)}\n`);
  await mkdir(join(root, projects), { recursive: true });

  const parts = { android: androidParts(app), ios: iosParts(app, await oldestIos()) };
  const unused = { android: unusedOnAndroid, ios: [] };
  /** @type {string[]} */
  const left = [];
  const before = written.android !== unfinished && written.android?.['app/build.gradle version'];
  if (before && Number(buildNumber(before)) > Number(app.build))
    left.push(`The version was ${before} the last time. Stores and phones take no update with a lower one.`);
  for (const system of /** @type {const} */ (['android', 'ios'])) {
    const { title } = systems[system];
    const folder = join(root, projects, system);
    const own = written[system];
    const isNew = own === unfinished || !existsSync(folder);
    console.info(`${isNew ? 'Making' : 'Updating'} the ${title} project …`);
    if (isNew) {
      written[system] = unfinished;
      await save();
      await rm(folder, { recursive: true, force: true });
      await shellTool(node, shop, ['add', system]);
      for (const file of unused[system]) await rm(join(folder, file), { recursive: true, force: true });
    }
    const now = isNew || !own ? {} : own;
    const { changed, homeless } = await writeParts(folder, parts[system], now, isNew);
    if (changed.length) left.push(`${title}: changed by hand, so it stays as it is: ${changed.join(', ')}`);
    if (homeless.length) left.push(`${title}: no place found, so write it there yourself: ${homeless.join('; ')}`);
    written[system] = now;
    await save();
    await shellTool(node, shop, ['sync', system]);
  }

  console.info(`
${app.title} ${app.version} (${app.id}) is ready:
  ${projects}/android                 for Android Studio
  ${projects}/ios/App/App.xcodeproj   for Xcode, on a Mac
README.md says what is left to you: "Build the phone app".`);
  if (left.length) console.info(`\n${left.join('\n')}`);
  warn(shop, settings, remarks);
}

await phone().catch(stopped);
