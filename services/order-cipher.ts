import { createDecipheriv } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { Refusal } from './answer.ts';
import type { Data } from './records.ts';

/** The pair that the app's order cipher must hold too: a key of 32 characters and a counter block in hex. */
const { key, iv } = JSON.parse(readFileSync(new URL('./order-cipher.json', import.meta.url), 'utf8')) as {
  key: string;
  iv: string;
};

const isEnvelope = (body: Data) => Object.keys(body).length === 1 && typeof body['payload'] === 'string';

/** Orders and some payment requests travel as `{ payload: hex }`; anything else is open already. */
export function opened(body: Data): Data {
  if (!isEnvelope(body)) return body;
  const decipher = createDecipheriv('aes-256-ctr', Buffer.from(key), Buffer.from(iv, 'hex'));
  const text = Buffer.concat([decipher.update(String(body['payload']), 'hex'), decipher.final()]).toString('utf8');
  try {
    return JSON.parse(text) as Data;
  } catch {
    throw new Refusal(
      400,
      'The enciphered request cannot be read: its key or counter block differs from order-cipher.json.',
    );
  }
}
