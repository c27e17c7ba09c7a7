import { CustomerProfile } from '../../core/records/records';
import { CustomerType, RegistrationField } from './registration-fields';

/** What differs between the places where a guest signs in. */
export interface SignInRules {
  /** On the other of these two panels the first password may be left out. */
  readonly firstPasswordRequiredOn: 'otploginwithoutpswd' | 'updateEmailForm1';
  /** A business that gives its mobile number gets a code, password or not. */
  readonly businessByCode: boolean;
  /** Every new account is a business, and no choice is offered. */
  readonly businessOnly: boolean;
  /** A new business finds its company address in its address book. */
  readonly savesCompanyAddress: boolean;
  readonly fields: Readonly<Record<CustomerType, readonly RegistrationField[]>>;
  /** The checkout differs a little in "Resend?", the forgotten password, the approval and a business's SIGN UP. */
  readonly inCheckout?: true;
}

/** A sign-in that is complete and stored. */
export interface CompletedSignIn {
  readonly customer: CustomerProfile;
  readonly outlet_id?: CustomerProfile['outlet_id'];
  /** Signed in by one-time code, to an account that existed before. */
  readonly byCode: boolean;
}

/** The page or step that shows the sign-in panels. */
export abstract class SignInPlace {
  abstract readonly rules: SignInRules;
  abstract signedIn(signIn: CompletedSignIn): void;
}
