import { randomBytes } from 'node:crypto';
import { escaped, lines, neededWhen, valueAfter, type Part, type Value } from './parts.ts';
import type { PhoneApp } from './phone-app.ts';

/** What the shell's template brings and nothing uses any more: its own logo. */
export const unusedOnAndroid = [
  'app/src/main/res/drawable/ic_launcher_background.xml',
  'app/src/main/res/drawable-v24',
  'app/src/main/res/drawable/splash.png',
  ...['land', 'port'].flatMap((way) =>
    ['mdpi', 'hdpi', 'xhdpi', 'xxhdpi', 'xxxhdpi'].map((density) => `app/src/main/res/drawable-${way}-${density}`),
  ),
];

/** What the app asks of the phone, beside the line that asks for the network. */
const asked = (element: string): Value =>
  lines(
    new RegExp(/"[^"]+"/.exec(element)?.[0] ?? element),
    /<uses-permission android:name="android\.permission\.INTERNET"\s*\/>/,
    `\n    ${element}`,
  );

const position = {
  'rough position': '<uses-permission android:name="android.permission.ACCESS_COARSE_LOCATION" />',
  'exact position': '<uses-permission android:name="android.permission.ACCESS_FINE_LOCATION" />',
  // else the store hides the app from them
  'phones without a position': '<uses-feature android:name="android.hardware.location" android:required="false" />',
};

/** Newer phones copy to a new phone all the same, unless these rules say otherwise. */
const noBackup: Value = {
  wanted: 'none',
  read: (manifest) => (manifest.includes('android:allowBackup="false"') ? 'none' : undefined),
  write: (manifest) =>
    manifest.replace(
      'android:allowBackup="true"',
      'android:allowBackup="false"\n        android:dataExtractionRules="@xml/no_copies"',
    ),
};

const noCopies = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>
        <exclude domain="root" path="." />
    </cloud-backup>
    <device-transfer>
        <exclude domain="root" path="." />
    </device-transfer>
</data-extraction-rules>
`;

/** Text in `strings.xml` has quotes and backslashes of its own. */
const resourceText = (text: string) =>
  escaped(text)
    .replace(/[\\"']/g, '\\$&')
    .replace(/^[@?]/, '\\$&');

const style = (name: string, items: Record<string, string>): Value =>
  valueAfter(
    new RegExp(`<style name="${name.replace('.', '\\.')}"[^>]*>`),
    /[^]*?(?=<\/style>)/,
    `${Object.entries(items)
      .map(([item, value]) => `\n        <item name="${item}">${value}</item>`)
      .join('')}\n    `,
  );

/** The camera needs no permission here: a photo is taken by the phone's own camera app, and a declared one is asked for. */
export function androidParts(app: PhoneApp): Part[] {
  const { id, title, version, build, hasMaps, icon, start } = app;
  const manifest = 'app/src/main/AndroidManifest.xml';
  const strings = 'app/src/main/res/values/strings.xml';
  const styles = 'app/src/main/res/values/styles.xml';
  const gradle = 'app/build.gradle';
  const text = (name: string) => valueAfter(new RegExp(`<string name="${name}">`), /[^<]*/, resourceText(title));
  return [
    { file: gradle, name: 'version', ...valueAfter(/versionName\s*=?\s*"/, /[^"]*/, version) },
    { file: gradle, name: 'version code', ...valueAfter(/versionCode\s*=?\s*/, /\d+/, build) },
    { file: strings, name: 'app name', ...text('app_name') },
    { file: strings, name: 'title', ...text('title_activity_main') },
    ...Object.entries(position).map(([name, element]) => ({
      file: manifest,
      name,
      ...neededWhen(hasMaps, asked(element), new RegExp(`\\s*${element.replace(' />', '\\s*/>')}`)),
    })),
    // the customer's sign-in stays on this phone
    { file: manifest, name: 'backup', ...noBackup },
    {
      file: 'app/src/main/res/xml/no_copies.xml',
      name: 'what is not copied',
      wanted: noCopies,
      read: (rules) => rules || undefined,
      write: () => noCopies,
    },
    // Before Android 11 another app can put its windows among those of this one, if it names their group, which is usually
    // called like the app. Without any group the payment page would be no part of the app, and with a new one in each
    // version neither, for whoever has the app open during the update.
    {
      file: manifest,
      name: 'group of windows',
      ...lines(
        /android:taskAffinity="/,
        /<application\b/,
        `\n        android:taskAffinity="${id}.w${randomBytes(8).toString('hex')}"`,
      ),
    },
    {
      file: manifest,
      name: `links that begin with ${id}:`,
      ...lines(
        new RegExp(`android:scheme="(@string/custom_url_scheme|${id})"`),
        /android\.intent\.category\.LAUNCHER"\s*\/>\s*<\/intent-filter>/,
        `

            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="@string/custom_url_scheme" />
            </intent-filter>`,
      ),
    },
    {
      file: styles,
      name: 'light window',
      // web views before version 140 leave the bars to the window, and the letters there are dark
      ...style('AppTheme.NoActionBar', {
        windowActionBar: 'false',
        windowNoTitle: 'true',
        'android:background': '@null',
        'android:windowBackground': '@android:color/white',
      }),
    },
    {
      file: styles,
      name: 'start screen',
      ...style('AppTheme.NoActionBarLaunch', {
        windowSplashScreenBackground: start.ground,
        windowSplashScreenAnimatedIcon: '@drawable/start_picture',
      }),
    },
    {
      file: 'app/src/main/res/values/ic_launcher_background.xml',
      name: "the icon's ground",
      ...valueAfter(/<color name="ic_launcher_background">/, /[^<]*/, icon.ground),
    },
    ...Object.entries(icon.android).map(([file, picture]) => ({
      file: `app/src/main/res/${file}`,
      name: 'icon',
      picture,
    })),
    { file: 'store-icon.png', name: "the store's icon", picture: icon.store },
    { file: 'app/src/main/res/drawable-xxhdpi/start_picture.png', name: 'start picture', picture: start.android },
  ];
}
