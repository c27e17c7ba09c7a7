import { ValidatorFn } from '@angular/forms';

/** A text of blanks counts as empty. */
export const notBlank: ValidatorFn = ({ value }) => (String(value ?? '').trim() ? null : { required: true });
