import { createDecipheriv } from 'node:crypto';
import type { CipherPair } from '../../src/app/core/shop/shop-settings.ts';
import { Refusal } from '../answer.ts';
import type { Data } from '../records.ts';
import { readShops } from '../shops.ts';

/** The shop's name is enciphered too, so the pairs of all shops are tried. */
const pairs = new Map(
  readShops().map(({ settings }) => [
    JSON.stringify(settings.environment.orderCipher),
    settings.environment.orderCipher,
  ]),
);

const isEnvelope = (body: Data) => Object.keys(body).length === 1 && typeof body['payload'] === 'string';

/** Counts up in the last four bytes of the counter block only, which Node.js's own CTR mode does not. */
export function decipher(hex: string, { key, iv }: CipherPair): string {
  const bytes = Buffer.from(hex, 'hex');
  const counter = Buffer.from(iv, 'hex');
  const plain: Buffer[] = [];
  for (let at = 0; at < bytes.length; at += 16) {
    plain.push(createDecipheriv('aes-256-ctr', key, counter).update(bytes.subarray(at, at + 16)));
    counter.writeUInt32BE((counter.readUInt32BE(12) + 1) >>> 0, 12);
  }
  return Buffer.concat(plain).toString('utf8');
}

/** Orders and some payment requests arrive as `{ payload: hex }`; any other body is returned as it is. */
export function opened(body: Data): Data {
  if (!isEnvelope(body)) return body;
  for (const pair of pairs.values()) {
    try {
      return JSON.parse(decipher(String(body['payload']), pair)) as Data;
    } catch {
      // it may be another shop's
    }
  }
  throw new Refusal(400, "The enciphered request cannot be read with any shop's orderCipher.");
}
