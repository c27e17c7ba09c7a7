import { createHash } from 'node:crypto';

/** @typedef {import('../src/app/core/shop/shop-settings.ts').ShopSettings} ShopSettings */

/** The port of the gateways' forms. */
const payments = 5621;

/** @param {string | undefined} url */
const originOf = (url) => (url ? [new URL(url).origin] : []);

/** Where the app itself sends a payment. @param {ShopSettings} settings */
const ownPaymentHosts = ({ store, environment }) =>
  [store.DOMAIN_NAME, environment.apiURL].map((host) => `${host}:${payments}`);

/**
 * The Content-Security-Policy of a shop's page. Should markup from the services ever get past the sanitiser, it keeps
 * its scripts from running.
 * @param {string} page the index.html with the shop's settings
 * @param {ShopSettings} settings
 */
export function contentPolicy(page, settings) {
  const { environment, texts } = settings;
  const { apiURL, assetURL, maps, videoPlayers = [], pictureHosts = [] } = environment;
  // each service has a port of its own
  const services = [`${apiURL}:*`];
  const scripts = [...page.matchAll(/<script>([^]*?)<\/script>/g)].map(
    ([, script = '']) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  );
  const timelines = texts.home?.timelines;
  const timelineScript = originOf(timelines?.twitter.script);
  /** @type {Record<string, readonly string[]>} */
  const sources = {
    'default-src': ["'none'"],
    'script-src': ["'self'", ...scripts, ...timelineScript],
    'style-src': ["'self'", "'unsafe-inline'"],
    'img-src': [
      "'self'",
      'data:',
      'blob:',
      ...services,
      ...originOf(maps?.tileURL),
      ...originOf(assetURL),
      ...pictureHosts,
    ],
    'connect-src': ["'self'", ...services, ...originOf(maps?.placesURL)],
    // gateways forward a payment from host to host, and served markup may have a form that leads elsewhere
    'form-action': ['https:', ...ownPaymentHosts(settings)],
    'frame-src': [
      ...videoPlayers,
      ...originOf(texts.contact?.map),
      ...originOf(timelines?.facebook.plugin),
      ...timelineScript,
    ],
    'media-src': [...services, ...pictureHosts, ...originOf(texts.gallery?.video)],
    'frame-ancestors': ["'none'"],
    'base-uri': ["'none'"],
  };
  return Object.entries(sources)
    .map(([directive, allowed]) => [directive, ...new Set(allowed)].join(' '))
    .join('; ');
}

/**
 * The same policy within the page, for the phone app: no server sends a header with it. Who may frame a page only a
 * header can say.
 * @param {string} page
 * @param {ShopSettings} settings
 */
export function contentPolicyElement(page, settings) {
  const policy = contentPolicy(page, settings).replace(/; frame-ancestors [^;]*/, '');
  return `<meta http-equiv="Content-Security-Policy" content="${policy}" />`;
}
