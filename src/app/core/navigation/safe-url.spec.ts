/*
 * Tables of written links and the expected result pin down which text may leave the app, which
 * stays in it and which is refused. `linkTarget` is called without `home`, so its rows are judged
 * against the address of the test page itself.
 */
import { inAppUrl, linkTarget, mailLink, memberWebsite, webUrl } from './safe-url';

it.each([
  ['https://x.example/a', 'https://x.example/a'],
  [' http://x.example ', 'http://x.example/'],
  ['javascript:alert(1)', undefined],
  ['//x.example', undefined],
  ['x.example', undefined],
  ['https://', undefined],
  [undefined, undefined],
])('%s may be opened as %s', (text, URL) => expect(webUrl(text)).toBe(URL));

it.each([
  ...['//x.example', '/\\x.example', '\\\\x.example', '/\t/x.example', ' \nhttps:x.example', 'HTTPS:\\x.example'],
  ...['http://localhost.x.example/', 'http://localhost:1/', 'http://localhost@x.example', '/files/prices.pdf'],
])('%j leads outside', (link) => expect(linkTarget(link)).toBe('outside'));

// A lone `#` has an empty `hash`, yet the URL still contains the sign, so it stays `#`; `/` has
// none and becomes `#/`.
it.each([
  ['#/cart', '#/cart'],
  [' #end', '#end'],
  ['#', '#'],
  ['/', '#/'],
  ['about-us', '#/about-us'],
  ['/productListing?type=combine', '#/productListing?type=combine'],
  [`${location.origin}/#/cart`, '#/cart'],
  ['tel:98765', undefined],
  ['https://', undefined],
])('%j leads to %s', (link, target) => expect(linkTarget(link)).toBe(target));

// `as const` keeps each prefix a literal, which the parameter's type demands.
it.each([
  ['x.in', '//', '//x.in'],
  ['https://x.in/shop', '//', '//x.in/shop'],
  ['HTTP://www.x.in', 'https://', 'https://www.x.in'],
  ['none', 'https://', undefined],
  ['user@x.in', 'https://', undefined],
  ['x.in:80@y.example', 'https://', undefined],
  ['javascript:alert(1)', 'https://', undefined],
  [null, 'https://', undefined],
] as const)('the web site %s behind %s is %s', (typed, prefix, address) =>
  expect(memberWebsite(typed, prefix)).toBe(address),
);

it.each([
  ['/product?category=3&page=2', '/product?category=3&page=2'],
  ['//x.example', '/'],
  ['/\\x.example', '/'],
  ['https://x.example/', '/'],
  ['cart', '/'],
  [null, '/'],
])('the way on to %s leads to %s', (text, url) => expect(inAppUrl(text)).toBe(url));

it('writes to the one e-mail address, whatever follows it', () => {
  // Every `@` is encoded and only the first is put back, so the second address stays part of the
  // first one's text.
  expect(mailLink(' a@shop.example?bcc=b@other.example')).toBe('mailto:a@shop.example%3Fbcc%3Db%40other.example');
});
