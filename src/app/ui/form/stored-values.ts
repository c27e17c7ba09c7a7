import { ValidatorFn, Validators } from '@angular/forms';

/**
 * Rules for a field that starts with a stored value. What the customer leaves alone is not judged again: it was accepted
 * once, maybe by another form with other rules. Set `stored` before the form is filled.
 */
export function forChanges(rules: readonly ValidatorFn[], stored: () => unknown): ValidatorFn[] {
  const unlessStored =
    (rule: ValidatorFn): ValidatorFn =>
    (control) =>
      control.value && control.value === stored() ? null : rule(control);
  // a stored value is there, and `app-field` looks for this very rule
  return rules.map((rule) => (rule === Validators.required ? rule : unlessStored(rule)));
}
