/*
 * Runs one local HTTP server for each port in the endpoint table and answers the app's requests
 * there. At the start the shops are read once and shared by all servers, and the answers are
 * grouped by port and then by path. A request first gets its cross-origin headers; a posted body
 * is then parsed, and control passes to the answer registered for that path or, failing that, to
 * the page lookup. A refusal thrown on the way becomes a reply with its own status, and other
 * errors become a 500.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import { endpoints, type EndpointKey } from '../src/app/core/endpoints/endpoint-table.ts';
import { addressAnswers } from './customer/addresses.ts';
import { Refusal, type Answer, type Answers, type Call, type UploadedFile } from './answer.ts';
import { bookingAnswers } from './bookings.ts';
import { cartAnswers } from './order/carts.ts';
import { codeAnswers } from './customer/codes.ts';
import { contentAnswers } from './content.ts';
import { customerAnswers } from './customer/customers.ts';
import { deliveryAnswers } from './order/delivery.ts';
import { letterAnswers } from './letters.ts';
import { listingAnswers } from './listing.ts';
import { opened } from './order/order-cipher.ts';
import { orderAnswers } from './order/orders.ts';
import { pageAt } from './pages.ts';
import { paymentAnswers } from './order/payments.ts';
import { placeAnswers } from './places.ts';
import { productAnswers } from './products.ts';
import { promotionAnswers } from './order/promotions.ts';
import { textAt, type Data } from './records.ts';
import { reviewAnswers } from './reviews.ts';
import { searchAnswers } from './search.ts';
import { settingAnswers } from './settings.ts';
import { readShops, type Shop } from './shops.ts';
import { signInAnswers } from './customer/sign-in.ts';
import { uploadAnswers } from './uploads.ts';

/** What answers each URL, under one of its keys in the endpoint table. The app calls no URL that is missing here. */
const answers: Answers = {
  ...settingAnswers,
  ...placeAnswers,
  ...contentAnswers,
  ...productAnswers,
  ...listingAnswers,
  ...searchAnswers,
  ...promotionAnswers,
  ...reviewAnswers,
  ...customerAnswers,
  ...codeAnswers,
  ...signInAnswers,
  ...addressAnswers,
  ...cartAnswers,
  ...deliveryAnswers,
  ...orderAnswers,
  ...paymentAnswers,
  ...bookingAnswers,
  ...letterAnswers,
  ...uploadAnswers,
};

/** The path as a browser sends it: the URL parser drops the blanks at the end of some. */
const pathOf = (path: string) => new URL(path, 'http://127.0.0.1').pathname;

/**
 * A port gets its map before the answer is checked, so a port without any answer is still listened
 * on and can serve pages. If two keys share a port and path, the later answer replaces the earlier
 * one.
 */
function operations(): Map<number, Map<string, Answer>> {
  const ports = new Map<number, Map<string, Answer>>();
  for (const [key, [port, path]] of Object.entries(endpoints)) {
    const paths = ports.get(port) ?? new Map<string, Answer>();
    ports.set(port, paths);
    const answer = answers[key as EndpointKey];
    if (answer) paths.set(pathOf(path), answer);
  }
  return ports;
}

/**
 * The chunks are joined before anything is decoded, so a character split between two chunks stays
 * whole and uploaded files keep their exact bytes.
 */
async function bytesOf(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part as Buffer);
  return Buffer.concat(parts);
}

/**
 * Null, arrays and plain values become an empty record, so callers can look up fields without
 * checking first.
 */
const record = (value: unknown): Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Data) : {};

interface Sent {
  body: Data;
  files: UploadedFile[];
}

function readJson(text: string): Sent {
  let body: unknown;
  try {
    // An empty body counts as an empty record. Valid JSON that is no object, such as `[1]`, passes
    // here and is emptied by `record` below.
    body = JSON.parse(text || '{}');
  } catch {
    throw new Refusal(400, 'The request is not readable JSON.');
  }
  // This stands outside the `try`, so that a failure in `opened` is not reported as unreadable
  // JSON.
  return { body: opened(record(body)), files: [] };
}

async function readForm(bytes: Buffer, type: string): Promise<Sent> {
  const sent: Sent = { body: {}, files: [] };
  // the parser refuses a form without any part
  if (type.startsWith('multipart') && !bytes.includes('name=')) return sent;
  // `Response` is used for its form parser. It needs the original content type, which carries the
  // boundary between the parts.
  const form = await new Response(new Uint8Array(bytes), { headers: { 'content-type': type } }).formData();
  for (const [name, value] of form) {
    // A text field that is sent twice keeps its last value, while files are all kept, in order.
    if (typeof value === 'string') sent.body[name] = value;
    else sent.files.push({ name: value.name, type: value.type, bytes: new Uint8Array(await value.arrayBuffer()) });
  }
  return sent;
}

async function read(request: IncomingMessage): Promise<Sent> {
  const bytes = await bytesOf(request);
  const type = request.headers['content-type'] ?? '';
  // Only the beginning is tested, because parameters such as the boundary may follow. Any other
  // type, or none, is read as JSON.
  const isForm = /^multipart\/|^application\/x-www-form-urlencoded/.test(type);
  return isForm ? readForm(bytes, type) : readJson(bytes.toString('utf8'));
}

function allowCrossOrigin(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Vary', 'Origin');
  // The headers below matter only to a preflight request.
  if (request.method !== 'OPTIONS') return;
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, OPTIONS');
  response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
  response.setHeader('Access-Control-Allow-Private-Network', 'true');
  // In seconds: a browser may reuse the preflight's result for up to ten minutes.
  response.setHeader('Access-Control-Max-Age', '600');
}

