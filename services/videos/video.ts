import { readFileSync } from 'node:fs';
import { escaped, type Page } from '../page.ts';

/** Six seconds of a bouncing ball, without sound. Every video of the fleet is this one. */
const film = readFileSync(new URL('sample.mp4', import.meta.url));

/** Phones play a video only from a server that supports range requests. */
export function videoPart(range = ''): Page {
  const whole = { type: 'video/mp4', headers: { 'Accept-Ranges': 'bytes' } };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  const [first, last] = [Number(from), Math.min(to ? Number(to) : Infinity, film.length - 1)];
  if (!(first <= last)) return { ...whole, status: 200, body: film };
  const headers = {
    ...whole.headers,
    'Content-Range': `bytes ${first}-${last}/${film.length}`,
    'Content-Length': String(last - first + 1),
  };
  return { ...whole, status: 206, body: film.subarray(first, last + 1), headers };
}

/** A player that fills whatever frame it stands in; in a thumbnail there is room for its poster only. */
export function playerPage(id: string): Page {
  const [name, poster] = [escaped(id.replaceAll('-', ' ')), `/pictures/video/${encodeURIComponent(id)}.svg`];
  const body = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><style>
  html, body, video { display: block; width: 100%; height: 100%; margin: 0; background: #000 }
  @media (max-width: 160px) { video { display: none } body { background: url("${poster}") center / cover } }
</style><video controls playsinline preload="none" aria-label="${name}" poster="${poster}"
  src="/videos/${encodeURIComponent(id)}.mp4"></video></html>`;
  return { status: 200, type: 'text/html; charset=utf-8', body };
}
