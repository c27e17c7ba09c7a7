import { Directive, ElementRef, inject } from '@angular/core';
import { ControlValueAccessor, NG_VALIDATORS, NG_VALUE_ACCESSOR, ValidationErrors, Validator } from '@angular/forms';

type Entry = string | number | null;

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
  host: { type: 'text', '(input)': 'typed()', '(blur)': 'leave()' },
})
export class NumberDirective implements ControlValueAccessor, Validator {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private changed: (value: Entry) => void = () => undefined;
  private touched = (): void => undefined;

  writeValue(value: Entry): void {
    this.field.value = String(value ?? '');
  }

  registerOnChange(changed: (value: Entry) => void): void {
    this.changed = changed;
  }

  registerOnTouched(touched: () => void): void {
    this.touched = touched;
  }

  setDisabledState(disabled: boolean): void {
    this.field.disabled = disabled;
  }

  /** What a form has filled in may be text too. */
  validate({ value }: { value: Entry }): ValidationErrors | null {
    const text = String(value ?? '');
    return !text || isNumber(text) ? null : { number: true };
  }

  protected leave(): void {
    this.touched();
  }

  protected typed(): void {
    // people write "98765 43210"
    const text = this.field.value.replace(/\s/g, '');
    this.changed(isNumber(text) ? Number(text) : text || null);
  }
}

function isNumber(text: string): boolean {
  return /^(\d+\.?\d*|\.\d+)$/.test(text);
}
