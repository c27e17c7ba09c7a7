/*
 * Turns a picture path into SVG text by splitting it into a family and a name, decoding both and
 * handing them to the drawing function for that family. Banners are taken out first because their
 * names carry a kind, a seed and words. The shop's title and accent reach just the drawings that
 * use them, and a family without a case of its own is treated as a kind of good.
 */
import { backdrop, bunting, flourish, signature } from './ornaments.ts';
import { appBadge, arrow, brand, favicon, icon, logo, maker, paymentSign, payments, reverseLogo, streetMap, vegetarian } from './signs.ts';
import { banner, emptyCart, failure, good, isBanner, model, noImage, noResult, opinions, person, signIn, sizeTable, video } from './scenes.ts';
import { works } from './works.ts';

interface Shop {
  title: string;
  accent?: string;
}

function decoded(text: string): string {
  try {
    // Throws on a malformed escape such as "100%"; the raw text is then used, so an odd URL still
    // yields a picture.
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Small letters with dashes are a name written for a URL: "green-field" reads "Green Field". */
const nameOf = (text: string) =>
  /^[a-z0-9-]+$/.test(text) ? text.replace(/-/g, ' ').replace(/\b[a-z]/g, letter => letter.toUpperCase()) : text;

/**
 * The drawing behind `/pictures/<path>` as SVG text; nothing where the path names no picture.
 * A banner's name can end in words that stand on it: "banner/mug-1 Made for you.svg".
 */
export function drawPicture(path: string, shop?: Shop): string | undefined {
  const parts = /^\/?([^/]+)\/([^/]+)\.svg$/.exec(path);
  if (!parts) return undefined;
  // Decoding comes after the split, so an encoded slash (%2F) stays inside the name instead of
  // adding a path segment.
  const [family, name] = [decoded(parts[1]), decoded(parts[2])];
  // An accent must be a # with six hex digits; "red" or "#abc" becomes undefined and the drawing
  // functions get no accent.
  const accent = /^#[\da-f]{6}$/i.test(shop?.accent ?? '') ? shop?.accent : undefined;
  if (isBanner(family)) {
    // The seed is a run of digits that ends the first word: "t-shirt-12" gives kind "t-shirt" and
    // seed "12", while "mug-3 Tea" adds the words "Tea". The lazy first group leaves the digits to
    // the second.
    const [, kind, seed, words] = /^(\S*?)(?:-(\d+))?(?:\s(.*))?$/s.exec(name) ?? [];
    return banner(family, kind ?? '', seed ?? '', accent, words);
  }
  switch (family) {
    case 'logo': return logo(shop?.title ?? 'Shop', accent);
    case 'logo-reverse': return reverseLogo(shop?.title ?? 'Shop', accent);
    case 'maker': return maker();
    case 'payments': return payments();
    case 'payment': return paymentSign(name);
    case 'app-badge': return appBadge(name);
    case 'street-map': return streetMap(accent);
    case 'arrow': return arrow(name);
    case 'favicon': return favicon(shop?.title ?? 'Shop', accent);
    case 'person': return person(name);
    case 'model': return model(name, false);
    case 'model-wide': return model(name, true);
    case 'signature': return signature(nameOf(name));
    case 'backdrop': return backdrop(name, accent);
    case 'flourish': return flourish(accent);
    case 'bunting': return bunting(accent);
    case 'brand': return brand(nameOf(name));
    case 'icon': return icon(name, accent);
    case 'opinions': return opinions(accent);
    case 'works': return works(name, accent);
    case 'size-table': return sizeTable(name);
    case 'video': return video(name);
    case 'vegetarian': return vegetarian();
    case 'no-image': return noImage();
    case 'no-result': return noResult(accent);
    case 'empty-cart': return emptyCart(accent);
    case 'failure': return failure(accent);
    case 'sign-in': return signIn(accent);
    default: return good(family, name);
  }
}
