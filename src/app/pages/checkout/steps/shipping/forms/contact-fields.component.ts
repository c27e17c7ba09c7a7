/*
 * Lets a parent form show its mobile, email, name and GST number controls without repeating their
 * markup. It keeps no values and runs no checks: typing goes into the parent's controls, and the
 * errors found there choose among the shared messages.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AddressPartDirective } from '../../../../../ui/address-entry/address-part.directive';
import { FieldComponent } from '../../../../../ui/form/field.component';
import { TypedDirective } from '../../../../../ui/form/typed.directive';
import { messages } from './field-rules';

/** The fields with which every form of the shipping step ends. */
@Component({
  selector: 'app-contact-fields',
  imports: [AddressPartDirective, FieldComponent, ReactiveFormsModule, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-field label="Mobile Number" [required]="true" [messages]="messages.mobile">
      <input appAddressPart="mobile" [formControl]="f().mobile" />
    </app-field>
    <app-field label="Email" [messages]="messages.email">
      <input appAddressPart="email" [formControl]="f().email" />
    </app-field>
    <app-field label="Full Name" [required]="true" [messages]="messages.full_name">
      <input appAddressPart="name" [formControl]="f().full_name" />
    </app-field>
    <app-field label="GST Number" [required]="gstNumber() === 'starred'" [messages]="messages.gst_number">
      <input
        class="form-control"
        appTyped="code"
        type="text"
        autocomplete="off"
        autocapitalize="characters"
        spellcheck="false"
        placeholder="GST Number"
        [readOnly]="gstNumber() === 'fixed'"
        [formControl]="f().gst_number"
      />
    </app-field>
  `,
  styles: ':host { display: contents; }',
})
export class ContactFieldsComponent {
  /**
   * These are the parent's own control objects, so the validators and marks of its group act on
   * what is typed here. A record with further controls is accepted too, which lets
   * CopyFormComponent pass its whole group.
   */
  readonly f = input.required<Record<'mobile' | 'email' | 'full_name' | 'gst_number', FormControl<string>>>();
  /**
   * This changes only the display: 'starred' marks the field as required and 'fixed' makes the
   * input read-only. No validator is added, so the form that owns the control must test for an
   * empty number itself.
   */
  readonly gstNumber = input.required<'optional' | 'starred' | 'fixed'>();

  protected readonly messages = messages;
}
