/*
 * Runs the parts of androidParts and iosParts through writeParts in small projects on disk, then
 * checks the files and the lists that come back. Updates within a test share one record of what
 * was written, so their order matters: a first update fills the record, edits by hand follow, and
 * later updates have to tell the two apart. The last tests leave writeParts aside: one measures
 * the pictures that phoneAppOf makes, the other compares versions in the lock files.
 */
import assert from 'node:assert/strict';
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { test, type TestContext } from 'node:test';
import sharp from 'sharp';
import { root } from '../run.mjs';
import { shopSettings } from '../shop-page.mjs';
import { androidParts } from './android.ts';
import { iosParts } from './ios.ts';
import { writeParts, type Part, type Written } from './parts.ts';
import { buildNumber, phoneAppOf, type PhoneApp } from './phone-app.ts';

/**
 * The pictures are plain bytes, which is enough because writeParts hashes and writes them without
 * decoding. The title has an ampersand and quotes so that escaping is put to the test. The build
 * number grows from 1 to 1000 to 1000000, a step for each part of "1.0.0".
 */
const app: PhoneApp = {
  id: 'in.shop.app',
  title: `Tea & "Cake"`,
  version: '1.0.0',
  build: buildNumber('1.0.0'),
  hasMaps: true,
  icon: {
    ground: '#ffffff',
    android: { 'mipmap-mdpi/ic_launcher.png': Buffer.from('icon') },
    ios: Buffer.from('icon'),
    store: Buffer.from('large icon'),
  },
  start: { ground: '#fafafa', android: Buffer.from('start'), ios: Buffer.from('start') },
};

/** What the shell's own projects look like, in short. */
const android = {
  'app/build.gradle': 'versionCode 1\n        versionName "1.0"',
  'app/src/main/res/values/strings.xml':
    '<string name="app_name">My App</string>\n<string name="title_activity_main">My App</string>',
  'app/src/main/res/values/ic_launcher_background.xml': '<color name="ic_launcher_background">#26A69A</color>',
  'app/src/main/res/values/styles.xml': `<style name="AppTheme.NoActionBar" parent="Dark"></style>
<style name="AppTheme.NoActionBarLaunch" parent="Theme.SplashScreen">
  <item name="android:background">@drawable/splash</item>
</style>`,
  'app/src/main/res/mipmap-mdpi/ic_launcher.png': "the shell's icon",
  'app/src/main/AndroidManifest.xml': `<manifest><application
  android:allowBackup="true"
  android:theme="@style/AppTheme"><activity><intent-filter>
<category android:name="android.intent.category.LAUNCHER" />
</intent-filter></activity></application>
<uses-permission android:name="android.permission.INTERNET" />
</manifest>`,
};
/**
 * The build settings stand twice, for Debug and for Release, so that a test can see whether both
 * are replaced and what happens when they differ.
 */
const ios = {
  'App/App.xcodeproj/project.pbxproj': ['Debug', 'Release']
    .map(
      (name) =>
        `/* ${name} */ CURRENT_PROJECT_VERSION = 1;\nIPHONEOS_DEPLOYMENT_TARGET = 15.0;\nMARKETING_VERSION = 1.0;\n`,
    )
    .join(''),
  'App/App/SceneDelegate.swift': '        window?.makeKeyAndVisible()\n\n        SceneDelegateProxy.shared\n',
  'App/App/Info.plist':
    '<plist><dict>\n<key>CFBundleDisplayName</key>\n<string>My App</string>\n<key>A</key>\n<dict>\n</dict>\n</dict>\n</plist>\n',
};

/**
 * Sets up a project in a temporary folder that goes away after the test. The functions it returns
 * share that folder, and `update` keeps one `written` across calls, as the command would between
 * two runs.
 */
async function project(context: TestContext, files: Record<string, string>) {
  const folder = await mkdtemp(join(tmpdir(), 'phone-'));
  context.after(() => rm(folder, { recursive: true }));
  const write = async (file: string, text: string) => {
    await mkdir(dirname(join(folder, file)), { recursive: true });
    await writeFile(join(folder, file), text);
  };
  for (const [file, text] of Object.entries(files)) await write(file, text);
  const read = (file: string) => readFile(join(folder, file), 'utf8');
  const written: Written = {};
  // By default the project counts as one that its owner may have edited, so a value that differs
  // from both the wanted and the recorded one is kept.
  const update = (parts: Part[], untouched = false) => writeParts(folder, parts, written, untouched);
  // Fails when the replacement makes no difference. Otherwise a pattern that no longer matches
  // would leave the file as it was, and the test would go on without the edit it is about.
  const change = async (file: string, from: string | RegExp, to: string) => {
    const text = await read(file);
    assert.notEqual(text.replace(from, to), text, `${file} has no ${from}`);
    await write(file, text.replace(from, to));
  };
  const remove = (file: string) => rm(join(folder, file));
  return { read, write, remove, change, update };
}

