import { emailPattern } from '../../core/typing/email-pattern';

export type IdentifierKind = 'email' | 'mobile';

/** What an account is known by. It is used exactly as typed. */
export type Identifier = { readonly email: string } | { readonly mobile: string };

export const namePattern = /^[a-zA-Z\s.]*$/;

export function kindOf(text: string): IdentifierKind | undefined {
  if (emailPattern.test(text)) return 'email';
  return /^[0-9]{10}$/.test(text) ? 'mobile' : undefined;
}
