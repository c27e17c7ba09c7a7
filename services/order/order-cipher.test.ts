/*
 * Reads a fixed payload back, so that `decipher` is held to known digits and not just to its own
 * counterpart.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { decipher, opened } from './order-cipher.ts';

// the digits that the app writes in order-cipher.spec.ts
const payload = '0e4c62d4b63026f3368a0e4095010fa5eb1bc3ee75b8c3b24a81f1e2f7079c5727a32a26ad2a6c4798be';

test("what the app enciphers is read back, and a pair that is no shop's is refused", () => {
  // The payload has 42 bytes, so its third block needs the counter after it has wrapped to zero.
  const pair = { key: 'k'.repeat(32), iv: '010101010101010101010101fffffffe' };
  assert.equal(decipher(payload, pair), '{"name":"Zoë Müller","total":"₹1,234"}');
  assert.throws(() => opened({ payload }), /cannot be read/);
});
