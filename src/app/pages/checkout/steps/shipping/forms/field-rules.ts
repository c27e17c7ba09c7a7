/*
 * Gives the forms of the shipping step their common validators, error texts and marking of fields.
 * Validators run whenever a value changes, whereas a Check is evaluated by the form at submission
 * and marked through passes. Error names link both to the texts in messages. Call clearMarks
 * before a new round of checks, or marks of the previous one remain.
 */
import { AbstractControl, FormGroup, Validators } from '@angular/forms';
import { emailPattern } from '../../../../../core/typing/email-pattern';
import { namePattern } from '../../../../../customer/sign-in/identifier';
import { wrongZipcode } from '../../../../../ui/address-entry/address-entry';

/** None of them rejects an empty field. */
export const rules = {
  mobile: [Validators.pattern(/^\d{10}$/)],
  email: [Validators.pattern(emailPattern), Validators.maxLength(50)],
  full_name: [Validators.pattern(namePattern), Validators.maxLength(50)],
  gst_number: [Validators.minLength(15), Validators.maxLength(15)],
};

/**
 * Without the g flag, test keeps no position between calls, so sharing the expression is harmless.
 * "Flat 4 #2" matches, "Flat 4/2" does not.
 */
export const refusedCharacters = /[&%#;\\]/;
const removeThem = 'Please Remove &, \\, %, #, ; Character';

/**
 * The outer keys are control names and the inner ones error names. Names such as pattern and
 * maxlength come from Angular's validators, others such as city1 from the checks, so a key has to
 * change together with its source.
 */
export const messages = {
  location: { required: 'Please select your location from Maps.', incorrect1: 'Please enter a valid Address.' },
  flat_no: { required: 'Please enter the Flat No/Building Name/Street Name.', flatnosplchar: removeThem },
  landmark: { landmarksplchar: removeThem },
  city: { city1: 'Please enter the city.' },
  state: { state1: 'Please enter the state.' },
  zipcode: {
    zipcode1: 'Please enter the zipcode.',
    zipcode2: wrongZipcode,
    incorrect: 'We do not deliver to this zipcode.',
  },
  mobile: {
    required: 'Please enter Mobile Number.',
    pattern: 'Enter a valid Mobile Number',
    incorrect: 'Enter a valid Mobile Number',
  },
  email: {
    required: 'Please enter Email.',
    pattern: 'Enter a valid Email',
    maxlength: 'Email should not be more than 50 Charchters',
  },
  full_name: {
    required: 'Please enter Name.',
    pattern: 'Enter a valid Name',
    incorrect: 'Enter a valid Name',
    maxlength: 'Name should not be more than 50 Charchters',
  },
  gst_number: { minlength: 'Enter a valid GST Number.', maxlength: 'Enter a valid GST Number.' },
};

/**
 * A test that runs when the form is submitted. If it fails, the control gets an error of this name until its value
 * changes.
 */
export type Check = readonly [fails: boolean, control: AbstractControl, error: string];

/** Sets the error of the first check that fails. True if all pass. */
export function passes(...checks: Check[]): boolean {
  // If no check fails, the empty array leaves control undefined, and the next line does nothing.
  // If city and state both fail in one call, only the earlier one is marked; separate calls can
  // mark several fields.
  const [, control, error = ''] = checks.find(([fails]) => fails) ?? [];
  // setErrors replaces the control's whole error object, so a validator's error gives way to this
  // one.
  control?.setErrors({ [error]: true });
  return !control;
}

/**
 * Running the validators again overwrites errors that were set by hand. Each control also emits
 * valueChanges, although its value is the same.
 */
export function clearMarks(form: FormGroup): void {
  for (const control of Object.values(form.controls)) control.updateValueAndValidity();
}
