import { createHash } from 'node:crypto';

const kinds: unknown[] = ['text', 7, true, [], {}, [null], [{}]];
const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/**
 * A copy in which one value in twenty is `null` or of another kind. What becomes of a value follows from the seed and
 * its path alone, so the order in which replies come changes nothing.
 */
export function damaged(value: unknown, seed: string): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).map(([name, inner]: [string, unknown]): [string, unknown] => {
    const path = `${seed}/${name}`;
    const lot = createHash('sha1').update(path).digest();
    if (lot.readUInt16BE() % 20) return [name, damaged(inner, path)];
    const others = kinds.filter((other) => kindOf(other) !== kindOf(inner));
    return [name, lot[2] % 2 ? null : others[lot[3] % others.length]];
  });
  return Array.isArray(value) ? entries.map(([, inner]) => inner) : Object.fromEntries(entries);
}
