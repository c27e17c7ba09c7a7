/*
 * Describes what the iPhone project of a shop has to contain, as a list of parts: texts and
 * numbers that are found by pattern in the project's files, and whole pictures. No file is touched
 * here; the parts only carry functions from text to text. The phone command passes the list to
 * writeParts both for a new project and on each later update, so the patterns meet files that
 * already have the entries as well as files that lack them.
 */
import { escaped, lines, neededWhen, valueAfter, type Part, type Value } from './parts.ts';
import type { PhoneApp } from './phone-app.ts';

/** Adds to the end of the list of properties. */
const added = (plist: string, entry: string) => plist.replace(/(?=<\/dict>\s*<\/plist>)/, () => entry);

function property(key: string, text: string): Value {
  const value = valueAfter(new RegExp(`<key>${key}</key>\\s*<string>`), /[^<]*/, escaped(text));
  return {
    ...value,
    // A value can only be replaced behind its key. Where the list lacks the key, the whole entry
    // goes in before the closing tags instead.
    write: (plist) =>
      plist.includes(`<key>${key}</key>`)
        ? value.write(plist)
        : added(plist, `\t<key>${key}</key>\n\t<string>${value.wanted}</string>\n`),
  };
}

/** The links that open the app. Other libraries have theirs in the same list. */
function linkScheme(id: string): Value {
  const key = '<key>CFBundleURLTypes</key>';
  const own = `
		<dict>
			<key>CFBundleURLName</key>
			<string>${id}</string>
			<key>CFBundleURLSchemes</key>
			<array>
				<string>${id}</string>
			</array>
		</dict>`;
  // The lazy match ends at the first closing tag, so the schemes of each entry are searched by
  // themselves and the same id in a CFBundleURLName does not count.
  const schemes = /<key>CFBundleURLSchemes<\/key>\s*<array>[^]*?<\/array>/g;
  return {
    wanted: id,
    read: (plist) => (plist.match(schemes)?.some((list) => list.includes(`<string>${id}</string>`)) ? id : undefined),
    // An existing list keeps its entries, and the own one goes in first; a second list under the
    // same key would make the key a duplicate.
    write: (plist) =>
      plist.includes(key)
        ? plist.replace(new RegExp(`${key}\\s*<array>`), (found) => found + own)
        : added(plist, `\t${key}\n\t<array>${own}\n\t</array>\n`),
  };
}

/** An iPhone ends an app that does one of these things without saying why. */
const reasons: Record<string, (title: string) => string> = {
  NSCameraUsageDescription: (title) => `You can take a photo and send it to ${title}, such as one for a product.`,
  NSMicrophoneUsageDescription: (title) => `You can take a video with sound and send it to ${title}.`,
  NSPhotoLibraryAddUsageDescription: (title) => `You can keep pictures from ${title} among your photos.`,
};

/** The second one is never shown, but the store asks for it. */
const positionReasons = ['NSLocationWhenInUseUsageDescription', 'NSLocationAlwaysAndWhenInUseUsageDescription'];

/** An iPhone has no back button, and not every page has a header. */
const backBySwiping = lines(
  /allowsBackForwardNavigationGestures/,
  /window\?\.makeKeyAndVisible\(\)/,
  `

        // as in the browser, a swipe from the edge goes back
        let shop = window?.rootViewController as? CAPBridgeViewController
        shop?.webView?.allowsBackForwardNavigationGestures = true`,
);

/** @param oldestSystem the first version of iOS that the shops run on */
export function iosParts(app: PhoneApp, oldestSystem: string): Part[] {
  const { id, title, version, build, hasMaps, icon, start } = app;
  // These paths start at the folder of the system, such as phones/shop/ios.
  const plist = 'App/App/Info.plist';
  const project = 'App/App.xcodeproj/project.pbxproj';
  const pictures = 'App/App/Assets.xcassets';
  // In "MARKETING_VERSION = 1.0;" the value is 1.0, and the semicolon stays.
  const setting = (name: string, wanted: string) => valueAfter(new RegExp(`${name} = `), /[^;]*/, wanted);
  // The command looks up a recorded value by file and name, as in "app/build.gradle version", so
  // another name here would not find the earlier record.
  return [
    { file: project, name: 'version', ...setting('MARKETING_VERSION', version) },
    { file: project, name: 'build number', ...setting('CURRENT_PROJECT_VERSION', build) },
    { file: project, name: 'oldest system', ...setting('IPHONEOS_DEPLOYMENT_TARGET', oldestSystem) },
    { file: plist, name: 'app name', ...property('CFBundleDisplayName', title) },
    ...positionReasons.map((key) => {
      const reason = property(key, `${title} looks up your position to fill in your address.`);
      // Matches the entry whatever its text is, along with the space before it, so that no blank
      // line is left where it is taken out.
      const all = new RegExp(`\\s*<key>${key}</key>\\s*<string>[^<]*</string>`);
      return { file: plist, name: key, ...neededWhen(hasMaps, reason, all) };
    }),
    ...Object.entries(reasons).map(([key, reason]) => ({ file: plist, name: key, ...property(key, reason(title)) })),
    { file: plist, name: `links that begin with ${id}:`, ...linkScheme(id) },
    { file: 'App/App/SceneDelegate.swift', name: 'going back by a swipe', ...backBySwiping },
    { file: `${pictures}/AppIcon.appiconset/AppIcon-512@2x.png`, name: 'icon', picture: icon.ios },
    ...['', '-1', '-2'].map((copy) => ({
      file: `${pictures}/Splash.imageset/splash-2732x2732${copy}.png`,
      name: 'start picture',
      picture: start.ios,
    })),
  ];
}
