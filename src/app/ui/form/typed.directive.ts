import { Directive, ElementRef, inject, input } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TypedKind, meantBy } from '../../core/typing/meant-by';

type Entry = string | number | null;

/**
 * A text field whose control holds what was meant by what stands in it. The field itself keeps what was typed: a text that
 * changes under the cursor takes the next keystroke amiss.
 */
@Directive({ host: { '(input)': 'typed()', '(blur)': 'leave()' } })
export abstract class TypedField implements ControlValueAccessor {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private changed: (value: Entry) => void = () => undefined;
  private touched = (): void => undefined;
  private written: { readonly value: Entry; readonly text: string } = { value: null, text: '' };

  protected abstract meaningOf(typed: string): Entry;

  writeValue(value: Entry): void {
    const text = String(value ?? '');
    const isBeingTyped = document.activeElement === this.field && this.meaningOf(this.field.value) === value;
    if (!isBeingTyped || !text) this.field.value = text;
    this.written = { value, text };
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

  protected leave(): void {
    this.touched();
  }

  protected typed(): void {
    const { value } = this.field;
    // whoever takes a change back has the stored entry again, in whatever form it was accepted once
    this.changed(value === this.written.text ? this.written.value : this.meaningOf(value));
  }
}

/** For every field whose entry is judged or sent, such as `<input appTyped="mobile" formControlName="mobile" />`. */
@Directive({
  selector: 'input[appTyped]',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: TypedDirective, multi: true }],
})
export class TypedDirective extends TypedField {
  readonly appTyped = input.required<TypedKind>();

  protected override meaningOf(typed: string): string {
    return meantBy[this.appTyped()](typed);
  }
}
