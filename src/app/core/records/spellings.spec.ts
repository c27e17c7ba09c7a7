/*
 * Checks how names with entities become plain text in replies and get the catalogue's spelling
 * back in requests and URLs. Replies and parsed URLs fill one map for the whole module, in which
 * `asWritten` looks names up. Nothing empties it between tests, so each test that learns spellings
 * uses names of its own.
 */
import { UrlTree } from '@angular/router';
import { SpellingUrlSerializer } from '../navigation/spelling-url-serializer';
import { asWritten, plainText, readReply } from './spellings';

// "&D;" has the form of an entity, but the browser knows none by that name, so it stays as
// written.
it.each([
  ['Salt &amp; Pepper&nbsp;Mill', 'Salt & Pepper Mill'],
  ['Salt &amp;amp; Pepper', 'Salt & Pepper'],
  ['6&quot; pan, men&#39;s &#x2013; caf&eacute;', `6" pan, men's – café`],
  ['&lt;b&gt;Mug&lt;/b&gt;', '<b>Mug</b>'],
  ['R&D; Bits & Bobs &c.', 'R&D; Bits & Bobs &c.'],
])('%s reads %s', (written, plain) => expect(plainText(written)).toBe(plain));

const catalogue = 'https://services.example:9448/product/filterproducts';
/**
 * This path does not match `fromCatalogue`: names are still read as plain text, but no spelling is
 * kept.
 */
const carts = 'https://services.example:9516/cart/getall';
const read = (data: unknown, url = catalogue) => readReply(JSON.stringify({ data }), url);

it('reads names in replies, and leaves markup', () => {
  const description = '<p>Fish &amp; chips, &lt; 500 kcal</p>';
  // `description` is an object, so it is entered whatever its name; `short_desc` inside it is left
  // alone because of "desc".
  const data = [{ name: 'Fish &amp; Chips', description: { short_desc: description } }];
  const plain = { data: [{ name: 'Fish & Chips', description: { short_desc: description } }] };
  expect([read(data), read(data, carts)]).toEqual([plain, plain]);
});

it('asks for goods as the catalogue has written them, alone or joined by commas', () => {
  // Spellings are kept per part between commas: "Salt &amp; Pepper" is stored, while " Ltd" and
  // "Soup" hold no "&" and later pass through unchanged.
  read([{ name: 'Nuts &amp;amp; Seeds' }, { name: 'Salt &amp; Pepper, Ltd' }, { categories: 'Soup' }]);
  expect(
    asWritten({
      category: ['Nuts & Seeds', 'Soup'],
      brand: 'Soup,Salt & Pepper, Ltd,Nuts & Seeds',
      size: ['Salt & Pepper, Ltd'],
      price: [1],
    }),
  ).toEqual({
    category: ['Nuts &amp;amp; Seeds', 'Soup'],
    brand: 'Soup,Salt &amp; Pepper, Ltd,Nuts &amp;amp; Seeds',
    size: ['Salt &amp; Pepper, Ltd'],
    price: [1],
  });
});

it('learns no spelling from what the app has sent, nor from goods that are called like a category', () => {
  // "Tea & Cake" is stored as its own spelling, so the product's "Tea &amp; Cake" below finds the
  // place taken.
  read([{ name: 'Greens &amp; Herbs' }, { name: 'Tea & Cake' }]);
  const product = { type: 'Simple', pricing: {} };
  read([
    { name: 'Greens & Herbs', ...product },
    { name: 'Tea &amp; Cake', ...product },
  ]);
  read([{ category: 'Greens &amp; Herbs', product: { categories: [{ categories: 'Greens & Herbs' }] } }], carts);
  read([{ name: 'Bits &amp; Bobs' }], carts);
  const names = ['Greens & Herbs', 'Tea & Cake', 'Bits & Bobs'];
  expect(asWritten(names)).toEqual(['Greens &amp; Herbs', 'Tea & Cake', 'Bits & Bobs']);
});

it('writes URLs so that they find the goods in a new window, where nothing has been read yet', () => {
  const urls = new SpellingUrlSerializer();
  const url = '/productListing?terms=Oil%20%26amp;%20Vinegar,Pots%20%26amp;%20Pans,%20Ltd&terms=';
  const tree: UrlTree = urls.parse(url);
  expect(tree.queryParams).toEqual({ terms: ['Oil & Vinegar,Pots & Pans, Ltd', ''] });
  expect(asWritten(['Oil & Vinegar', 'Pots & Pans, Ltd'])).toEqual(['Oil &amp; Vinegar', 'Pots &amp; Pans, Ltd']);
  expect(urls.parse(urls.serialize(tree)).queryParams).toEqual(tree.queryParams);
  expect(decodeURIComponent(urls.serialize(tree))).toBe(decodeURIComponent(url));

  // the catalogue knows better than an old URL
  read([{ name: 'Oil & Vinegar' }]);
  // The reply has replaced the spelling that came from the URL; parsing the URL again must not
  // bring it back.
  urls.parse(url);
  expect(asWritten('Oil & Vinegar')).toBe('Oil & Vinegar');
});
