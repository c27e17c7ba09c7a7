/*
 * Feeds altered shop settings to the checks that guard a build and holds each told fault against a
 * pattern. The first test edits a copy of a whole settings file as text and hands it to
 * `shopFaults` beside its original; the second hands parts of settings to `liveFaults`, with the
 * full settings beneath them; the third takes the maps away and asks `mapsNeed`. Nothing is
 * written to disk, but the real files in `shops/` are read, so an edit there can break a row here.
 * Both checks work in stages and return at the first one with faults, so a row can expect only
 * faults that are told together.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { test } from 'node:test';
import { mapsNeed } from './maps-need.mjs';
import { root } from './run.mjs';
import { liveFaults, shopFaults } from './shop-check.ts';
import { laidOver, shopSettings } from './shop-page.mjs';

// `shopFaults` looks at the JSON of all files first, then at what identifies each shop, then at
// types, and last at the form of values. A fault in an early stage hides those of the later ones,
// so a row about form needs a copy that passes everything before it.
test('a copied settings file is refused until it is a shop of its own, and says what is missing', async () => {
  // Kept as text, because some rows make it invalid JSON. If the file no longer has the piece that
  // a row replaces, the copy stays as it was and the row fails for want of a fault.
  const text = await readFile(join(root, 'shops/trombey.json'), 'utf8');
  // Changes apply in turn, each to every occurrence. The original stands first, so it becomes the
  // owner of its DOMAIN_NAME, USER_ID and app id, and a clash is told of the copy. A copy that
  // keeps the title counts as the same owner, so the rows that leave the title alone hear nothing
  // of clashes.
  const faultsOf = (...changes: [from: string, to: string][]) =>
    shopFaults({
      'trombey.json': text,
      'copy.json': changes.reduce((copy, [from, to]) => copy.replaceAll(from, to), text),
    });

  // Patterns stand in the order in which the faults are told. In the first row the new title is
  // unknown, the orgId has no home page, there are no goods, and three values are taken: six
  // faults. The name adds none, because replacing `"Trombey"` changes title and name alike; the
  // second row changes the name alone and gets just that fault.
  const table: [changes: [from: string, to: string][], ...told: RegExp[]][] = [
    [
      [
        ['"Trombey"', '"Nowhere"'],
        ['"zorvik"', '"nowhere"'],
      ],
      /to shopTitles/,
      /to rolesByHome/,
      /no goods/,
      /DOMAIN_NAME is also that of Trombey/,
      /USER_ID is also that of Trombey/,
      /id of the phone app is also that of Trombey/,
    ],
    [[['"name": "Trombey"', '"name": "Wendalis"']], /same into both/],
    // told with the line
    [[['"orgId": ', '"orgId" ']], /copy\.json:\d+ lacks a ":" after "orgId"/],
    [[['"store"', '"stor"']], /copy\.json:2 .*"stor"/],
    [[['"USER_ID": 69,', '"USER_ID": 69,,']], /copy\.json:8 /],
    [[['"link": "product" }', '"link": "product", }']], /copy\.json:\d\d /],
    [[['"currency"', '"currenzy"']], /copy\.json:\d+ .*currenzy/],
    ...['trombey', 'in.Trombey', 'in.trom_bey'].map((id): [[from: string, to: string][], RegExp] => [
      [['example.storefront.trombey', id]],
      /id ".*" has to be two/,
    ]),
    [[['example.storefront.trombey', 'in.trombey.new']], /"new"/],
    [[['"version": "1.0.0"', '"version": "1.0"']], /version "1\.0" has to be three numbers/],
    [[['"--shop-accent": "#1f4b57"', '"--shop-accent": "teal"']], /--shop-accent has to be a colour/],
    [
      [
        ['http://127.0.0.1"', 'http://services.example", "assetURL": "pictures.example/"'],
        ['http://trombey.localhost"', 'https://trombey.example"'],
      ],
      /apiURL .* "https:"/,
      /assetURL .* has to begin/,
    ],
    [
      [
        ['http://127.0.0.1"', 'https://services.example/"'],
        ['http://trombey.localhost"', 'https://trombey.example:80"'],
        ['"stand-in-order', '"order'],
        ['"0011', '"no11'],
      ],
      /DOMAIN_NAME .* scheme and host/,
      /apiURL .* scheme and host/,
      /32 characters/,
      /32 hexadecimal digits/,
    ],
  ];
  for (const [changes, ...told] of table) {
    const faults = faultsOf(...changes);
    // The loop below goes through the faults that were found, so without this count a missing
    // fault would pass unnoticed, and one too many would have no pattern.
    assert.equal(faults.length, told.length, faults.join());
    for (const [index, fault] of faults.entries()) assert.match(fault, told[index]);
  }
  // the same shop at another fleet
  assert.deepEqual(faultsOf(['http://127.0.0.1"', 'https://services.example"']), []);
});

test('live settings are any part of the settings, and are held against the same rules', async () => {
  const settings = await shopSettings('trombey');
  // Both URLs change together, since a shop on HTTPS may not ask services on plain HTTP.
  const live = {
    store: { DOMAIN_NAME: 'https://trombey.test' },
    environment: { apiURL: 'https://services.test', videoPlayers: ['https://player.test/'] },
  };
  assert.deepEqual(liveFaults('trombey', JSON.stringify(live), settings), []);
  // `laidOver` copies each group that it changes, so `settings` stays as read and can serve every
  // row below.
  const { store, environment } = laidOver(settings, live);
  // Title and orgId come through from beneath, although their groups are only partly given. The
  // list of video players is replaced whole, not added to.
  assert.deepEqual(
    [store.DOMAIN_NAME, store.title, environment.apiURL, environment.orgId, environment.videoPlayers],
    ['https://trombey.test', 'Trombey', 'https://services.test', settings.environment.orgId, ['https://player.test/']],
  );
  // `null` takes a setting away. That is no fault for maps, whereas the first row of the table
  // refuses it for `apiURL`.
  const without = { environment: { maps: null } };
  assert.deepEqual(liveFaults('trombey', JSON.stringify(without), settings), []);
  // The key itself remains with the value `undefined`, so this looks at the value and not at
  // whether the key exists.
  assert.equal(laidOver(settings, without).environment.maps, undefined);
  // Rows are raw text, because line numbers, doubled keys and misspelt JSON would be lost in an
  // object. Faults of form come from the parsed values and therefore name the file without a line,
  // as with the `apiURL` that ends in "/".
  const table: [text: string, told: RegExp][] = [
    ['{ "environment": { "apiURL": null } }', /^live\/trombey\.json:1 "apiURL" has to be text/],
    [
      '{\n "environment": { "apiUrl": "https://services.test" } }',
      /^live\/trombey\.json:2 There is no setting "apiUrl"/,
    ],
    ['{ "environment": {},\n "environment": {} }', /^live\/trombey\.json:2 "environment" is there twice/],
    // a value of another kind is told of by its setting, however deep the first fault lies
    ['{ "environment": {\n "apiURL": ["https://services.test"] } }', /json:2 "apiURL" has to be text in quotes\.$/],
    ['{ "environment": {\n "apiURL": { "host":\n "a" } } }', /json:2 "apiURL" has to be text in quotes\.$/],
    [
      '{ "environment": {\n "pictureHosts": { "host":\n "a" } } }',
      /json:2 "pictureHosts" has to be a list in \[ \]\.$/,
    ],
    ['{ "environment": { "pictureHosts": [["a"]] } }', /Each entry of "pictureHosts" has to be text in quotes\.$/],
    ['{ "environment": { "orderCipher": null } }', /"orderCipher" has to be a group of settings in \{ \}\.$/],
    ['{ "texts": { "about": { "values": ["Fine"] } } }', /Each entry of "values" has to be a group of settings in/],
    ['{ "texts": { "home": { "banner": "a.png" } } }', /"banner" has to be a list in \[ \], or a group of settings in/],
    [
      '{ "texts": { "home": { "banner": { "wide": [],\n "narrow": "a.png" } } } }',
      /^live\/trombey\.json:2 "narrow" has to be a list in \[ \]\.$/,
    ],
    // a null that may be there is no fault beside one
    [
      '{ "texts": { "menu": { "entries": [{ "title": "Tea", "type": "link", "children": null, "lnik": "" }] } } }',
      /^live\/trombey\.json:1 There is no setting "lnik" at this place\.$/,
    ],
    ['[]', /^live\/trombey\.json:1 This file has to be a group of settings in \{ \}\.$/],
    [
      '{ "texts": { "home": { "banner": { "wide": [{ "imgae": "a.png" }], "narrow": [] } } } }',
      /json:1 There is no setting "imgae" at this place\.$/,
    ],
    ['{ "texts": { "home": { "testimonials": [{}] } } }', /Settings are missing at this place\.$/],
    [
      '{ "texts": { "home": { "testimonials": [{ "name": "Asha" }] } } }',
      /missing at this place: city, image, quote\.$/,
    ],
    ['{ "texts": { "footer": { "icons": [{ "network": "facebok" }] } } }', /cannot be "facebok"\. Is "facebook" meant/],
    ['{ "store": { "USER_ID": "5" } }', /^live\/trombey\.json:1 "USER_ID" has to be a number without quotes/],
    ['{ "environment": { "apiURL": "https://services.test/" } }', /^live\/trombey\.json: The apiURL/],
    ['{ "environment": { "gatewayHosts": ["pay.test"] } }', /^live\/trombey\.json:1 .*"gatewayHosts".* Take it out/],
    ['{ "environment": { "pictureHosts": ["https://pictures.test/shop"] } }', /picture host/],
    ['{ "environment": { "videoPlayers": ["https://player.test/embed"] } }', /video player/],
    ['{\n "currency": "€",\n}', /^live\/trombey\.json:2 has a comma too many/],
    ['{ "environment": { "pictureHosts": ["https://pictures.test",] } }', /^live\/trombey\.json:1 has a comma/],
    // what happens in a text editor
    ['{\n "environment": {\n  "apiURL": "https://services.test\n }\n}', /^live\/trombey\.json:3 lacks a quote/],
    ['{\n "environment": {\n  "apiURL": https://services.test"\n }\n}', /^live\/trombey\.json:3 lacks a quote/],
    [
      '{ "texts": {\n  "footer": { "slogan": "The "best" tea" } } }',
      /json:2 .* ends too soon: "The "\. Write .* as \\"\.$/,
    ],
    ['{\n “currency”: "€"\n}', /^live\/trombey\.json:2 lacks quotes around “currency”: only straight/],
    ['{\n "currency": €\n}', /^live\/trombey\.json:2 lacks quotes around €\.$/],
    [
      '{ "store": {\n  "title": "Trombey"\n  "name": "Trombey" } }',
      /^live\/trombey\.json:2 lacks a "," after "Trombey"$/,
    ],
    ['{ "store": {\n  "logo": "images\\own.png" } }', /^live\/trombey\.json:2 has a "\\" between quotes/],
    ['{ "store": {\n  "title": "Trombey" }\n', /^live\/trombey\.json:2 lacks a "}" at its end/],
    ['{ "store": {\n  "title": "Trombey" } } }', /^live\/trombey\.json:2 has a } too many/],
    ['{ "currency": "\uFFFD" }', /UTF-8/],
    ['{ "texts": { "gallery": { "video": "film.mp4" } } }', /"film\.mp4" has to be a whole URL/],
    // what owners wrote while a provider's script drew the map
    [
      '{ "environment": { "maps": { "scriptURL": "https://maps.test/script.js", "key": "1" } } }',
      /^live\/trombey\.json:1 .*"scriptURL".*write "tileURL", "credits" and "placesURL"/,
    ],
    ['{ "environment": { "maps": { "tileURL": "https://tiles.test/{z}.png" } } }', /tileURL .*\{z\}, \{x\} and \{y\}/],
    ['{ "environment": { "maps": { "tileURL": "https://{s}.test/{z}/{x}/{y}.png" } } }', /tileURL/],
    [
      '{ "environment": { "maps": { "tileURL": "https://tiles.test/{z}/{x}/{y}{r}.png?key={key}" } } }',
      /nothing else in braces/,
    ],
    ['{ "environment": { "maps": { "credits": [] } } }', /credits are empty/],
    ['{ "environment": { "maps": { "placesURL": "https://places.test/api?key=1" } } }', /placesURL .* without "api"/],
    [
      '{ "store": { "DOMAIN_NAME": "https://a.test" }, "environment": { "maps": { "placesURL": "http://places.test" } } }',
      /"http:\/\/places\.test" has to begin with "https:"/,
    ],
  ];
  // The faults are joined into one text, so "^" ties a pattern to the start of the first fault and
  // "$" to the end of the last. No fault at all gives an empty text, which matches none of the
  // patterns. Unlike the first test, this does not count them.
  for (const [text, told] of table) assert.match(liveFaults('trombey', text, settings).join(), told);
});

// Missing maps are no fault to `liveFaults`; `mapsNeed` gives a sentence that `warn` prints while
// the build goes on.
test('the owner of a shop without maps hears what it cannot do', async () => {
  // The first shop needs maps outright, the second only under a condition that its message names.
  // `as const` keeps each pair a name and a pattern, where a plain array would mix the two types.
  for (const [shop, told] of [
    ['wendalis', /Wendalis needs environment\.maps/],
    ['moribel', /needs maps if .* radius/],
  ] as const) {
    const settings = await shopSettings(shop);
    // With its own settings the shop has nothing to hear, so the message below can come only from
    // taking the maps away.
    assert.equal(mapsNeed(settings), undefined);
    // The maps go the same way as through a live file. Without a message the empty text fails the
    // match.
    assert.match(mapsNeed(laidOver(settings, { environment: { maps: null } })) ?? '', told);
  }
});
