import { createHash } from 'node:crypto';
import { mkdir, readFile, readdir, writeFile } from 'node:fs/promises';
import { dirname, join, parse } from 'node:path';

/** What the command writes into a phone project: a picture, or a value in one of the project's text files. */
export type Part = { file: string; name: string } & ({ picture: Buffer } | Value);

export interface Value {
  /** Without one it is taken out. */
  wanted: string | undefined;
  read: (text: string) => string | undefined;
  write: (text: string) => string;
}

/** What the command wrote last, by file and name. It lies beside the projects, so that it goes wherever they go. */
export type Written = Record<string, string | undefined>;

export interface Left {
  /** Parts that are as their owner made them. */
  changed: string[];
  /** Parts for which there was no place. */
  homeless: string[];
}

/** Editors and version control change blanks and line ends. */
const inOneLine = (text: string | undefined) => text?.replace(/\s+/g, ' ').trim();

const hash = (bytes: Buffer | undefined) => bytes && createHash('sha256').update(bytes).digest('hex').slice(0, 16);

async function contentOf(path: string): Promise<Buffer | undefined> {
  return readFile(path).catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'ENOENT') return undefined;
    throw error;
  });
}

/** In whatever format: Android Studio writes WebP, and Android builds no project that has a picture twice. */
async function pictureAt(path: string): Promise<Buffer | undefined> {
  const { dir, name, base } = parse(path);
  const files = await readdir(dir).catch((): string[] => []);
  const other = files.find((file) => parse(file).name === name);
  return contentOf(join(dir, files.includes(base) ? base : (other ?? base)));
}

/**
 * Writes the parts, but never over what the owner did by hand: what was there before the command, what was changed since,
 * and what was taken out stays so. A picture that was deleted comes back.
 * @param written is brought up to date
 * @param untouched whether the project is new, and nobody had a hand in it yet
 */
export async function writeParts(folder: string, parts: Part[], written: Written, untouched: boolean): Promise<Left> {
  const changed = new Set<string>();
  const homeless = new Set<string>();
  for (const part of parts) {
    const { file, name } = part;
    const path = join(folder, file);
    const before = await ('picture' in part ? pictureAt(path) : contentOf(path));
    const text = before?.toString('utf8') ?? '';
    const key = 'picture' in part ? file : `${file} ${name}`;
    const wanted = 'picture' in part ? hash(part.picture) : inOneLine(part.wanted);
    const now = 'picture' in part ? hash(before) : inOneLine(part.read(text));
    if (now !== wanted) {
      const isGone = now === undefined && 'picture' in part;
      if (!untouched && !isGone && now !== written[key]) {
        changed.add(name);
        continue;
      }
      const after = 'picture' in part ? part.picture : part.write(text);
      if (!('picture' in part) && inOneLine(part.read(after.toString())) !== wanted) {
        homeless.add(`${name}, in ${file}`);
        continue;
      }
      await mkdir(dirname(path), { recursive: true });
      await writeFile(path, after);
    }
    written[key] = wanted;
  }
  return { changed: [...changed], homeless: [...homeless] };
}

/** A value that is already there, behind some text. Where it stands several times, all are the same. */
export function valueAfter(start: RegExp, value: RegExp, wanted: string): Value {
  const pattern = new RegExp(`(${start.source})(${value.source})`, 'g');
  return {
    wanted,
    read: (text) => [...new Set(Array.from(text.matchAll(pattern), (found) => found[2]))].join(' or ') || undefined,
    write: (text) => text.replace(pattern, (_all, before: string) => before + wanted),
  };
}

/** Lines that are added where there are none like them. */
export function lines(like: RegExp, place: RegExp, added: string): Value {
  return {
    wanted: 'there',
    read: (text) => (like.test(text) ? 'there' : undefined),
    write: (text) => text.replace(place, (found) => found + added),
  };
}

/** A value that some shops have. `all` is whatever has to go where it is not needed any more. */
export function neededWhen(needed: boolean, value: Value, all: RegExp): Value {
  return needed ? value : { ...value, wanted: undefined, write: (text) => text.replace(all, '') };
}

export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
