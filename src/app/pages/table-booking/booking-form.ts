/*
 * Builds the reactive form for a table booking and holds the texts for its errors, keyed by error
 * name. The rules for outlet and day come in as functions, so the form needs no service of its
 * own.
 */
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { emailPattern } from '../../core/typing/email-pattern';

const { email, required, maxLength, pattern, min, max } = Validators;

/**
 * Such a control can hold null, for instance after a reset without a value, so readers fall back
 * to an empty string.
 */
const field = (...rules: ValidatorFn[]) => new FormControl('', rules);

/** A value that fails the test counts as missing. */
function counts(test: (value: string) => boolean): ValidatorFn {
  // Borrowing the required key lets the text for an empty field serve for an unusable value as
  // well.
  return ({ value }) => (test(String(value ?? '')) ? null : { required: true });
}

/**
 * Validators run only when their control is validated, so whoever changes what these functions
 * answer must call updateValueAndValidity on add_outlet or date.
 */
export function bookingForm(outletTakesBookings: () => boolean, isBookable: (day: string) => boolean) {
  // For no_of_persons, "12 people" passes because text may follow the number, while "3-4" fails
  // because a digit comes after it.
  return new FormGroup({
    add_outlet: field(required, () => (outletTakesBookings() ? null : { notAllowed: true })),
    date: field(required, counts(isBookable)),
    time: field(required),
    no_of_persons: field(
      required,
      counts((persons) => /^\d+(\.\d+)?\D*$/.test(persons)),
      min(1),
      max(99),
    ),
    name: field(required, maxLength(80), pattern(/^[a-z][a-z ]*$/i)),
    email_address: field(required, maxLength(50), email, pattern(emailPattern)),
    mobile_number: field(required, pattern(/^\d{10}$/)),
    otp: field(required),
    optional_message: field(maxLength(1000)),
    is_active: new FormControl(true, { nonNullable: true }),
  });
}

export const bookingMessages = {
  outlet: {
    required: 'Please select the outlet.',
    notAllowed: 'Table Booking Is Not Allowed In This Outlet.Please Select Some Other Outlet',
  },
  date: { required: 'Date is required.' },
  // A function, because the text names the seats that are left.
  persons: (seats = 0) => ({
    required: 'Please Add Person.',
    incorrect: `only for ${seats} number's reservation is left`,
  }),
  name: {
    required: 'Name is required.',
    maxlength: "Name can't be more than 80 characters long.",
    pattern: 'Name is invalid.',
  },
  email: {
    required: 'Email is required.',
    maxlength: "Seneder Email can't be more than 50 characters long.",
    email: 'Email must be a valid email address',
    pattern: 'Email must be a valid email address',
  },
  mobile: { required: 'Mobile Number is required.', pattern: 'Mobile Number is invalid.' },
  otp: { required: 'Please enter OTP.' },
  note: { maxlength: "Optional Message can't be more than 1000 characters long." },
};