const nothing = { changed: [], homeless: [] };

test('an Android project gets what the shop needs, and keeps what its owner changed', async (context) => {
  const { read, write, remove, change, update } = await project(context, android);
  const manifest = 'app/src/main/AndroidManifest.xml';
  const strings = 'app/src/main/res/values/strings.xml';
  const icon = 'app/src/main/res/mipmap-mdpi/ic_launcher.png';

  // The record is still empty, so the shell's own values look like the owner's. Only `untouched`
  // lets the update replace them.
  assert.deepEqual(await update(androidParts(app), true), nothing);
  assert.match(await read('app/build.gradle'), /versionCode 1000000\n\s+versionName "1\.0\.0"/);
  // An Android string resource needs a backslash before a quote, on top of the escaping that XML
  // asks for.
  assert.match(await read(strings), /name="app_name">Tea &amp; \\"Cake\\"</);
  assert.equal(await read(icon), 'icon');
  const first = await read(manifest);
  // Two pieces after splitting mean that the text stands there exactly once.
  for (const needed of ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'BROWSABLE', '@string/custom_url_scheme'])
    assert.equal(first.split(needed).length, 2, needed);
  assert.match(first, /<application[^>]*\sandroid:allowBackup="false"[^>]*>/);
  assert.match(first, /<application[^>]*\sandroid:taskAffinity="in\.shop\.app\.w[^"]+"[^>]*>/);
  // The project starts without this file, so the update has to create it along with its folder.
  assert.match(await read('app/src/main/res/xml/no_copies.xml'), /<device-transfer>\s*<exclude domain="root"/);
  const styles = await read('app/src/main/res/values/styles.xml');
  assert.match(styles, /windowBackground">@android:color\/white</);
  assert.doesNotMatch(styles, /drawable\/splash/);

  // line ends are not a change
  await write(strings, (await read(strings)).replaceAll('\n', '\r\n'));
  assert.deepEqual(await update(androidParts(app)), nothing);
  // A second update with the same parts finds what it wants and leaves the file alone, so added
  // lines do not pile up.
  assert.equal(await read(manifest), first);

  // 17 is neither the recorded 1000000 nor the 1002000 that the next version wants, so it has to
  // count as the owner's.
  await change('app/build.gradle', '1000000', '17');
  // A missing line counts as a change too: only a picture comes back after it was deleted.
  await change(manifest, /.*ACCESS_FINE_LOCATION.*\n/, '');
  await change(manifest, '<manifest>', '<manifest><!-- mine -->');
  await write(icon, 'my icon');
  const next = { ...app, title: 'Tea', version: '1.2.0', build: buildNumber('1.2.0') };
  // The names come in the order of the parts. The title is not among them: it still has its
  // recorded value, so the new one may replace it.
  assert.deepEqual((await update(androidParts(next))).changed, ['version code', 'exact position', 'icon']);
  // Parts are judged one by one, not by file: the version name moves on while the code beside it
  // stays.
  assert.equal(await read('app/build.gradle'), 'versionCode 17\n        versionName "1.2.0"');
  assert.match(await read(strings), /name="app_name">Tea</);
  assert.equal(await read(icon), 'my icon');
  assert.match(await read(manifest), /mine/);
  assert.doesNotMatch(await read(manifest), /ACCESS_FINE_LOCATION/);

  // Android Studio puts another format in the place of the icon, and Android builds no project that has both
  await remove(icon);
  const converted = icon.replace('.png', '.webp');
  await write(converted, 'my icon');
  // pictureAt finds the WebP by its name without the ending. Its hash is not the recorded one, so
  // it counts as the owner's icon and no PNG is written beside it.
  assert.deepEqual((await update(androidParts(next))).changed, ['version code', 'exact position', 'icon']);
  await assert.rejects(read(icon));

  // whoever wants the drawn icon back deletes their own
  await remove(converted);
  // A part that was skipped keeps its old record, so the other two are reported again at every
  // update until they match.
  assert.deepEqual((await update(androidParts(next))).changed, ['version code', 'exact position']);
  assert.equal(await read(icon), 'icon');
});

