import { readFileSync, readdirSync } from 'node:fs';
import { join, posix, sep } from 'node:path';
import { root } from './run.mjs';

/** Tests may import what they like. */
const isTest = (/** @type {string} */ file) => /\.(spec|test)\.ts$|\/testing\//.test(file);

/**
 * The two rooms, folders beside one another, between which an import leads, such as `order/delivery` and `order/totals`.
 * None for a file that lies beside the other's room, as `cart/quantity-change.ts` does.
 * @param {string} from @param {string} to
 */
function roomsBetween(from, to) {
  const [path, otherPath] = [from.split('/'), to.split('/')];
  const depth = path.findIndex((part, index) => part !== otherPath[index]) + 1;
  const areRooms = depth < path.length && depth < otherPath.length;
  return areRooms ? [path.slice(0, depth).join('/'), otherPath.slice(0, depth).join('/')] : [];
}

/** For each room of src/app how often it imports from which others. @type {Map<string, Map<string, number>>} */
const rooms = new Map();
let readAt = -Infinity;

/** In an editor lint runs on while files change, so they are read again from time to time. It takes a moment. */
function readRooms() {
  if (Date.now() - readAt < 10_000) return;
  readAt = Date.now();
  rooms.clear();
  for (const name of readdirSync(join(root, 'src/app'), { recursive: true, encoding: 'utf8' })) {
    const file = `src/app/${name.replaceAll(sep, '/')}`;
    if (!file.endsWith('.ts') || isTest(file)) continue;
    for (const [, path = ''] of readFileSync(join(root, file), 'utf8').matchAll(/(?:from|import\()\s*'(\.[^']+)'/g)) {
      const [room, other] = roomsBetween(file, posix.join(file, '..', path));
      if (!room || !other) continue;
      const uses = rooms.get(room) ?? new Map();
      rooms.set(room, uses.set(other, (uses.get(other) ?? 0) + 1));
    }
  }
}

/**
 * The shortest way from one room by way of another back to the first, if there is any.
 * @param {string} room @param {string} other
 */
function circleOf(room, other) {
  const ways = [[room, other]];
  for (const way of ways) {
    for (const next of rooms.get(way.at(-1) ?? '')?.keys() ?? []) {
      if (next === room) return [...way, room];
      if (!ways.some((known) => known.at(-1) === next)) ways.push([...way, next]);
    }
  }
  return undefined;
}

/**
 * Says so if an import closes a circle of rooms. Of all imports in the circle it blames those of the rarest direction:
 * mostly they are the new ones.
 * @param {string} from path of the importing file from the project's root, with "/"
 * @param {string} to path of the imported file, its ending optional
 * @returns {string | undefined}
 */
export function circleThrough(from, to) {
  const [room, other] = roomsBetween(from, to);
  if (!room || !other || !from.startsWith('src/app/') || isTest(from)) return undefined;
  readRooms();
  const circle = circleOf(room, other);
  if (!circle) return undefined;
  const [uses = 0, ...others] = circle.slice(1).map((next, index) => rooms.get(circle[index])?.get(next) ?? 0);
  if (uses > Math.min(...others)) return undefined;
  const names = circle.map((name) => name.replace('src/app/', ''));
  return `This closes a circle of rooms: ${names.join(' → ')}. Move what both need into a room below them.`;
}
