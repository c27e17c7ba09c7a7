import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

/** AES-256 in counter mode, in lower-case hex digits: the form that the order and payment services read. */
export function encipher(text: string, pair: { readonly key: string; readonly iv: string }): string {
  const key = utf8ToBytes(pair.key);
  const counter = hexToBytes(pair.iv);
  const plain = utf8ToBytes(text);
  // The services' counter is the last four bytes of the block, where the library would carry into the others.
  const wrapsAt = (2 ** 32 - parseInt(pair.iv.slice(24), 16)) * 16;
  const wrapped = counter.slice().fill(0, 12);
  return (
    bytesToHex(ctr(key, counter).encrypt(plain.slice(0, wrapsAt))) +
    bytesToHex(ctr(key, wrapped).encrypt(plain.slice(wrapsAt)))
  );
}
