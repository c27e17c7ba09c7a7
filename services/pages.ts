/*
 * Answers what a browser asks for by URL, outside the shops' own calls. `pageAt` chooses by port
 * first and, on the last port, by the beginning of the path; it cuts that beginning off, so the
 * functions behind it see the rest alone. They share no state here and return a `Page`, or
 * undefined where nothing matches, which is passed on to the caller.
 */
import { endpoints } from '../src/app/core/endpoints/endpoint-table.ts';
import { placesAt } from './maps/place-service.ts';
import { tileAt } from './maps/tiles.ts';
import { html, type Page } from './page.ts';
import { paymentPage } from './order/payments.ts';
import { drawPicture } from './pictures/draw.ts';
import type { Data } from './records.ts';
import type { Shop } from './shops.ts';
import { uploadAt } from './uploads.ts';
import { playerPage, videoPart } from './videos/video.ts';

export interface PageRequest {
  port: number;
  path: string;
  /** Of the query string and of a posted form. */
  fields: Data;
  /** The URL of the page that leads here. */
  page: string;
  /** The bytes asked for, as the Range header names them. */
  range?: string;
}

function picture(shops: readonly Shop[], path: string): Page | undefined {
  // A drawing named after a shop gets its title and accent colour; for any other path `shop` is
  // undefined and the drawing is made without them.
  const shop = shops.find((one) => path.endsWith(`/${one.name}.svg`));
  const body = drawPicture(path, shop && { title: shop.title, accent: shop.settings.theme['--shop-accent'] });
  return body === undefined
    ? undefined
    : { status: 200, type: 'image/svg+xml; charset=utf-8', body, headers: { 'Cache-Control': 'public, max-age=3600' } };
}

/**
 * Pairs of a text and the name of the drawing below it, from which `embedded` makes the picture's
 * URL.
 */
const posts = [
  ['Two new tanneries have joined us this week. Welcome!', 'leather-hide-4'],
  ["The buyers' meet opens on Friday at ten. Bring samples.", 'bag-5'],
];

/** What shops show in frames, such as videos, maps and timelines: other sites' pages, of which there are none here. */
function embedded(name: string): Page {
  // Comes first, since a script's name could otherwise pass for a page; an empty script loads
  // without an error and does nothing.
  if (name.endsWith('.js')) return { status: 200, type: 'text/javascript', body: '' };
  // `video/abc` gives the kind `video` and the seed `abc`; a name without a slash has an empty
  // seed.
  const [kind, seed = ''] = name.split('/');
  if (kind === 'Timeline')
    return html(
      'Latest news',
      posts.map(([text, drawing]) => `<p>${text}</p><img src="/pictures/banner/${drawing}.svg" alt="">`).join(''),
    );
  if (kind === 'map')
    return html('Where we are', '<img src="/pictures/street-map/any.svg" alt="A street map" width="190">');
  return kind === 'video' ? playerPage(seed) : html(name, '<p>A page of another site stands here.</p>');
}

/**
 * The second element of an endpoint serves as the path here, so it must equal the requested path
 * exactly.
 */
const profiles = new Map<string, string>([
  [endpoints.DOWNLOAD_YESTRUM[1], 'Yestrum Tech'],
  [endpoints.DOWNLOAD_YESTRUM_BRENLOW[1], 'Brenlow'],
]);

/** A company's profile, as a file to keep. */
function profile(path: string): Page | undefined {
  const company = profiles.get(path);
  if (!company) return undefined;
  const page = html(`${company}: company profile`, '<p>Plastic packaging, formed to your product in Hosur.</p>');
  // The header makes the browser save the page under this name instead of showing it.
  return { ...page, headers: { 'Content-Disposition': `attachment; filename="${company} profile.html"` } };
}

export async function pageAt(
  shops: readonly Shop[],
  { port, path, fields, page, range }: PageRequest,
): Promise<Page | undefined> {
  if (port === 5621) return paymentPage(shops, path, fields, page);
  if (port === 5520) return profile(path);
  if (port === 9104) {
    // The leading slash is not part of the name. An unknown upload stays undefined, so no page
    // with status 200 is made for it.
    const file = uploadAt(path.slice(1));
    return file && { status: 200, ...file };
  }
  if (port !== 9518) return undefined;
  if (path.startsWith('/places/')) return placesAt(path.slice('/places/'.length), fields);
  if (path.startsWith('/tiles/')) return tileAt(path.slice('/tiles/'.length), fields['key']);
  // The path after the beginning plays no part: every video URL gets the same source, and only the
  // range differs.
  if (path.startsWith('/videos/')) return videoPart(range);
  if (path.startsWith('/embedded/')) return embedded(path.slice('/embedded/'.length));
  return path.startsWith('/pictures/') ? picture(shops, path.slice('/pictures/'.length)) : undefined;
}
