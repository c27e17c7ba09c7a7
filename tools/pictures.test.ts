/*
 * Makes the pictures that picturesOf lists for the shops and compares their first bytes with their
 * endings. A path that several shops share is made once, for the first of them.
 */
import assert from 'node:assert/strict';
import { extname } from 'node:path';
import { test } from 'node:test';
import { picturesOf, shopPicture } from './pictures.ts';
import { shopNames, shopSettings } from './shop-page.mjs';

/**
 * One character stands for one byte, which is why the picture is read as latin1 below.
 */
const firstBytes: Record<string, string> = {
  '.jpeg': '\xff\xd8\xff',
  '.jpg': '\xff\xd8\xff',
  '.png': '\x89PNG',
  '.svg': '<svg',
};

test('every picture that the app or a shop names can be made, in the format that its name ends in', async () => {
  const seen = new Set<string>();
  for (const shop of await shopNames()) {
    const settings = await shopSettings(shop);
    for (const path of (await picturesOf(settings)).filter((one) => !seen.has(one))) {
      seen.add(path);
      const expected = firstBytes[extname(path).toLowerCase()];
      const picture = await shopPicture(path, settings);
      assert.ok(picture, `${shop}: nobody draws ${path}`);
      assert.equal(picture.toString('latin1', 0, expected.length), expected, `${shop}: ${path}`);
    }
  }
});
