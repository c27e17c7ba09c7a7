/*
 * Runs the shop server on a real loopback port and checks what travels over HTTP. The `before`
 * hook has to run first, because it fills the `folder` and `server` that all tests share. Its
 * folder holds a small page, a hashed script and, one level above the compiled files, a text that
 * must not be served.
 */
import assert from 'node:assert/strict';
import { mkdtemp, mkdir, rm, writeFile } from 'node:fs/promises';
import { request, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { brotliDecompressSync } from 'node:zlib';
import { createShopServer } from './shop-server.ts';

/**
 * 61 characters, 40 times, make 2440 bytes, which is over the 1000 below which the server leaves a
 * body uncompressed.
 */
const script = 'console.warn("a script long enough to be worth compressing");'.repeat(40);
let folder: string;
let server: Server;

before(async () => {
  folder = await mkdtemp(join(tmpdir(), 'shops-'));
  const compiled = join(folder, 'browser');
  await mkdir(compiled);
  await writeFile(
    join(compiled, 'index.html'),
    '<script>start()</script><script type="application/json" id="first-scripts">{}</script>' +
      '<script type="application/json" id="store">null</script><app-root></app-root>',
  );
  await writeFile(join(compiled, 'main-ABCD1234.js'), script);
  await writeFile(join(folder, 'secret.txt'), 'nobody reads this');
  server = createShopServer({ compiled, configuredShop: 'yarrowin' });
  // Port 0 lets the system pick a free port; `get` reads the chosen one from the server's address.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
});

after(async () => {
  server.close();
  await rm(folder, { recursive: true });
});

/** `fetch` would tidy the path and the host. */
async function get(host: string, path: string, headers = {}): Promise<{ reply: IncomingMessage; body: Buffer }> {
  const { port } = server.address() as AddressInfo;
  const reply = await new Promise<IncomingMessage>((done, fail) => {
    request({ host: '127.0.0.1', port, path, headers: { host, ...headers } }, done)
      .on('error', fail)
      .end();
  });
  const parts: Buffer[] = [];
  // The parts stay bytes, and `request` does not decompress them, so a test can see the body as it
  // was sent.
  for await (const part of reply) parts.push(part as Buffer);
  return { reply, body: Buffer.concat(parts) };
}

test('the host name chooses the shop, whose settings reach the page as data', async () => {
  // The first two hosts name no shop and fall back to the configured one. The third shows that
  // capitals and the port do not matter.
  for (const [host, title] of [
    ['localhost:4200', 'Yarrowin'],
    ['127.0.0.1', 'Yarrowin'],
    ['Quirrel.localhost:4200', 'Quirrel'],
  ] as const) {
    const { reply, body } = await get(host, '/?utm=1');
    const settings = /id="store">([^<]*)<\/script><app-root>/.exec(body.toString())?.[1] ?? '';
    assert.equal(JSON.parse(settings).store.title, title, host);
    assert.equal(reply.headers['cache-control'], 'no-cache');
    assert.match(
      String(reply.headers['content-security-policy']),
      /script-src 'self' 'sha256-.*frame-ancestors 'none'/,
    );
  }
  const { reply, body } = await get('nowhere.localhost:4200', '/');
  assert.equal(reply.statusCode, 404);
  assert.match(body.toString(), /http:\/\/umbrel\.localhost:4200\//);
});

test('only compiled files leave the folder, whatever the path looks like', async () => {
  // Dots and slashes come plain, percent-encoded and as backslashes; `%00` is a null byte and
  // `%zz` is no valid encoding. Either refusal, 400 or 404, will do.
  for (const path of [
    '/../secret.txt',
    '/%2e%2e/secret.txt',
    '/..%2fsecret.txt',
    '//../secret.txt',
    '/x/..%5c..%5csecret.txt',
    '/%00',
    '/%zz',
    '/.',
  ]) {
    const { reply, body } = await get('localhost', path);
    assert.ok([400, 404].includes(reply.statusCode ?? 0), `${path}: ${reply.statusCode}`);
    assert.doesNotMatch(body.toString(), /nobody reads/);
  }
});

test('a named picture comes with the type of its ending, and no other name gets one', async () => {
  // `constructor` is a name that plain objects inherit, so a careless lookup by name would find
  // something. The last two types are those of the plain 404 message.
  for (const [path, type] of [
    ['/CommonAsset/noresult.jpeg', 'image/jpeg'],
    ['/assets/images/plumwicklogo.png', 'image/png'],
    ['/assets/images/unheard-of.png', 'text/plain; charset=utf-8'],
    ['/constructor', 'text/plain; charset=utf-8'],
  ] as const) {
    assert.equal((await get('localhost', path)).reply.headers['content-type'], type, path);
  }
});

test('a hashed file travels compressed and is kept for good', async () => {
  // The folder has no `.br` file, so the first round compresses the script and the second gets the
  // stored result.
  for (let time = 0; time < 2; time++) {
    const { reply, body } = await get('localhost', '/main-ABCD1234.js', { 'accept-encoding': 'gzip, deflate, br' });
    assert.equal(brotliDecompressSync(body).toString(), script);
    assert.match(String(reply.headers['content-type']), /javascript/);
    assert.match(String(reply.headers['cache-control']), /immutable/);
  }
  assert.equal((await get('localhost', '/main-ABCD1234.js')).body.toString(), script);
});
