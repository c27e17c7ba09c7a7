import { Directive, input } from '@angular/core';
import { NG_VALIDATORS, NG_VALUE_ACCESSOR, ValidationErrors, Validator } from '@angular/forms';
import { meantBy } from '../../core/typing/meant-by';
import { TypedField } from './typed.directive';

/**
 * A text field for a number. Unlike `type="number"` it keeps what was typed when the page is scrolled or an arrow key is
 * pressed, and no browser drops what it can't read.
 * The control holds a number, and null while the field is empty. Other text has the error "number".
 */
@Directive({
  selector: 'input[appNumber]',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: NumberDirective, multi: true },
    { provide: NG_VALIDATORS, useExisting: NumberDirective, multi: true },
  ],
  host: { type: 'text' },
})
export class NumberDirective extends TypedField implements Validator {
  /** For a mobile number or a PIN code that is sent as a number. */
  readonly appNumber = input<'' | 'mobile' | 'postcode'>('');

  /** What a form has filled in may be text too. */
  validate({ value }: { value: string | number | null }): ValidationErrors | null {
    const text = String(value ?? '');
    return !text || isNumber(text) ? null : { number: true };
  }

  protected override meaningOf(typed: string): string | number | null {
    const text = meantBy[this.appNumber() || 'number'](typed);
    // a landline or a foreign number would be somebody's mobile number without its 0
    const needsZero = /^0\d{10}$/.test(text);
    return isNumber(text) && !needsZero ? Number(text) : text || null;
  }
}

function isNumber(text: string): boolean {
  return /^(\d+\.?\d*|\.\d+)$/.test(text);
}
