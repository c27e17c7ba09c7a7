/*
 * Answers the requests that send and check a one-time code, and lets other code spend a passed
 * check. Sending notes the time under the tidied identifier, a correct code moves that identifier
 * from the sent map to the verified map with a new time, and useVerified takes it out again. Both
 * maps are kept through the shop of the call.
 */
import { flat, refused, type Answers, type Call } from './answer.ts';
import { textAt } from './records.ts';
import type { Shop } from './shops.ts';

/** Nobody gets a message from the stand-in, so every code is this one. */
const code = '123456';
const lifetime = 10 * 60 * 1000;

const sentIn = (shop: Shop) => shop.keep('codes sent', () => new Map<string, number>());
const verifiedIn = (shop: Shop) => shop.keep('codes verified', () => new Map<string, number>());

const tidy = (identifier: string) => identifier.trim().toLowerCase();
/**
 * The age must stay below the limit: 599,999 ms still counts, 600,000 ms does not. An identifier
 * without an entry is not fresh.
 */
const fresh = (time: number | undefined) => time !== undefined && Date.now() - time < lifetime;

function identifierOf(call: Call): string {
  return tidy(textAt(call.body, 'data.otp.email') || textAt(call.body, 'data.otp.mobile'));
}

function send(call: Call) {
  const identifier = identifierOf(call);
  if (!/^\d{10}$/.test(identifier) && !/^\S+@\S+\.\S+$/.test(identifier)) {
    return refused('Please enter a valid mobile number or e-mail address.');
  }
  sentIn(call.shop).set(identifier, Date.now());
  return flat({ message: 'The code has been sent.' });
}

function verify(call: Call) {
  const identifier = identifierOf(call);
  if (!fresh(sentIn(call.shop).get(identifier))) return refused('Please request a new OTP.');
  if (textAt(call.body, 'data.otp.userotp').trim() !== code) return refused('Invalid OTP. Please try again.');
  // A wrong code returns before this line, so another try needs no new message. A correct one is
  // used up here.
  sentIn(call.shop).delete(identifier);
  verifiedIn(call.shop).set(identifier, Date.now());
  return flat({ message: 'OTP verified.' });
}

/** A checked code opens one thing. Whatever asks for the check later has to bring a code of its own. */
export function useVerified(shop: Shop, ...identifiers: string[]): boolean {
  const verified = verifiedIn(shop);
  // One fresh identifier is enough, and the others keep their checks.
  const used = identifiers.map(tidy).find(identifier => fresh(verified.get(identifier)));
  return used !== undefined && verified.delete(used);
}

export const codeAnswers = {
  SEND_OTP: send,
  SEND_OTP_EMAIL: send,
  VERIFY_OTP: verify,
} satisfies Answers;
