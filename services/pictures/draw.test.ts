import assert from 'node:assert/strict';
import { createRequire } from 'node:module';
import { test } from 'node:test';
import { pictureKinds } from '../catalogue/picture-kinds.ts';
import { drawPicture } from './draw.ts';

const { JSDOM } = createRequire(import.meta.url)('jsdom') as { JSDOM: new () => { window: { DOMParser: typeof DOMParser } } };
const reader = new (new JSDOM().window.DOMParser)();

/** The picture as a browser reads it: every tag closed, every reference to a colour or pattern answered, no stray number. */
function read(path: string): Document {
  const svg = drawPicture(path, { title: 'Tea & <Sons>', accent: '#1f7340' });
  assert.ok(svg, path);
  const picture = reader.parseFromString(svg, 'image/svg+xml');
  assert.equal(picture.querySelector('parsererror')?.textContent, undefined, path);
  assert.doesNotMatch(svg, /NaN|undefined|null|Infinity/, path);
  for (const [, id] of svg.matchAll(/url\(#([^)]+)\)/g)) assert.ok(picture.getElementById(id), `${path}: ${id} is not defined`);
  return picture;
}

test('every kind of good has a drawing of its own, light enough for a listing', () => {
  const seeds = ['1', '2', '3-red', '4-white-b'];
  const drawn = new Map<string, string>();
  for (const kind of ['anything-else', ...pictureKinds]) {
    for (const seed of seeds) {
      read(`${kind}/${seed}.svg`);
      assert.ok(drawPicture(`${kind}/${seed}.svg`)!.length < 7000, `${kind}/${seed} is heavy`);
    }
    const picture = drawPicture(`${kind}/1.svg`)!;
    assert.equal(drawn.get(picture), undefined, `${kind} looks like another kind`);
    drawn.set(picture, kind);
  }
});

test('signs, scenes and icons are well-formed, and what they say stays text', () => {
  for (const path of ['favicon/x.svg', 'works/shop-floor.svg', 'works/laboratory.svg', 'works/moulding.svg', 'logo-reverse/x.svg', 'maker/x.svg', 'payments/x.svg', 'arrow/next.svg', 'no-result/x.svg', 'banner/mug-3.svg', 'banner-small/t-shirt-12.svg', 'banner-large/shirt-1.svg', 'banner-tall/dress-2 Unverwechselbarkeitsversprechen.svg', 'person/7.svg', 'model/7.svg', 'model-wide/7.svg', 'signature/a-name.svg', 'backdrop/sparks.svg', 'flourish/x.svg', 'bunting/x.svg', 'icon/delivery.svg', 'icon/unheard.svg', 'video/2.svg', 'no-image/any.svg']) read(path);
  for (const [path, text] of [
    ['logo/any.svg', 'Tea & <Sons>'],
    ['brand/%3Cb%20onload%3D%22x%22%3E%20%26.svg', '<b onload="x"> &'],
    ['banner/mug-3%20Tea%20%26%20%3Ccups%3E.svg', 'Tea & <cups>'],
    ['brand/100%.svg', '100%'],
    ['brand/green-field.svg', 'Green Field'],
    ['brand/%00%EF%BF%BE%F0%9F%8D%8B.svg', '🍋'],
  ]) assert.equal(read(path).querySelector('text')?.textContent, text);
  for (const path of ['', 'mug', 'mug/1.png', 'a/b/c.svg']) assert.equal(drawPicture(path), undefined, path);
});

test('the name in a logo ends inside the picture, whichever font the device has', () => {
  for (const title of ['Dunmerrow', 'Harrowind', 'Marvolt Cosmetics']) {
    const picture = reader.parseFromString(drawPicture('logo/any.svg', { title }) ?? '', 'image/svg+xml');
    const ends = [...picture.querySelectorAll('text')].map(line => Number(line.getAttribute('x')) + Number(line.getAttribute('textLength') ?? Infinity));
    assert.ok(ends.length && Math.max(...ends) < 240, title);
  }
});
