/*
 * Runs the handling of an owner's own pictures on real files in a temporary folder. `built` writes
 * the files that a test hands it, lays the test's texts and environment over the settings of one
 * shop, and passes these through `withOwnPictures` and then `writePictures`. The tests then
 * compare the written files, the changed settings and the remarks for the owner.
 */
import assert from 'node:assert/strict';
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { test, type TestContext } from 'node:test';
import sharp from 'sharp';
import { withOwnPictures, writePictures } from './own-pictures.ts';
import { root } from './run.mjs';
import { laidOver, shopSettings } from './shop-page.mjs';

/**
 * The keys of `files` are paths below the owner's folder, so a test decides both the name and the
 * real content of each picture.
 */
async function built(context: TestContext, texts: object, files: Record<string, Buffer | string>, environment = {}) {
  // `mkdtemp` makes only the last folder of its path, so `dist` has to be there first.
  await mkdir(join(root, 'dist'), { recursive: true });
  const folder = await mkdtemp(join(root, 'dist/own-'));
  // Registered before any file is written, so that the folder also goes when a later step or a
  // check fails.
  context.after(() => rm(folder, { recursive: true }));
  for (const [name, content] of Object.entries(files)) {
    const file = join(folder, 'own', name);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, content);
  }
  // The path from the project's root with forward slashes on every system, such as
  // `dist/own-Ab12Cd/own`. The 1 skips the separator after the root.
  const own = `${folder.slice(root.length + 1)}/own`.replaceAll('\\', '/');
  const settings = await withOwnPictures(laidOver(await shopSettings('wendalis'), { texts, environment }), own);
  const remarks = await writePictures(settings, own, join(folder, 'shop'));
  // Rejects when no such file was written, which a test can use to show that a picture is absent.
  const read = (path: string) => readFile(join(folder, 'shop', path));
  return { settings, own, remarks, read };
}

/**
 * A picture that is really encoded in the format, so a file's name can disagree with its content.
 * The 30 by 20 come back in the check of the SVGs below.
 */
const picture = (format: 'jpeg' | 'png' | 'tiff' | 'webp') =>
  sharp({ create: { width: 30, height: 20, channels: 3, background: '#a03030' } })
    .toFormat(format)
    .toBuffer();

test("an owner's pictures take the place of drawings, and are there under the names that the settings have", async (context) => {
  const [jpeg, png, webp] = await Promise.all([picture('jpeg'), picture('png'), picture('webp')]);
  const { read, remarks, settings, own } = await built(
    context,
    {
      home: {
        cards: ['images/My shop.jpg', '/Flowers/tulip%20red.jpg'],
        advertisement: 'https://pictures.test/a=w900',
      },
    },
    {
      'images/My Shop.JPG': jpeg,
      'Flowers/tulip red.jpg': jpeg,
      'assets/images/payments.png': webp,
      'assets/images/video-poster.jpg.png': png,
      'assets/images/cards/visa.png': png,
      'pictures/logo/shop.svg': '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>',
      'assets/images/orders.svg': jpeg,
      'texts of the services.png': png,
      'icon.png': png,
      'Thumbs.db': '',
    },
    { phoneApp: { icon: 'icon.png' } },
  );
  // Neither `Thumbs.db` nor a WebP picture that is named `.png` is worth a remark.
  assert.deepEqual(remarks, []);
  // The bytes arrive unchanged, under the name that is asked for: `My Shop.JPG` as `My shop.jpg`,
  // `tulip%20red.jpg` with a real space, and `video-poster.jpg.png` without its second ending.
  for (const [path, expected] of [
    ['images/My shop.jpg', jpeg],
    ['Flowers/tulip red.jpg', jpeg],
    ['assets/images/payments.png', webp],
    ['assets/images/video-poster.jpg', png],
    ['texts of the services.png', png],
  ] as const)
    assert.deepEqual(await read(path), expected, path);
  // browsers know an SVG by its ending, so a photograph needs one around it
  for (const path of ['assets/images/cards/visa.svg', 'assets/images/orders.svg'])
    assert.match(String(await read(path)), /^<svg [^>]*width="30" height="20"><image .*base64,/, path);
  assert.match(String(await read('pictures/logo/shop.svg')), /width="9"/);
  assert.match(String(await read('assets/images/sign-in.svg')), /^<svg/);
  // The app's icon is not written for the shop. The setting leads to the owner's file instead.
  await assert.rejects(read('icon.png'));
  assert.equal(settings.environment.phoneApp?.icon, `${own}/icon.png`);
  // Only the origin is kept: the path `/a=w900` is gone.
  assert.deepEqual(settings.environment.pictureHosts, ['https://pictures.test']);
});

test('an owner hears of pictures that are missing, cannot be shown, or are too large', async (context) => {
  // Zeros behind the end of a PNG leave the picture readable and bring the file above 300,000
  // bytes.
  const large = Buffer.concat([await picture('png'), Buffer.alloc(300_000)]);
  const { remarks, read } = await built(
    context,
    {
      home: {
        cards: [
          'images/none.png',
          'images/tulip',
          'images/50% off.png',
          'C:/shop/logo.png',
          'images/large.png',
          'images/from a scanner.jpg',
          'http://pictures.test/a.png',
        ],
      },
    },
    {
      'images/tulip.png': await picture('png'),
      'images/large.png': large,
      'images/50% off.png': await picture('png'),
      'assets/images/payments.png': await picture('tiff'),
      'images/from a scanner.jpg': await picture('tiff'),
      'assets/images/payment.png': await picture('png'),
      'assets/images/sign-in.heic': 'as phones take photographs',
      'payments.png': await picture('png'),
      'CommonAsset/visa.jpg': await picture('jpeg'),
    },
    { assetURL: 'https://shared.test' },
  );
  // The first line of each remark is dropped, so its wording is free, but the order of the remarks
  // and of their entries counts. `images/tulip` is listed although `tulip.png` exists, and so is
  // `50% off.png`, whose percent sign begins no valid escape.
  assert.deepEqual(
    remarks.map((remark) => remark.split('\n  ').slice(1)),
    [
      [
        'texts.home.cards.0: images/none.png',
        'texts.home.cards.1: images/tulip',
        'texts.home.cards.2: images/50% off.png',
        'texts.home.cards.3: C:/shop/logo.png',
      ],
      ['texts.home.cards.6: http://pictures.test/a.png'],
      ['assets/images/payment.png', 'payments.png'],
      ['assets/images/payments.png', 'images/from a scanner.jpg', 'assets/images/sign-in.heic'],
      [`images/large.png (${Math.round(large.length / 1000)} kB)`],
      ['CommonAsset/visa.jpg'],
    ],
  );
  // the drawing stays
  assert.equal((await sharp(await read('assets/images/payments.png')).metadata()).format, 'png');
});