test('an iPhone project gets its texts and link scheme beside those of other libraries', async (context) => {
  const { read, change, update } = await project(context, ios);
  const plist = 'App/App/Info.plist';
  const settings = 'App/App.xcodeproj/project.pbxproj';

  assert.deepEqual(await update(iosParts(app, '16.4'), true), nothing);
  assert.match(await read(plist), /<key>CFBundleDisplayName<\/key>\s*<string>Tea &amp; "Cake"</);
  assert.match(await read(plist), /<key>NSCameraUsageDescription<\/key>\s*<string>[^<]*Tea &amp; "Cake"/);
  assert.match(await read(plist), /<key>CFBundleURLSchemes<\/key>\s*<array>\s*<string>in\.shop\.app</);
  // The project's list ends in an inner dict. What is added has to stand behind that one, directly
  // before the end of the outer dict.
  assert.match(await read(plist), /<\/array>\s*<\/dict>\s*<\/plist>\s*$/);
  assert.equal((await read(settings)).match(/MARKETING_VERSION = 1\.0\.0;/g)?.length, 2);
  assert.doesNotMatch(await read(settings), /15\.0/);

  await change(plist, /(NSCameraUsageDescription<\/key>\s*<string>)[^<]*/, '$1For your cakes.');
  // With a string, `change` replaces the first match only: Debug gets 5 and Release keeps 1000000.
  // One differing place is enough to make the value the owner's, and then neither place is
  // written.
  await change(settings, 'CURRENT_PROJECT_VERSION = 1000000', 'CURRENT_PROJECT_VERSION = 5');
  const next = { ...app, title: 'Tea', version: '2.0.0', build: buildNumber('2.0.0') };
  assert.deepEqual((await update(iosParts(next, '16.4'))).changed, ['build number', 'NSCameraUsageDescription']);
  assert.match(await read(plist), /For your cakes\./);
  // Nobody edited this text, so it follows the new title, unlike the camera's.
  assert.match(await read(plist), /NSMicrophoneUsageDescription<\/key>\s*<string>[^<]* Tea\.</);
  assert.match(await read(settings), /CURRENT_PROJECT_VERSION = 5;[^]*CURRENT_PROJECT_VERSION = 1000000;/);
});

test('a shop that has no maps any more does not ask for the position', async (context) => {
  const { read, update } = await project(context, { ...android, ...ios });
  // Both projects lie in one folder and share one record, which works because their files have
  // different paths.
  const parts = (hasMaps: boolean) => [...androidParts({ ...app, hasMaps }), ...iosParts({ ...app, hasMaps }, '16.4')];
  const asked = async () => {
    const texts = await Promise.all(['app/src/main/AndroidManifest.xml', 'App/App/Info.plist'].map(read));
    return texts.join().match(/_LOCATION|hardware\.location|NSLocation/g)?.length ?? 0;
  };
  // The third round shows that a value which was taken out can come back.
  for (const [hasMaps, places] of [
    [true, 5],
    [false, 0],
    [true, 5],
  ] as const) {
    // `hasMaps` also serves as `untouched`. The round that takes values out therefore runs without
    // it, and succeeds only because they still match the record.
    assert.deepEqual(await update(parts(hasMaps), hasMaps), nothing);
    assert.equal(await asked(), places);
  }
  assert.match(await read('App/App/Info.plist'), /NSCameraUsageDescription/);
});

test('a project of an earlier day gets what it lacks, and is told what has no place', async (context) => {
  const other = '<key>CFBundleURLTypes</key>\n<array><dict><string>their.login</string></dict></array>\n';
  const { read, update } = await project(context, {
    ...android,
    ...ios,
    'App/App/Info.plist': ios['App/App/Info.plist'].replace('<key>A<', `${other}<key>A<`),
    'app/src/main/AndroidManifest.xml': '<manifest><activity></activity></manifest>',
  });
  // The record is empty and the project is not new. What is there but differs is left as the
  // owner's, while what is missing equals the missing record and gets written.
  const { changed, homeless } = await update([...androidParts(app), ...iosParts(app, '16.4')]);
  assert.ok(changed.includes('icon') && changed.includes('version'));
  // These are the parts whose text, read again after `write`, still lacks the wanted value, as the
  // bare manifest offers them no place.
  assert.equal(homeless.length, 6);
  assert.match(homeless.join(), /exact position, in app\/src\/main\/AndroidManifest\.xml/);
  // A dict may hold a key only once, so the shop's scheme has to join the other library's list
  // instead of bringing a second one.
  assert.equal((await read('App/App/Info.plist')).match(/CFBundleURLTypes/g)?.length, 1);
  assert.match(await read('App/App/Info.plist'), /<string>in\.shop\.app<[^]*their\.login/);
  assert.equal(await read('app/src/main/res/mipmap-mdpi/ic_launcher.png'), "the shell's icon");
});

