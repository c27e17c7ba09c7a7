/*
 * Draws a labelled input from the values its parent passes in, with any projected content below
 * it. The star is hidden from screen readers, which learn from `aria-required` that the field is
 * required.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A required field of a fixed layout: nothing reads or checks what is typed. */
@Component({
  selector: 'app-fixed-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <label class="d-block">
      <span class="form-label d-block">{{ label() }} <span class="text-danger" aria-hidden="true">*</span></span>
      <input
        class="form-control"
        aria-required="true"
        autocomplete="off"
        [type]="kind()"
        [attr.inputmode]="inputmode()"
        [placeholder]="hint()"
      />
    </label>
    <ng-content />
  `,
  host: { class: 'd-block mb-3' },
})
export class FixedFieldComponent {
  readonly label = input.required<string>();
  readonly hint = input.required<string>();
  readonly kind = input<'text' | 'password'>('text');
  /**
   * Left undefined, the attribute is not written at all.
   */
  readonly inputmode = input<'numeric'>();
}
