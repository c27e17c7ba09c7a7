/**
 * Joins the scripts of a compile. The compiler makes a file of whatever two pages or two shops share, so that a product
 * page would be some fifty scripts, and a phone waits a round trip for every six of them.
 * What many shops need for the same first pages becomes one file here, and index.html learns what each page needs:
 * its head start (`src/head-start/`) fetches that.
 * The development build only gets the joined files, and they stay readable: a journey then makes a hundred requests less.
 */
import { readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { rolldown, type OutputChunk } from 'rolldown';
import { shopTitles } from '../../src/app/core/shop/shop-settings.ts';
import { drawnNext, firstPlacesOf, type FirstPlace } from './first-pages.ts';
import { replaced, withFirstScripts } from '../shop-page.mjs';

interface Output {
  entryPoint?: string;
  inputs: Record<string, { bytesInOutput: number }>;
  imports: { path: string; kind: string }[];
}

/** A file is joined with others when at least this share of the shops, and more than one, needs it for a first page. */
const usual = 0.1;
/** So is one with less code than this, in bytes: a request of its own would cost a phone more. */
const tiny = 600;

const [folder = '', build = ''] = process.argv.slice(2);
const forCustomers = build === 'production';
const browser = join(folder, 'browser');
const stats = join(folder, 'stats.json');
const { outputs } = JSON.parse(await readFile(stats, 'utf8')) as { outputs: Record<string, Output> };
const page = await readFile(join(browser, 'index.html'), 'utf8');

function fileOf(source: string): string {
  const file = Object.keys(outputs).find((name) => outputs[name].entryPoint === source);
  if (!file) throw new Error(`No script begins at ${source}: see tools/link/first-pages.ts`);
  return file;
}

/** These files and all that they need before they can run. */
function withImports(files: string[], importsOf: (file: string) => string[]): string[] {
  const all = new Set(files);
  for (const file of all) for (const imported of importsOf(file)) all.add(imported);
  return [...all];
}

const compiledImports = (file: string) =>
  outputs[file].imports.filter(({ kind }) => kind === 'import-statement').map(({ path }) => path);

const main = fileOf('src/main.ts');
const first = new Set(withImports([main], compiledImports));

/** Adds the deferred blocks that the place loads as soon as it is drawn. */
function withNext(place: FirstPlace): FirstPlace {
  const later = withImports(place.sources.map(fileOf), compiledImports).flatMap((file) => outputs[file].imports);
  const next = drawnNext.filter(
    (source) => !place.sources.includes(source) && later.some(({ path }) => path === fileOf(source)),
  );
  return { ...place, sources: [...place.sources, ...next] };
}

const shops = await Promise.all(
  shopTitles.map(async (title) => ({ title, places: (await firstPlacesOf(title)).map(withNext) })),
);

/** For each compiled file, how many shops need it in each place of `first-pages.ts`. */
const shopsNeeding = new Map<string, Map<string, number>>();
for (const { name, sources } of shops.flatMap(({ places }) => places)) {
  for (const file of withImports(sources.map(fileOf), compiledImports)) {
    const counts = shopsNeeding.get(file) ?? new Map<string, number>();
    shopsNeeding.set(file, counts.set(name, (counts.get(name) ?? 0) + 1));
  }
}

/** Where `node_modules` is a link, the compiler names the folder that it leads to. */
const isLibrary = (file: string) =>
  Object.keys(outputs[file].inputs).some((input) => /(^|\/)node_modules\//.test(input));

const bytesOf = (file: string) =>
  Object.values(outputs[file].inputs).reduce((sum, { bytesInOutput }) => sum + bytesInOutput, 0);

const shopsWith = (place: string) => shops.filter(({ places }) => places.some(({ name }) => name === place)).length;

/** What pages need that no visit begins with. They must not download a whole first page for a few lines. */
const neededLater = new Set(
  withImports(
    Object.keys(outputs).filter((file) => !first.has(file) && !shopsNeeding.has(file)),
    compiledImports,
  ),
);

function isUsual(file: string): boolean {
  return [...(shopsNeeding.get(file) ?? [])].some(([place, count]) => count > 1 && count >= usual * shopsWith(place));
}

function isJoined(file: string): boolean {
  if (first.has(file) || !shopsNeeding.has(file)) return false;
  // what it imports would come along, for every shop
  const mayImport = (imported: string) => first.has(imported) || (!neededLater.has(file) && isJoined(imported));
  return isUsual(file) || (bytesOf(file) < tiny && compiledImports(file).every(mayImport));
}

/**
 * Names the joined file that a compiled file goes into. Without a name it is not joined: because main.js loads it
 * anyway, or because hardly any shop needs it.
 *
 * - Code that only one place needs goes into that place's file, such as "listing"; what several need goes into "shared".
 * - A library that some shops do without must not be downloaded with the rest. Its file's name is added to the group's,
 *   as in "listing-chunk-ABCD.js", so that it is joined only with the code that imports it.
 *
 * Joined files never import one another in a circle. Whatever a file imports is needed wherever the file is, and leads
 * to no other libraries: so "listing" may import "shared", and a name with libraries one with fewer, never the reverse.
 */
function groupOf(file: string): string | null {
  if (!isJoined(file)) return null;
  const places = [...(shopsNeeding.get(file) ?? [])];
  const isShared = places.length > 1 || (!isUsual(file) && neededLater.has(file));
  const onlyPlace = isShared ? undefined : places[0][0];
  const everyShopNeeds = (library: string) =>
    onlyPlace !== undefined && shopsNeeding.get(library)?.get(onlyPlace) === shopsWith(onlyPlace);
  const optionalLibraries = withImports([file], compiledImports).filter(
    (imported) => isLibrary(imported) && !first.has(imported) && !everyShopNeeds(imported),
  );
  return [onlyPlace ?? 'shared', ...optionalLibraries.sort()].join('-');
}

const bundle = await rolldown({
  input: main,
  preserveEntrySignatures: 'allow-extension',
  plugins: [
    {
      name: 'compiled scripts',
      resolveId: (path) => path.replace(/^\.\//, ''),
      load: (file) => readFile(join(browser, file), 'utf8'),
    },
  ],
});
const { output } = await bundle.generate({
  minify: forCustomers,
  entryFileNames: 'main-[hash].js',
  chunkFileNames: ({ name }) => `${name.replace(/-chunk-.*|-[A-Z\d]{8}$/, '')}-[hash].js`,
  codeSplitting: { includeDependenciesRecursively: false, groups: [{ name: groupOf }] },
});
await bundle.close();
const scripts = output.filter((file): file is OutputChunk => file.type === 'chunk');

/** The linker keeps a function that many files need in a file of its own. */
const helper = forCustomers && scripts.find(({ name }) => name === 'rolldown-runtime');

/** Gives a script its own copy of that function: for a phone, a request costs more. */
function withHelper({ fileName, code, imports, moduleIds, facadeModuleId }: OutputChunk) {
  const chunk = { fileName, code, imports, moduleIds, facadeModuleId };
  if (!helper || !imports.includes(helper.fileName)) return chunk;
  const body = replaced(helper.code, /export\{t\};\s*$/, () => 'return t');
  return {
    ...chunk,
    code: replaced(
      code,
      /import\{t as (\w+)\}from"\.\/rolldown-runtime-.*?";/,
      (_, name) => `var ${name}=(()=>{${body}})();`,
    ),
    imports: imports.filter((file) => file !== helper.fileName),
  };
}

const chunks = new Map(scripts.filter((file) => file !== helper).map((file) => [file.fileName, withHelper(file)]));

const linkedImports = (file: string) => chunks.get(file)?.imports ?? [];
const linkedAs = (file: string) =>
  [...chunks.values()]
    .filter(({ moduleIds, facadeModuleId }) => moduleIds.includes(file) || facadeModuleId === file)
    .map(({ fileName }) => fileName);

const [linkedMain = ''] = linkedAs(main);
const linkedFirst = withImports([linkedMain], linkedImports);
const firstScripts = Object.fromEntries(
  shops.map(({ title, places }) => [
    title,
    places
      .filter(({ at }) => at)
      .map(({ at, sources }) => ({
        at: at?.source ?? '',
        files: withImports(sources.map(fileOf).flatMap(linkedAs), linkedImports).filter(
          (file) => !linkedFirst.includes(file),
        ),
      })),
  ]),
);

const linked: Record<string, Output> = {};
await Promise.all(Object.keys(outputs).flatMap((file) => (file.endsWith('.js') ? rm(join(browser, file)) : [])));
for (const { fileName, code, imports, moduleIds, facadeModuleId } of chunks.values()) {
  await writeFile(join(browser, fileName), code);
  linked[fileName] = {
    entryPoint: facadeModuleId ? outputs[facadeModuleId].entryPoint : undefined,
    inputs: Object.fromEntries(moduleIds.flatMap((file) => Object.entries(outputs[file]?.inputs ?? {}))),
    imports: imports.map((path) => ({ path, kind: 'import-statement' })),
  };
}
await writeFile(stats, JSON.stringify({ outputs: linked }));

const preloads = linkedFirst.map((file) => `<link rel="modulepreload" href="${file}">`).join('');
const changes: [part: string | RegExp, change: (found: string) => string][] = [
  [/<link rel="modulepreload"[^>]*>/g, () => ''],
  [main, () => linkedMain],
  // the largest file is requested first, before the browser reads the shop's settings
  ['<title>', (title) => preloads + title],
];
const linkedPage = changes.reduce((before, [part, change]) => replaced(before, part, change), page);
await writeFile(join(browser, 'index.html'), forCustomers ? await withHeadStart(linkedPage) : linkedPage);
if (forCustomers) await compressScripts();

async function withHeadStart(html: string): Promise<string> {
  const headStart = await rolldown({ input: 'src/head-start/head-start.ts', treeshake: { moduleSideEffects: false } });
  const [{ code }] = (await headStart.generate({ format: 'iife', minify: true })).output;
  await headStart.close();
  // a script after the style sheet would wait for it
  const begun = replaced(html, '<link rel="stylesheet"', (link) => `<script>${code}</script>${link}`);
  return withFirstScripts(begun, firstScripts);
}

/** A web server would not take the time to compress this well. */
async function compressScripts(): Promise<void> {
  const sent = (await readdir(browser)).filter((file) => /\.(js|css)$/.test(file)).map((file) => join(browser, file));
  await Promise.all(
    sent.map(async (file) => writeFile(`${file}.br`, await promisify(brotliCompress)(await readFile(file)))),
  );
}
