import { Directive, computed, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TypedKind, meantBy } from '../../core/typing/meant-by';
import { TypedField } from '../form/typed.directive';

interface Part {
  /** What its text means; without this it is words. */
  kind?: TypedKind;
  type?: 'tel' | 'email';
  inputmode?: 'numeric';
  autocomplete: string;
  placeholder: string;
}

const parts = {
  flat: { autocomplete: 'address-line1', placeholder: 'Flat No/Building Name/Street Name' },
  landmark: { autocomplete: 'address-line2', placeholder: 'Landmark' },
  city: { autocomplete: 'address-level2', placeholder: 'City' },
  state: { autocomplete: 'address-level1', placeholder: 'State' },
  zipcode: { kind: 'postcode', inputmode: 'numeric', autocomplete: 'postal-code', placeholder: 'Zipcode' },
  mobile: {
    kind: 'mobile',
    type: 'tel',
    inputmode: 'numeric',
    autocomplete: 'tel-national',
    placeholder: 'Mobile Number',
  },
  email: { kind: 'email', type: 'email', autocomplete: 'email', placeholder: 'Email' },
  name: { autocomplete: 'name', placeholder: 'Full Name' },
} satisfies Record<string, Part>;

/**
 * The input for one part of an address: a phone offers the right keys for it and fills in what it knows, and the form gets
 * what was meant. Label, messages and checks stay each form's own.
 */
@Directive({
  selector: 'input[appAddressPart]',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: AddressPartDirective, multi: true }],
  host: {
    class: 'form-control',
    '[attr.type]': 'part().type ?? "text"',
    '[attr.inputmode]': 'part().inputmode',
    '[attr.autocomplete]': 'autocomplete() ?? part().autocomplete',
    '[attr.placeholder]': 'placeholder() ?? part().placeholder',
  },
})
export class AddressPartDirective extends TypedField {
  readonly appAddressPart = input.required<keyof typeof parts>();
  readonly autocomplete = input<'off'>();
  readonly placeholder = input<string>();

  protected readonly part = computed<Part>(() => parts[this.appAddressPart()]);

  protected override meaningOf(typed: string): string {
    return meantBy[this.part().kind ?? 'text'](typed);
  }
}
