import { flat, refused, type Answers, type Call } from '../answer.ts';
import { textAt } from '../records.ts';
import type { Shop } from '../shops.ts';

/** The stand-in sends no messages, so every code is this one. */
const code = '123456';
const minute = 60 * 1000;

/** The times at which something was allowed to a number or address. Several tests may use the same one at once. */
class Allowances {
  private readonly times = new Map<string, number[]>();

  constructor(private readonly lifetime: number) {}

  add(identifier: string): void {
    this.times.set(tidy(identifier), [...this.fresh(identifier), Date.now()]);
  }

  has(identifier: string): boolean {
    return this.fresh(identifier).length > 0;
  }

  take(identifier: string): void {
    this.times.set(tidy(identifier), this.fresh(identifier).slice(1));
  }

  drop(identifier: string): void {
    this.times.delete(tidy(identifier));
  }

  private fresh(identifier: string): number[] {
    return (this.times.get(tidy(identifier)) ?? []).filter((time) => Date.now() - time < this.lifetime);
  }
}

const tidy = (identifier: string) => identifier.trim().toLowerCase();
const sentIn = (shop: Shop) => shop.keep('codes sent', () => new Allowances(10 * minute));
/** A shop verifies a code just before the request that needs it, so a verified code counts for a minute only. */
const verifiedIn = (shop: Shop) => shop.keep('codes verified', () => new Allowances(minute));

function identifierOf(call: Call): string {
  return (textAt(call.body, 'data.otp.email') || textAt(call.body, 'data.otp.mobile')).trim();
}

function send(call: Call) {
  const identifier = identifierOf(call);
  if (!/^\d{10}$/.test(identifier) && !/^\S+@\S+\.\S+$/.test(identifier)) {
    return refused('Please enter a valid mobile number or e-mail address.');
  }
  sentIn(call.shop).add(identifier);
  return flat({ message: 'The code has been sent.' });
}

function verify(call: Call) {
  const identifier = identifierOf(call);
  if (!sentIn(call.shop).has(identifier)) return refused('Please request a new OTP.');
  if (textAt(call.body, 'data.otp.userotp').trim() !== code) return refused('Invalid OTP. Please try again.');
  verifiedIn(call.shop).add(identifier);
  return flat({ message: 'OTP verified.' });
}

export const notVerified = 'Please verify the OTP first.';

/** Whether these were verified just now. Each verification allows one request, even if that is refused. */
export function useVerified(shop: Shop, ...identifiers: string[]): boolean {
  const verified = verifiedIn(shop);
  if (!identifiers.every((identifier) => verified.has(identifier))) return false;
  for (const identifier of identifiers) verified.take(identifier);
  return true;
}

/** Once an address belongs to an account, what was verified before must not sign anybody in to it. */
export function dropVerified(shop: Shop, email: string): void {
  verifiedIn(shop).drop(email);
}

export const codeAnswers = {
  SEND_OTP: send,
  SEND_OTP_EMAIL: send,
  VERIFY_OTP: verify,
} satisfies Answers;
