/*
 * Pairs the checks of each address field with the words for their failure, so that the two cannot
 * drift apart. AddressForm takes the validators, and AddressFormComponent offers the same rules to
 * its template.
 */
import { ValidatorFn, Validators } from '@angular/forms';
import { emailPattern } from '../../../core/typing/email-pattern';
import { FieldMessages } from '../../../ui/form/field.component';

type Check = readonly [passes: RegExp, message: string];

interface Rule {
  readonly validators: ValidatorFn[];
  readonly messages: FieldMessages;
}

/** A field tells the first check that fails, and only that. Without words for an empty field it may stay empty. */
function rule(required: string | undefined, ...checks: Check[]): Rule {
  const firstFault: ValidatorFn = ({ value }) => {
    // An empty value passes, which leaves it to `required`. The order of the checks counts: mobile
    // '12345' fails the length check and stops there, while '0123456789' passes it and fails the
    // second for its leading 0.
    const fault = checks.find(([passes]) => value && !passes.test(String(value)));
    return fault ? { [fault[1]]: true } : null;
  };
  // The message is also the error key, so each text is mapped to itself.
  const messages = Object.fromEntries(checks.map(([, message]) => [message, message]));
  return required
    ? { validators: [Validators.required, firstFault], messages: { required, ...messages } }
    : { validators: [firstFault], messages };
}

const plainCharacters: Check = [/^[^&%#;\\]*$/, 'Please Remove &, \\, %, #, ; Character'];

export const addressRules = {
  address: rule('Enter Location'),
  flat: rule('Enter Flat No/Building Name/Street Name', plainCharacters),
  landmark: rule(undefined, plainCharacters),
  mobile: rule(
    'Enter Mobile Number',
    [/^.{10}$/, 'Mobile number must be 10 characters long.'],
    [/^[1-9]\d{9}$/, 'Please enter a valid Mobile'],
  ),
  mail: rule(
    'Enter Mail',
    [/^.{0,50}$/, 'Length of Mail exceeds 50 characters'],
    [emailPattern, 'Please enter a valid Email'],
  ),
  name: rule(
    'Enter Full Name',
    [/^.{0,50}$/, 'Length of Name exceeds 50 characters'],
    [/^[a-zA-Z][a-z A-Z]*$/, 'Please enter a valid Name'],
  ),
};
