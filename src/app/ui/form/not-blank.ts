import { ValidatorFn, Validators } from '@angular/forms';

/** A text of blanks counts as empty. */
export const notBlank: ValidatorFn = ({ value }) => (String(value ?? '').trim() ? null : { required: true });

/** At least so many characters. A short text of blanks is only called empty, not short as well. */
export function filledTo(length: number): ValidatorFn {
  return (control) => notBlank(control) ?? Validators.minLength(length)(control);
}