test("a shop's icon and start picture are drawn, or made from its own", async (context) => {
  const settings = await shopSettings('wendalis');
  const widthOf = async (picture: Buffer) => (await sharp(picture).metadata()).width;
  const { icon, start } = await phoneAppOf(settings);
  // Five densities with three files each.
  assert.equal(Object.keys(icon.android).length, 15);
  // 108 points at 4 pixels each.
  assert.equal(await widthOf(icon.android['mipmap-xxxhdpi/ic_launcher_foreground.png']), 432);
  assert.deepEqual([await widthOf(icon.ios), await widthOf(icon.store), await widthOf(start.ios)], [1024, 512, 2732]);
  // the store refuses an icon that one can see through
  assert.equal((await sharp(icon.ios).metadata()).hasAlpha, false);

  await mkdir(join(root, 'dist'), { recursive: true });
  // The folder lies inside the project because phoneAppOf looks up the settings' paths from the
  // root. `draw` cuts the root and the slash off for the same reason.
  const folder = await mkdtemp(join(root, 'dist/icon-'));
  context.after(() => rm(folder, { recursive: true }));
  const draw = async (width: number, height: number) => {
    const name = join(folder, `${width}x${height}.png`);
    await sharp({ create: { width, height, channels: 3, background: '#1f6b4f' } }).toFile(name);
    return name.slice(root.length + 1);
  };
  const { phoneApp } = settings.environment;
  assert.ok(phoneApp);
  // The settings are changed in place from here on, so each new icon holds for the calls that
  // follow.
  phoneApp.icon = await draw(1200, 1200);
  const own = await phoneAppOf(settings);
  assert.deepEqual([own.icon.ground, own.start.ground, await widthOf(own.icon.ios)], ['#1f6b4f', '#1f6b4f', 1024]);
  // a phone's camera was held upright: what it stored at the lower left is the upper left corner
  const lower = await sharp({ create: { width: 1200, height: 600, channels: 3, background: '#102030' } })
    .png()
    .toBuffer();
  // The turned picture gets a name of its own, as sharp cannot write to the file it reads from.
  phoneApp.icon = (await draw(1200, 1200)).replace('.png', '.turned.png');
  await sharp(join(root, phoneApp.icon.replace('.turned', '')))
    .composite([{ input: lower, gravity: 'south' }])
    .withMetadata({ orientation: 6 })
    .toFile(join(root, phoneApp.icon));
  // If the note on orientation were ignored, the corner would be the green of the upper half,
  // #1f6b4f.
  assert.equal((await phoneAppOf(settings)).icon.ground, '#102030');
  // The first is square but narrower than 1024, the second is wide enough but not square, and the
  // third fails before anything is measured.
  for (const [path, told] of [
    [await draw(512, 512), /512 by 512 pixels/],
    [await draw(1200, 1100), /has to be square/],
    ['live/none.png', /there is no file "live\/none\.png"/],
  ] as const) {
    phoneApp.icon = path;
    await assert.rejects(phoneAppOf(settings), told);
  }
});

test('the phone shell, its tool and the library with which the app speaks to it have one version', async () => {
  const versions = async (folder: string, names: string[]) => {
    const { packages } = JSON.parse(await readFile(join(root, folder, 'package-lock.json'), 'utf8'));
    // A package that is not in the lock file makes this throw, so it fails the test rather than
    // dropping out of the comparison.
    return names.map((name) => packages[`node_modules/@capacitor/${name}`].version);
  };
  const found = [...(await versions('', ['core', 'android', 'ios'])), ...(await versions('phones', ['cli']))];
  assert.equal(new Set(found).size, 1, found.join());
});
