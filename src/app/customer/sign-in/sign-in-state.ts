import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { nameOf } from '../codes/one-time-codes';
import { Identifier, IdentifierKind } from './identifier';
import { CustomerType } from './registration-fields';

export type ScreenType =
  | 'initial'
  | 'login'
  | 'otploginwithoutpswd'
  | 'requestOTPLoginForm'
  | 'forgotPassword'
  | 'initialRegistration'
  | 'updateEmailForm1'
  | 'updateEmailForm2'
  | 'updateEmailForm3'
  | 'loggedIn';

/** Ends an action whose answer came after the guest had started over or left. */
class Abandoned extends Error {}

/** Where a sign-in stands, and for whom. */
@Injectable()
export class SignInState {
  readonly screenType = signal<ScreenType>('initial');
  /** False while "initial" asks for the number that goes with a new e-mail address. */
  readonly hideMobile = signal(true);
  readonly customerType = signal<CustomerType>('individual');

  readonly email = signal('');
  readonly mobile = signal('');
  readonly userIdType = signal<IdentifierKind>('mobile');
  /** "email" when the account was found by its address. */
  readonly loggedinAs = signal<'email' | ''>('');
  readonly identifier = computed((): Identifier =>
    this.userIdType() === 'email' ? { email: this.email() } : { mobile: this.mobile() },
  );
  readonly mobileoremail = computed(() => nameOf(this.identifier()));

  private readonly working = signal(false);
  readonly busy = this.working.asReadonly();
  private round = 0;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.abandon());
  }

  /** Runs a button's action. Until it ends, a press on any panel's button does nothing. */
  async press(action: () => Promise<unknown>): Promise<void> {
    if (this.working()) return;
    const round = this.round;
    this.working.set(true);
    try {
      await action();
    } catch (error) {
      if (!(error instanceof Abandoned)) throw error;
    } finally {
      if (round === this.round) this.working.set(false);
    }
  }

  /** Await every request of an action through this, so that a late answer opens no panel and signs nobody in. */
  async inTime<T>(request: Promise<T>): Promise<T> {
    const round = this.round;
    const answer = await request;
    if (round !== this.round) throw new Abandoned();
    return answer;
  }

  /** Frees the buttons, and ends the action that runs as soon as its request is answered. */
  abandon(): void {
    this.round++;
    this.working.set(false);
  }
}
