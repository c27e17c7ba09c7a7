/*
 * Pins the exact digits for one text, so a change of encoding, padding or counter shows up.
 */
import { encipher } from './order-cipher';

// services/order/order-cipher.test.ts reads the same digits back
it('enciphers UTF-8 without padding, with a counter that wraps within its last four bytes', () => {
  // Counting from fffffffe leaves two blocks, 32 bytes, before the wrap; the text has 42 bytes in
  // UTF-8, so ten of them fall behind it.
  const pair = { key: 'k'.repeat(32), iv: '010101010101010101010101fffffffe' };
  expect(encipher('{"name":"Zoë Müller","total":"₹1,234"}', pair)).toBe(
    '0e4c62d4b63026f3368a0e4095010fa5eb1bc3ee75b8c3b24a81f1e2f7079c5727a32a26ad2a6c4798be',
  );
});
