/*
 * Serves the compiled app and the shops' pictures over HTTP, with the shop taken from the Host
 * header. For each request `answer` decides on an `Answer` without touching the response; `send`
 * then adds the headers, compresses where it pays and writes it. The page is put together anew for
 * each request, while compressed files are shared between requests through the `packed` map of
 * their server.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { contentPolicy } from './content-policy.mjs';
import { pathOf, shopPicture } from './pictures.ts';
import { shopNames, shopSettings, withSettings } from './shop-page.mjs';

export interface ShopServerOptions {
  /** Folder of the compiled app. */
  compiled: string;
  /** The shop of a plain host name. */
  configuredShop: string;
}

interface Answer {
  status: number;
  type: string;
  body: Buffer | string;
  /** Answers with the same key always have the same body, so it is compressed only once. */
  key?: string;
  /**
   * The Cache-Control value; `send` takes `no-cache` when it is absent.
   */
  cache?: string;
  /** The body as the compile has compressed it. */
  br?: Buffer;
  /** What the browser may load for this page, and run. */
  policy?: string;
}

const types = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
} as const;

/**
 * The cast hides that an ending may be unknown, hence the fallback. `Logo.PNG` gives `image/png`;
 * a name without an ending gives `application/octet-stream`.
 */
const typeOf = (file: string) => types[extname(file).toLowerCase() as keyof typeof types] ?? 'application/octet-stream';

/**
 * Pictures other than SVG, fonts, sound and video are left out, as their formats are compressed
 * already.
 */
const compressible = /^(text|application|image\/svg)/;
/** Names with a content hash. It has capitals or digits, which the names of a development compile have not. */
const hashedName = /-(?=[\w-]*[A-Z\d])[\w-]{8}\.(js|css)$/;
/**
 * 31536000 seconds are 365 days. This suits only names that change with their content.
 */
const forever = 'public, max-age=31536000, immutable';

const packers = {
  br: (body: Buffer) => promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (body: Buffer) => promisify(gzip)(body),
};

