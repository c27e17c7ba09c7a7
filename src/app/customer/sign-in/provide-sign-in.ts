/*
 * Lists the providers of one sign-in, so that its steps share a single set of forms, codes and
 * state. The caller passes the class that describes where the sign-in is shown.
 */
import { Provider, Type } from '@angular/core';
import { OneTimeCodes } from '../codes/one-time-codes';
import { CodeSignIn } from './code-sign-in';
import { CompanyAddress } from './company-address';
import { Identification } from './identification';
import { PasswordSignIn } from './password-sign-in';
import { Registration } from './registration';
import { SignInCodes } from './sign-in-codes';
import { SignInCompletion } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';

/** One sign-in, for the component that shows its panels. Nothing of it outlives that component. */
export function provideSignIn(place: Type<SignInPlace>): Provider[] {
  // `useExisting` makes `SignInPlace` and the concrete class the same instance; `useClass` would
  // create a second one with its own state.
  return [
    place,
    { provide: SignInPlace, useExisting: place },
    OneTimeCodes,
    SignInState,
    SignInForms,
    SignInRequests,
    SignInCodes,
    SignInCompletion,
    Identification,
    PasswordSignIn,
    CodeSignIn,
    CompanyAddress,
    Registration,
  ];
}
