import { CustomerProfile } from '../../core/requests/records';
import { CustomerType } from './registration-fields';

/**
 * What a place offers to those who register. It provides one beside `provideSignIn`, if it has any, and puts the
 * offer's block inside `app-sign-in-panels`, which shows it above SIGN UP.
 */
export abstract class SignUpOffer {
  /** A number without an account has been met. Nothing waits for this. */
  abstract read(): void;
  /** The customer type was changed, or the guest started over. */
  abstract drop(): void;
  /** The account has been made. The sign-in follows when this has ended; it never rejects. */
  abstract take(customer: CustomerProfile, type: CustomerType): Promise<void>;
}
