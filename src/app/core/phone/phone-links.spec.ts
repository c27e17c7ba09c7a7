/*
 * Clicks real links in the document and reads back what the watcher has made of their attributes.
 * The watcher listens on the window in the capture phase, so it has rewritten a link before the
 * link's own listener runs. All rows share the one shop and the one watcher set up at the start.
 */
import { TestBed } from '@angular/core/testing';
import { openShop } from '../testing/shop-under-test';
import { PhoneLinks } from './phone-links';

beforeAll(() => {
  openShop('Tovrin');
  TestBed.inject(PhoneLinks).watch();
});

/** What a press on the link makes of it, with its target. */
function pressed(href: string): string {
  const link = Object.assign(document.createElement('a'), { target: '_blank' });
  link.setAttribute('href', href);
  link.addEventListener('click', (press) => press.preventDefault());
  // A click on a link outside the document would never pass the window, where the watcher listens.
  document.body.append(link);
  link.click();
  link.remove();
  // A removed `href` reads as "null", and a removed target leaves only a space, which is trimmed.
  return `${link.getAttribute('href')} ${link.target}`.trim();
}

it.each([
  ['https://shop.example/#/blogs', '#/blogs'],
  ['http://www.shop.example#/blogs?page=2', '#/blogs?page=2'],
  ['HTTPS://SHOP.EXAMPLE/index.html?from=mail#/cart', '#/cart'],
  ['https://shop.example', '#/'],
  ['https://www.shop.example/about-us/', '#/about-us/'],
  ['//shop.example/productListing?type=combine', '#/productListing?type=combine'],
  [`${location.origin}/index.html#/cart`, '#/cart'],
  ['#/cart', '#/cart'],
  ['#end', '#end'],
])('the phone app opens %s itself, as %s', (href, opened) => expect(pressed(href)).toBe(opened));

// The shop's address with another port counts as another site. `tel:` has no target in the app, so
// the link keeps all its attributes.
it.each([
  ['https://other.example/#/cart', 'https://other.example/#/cart'],
  ['https://blog.shop.example/', 'https://blog.shop.example/'],
  ['https://shop.example:5621/profile', 'https://shop.example:5621/profile'],
  ['/files/prices.pdf', 'https://shop.example/files/prices.pdf'],
  ['http://www.shop.example/files/prices.pdf', 'https://shop.example/files/prices.pdf'],
  [`${location.origin}/page.html`, 'https://shop.example/page.html'],
  ['tel:98765', 'tel:98765'],
  ['whatsapp://send?text=Hello', 'whatsapp://send?text=Hello'],
])('the phone app leaves %s to the phone, as %s', (href, left) => expect(pressed(href)).toBe(`${left} _blank`));

// The space makes the host unreadable, so the URL cannot be built and the link loses its `href`.
it.each(['https://', 'https://our shop.example/offers'])('in the phone app the mistyped %s leads nowhere', (href) =>
  expect(pressed(href)).toBe('null _blank'),
);
