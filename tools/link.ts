/**
 * Joins the scripts of a production compile. The compiler makes a file of whatever two pages or two shops share, so
 * that a product page would be some fifty scripts, and a phone waits a round trip for every six of them.
 * What many shops need for the same first pages becomes one file here, and index.html learns what each page needs.
 */
import { readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { rolldown, type OutputChunk } from 'rolldown';
import { shopTitles } from '../src/app/core/shop/shop-settings.ts';
import { firstPlacesOf } from './first-pages.ts';
import { withFirstScripts } from './shop-page.mjs';

interface Output {
  entryPoint?: string;
  inputs: Record<string, { bytesInOutput: number }>;
  imports: { path: string; kind: string }[];
}

/** A file belongs to a page when at least this share of the shops needs it there. The others carry it for nothing. */
const usual = 0.25;

const [folder = ''] = process.argv.slice(2);
const browser = join(folder, 'browser');
const stats = join(folder, 'stats.json');
const { outputs } = JSON.parse(await readFile(stats, 'utf8')) as { outputs: Record<string, Output> };
const page = await readFile(join(browser, 'index.html'), 'utf8');

function fileOf(source: string): string {
  const file = Object.keys(outputs).find((name) => outputs[name].entryPoint === source);
  if (!file) throw new Error(`No script begins at ${source}: see tools/first-pages.ts`);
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
const shops = await Promise.all(shopTitles.map(async (title) => ({ title, places: await firstPlacesOf(title) })));

/** For each file, how many shops need it in each place. */
const needs = new Map<string, Map<string, number>>();
for (const { name, sources } of shops.flatMap(({ places }) => places)) {
  for (const file of withImports(sources.map(fileOf), compiledImports)) {
    const counts = needs.get(file) ?? new Map<string, number>();
    needs.set(file, counts.set(name, (counts.get(name) ?? 0) + 1));
  }
}

/** A file's imports are needed wherever it is, so no two groups can import one another. */
function groupOf(file: string): string | null {
  if (first.has(file)) return null;
  const places = [...(needs.get(file) ?? [])].filter(([, count]) => count >= usual * shops.length).map(([name]) => name);
  // the header is on every page
  return places.includes('header') ? 'header' : places.sort().join('-') || null;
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
  chunkFileNames: ({ name }) => `${name.replace(/-[A-Z\d]{8}$/, '')}-[hash].js`,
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
    places.map(({ at, sources }) => ({
      at: at.source,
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

const preloads = linkedFirst.slice(1).map((file) => `<link rel="modulepreload" href="${file}">`);
const linkedPage = page
  .replace(/<link rel="modulepreload"[^>]*>/g, '')
  .replace(`<script src="${main}"`, `${preloads.join('')}<script src="${linkedMain}"`);
await writeFile(join(browser, 'index.html'), withFirstScripts(linkedPage, firstScripts));
