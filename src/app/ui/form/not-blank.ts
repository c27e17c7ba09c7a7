import { ValidatorFn } from '@angular/forms';

/** A text of blanks counts as empty. It stands beside `Validators.required`, which gives the field its mark. */
export const notBlank: ValidatorFn = ({ value }) => (String(value ?? '').trim() ? null : { required: true });