/** Compresses long texts, as the web servers in front of the real services do. */
function send(
  response: ServerResponse,
  status: number,
  headers: Record<string, string>,
  body: string | Uint8Array,
): void {
  // The limit counts characters, not bytes: a text of 1000 goes out plain, one of 1001 is packed.
  // Byte arrays are never packed.
  const packs =
    typeof body === 'string' && body.length > 1000 && response.req.headers['accept-encoding']?.includes('gzip');
  // Appended, because `Vary` already holds `Origin` from `allowCrossOrigin`, and setting it would
  // drop that.
  if (packs) response.setHeader('Content-Encoding', 'gzip').appendHeader('Vary', 'Accept-Encoding');
  response.writeHead(status, headers).end(packs ? gzipSync(body) : body);
}

function reply(response: ServerResponse, status: number, body: unknown): void {
  const headers = { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' };
  send(response, status, headers, JSON.stringify(body));
}

async function handle(
  shops: readonly Shop[],
  port: number,
  paths: Map<string, Answer>,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  // This comes first so that refusals and failures carry the headers too; without them the browser
  // would hide the reply from the page.
  allowCrossOrigin(request, response);
  if (request.method === 'OPTIONS') {
    response.writeHead(204).end();
    return;
  }
  const url = new URL(request.url ?? '/', 'http://127.0.0.1');
  const posted = request.method === 'POST';
  const { body, files } = posted ? await read(request) : { body: {}, files: [] };
  const origin = request.headers.origin ?? '';
  // Answers are for POST only. A GET to the same path, or a POST to a path without an answer, goes
  // on to `pageAt`.
  const answer = posted ? paths.get(url.pathname) : undefined;
  if (answer) {
    // The body's domain name wins; the header counts only when the body has none.
    const domain = textAt(body, 'domain_name') || String(request.headers['domain_name'] ?? '');
    const shop = shops.find((one) => one.domain === domain);
    if (!shop) throw new Refusal(400, `No shop has the domain name "${domain}".`);
    const extras = record(body['extras']);
    const call: Call = {
      shop,
      body,
      files,
      page: origin,
      extras,
      find: record(extras['find']),
      payload: record(body['payload']),
    };
    reply(response, 200, await answer(call));
    return;
  }
  // A body field replaces a query parameter of the same name: `?q=a` with a posted `q` of `b`
  // gives `b`.
  const fields = { ...Object.fromEntries(url.searchParams), ...body };
  const path = decodeURIComponent(url.pathname);
  const page = await pageAt(shops, { port, path, fields, page: origin, range: request.headers.range });
  if (!page) throw new Refusal(404, `There is nothing at ${request.method} ${url.pathname} on this port.`);
  send(
    response,
    page.status,
    { 'Content-Type': page.type, 'X-Content-Type-Options': 'nosniff', ...page.headers },
    page.body,
  );
}

function serve(shops: readonly Shop[], port: number, paths: Map<string, Answer>): Server {
  return createServer((request, response) => {
    handle(shops, port, paths, request, response).catch((error: unknown) => {
      const status = error instanceof Refusal ? error.status : 500;
      const message = error instanceof Refusal ? error.message : 'The service failed; its terminal says why.';
      if (status === 500) console.error(error);
      // Once the headers are out, a second reply would itself throw, so the error is then only
      // logged.
      if (!response.headersSent) reply(response, status, { statusCode: status, message, error: { message } });
    });
  });
}

export interface Fleet {
  /** What is added to each port. */
  shift: number;
  close(): Promise<void>;
}

/**
 * Listens on every port of the endpoint table, on the loopback address only. Fails with the first port that is taken.
 * `shift` moves all ports, for a second fleet beside the one that the shops use.
 */
export async function startFleet({ shift = 0 } = {}): Promise<Fleet> {
  const shops = readShops();
  const servers: Server[] = [];
  // Reads `servers` when called, so it closes just those that got as far as listening.
  const close = async () => {
    await Promise.all(
      servers.map(
        (server) =>
          new Promise<void>((ended) => {
            server.close(() => ended());
            // Ends connections that are kept alive; otherwise `close` would wait for them before
            // calling back.
            server.closeAllConnections();
          }),
      ),
    );
  };
  // Waits until each port has either opened or failed. With `Promise.all`, the clean-up below
  // could run before a slower port opened, and that server would stay behind.
  const starts = await Promise.allSettled(
    [...operations()].map(
      ([port, paths]) =>
        new Promise<void>((started, fail) => {
          const server = serve(shops, port, paths);
          server.once('error', (error: NodeJS.ErrnoException) => {
            if (error.code === 'EADDRINUSE')
              error.message = `Port ${port + shift} is taken by another program; the services need it.`;
            fail(error);
          });
          server.listen(port + shift, '127.0.0.1', () => {
            servers.push(server);
            started();
          });
        }),
    ),
  );
  // The first in the order of the ports in the map, not the first to fail in time.
  const failed = starts.find((start) => start.status === 'rejected');
  if (failed) {
    await close();
    throw failed.reason;
  }
  return { shift, close };
}

/** A second fleet wherever there is room for one, so that tests disturb neither a running shop nor one another. */
export async function startFleetAside(tries = 50): Promise<Fleet> {
  // the highest port stays below those that the system hands out
  const shift = 7000 + Math.floor(Math.random() * 15_000);
  // Each retry draws a new shift from 7000 to 21999. With 50 tries left there are up to 51
  // attempts, and the last error is passed on. `startFleet` has closed its opened ports before it
  // rejects, so a failed attempt leaves none taken.
  return startFleet({ shift }).catch((error: unknown) => {
    if (!tries) throw error;
    return startFleetAside(tries - 1);
  });
}
