/*
 * Checks that names are turned from markup into plain text and back into the spelling the services
 * used. The spellings sit in one map for the whole module, so what one test reads is still known
 * to the next, and a name used in two tests would carry its spelling over.
 */
import { UrlTree } from '@angular/router';
import { SpellingUrlSerializer } from '../navigation/spelling-url-serializer';
import { asWritten, plainText, readReply } from './spellings';

// "&D;" has the form of an entity, but the browser knows it in neither case, so it stays as
// written.
it.each([
  ['Salt &amp; Pepper&nbsp;Mill', 'Salt & Pepper Mill'],
  ['Salt &amp;amp; Pepper', 'Salt & Pepper'],
  ['6&quot; pan, men&#39;s &#x2013; caf&eacute;', `6" pan, men's – café`],
  ['&lt;b&gt;Mug&lt;/b&gt;', '<b>Mug</b>'],
  ['R&D; Bits & Bobs &c.', 'R&D; Bits & Bobs &c.'],
])('%s reads %s', (written, plain) => expect(plainText(written)).toBe(plain));

it('reads names in replies, leaves markup, and asks for goods as the services have written them', () => {
  const description = '<p>Fish &amp; chips, &lt; 500 kcal</p>';
  const data = [
    { name: 'Fish &amp; Chips', description: { short_desc: description } },
    { name: 'Tea &amp; Cake', brand: { name: 'Tea & Cake' } },
  ];
  expect(readReply(JSON.stringify({ data }))).toEqual({
    data: [
      { name: 'Fish & Chips', description: { short_desc: description } },
      { name: 'Tea & Cake', brand: { name: 'Tea & Cake' } },
    ],
  });
  expect(asWritten({ category: ['Fish & Chips', 'Soup'], brand: 'Soup,Fish & Chips', price: [1] })).toEqual({
    category: ['Fish &amp; Chips', 'Soup'],
    brand: 'Soup,Fish &amp; Chips',
    price: [1],
  });
  // The brand, read after the name, stands without an entity and replaces the spelling "Tea &amp;
  // Cake" by the plain one.
  expect(asWritten('Tea & Cake')).toBe('Tea & Cake');
});

it('writes URLs so that they find the goods in a new window, where nothing has been read yet', () => {
  const urls = new SpellingUrlSerializer();
  const url = '/productListing?terms=Nuts%20%26amp;%20Seeds&terms=';
  const tree: UrlTree = urls.parse(url);
  expect(tree.queryParams).toEqual({ terms: ['Nuts & Seeds', ''] });
  // Parsing the URL has recorded this spelling; no reply was read.
  expect(asWritten('Nuts & Seeds')).toBe('Nuts &amp; Seeds');
  expect(urls.parse(urls.serialize(tree)).queryParams).toEqual(tree.queryParams);
  // Decoded on both sides, so that only the text counts and not which characters are
  // percent-encoded.
  expect(decodeURIComponent(urls.serialize(tree))).toBe(decodeURIComponent(url));
});
