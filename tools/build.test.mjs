/*
 * Checks the helpers behind a shop's build by calling them directly, without compiling the app.
 * Settings of existing shops serve as input, and the policy test first overwrites hosts in them.
 * Only the licence test needs files, which it keeps in a temporary folder.
 */
import assert from 'node:assert/strict';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { contentPolicy } from './content-policy.mjs';
import { licences } from './licences.mjs';
import { replaced, shopSettings, withSettings } from './shop-page.mjs';
import { standInsIn } from './stand-ins.mjs';
import { wholeTheme } from './theme.mjs';

test('a build stops when the compiled page lacks what is to be replaced', async () => {
  assert.equal(
    replaced('<title>', '<title>', (found) => `<meta>${found}`),
    '<meta><title>',
  );
  assert.equal(
    replaced('a1b2', /\d/g, () => ''),
    'ab',
  );
  // A string and a pattern must both fail on a near miss, with the sought part in the message.
  for (const part of ['<title>', /<title>/])
    assert.throws(() => replaced('<title lang="en">', part, () => ''), /<title>/);
  const settings = await shopSettings('yarrowin');
  // Only the second element lacks the type attribute, and the error has to name that one.
  const page = '<script type="application/json" id="first-scripts">{}</script><script id="store">null</script>';
  assert.throws(() => withSettings(page, settings), /id="store"/);
});

test('the licences name every library, each with its text', async (context) => {
  const folder = await mkdtemp(join(tmpdir(), 'licences-'));
  context.after(() => rm(folder, { recursive: true }));
  const inputs = {
    'src/main.ts': {},
    'node_modules/@noble/ciphers/aes.js': {},
    'node_modules/rolldown/dist/index.mjs': {},
  };
  await writeFile(join(folder, 'stats.json'), JSON.stringify({ outputs: { 'main.js': { inputs } } }));
  const texts = (await licences(folder)).split(/^-{80}$/m);
  // in the scripts, in a style sheet, without a file of its own, needed by another package alone, and in the phone app
  for (const name of ['@noble/ciphers', 'bootstrap', 'embla-carousel', 'rolldown', '@capacitor/ios']) {
    // The space after the name keeps a package whose name merely begins alike from counting.
    const own = texts.filter((text) => text.trim().startsWith(`${name} `));
    assert.equal(own.length, 1, name);
    assert.match(own[0] ?? '', /Copyright[^]+Permission is hereby granted/, name);
  }
});

test('a shop that turns to the stand-in services or to made-up hosts is told which settings do', async () => {
  const settings = await shopSettings('yarrowin');
  const found = standInsIn(settings);
  for (const path of [
    'store.DOMAIN_NAME',
    'environment.apiURL',
    'environment.orderCipher.key',
    'environment.orderCipher.iv',
    'environment.maps.locationHelpURL',
    'environment.phoneApp.id',
    'texts.contact.email',
  ])
    assert.ok(found.includes(path), path);
  // A host with "localhost" and "example" in the middle of its name must not be reported, nor
  // values such as null or 7.
  const real = { apiURL: 'https://services.localhost.example.test', key: 'Stands for itself', list: ['', null, 7] };
  assert.deepEqual(standInsIn(real), []);
});

test('the content security policy lets each foreign host do what the shop needs of it, and nothing else', async () => {
  const settings = await shopSettings('quelmar');
  const { environment, texts } = settings;
  const { timelines } = texts.home ?? {};
  // Stops at once if the shop has no maps or timelines, since the lines below write into both.
  assert.ok(environment.maps && timelines);
  environment.apiURL = 'https://services.test';
  environment.pictureHosts = ['https://pictures.test'];
  environment.videoPlayers = ['https://player.test/embed/'];
  environment.maps.tileURL = 'https://tiles.test/{z}/{x}/{y}.png?key=1';
  environment.maps.placesURL = 'https://places.test/india?key=1';
  timelines.twitter.script = 'https://timelines.test/widgets.js';
  // With an empty page no script hashes enter the policy, and splitting at "; " gives one
  // directive per entry.
  const directives = contentPolicy('', settings).split('; ');
  /** @param {string} host */
  const allowed = (host) => directives.filter((line) => line.includes(host)).map((line) => line.split(' ', 1)[0]);
  // The ":*" matters: form-action lists this host too, but with the payment port, so it does not
  // match here.
  assert.deepEqual(allowed('https://services.test:*'), ['img-src', 'connect-src', 'media-src']);
  assert.deepEqual(allowed('https://pictures.test'), ['img-src', 'media-src']);
  assert.deepEqual(allowed('https://player.test/embed/'), ['frame-src']);
  // The tile address is cut to its origin, without the placeholders and the key.
  assert.deepEqual(allowed('https://tiles.test'), ['img-src']);
  assert.deepEqual(allowed('https://places.test'), ['connect-src']);
  assert.deepEqual(allowed('https://timelines.test'), ['script-src', 'frame-src']);
});

test('letters stay readable whatever accent colour a shop picks', () => {
  /** @param {string} colour */
  const light = (colour) => {
    // Reads the hex pairs at 1, 3 and 5 and turns each into linear light, with the power 2.2 as an
    // approximation.
    const [r = 0, g = 0, b = 0] = [1, 3, 5].map((at) => (parseInt(colour.slice(at, at + 2), 16) / 255) ** 2.2);
    // With the added 0.05, white gives 1.05 and black 0.05, a contrast of 21.
    return 0.2126 * r + 0.7152 * g + 0.0722 * b + 0.05;
  };
  /** @param {string} one @param {string} other */
  const contrast = (one, other) => Math.max(light(one) / light(other), light(other) / light(one));
  for (const accent of ['#000000', '#1f7340', '#c0261f', '#3f3fb5', '#ff9a9a', '#ffd400', '#00e5ff', '#ffffff']) {
    const theme = wholeTheme({ '--shop-accent': accent, '--shop-ink': '#24292f' });
    assert.ok(contrast(theme['--shop-on-accent'], accent) > 4.5, accent);
    // 4.5 is the WCAG minimum for normal text. Yellow #ffd400 itself reaches only about 1.4 on
    // white, so the text colour has to differ from the accent.
    assert.ok(contrast(theme['--shop-accent-text'], '#ffffff') > 4.5, accent);
  }
  // A colour that the shop sets itself is kept, not computed.
  const own = { '--shop-accent': '#ffd400', '--shop-ink': '#24292f', '--shop-on-accent': '#402000' };
  assert.equal(wholeTheme(own)['--shop-on-accent'], '#402000');
});
