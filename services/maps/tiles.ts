/*
 * Draws square map tiles as SVG text in the Web Mercator projection. `tileAt` parses and checks
 * the path, then has `draw` work out which streets, names, signs and part of the sea fall into
 * that tile. Nothing is kept between calls: positions come from the fixed tables and from the
 * street formulas in streets.ts, which count from the same zero for every tile. That is why lines
 * continue across the edges of neighbouring tiles.
 */
import type { Page } from '../page.ts';
import { escaped } from '../page.ts';
import { bay, crossStreet, indexesBetween, lane, nameOfStreet, towns, type Spot } from './streets.ts';

/** Drawn maps, in the pictures of 256 pixels that every map library puts together. */
const size = 256;

/**
 * `x` counts from the west and `y` from the north, both from 0 to 2 ** zoom - 1.
 */
interface Tile {
  zoom: number;
  x: number;
  y: number;
}

const landmarks: readonly (Spot & { name: string })[] = [
  { name: 'Rose Garden', lat: 13.0332, lng: 80.2707 },
  { name: '12 Temple Street', lat: 13.0432, lng: 80.2358 },
  { name: '8 Market Road', lat: 13.0398, lng: 80.2305 },
  { name: '40 Hill View Road', lat: 12.6819, lng: 79.9888 },
  { name: '8 Fort Road', lat: 12.9202, lng: 79.1325 },
  { name: 'Lotus Pond', lat: 13.0561, lng: 80.2262 },
  { name: 'Snail Lane', lat: 13.0291, lng: 80.2201 },
  { name: 'Rush Corner', lat: 13.0251, lng: 80.2401 },
];

function draw({ zoom, x, y }: Tile): string {
  const world = size * 2 ** zoom;
  // Pixels from the left edge of this tile, so a result below 0 or above 256 lies outside it. At
  // zoom 0 longitude 0 gives 128.
  const across = (lng: number) => ((lng + 180) / 360) * world - x * size;
  const down = (lat: number) => {
    const sine = Math.sin((lat * Math.PI) / 180);
    return (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world - y * size;
  };
  // `lngAt` and `latAt` undo `across` and `down`, to find which streets the edges of the tile
  // enclose.
  const lngAt = (pixels: number) => ((x * size + pixels) / world) * 360 - 180;
  const latAt = (pixels: number) =>
    (Math.atan(Math.sinh(Math.PI * (1 - (2 * (y * size + pixels)) / world))) * 180) / Math.PI;

  /** From afar only every so many streets are drawn. */
  const every = 2 ** Math.max(0, 15 - zoom);
  // Filtering by the index itself, not by the place in the list, makes neighbouring tiles pick the
  // same streets. At zoom 13 `every` is 4, so streets 0, 4 and 8 are drawn, and 0 and 16 are wide.
  const shown = (indexes: readonly number[]) => indexes.filter((index) => index % every === 0);
  const widthOf = (index: number) => (index % (every * 4) === 0 ? 9 : 4);
  const streets = shown(indexesBetween(lngAt(0), lngAt(size), 'streets'));
  // The bottom edge comes first because latitude falls as pixels grow.
  const crossings = shown(indexesBetween(latAt(size), latAt(0), 'lanes'));
  const roads = [
    ...streets.map((index) => ({ width: widthOf(index), path: `M${across(crossStreet(index)).toFixed(1)} 0v${size}` })),
    ...crossings.map((index) => ({ width: widthOf(index), path: `M0 ${down(lane(index)).toFixed(1)}h${size}` })),
  ];
  const names = streets.flatMap((index) => {
    // one for each stretch of a street, at the same height in every tile
    const at = across(crossStreet(index));
    return zoom > 15 ? [`<text transform="translate(${at - 8} 128) rotate(-90)">${nameOfStreet(index)}</text>`] : [];
  });
  // Landmarks show from zoom 14, towns up to zoom 12, and zoom 13 has no signs. The margins of the
  // filter keep signs just outside the tile, so that a name crossing an edge is drawn in both
  // tiles.
  const signs = (zoom > 13 ? landmarks : zoom < 13 ? towns : [])
    .map((sign) => ({ name: sign.name, left: across(sign.lng), top: down(sign.lat) }))
    .filter(({ left, top }) => left > -size && left < 2 * size && top > -30 && top < size + 30)
    .map(
      ({ name, left, top }) =>
        `<circle cx="${left}" cy="${top}" r="4" fill="#59616b"/><text class="sign" x="${left}" y="${top + 18}">${escaped(name)}</text>`,
    );
  // The sea is cut to the tile with 9 pixels to spare. Where the bay misses the tile, the width or
  // height comes out at zero or below and no rectangle is drawn.
  const [west, north] = [Math.max(-9, across(bay.west)), Math.max(-9, down(bay.north))];
  const [wide, high] = [Math.min(size + 9, across(bay.east)) - west, Math.min(size + 9, down(bay.south)) - north];
  const sea =
    wide > 0 && high > 0 ? `<rect x="${west}" y="${north}" width="${wide}" height="${high}" fill="#bcdcee"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" font-family="sans-serif">
<style>text{font-size:10px;fill:#767c85;text-anchor:middle}.sign{font-size:13px;fill:#23262b;paint-order:stroke;stroke:#fff;stroke-width:3px}</style>
<rect width="${size}" height="${size}" fill="#eef0e6"/>
${roads.map(({ width, path }) => `<path d="${path}" stroke="#fff" stroke-width="${width}"/>`).join('')}
${names.join('')}${sea}${signs.join('')}</svg>`;
}

/** `path` is as in "15/23687/15173.svg". */
export function tileAt(path: string, key: unknown): Page | undefined {
  // The three numbers match together or not at all, so checking `zoom` covers the others. The path
  // is judged before the key: a malformed one gives undefined even without a key.
  const [zoom, x, y] = /^(\d+)\/(\d+)\/(\d+)\.svg$/.exec(path)?.slice(1).map(Number) ?? [];
  if (zoom === undefined || zoom > 19 || x >= 2 ** zoom || y >= 2 ** zoom) return undefined;
  if (!key) return { status: 403, type: 'text/plain', body: 'The key is missing.' };
  const headers = { 'Cache-Control': 'public, max-age=3600' };
  return { status: 200, type: 'image/svg+xml; charset=utf-8', body: draw({ zoom, x, y }), headers };
}
