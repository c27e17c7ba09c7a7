/*
 * Checks that the app's `encipher` and the services' `decipher` and `opened` agree, for the
 * settings of the shops and at the point where the counter wraps.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { encipher } from '../src/app/order/cipher/order-cipher.ts';
import { decipher, opened } from './order-cipher.ts';
import { readShops } from './shops.ts';

const inner = { name: 'Zoë Müller, ₹1,234 🛒', more: 'than two blocks of sixteen bytes' };
const text = JSON.stringify(inner);

test('what a shop enciphers with the pair of its settings is what the services read', () => {
  for (const { settings } of readShops()) {
    const payload = encipher(text, settings.environment.orderCipher);
    // Counter mode adds no padding, so each byte of text gives exactly two hex digits.
    assert.match(payload, new RegExp(`^[0-9a-f]{${2 * Buffer.byteLength(text)}}$`));
    assert.deepEqual(opened({ payload }), inner);
  }
});

test('the counter wraps within its last four bytes, and a strange pair is refused', () => {
  // The counter starts two steps before its last four bytes overflow, so the third block of the
  // text is the first to use the wrapped value.
  const pair = { key: 'k'.repeat(32), iv: `${'01'.repeat(12)}fffffffe` };
  assert.equal(decipher(encipher(text, pair), pair), text);
  assert.throws(() => opened({ payload: encipher(text, pair) }), /cannot be read/);
});