/** One server for every shop: the host name says which, `yarrowin.localhost` or a plain name for the configured one. */
export function createShopServer({ compiled, configuredShop }: ShopServerOptions): Server {
  const folder = resolve(compiled);
  // Holds promises, not finished buffers, so requests that arrive during a compression wait for
  // the same one.
  const packed = new Map<string, Promise<Buffer>>();

  async function page(shop: string): Promise<Answer> {
    // Read for each request, so a new compile shows without a restart. While the file is missing
    // the visitor gets a 503.
    const template = await readFile(join(folder, 'index.html'), 'utf8').catch(() => undefined);
    if (template === undefined) return message(503, 'The app is being compiled. Try again in a moment.');
    const settings = await shopSettings(shop);
    const body = withSettings(template, settings);
    // The policy is worked out from the finished body, so the settings have to be put in first.
    return { status: 200, type: types['.html'], body, policy: contentPolicy(body, settings) };
  }

  async function compiledFile(path: string): Promise<Answer | undefined> {
    const file = resolve(folder, path);
    // The separator matters: with the folder `/app/browser`, a bare prefix test would also let
    // `/app/browser-old/x` through. The test follows `resolve`, which has already worked out any
    // `..`.
    if (!file.startsWith(folder + sep)) return undefined;
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    // The modification time in the key gives a recompiled file a new place in `packed`, so its old
    // compressed body is not sent again.
    return {
      status: 200,
      type: typeOf(file),
      body: await readFile(file),
      br: await readFile(`${file}.br`).catch(() => undefined),
      key: `${file} ${found.mtimeMs}`,
      cache: hashedName.test(file) ? forever : 'no-cache',
    };
  }

  async function answer(request: IncomingMessage): Promise<Answer> {
    if (request.method !== 'GET' && request.method !== 'HEAD') return message(405, 'Only GET and HEAD.');
    const host = (request.headers.host ?? '').replace(/:\d+$/, '').toLowerCase();
    const shop = /^(.+)\.localhost$/.exec(host)?.[1] ?? configuredShop;
    const shops = await shopNames();
    // The name comes from the request, so it has to be in the list before settings are looked up
    // by it.
    if (!shops.includes(shop)) return unknownShop(shop, shops, request.headers.host ?? '');

    const path = pathOf(request.url ?? '/');
    if (path === undefined) return message(400, 'This URL cannot be read.');
    if (path === '' || path === 'index.html') return page(shop);
    // A compiled file wins over a shop picture of the same path.
    return (await compiledFile(path)) ?? (await picture(shop, path)) ?? message(404, `There is nothing at /${path}.`);
  }

  async function send(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { status, type, body, br, key, policy, cache = 'no-cache' } = await answer(request);
    let bytes: Buffer = Buffer.from(body);
    response.setHeader('Content-Type', type);
    response.setHeader('Cache-Control', cache);
    response.setHeader('X-Content-Type-Options', 'nosniff');
    if (policy) response.setHeader('Content-Security-Policy', policy);
    if (compressible.test(type) && bytes.length > 1000) {
      // Set even if this reply stays uncompressed, so that a cache keeps the variants apart.
      response.setHeader('Vary', 'Accept-Encoding');
      const accepted = String(request.headers['accept-encoding'] ?? '');
      // The order of the list decides, not that of the header: `gzip, deflate, br` gives `br`.
      const coding = (['br', 'gzip'] as const).find((name) => new RegExp(`\\b${name}\\b`).test(accepted));
      if (coding) {
        const slot = key && `${coding} ${key}`;
        const ready = coding === 'br' && br && Promise.resolve(br);
        // First choice is the compile's own `.br`, then an earlier result, then compressing now.
        // Answers without a key, such as the page, are not stored.
        const packing = ready || (slot && packed.get(slot)) || packers[coding](bytes);
        if (slot) packed.set(slot, packing);
        bytes = await packing;
        response.setHeader('Content-Encoding', coding);
      }
    }
    // The length is that of the bytes after compression. HEAD gets the same headers as GET, but no
    // body.
    response.writeHead(status, { 'Content-Length': bytes.length });
    response.end(request.method === 'HEAD' ? undefined : bytes);
  }

  return createServer((request, response) => {
    send(request, response).catch((error: unknown) => {
      console.error(error);
      // Once the headers are out the status can no longer change, so only the body is ended.
      if (!response.headersSent) response.writeHead(500, { 'Content-Type': types['.txt'] });
      response.end('The shop server failed; its terminal says why.');
    });
  });
}

/** Listens on both loopback addresses, because browsers try either one for `localhost`. */
export async function serveShops(port: number, options: ShopServerOptions): Promise<void> {
  for (const host of ['127.0.0.1', '::1']) {
    // Settles before the next address is tried. A port already in use rejects on either address,
    // and the caller hears of it.
    await new Promise<void>((done, fail) => {
      const server = createShopServer(options);
      server.once('error', (error: NodeJS.ErrnoException) => {
        // a machine without IPv6 has no such address
        if (host === '::1' && error.code !== 'EADDRINUSE') done();
        else fail(error);
      });
      server.listen(port, host, done);
    });
  }
}

async function picture(shop: string, path: string): Promise<Answer | undefined> {
  // The settings go along because they decide which pictures a shop has; an undefined body lets
  // `answer` go on to its 404.
  const body = await shopPicture(path, await shopSettings(shop));
  return body && { status: 200, type: typeOf(path), body };
}

function message(status: number, text: string): Answer {
  return { status, type: types['.txt'], body: text };
}

function unknownShop(shop: string, shops: string[], host: string): Answer {
  // Keeps the colon, so `nowhere.localhost:4200` gives links ending in `:4200/`, and a host
  // without a port adds nothing.
  const port = /:\d+$/.exec(host)?.[0] ?? '';
  const links = shops.map((name) => `<li><a href="http://${name}.localhost${port}/">${name}</a></li>`).join('');
  // The name is the visitor's own text and goes into HTML, so only letters, digits, `_`, `.` and
  // `-` stay: `<b>x` becomes `bx`.
  const name = shop.replace(/[^\w.-]/g, '');
  return {
    status: 404,
    type: types['.html'],
    body: `<!doctype html><title>No such shop</title><h1>There is no shop “${name}”</h1><ul>${links}</ul>`,
  };
}
