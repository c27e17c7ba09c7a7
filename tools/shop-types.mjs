import { join, relative } from 'node:path';
import ts from 'typescript';
import { root } from './run.mjs';

/** What to do about a setting that older settings files have. */
const successors = new Map([
  [
    'scriptURL',
    'The app draws the map itself now: write "tileURL", "credits" and "placesURL" in place of "scriptURL" and "key". README.md, "Maps", says what they are.',
  ],
  ['gatewayHosts', "Take it out: the phone app pays in the phone's own browser, where every host may be."],
]);

/** @type {Record<string, string>} */
const kinds = { string: 'text in quotes', number: 'a number without quotes', boolean: 'true or false, without quotes' };

/**
 * The compiler's words for a misspelt key or a wrong value speak of its types.
 * @param {string} message
 * @param {string} [place] the text that it is about
 */
const plain = (message, place) =>
  message
    .replace(
      /^Object literal may only specify known properties, and '"(.*?)"' does not exist in type '.*'\.$/,
      (_all, key) => [`There is no setting "${key}" at this place.`, successors.get(key)].filter(Boolean).join(' '),
    )
    .replace(
      /^Type '\w+' is not assignable to type '(string|number|boolean)( \| undefined)?'\.$/,
      (_all, kind) => `${place} has to be ${kinds[kind]}.`,
    )
    .replace(
      /^Type .* is not assignable to type '.*\[\]( \| undefined)?'\.$/,
      () => `${place} has to be a list in [ ].`,
    )
    .replace(
      /^Type .* has no properties in common with type .*$/,
      () => `${place} has to be a group of settings in { }.`,
    )
    .replace(
      /^Type 'string' is not assignable to type '(\{.*|[A-Z]\w*)'\.$/,
      () => `${place} has to be a group of settings in { }.`,
    )
    .replace(
      /^Type '("[^"]*")' is not assignable to type .*?'\.(?: Did you mean '(.*)'\?)?$/,
      (_all, word, meant) => `${place} cannot be ${word}.${meant ? ` Is ${meant} meant?` : ''}`,
    )
    .replace(
      /^An object literal cannot have .* the same name\.$/,
      () => `${place} is there twice. Write all into the first.`,
    )
    .replace(/^[^]*Property '(\w+)' is missing in type .*$/, 'The setting "$1" is missing at this place.')
    .replace(
      /^[^]* is missing the following properties from type .*: (.*)$/,
      'These settings are missing at this place: $1.',
    );

/**
 * Holds settings files against `ShopSettings`. An import of JSON would let misspelt keys through, so each file is
 * compiled as an object literal.
 * @param {Record<string, string>} files the text of each file, by its name in the folder
 * @param {'shops' | 'live'} [folder] the files in `live/` have any part of the settings
 * @returns {string[]} the faults, each with its file and line
 */
export function settingsFaults(files, folder = 'shops') {
  const whole = "import('../src/app/core/shop/shop-settings').ShopSettings";
  const part = `{ [K in keyof T]?: (NonNullable<T[K]> extends readonly unknown[] ? T[K]
    : NonNullable<T[K]> extends object ? Part<NonNullable<T[K]>> : T[K])
    | (undefined extends T[K] ? null : never) }`.replace(/\s+/g, ' ');
  const type = folder === 'shops' ? whole : `Part<${whole}>`;
  const sources = new Map(
    Object.entries(files).map(([name, json]) => [
      join(root, folder, `${name}.ts`).replaceAll('\\', '/'),
      // one line, so that the lines of the JSON keep their numbers
      `type Part<T> = ${part}; export const settings: ${type} = ${json};`,
    ]),
  );
  /** @type {ts.CompilerOptions} */
  const options = {
    strict: true,
    target: ts.ScriptTarget.ES2022,
    module: ts.ModuleKind.Preserve,
    lib: ['lib.es2022.d.ts'],
    types: [],
    skipLibCheck: true,
  };
  const host = ts.createCompilerHost(options);
  host.readFile = (file) => sources.get(file) ?? ts.sys.readFile(file);
  return ts
    .getPreEmitDiagnostics(ts.createProgram([...sources.keys()], options, host))
    .map(({ file, start = 0, length = 0, messageText }) => {
      const place =
        file &&
        `${relative(root, file.fileName).replace(/\.json\.ts$/, '.json')}:${file.getLineAndCharacterOfPosition(start).line + 1}`;
      const message = ts.flattenDiagnosticMessageText(messageText, '\n');
      return `${place ?? folder} ${plain(message, file?.text.slice(start, start + length))}`;
    });
}
