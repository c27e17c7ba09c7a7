/*
 * Checks the finished SVG strings from the outside. `read` draws a path, parses the result as XML
 * and hands back the document, so the tests on kinds, scenes and lettering share its checks. The
 * last test measures instead: `edgesOf` turns lettering into pixels and reports where the ink
 * stops, which depends on the fonts installed on the machine.
 */
import assert from 'node:assert/strict';
import { createRequire } from 'node:module';
import { test } from 'node:test';
import sharp from 'sharp';
import { pictureKinds } from '../catalogue/picture-kinds.ts';
import { drawPicture } from './draw.ts';
import { faces, headline, type } from './lettering.ts';

const { JSDOM } = createRequire(import.meta.url)('jsdom') as { JSDOM: new () => { window: { DOMParser: typeof DOMParser } } };
const reader = new (new JSDOM().window.DOMParser)();

/** The picture as a browser reads it: every tag closed, every reference to a colour or pattern answered, no stray number. */
function read(path: string): Document {
  const svg = drawPicture(path, { title: 'Tea & <Sons>', accent: '#1f7340' });
  assert.ok(svg, path);
  const picture = reader.parseFromString(svg, 'image/svg+xml');
  // A malformed document does not make the parser throw; it comes back holding a parsererror
  // element, and comparing its text with undefined puts the parser's message into the failure.
  assert.equal(picture.querySelector('parsererror')?.textContent, undefined, path);
  // The search covers the whole markup, lettering included, so a test path whose own words contain
  // "null" would fail here as well.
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
      // The length counts UTF-16 units of uncompressed markup, not bytes sent.
      assert.ok(drawPicture(`${kind}/${seed}.svg`)!.length < 7000, `${kind}/${seed} is heavy`);
    }
    const picture = drawPicture(`${kind}/1.svg`)!;
    // Drawings are compared as whole strings and for seed 1 alone, so two kinds clash when their
    // markup is identical, not when they merely look alike.
    assert.equal(drawn.get(picture), undefined, `${kind} looks like another kind`);
    drawn.set(picture, kind);
  }
});

test('signs, scenes and icons are well-formed, and what they say stays text', () => {
  for (const path of ['favicon/x.svg', 'works/shop-floor.svg', 'works/laboratory.svg', 'works/moulding.svg', 'logo-reverse/x.svg', 'maker/x.svg', 'payments/x.svg', 'arrow/next.svg', 'no-result/x.svg', 'banner/mug-3.svg', 'banner-small/t-shirt-12.svg', 'banner-large/shirt-1.svg', 'banner-tall/dress-2 Unverwechselbarkeitsversprechen.svg', 'person/7.svg', 'model/7.svg', 'model-wide/7.svg', 'signature/a-name.svg', 'backdrop/sparks.svg', 'flourish/x.svg', 'bunting/x.svg', 'icon/delivery.svg', 'icon/unheard.svg', 'video/2.svg', 'no-image/any.svg', 'opinions/any.svg']) read(path);
  // The escapes are decoded before drawing and the parser undoes the XML escaping, so the text
  // must come back exactly. "100%" is a malformed escape and stays as it is; in the last row NUL
  // and U+FFFE, which XML forbids, have to vanish and leave the lemon.
  for (const [path, text] of [
    ['logo/any.svg', 'Tea & <Sons>'],
    ['brand/%3Cb%20onload%3D%22x%22%3E%20%26.svg', '<b onload="x"> &'],
    ['banner/mug-3%20Tea%20%26%20%3Ci%3E.svg', 'Tea & <i>'],
    ['brand/100%.svg', '100%'],
    ['brand/green-field.svg', 'Green Field'],
    ['brand/%00%EF%BF%BE%F0%9F%8D%8B.svg', '🍋'],
  ]) assert.equal(read(path).querySelector('text')?.textContent, text);
  for (const path of ['', 'mug', 'mug/1.png', 'a/b/c.svg']) assert.equal(drawPicture(path), undefined, path);
});

/** What this machine's fonts make of some type: the distance of its right and upper edge from the corner. */
async function edgesOf(type: string): Promise<{ right: number; top: number }> {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="300">${type}</svg>`;
  const { info } = await sharp(Buffer.from(svg)).trim().toBuffer({ resolveWithObject: true });
  // Trim reports its offsets as negative numbers: a width of 180 with a left offset of -12 puts
  // the right edge at 192.
  return { right: info.width - (info.trimOffsetLeft ?? 0), top: -(info.trimOffsetTop ?? 0) };
}

test('type ends inside its room, whichever letters it has', async () => {
  const leaning = 4;
  for (const face of faces)
    for (const text of ['Harrowind', 'SorrelbyStore', 'Illicit jilt', 'MUMMY WOW']) {
      const { right } = await edgesOf(type(text, 0, 60, 200, 60, face, '#000'));
      // The lower limit catches type squeezed far too small; the upper one lets a slanted last
      // letter overhang the 200 by 4.
      assert.ok(right > 80 && right <= 200 + leaning, `${text} in ${face} ends at ${right}`);
    }
  const { right, top } = await edgesOf(headline('Anti Ageing Care', 0, 116, 512, 80, '#000'));
  assert.ok(right <= 512 && top > 0, `the headline reaches ${right}, ${top}`);
});
