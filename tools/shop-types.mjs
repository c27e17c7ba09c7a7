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

const { SyntaxKind, TypeFlags } = ts;
const text = 'text in quotes';
const number = 'a number without quotes';
const yesOrNo = 'true or false, without quotes';
const list = 'a list in [ ]';
const group = 'a group of settings in { }';
const nothing = 'null';

/** @type {Partial<Record<ts.SyntaxKind, string>>} */
const written = {
  [SyntaxKind.StringLiteral]: text,
  [SyntaxKind.NumericLiteral]: number,
  [SyntaxKind.PrefixUnaryExpression]: number,
  [SyntaxKind.TrueKeyword]: yesOrNo,
  [SyntaxKind.FalseKeyword]: yesOrNo,
  [SyntaxKind.ArrayLiteralExpression]: list,
  [SyntaxKind.ObjectLiteralExpression]: group,
  [SyntaxKind.NullKeyword]: nothing,
};

/**
 * What may be written for a type.
 * @param {ts.Type} type
 * @param {ts.TypeChecker} checker
 * @returns {string[]}
 */
function allowed(type, checker) {
  if (type.isUnion()) return [...new Set(type.types.flatMap((part) => allowed(part, checker)))];
  if (type.flags & TypeFlags.StringLike) return [text];
  if (type.flags & TypeFlags.NumberLike) return [number];
  if (type.flags & TypeFlags.BooleanLike) return [yesOrNo];
  if (type.flags & TypeFlags.Null) return [nothing];
  if (checker.isArrayType(type)) return [list];
  return type.flags & (TypeFlags.Object | TypeFlags.Intersection) ? [group] : [];
}

/** What an owner calls the place of a value. @param {ts.Node} value @returns {string} */
function placeOf({ parent }) {
  if (ts.isPropertyAssignment(parent)) return parent.name.getText();
  return ts.isArrayLiteralExpression(parent) ? `Each entry of ${placeOf(parent)}` : 'This file';
}

/**
 * The values that are of another kind than their settings: a list for a text, or the like. The compiler names them by
 * its types, and at times only the setting around them.
 * @param {ts.Node} node
 * @param {ts.TypeChecker} checker
 * @returns {{ start: number, words: string }[]}
 */
function wrongKinds(node, checker) {
  const isEntry = node.parent && ts.isArrayLiteralExpression(node.parent) && ts.isExpression(node);
  const value = ts.hasOnlyExpressionInitializer(node) ? node.initializer : isEntry && node;
  const type = value && checker.getContextualType(value);
  const kinds = type ? allowed(type, checker) : [];
  if (value && kinds.length && !kinds.includes(written[value.kind] ?? '')) {
    const words = kinds.filter((kind) => kind !== nothing).join(', or ');
    return [{ start: node.getStart(), words: `${placeOf(value)} has to be ${words}.` }];
  }
  /** @type {ReturnType<typeof wrongKinds>} */
  const within = [];
  ts.forEachChild(node, (part) => void within.push(...wrongKinds(part, checker)));
  return within;
}

/**
 * The compiler's words for a misspelt key or a wrong value speak of its types.
 * @param {string} message
 * @param {string} [place] the text that it is about
 */
const plain = (message, place) =>
  message
    .replace(
      /^[^]*Object literal may only specify known properties, and '"(.*?)"' does not exist in type '.*'\.$/,
      (_all, key) => [`There is no setting "${key}" at this place.`, successors.get(key)].filter(Boolean).join(' '),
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
    )
    .replace(/^Type [^]*$/, 'Settings are missing at this place.');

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
  const program = ts.createProgram([...sources.keys()], options, host);
  const diagnostics = ts.getPreEmitDiagnostics(program);
  return [...new Set(diagnostics.map(({ file }) => file))].flatMap((file) => {
    const own = diagnostics
      .filter((diagnostic) => diagnostic.file === file)
      .map(({ start = 0, length = 0, messageText }) => ({
        start,
        words: plain(ts.flattenDiagnosticMessageText(messageText, '\n'), file?.text.slice(start, start + length)),
      }));
    if (!file) return own.map(({ words }) => `${folder} ${words}`);
    const name = relative(root, file.fileName).replace(/\.json\.ts$/, '.json');
    const kinds = wrongKinds(file, program.getTypeChecker());
    return (kinds.length ? kinds : own).map(
      ({ start, words }) => `${name}:${file.getLineAndCharacterOfPosition(start).line + 1} ${words}`,
    );
  });
}
