/**
 * Joins the scripts of a production compile. The compiler makes a file of whatever two pages or two shops share, so
 * that a product page would be some fifty scripts, and a phone waits a round trip for every six of them.
 * What many shops need for the same first pages becomes one file here, and index.html learns what each page needs:
 * its head start (`src/head-start/`) fetches that.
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

/** A file is joined with others when at least this share of the shops needs it in some place. */
const usual = 0.1;

const [folder = ''] = process.argv.slice(2);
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

/** With what a place asks for as soon as it is drawn. */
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

/** For each file, how many shops need it in each place. */
const needs = new Map<string, Map<string, number>>();
for (const { name, sources } of shops.flatMap(({ places }) => places)) {
  for (const file of withImports(sources.map(fileOf), compiledImports)) {
    const counts = needs.get(file) ?? new Map<string, number>();
    needs.set(file, counts.set(name, (counts.get(name) ?? 0) + 1));
  }
}

const isLibrary = (file: string) =>
  Object.keys(outputs[file].inputs).some((input) => input.startsWith('node_modules/'));

const shopsWith = (place: string) => shops.filter(({ places }) => places.some(({ name }) => name === place)).length;

/**
 * What several places need is one file, and what one place needs another; but a library, and what brings it along,
 * stays apart from them unless every shop needs it there. A file's imports are needed wherever it is and bring no more
 * along than it does, so no two groups import one another.
 */
function groupOf(file: string): string | null {
  const counts = [...(needs.get(file) ?? [])];
  if (first.has(file) || !counts.some(([place, count]) => count >= usual * shopsWith(place))) return null;
  const only = counts.length === 1 ? counts[0][0] : undefined;
  const brought = withImports([file], compiledImports).filter(
    (one) => !first.has(one) && isLibrary(one) && !(only && needs.get(one)?.get(only) === shopsWith(only)),
  );
  return [only ?? 'shared', ...brought.sort()].join('-');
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
  minify: true,
  entryFileNames: 'main-[hash].js',
  chunkFileNames: ({ name }) => `${name.replace(/-chunk-.*|-[A-Z\d]{8}$/, '')}-[hash].js`,
  codeSplitting: { includeDependenciesRecursively: false, groups: [{ name: groupOf }] },
});
await bundle.close();
const chunks = new Map(
  output.filter((file): file is OutputChunk => file.type === 'chunk').map((chunk) => [chunk.fileName, chunk]),
);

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
// a web server would not take the time to compress this well
const sent = (await readdir(browser)).filter((file) => /\.(js|css)$/.test(file)).map((file) => join(browser, file));
await Promise.all(
  sent.map(async (file) => writeFile(`${file}.br`, await promisify(brotliCompress)(await readFile(file)))),
);
await writeFile(stats, JSON.stringify({ outputs: linked }));

const headStart = await rolldown({ input: 'src/head-start/head-start.ts', treeshake: { moduleSideEffects: false } });
const [{ code: headStartCode }] = (await headStart.generate({ format: 'iife', minify: true })).output;
await headStart.close();

const preloads = linkedFirst.map((file) => `<link rel="modulepreload" href="${file}">`).join('');
const changes: [part: string | RegExp, change: (found: string) => string][] = [
  [/<link rel="modulepreload"[^>]*>/g, () => ''],
  [main, () => linkedMain],
  // the largest file leaves first, before the browser has read the shop's settings
  ['<title>', (title) => preloads + title],
  // behind the style sheet it would wait for that
  ['<link rel="stylesheet"', (link) => `<script>${headStartCode}</script>${link}`],
];
const linkedPage = changes.reduce((before, [part, change]) => replaced(before, part, change), page);
await writeFile(join(browser, 'index.html'), withFirstScripts(linkedPage, firstScripts));
