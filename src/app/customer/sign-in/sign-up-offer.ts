import { CustomerProfile } from '../../core/records/records';
import { CustomerType } from './registration-fields';

/**
 * What a place offers to those who register. It provides one beside `provideSignIn`, if it has any, and puts the
 * offer's block inside `app-sign-in-panels`, which shows it above SIGN UP.
 */
export abstract class SignUpOffer {
  /** Called when the guest has given a number without an account. Not awaited. */
  abstract read(): void;
  /** Called when the customer type was changed, or the guest started over. */
  abstract drop(): void;
  /** Called when the account has been made. The sign-in waits for it, so it must not reject. */
  abstract take(customer: CustomerProfile, type: CustomerType): Promise<void>;
}
