/*
 * Shows the form for one copy of an address, GST or billing, as the prefix decides. The values
 * live in the CopyForm objects that AddressForms owns, and this component only binds to them.
 * Ticking the box refills the form through useSameAddress, while submitting goes through
 * AddressForms.saveCopy, which runs the form's checks before anything is sent.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CopyPrefix } from '../../../../../customer/addresses/address-copy';
import { AddressEntryComponent } from '../../../../../ui/address-entry/address-entry.component';
import { AddressPartDirective } from '../../../../../ui/address-entry/address-part.directive';
import { FieldComponent } from '../../../../../ui/form/field.component';
import { SubmitDirective } from '../../../../../ui/form/submit.directive';
import { TypedDirective } from '../../../../../ui/form/typed.directive';
import { AddressForms } from './address-forms';
import { ContactFieldsComponent } from './contact-fields.component';
import { messages } from './field-rules';

/**
 * The keys are the two copy prefixes, so a prefix serves as the index without a mapping. Each box
 * has its own id, which keeps the two variants apart in the document.
 */
const words = {
  gst_: { title: 'ADD OR EDIT GST DETAILS', box: 'Use this Shipping Address As GST Address', boxId: 'sameAddress1' },
  billing_: {
    title: 'ADD OR EDIT BILLING ADDRESS',
    box: 'Use this Shipping Address As Billing Address',
    boxId: 'sameAddress2',
  },
};

/** The form for the GST or billing copy of the selected address. */
@Component({
  selector: 'app-address-copy-form',
  imports: [
    AddressEntryComponent,
    AddressPartDirective,
    ContactFieldsComponent,
    FieldComponent,
    ReactiveFormsModule,
    SubmitDirective,
    TypedDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <form judgesItself aria-labelledby="copy-title" [formGroup]="form().group" [appSubmit]="save">
      <h3 id="copy-title">{{ words().title }}</h3>
      <app-field [label]="words().box">
        <input
          #box
          class="form-check-input"
          type="checkbox"
          formControlName="same_address"
          [id]="words().boxId"
          (change)="form().useSameAddress(box.checked)"
        />
      </app-field>
      <app-address-entry [entry]="form().entry" [messages]="messages.location" [outlet]="forms.outlet()">
        <div class="fields">
          @if (forms.manual()) {
            <app-field
              class="wide"
              label="Enter Full Address"
              [required]="true"
              [messages]="{ required: 'Please Enter Full Address.' }"
            >
              <input
                class="form-control"
                appTyped="text"
                type="text"
                autocomplete="street-address"
                placeholder="Enter Full Address"
                formControlName="location"
              />
            </app-field>
          }
          <app-field
            class="wide"
            label="Flat No/Building Name/Street Name"
            [required]="true"
            [messages]="messages.flat_no"
          >
            <input appAddressPart="flat" formControlName="flat_no" />
          </app-field>
          <app-field label="Landmark">
            <input appAddressPart="landmark" formControlName="landmark" />
          </app-field>
          <app-field label="City">
            <input class="form-control" type="text" readonly placeholder="City" formControlName="city" />
          </app-field>
          <app-contact-fields gstNumber="starred" [f]="form().group.controls" />
        </div>
      </app-address-entry>
      <div class="actions"><button type="submit" class="btn btn-primary">UPDATE</button></div>
    </form>
  `,
  styleUrl: './form.scss',
})
export class CopyFormComponent {
  readonly prefix = input.required<CopyPrefix>();

  /**
   * AddressForms has to be the instance whose openCopyForm filled the copy, since nothing here
   * calls start. The template also reads from it whether the address is typed and where the map is
   * centred.
   */
  protected readonly forms = inject(AddressForms);
  protected readonly messages = messages;
  /**
   * Both CopyForm objects exist as long as AddressForms does, so a new prefix swaps the bound
   * group and creates nothing. With 'billing_' the template binds copies.billing_, and what was
   * typed into copies.gst_ stays there until start fills it again.
   */
  protected readonly form = computed(() => this.forms.copies[this.prefix()]);
  protected readonly words = computed(() => words[this.prefix()]);

  /**
   * The template hands over this function without calling it, so it is an arrow function that
   * keeps its this. The form is looked up at the call, which means that the prefix current at
   * submission decides what is saved.
   */
  protected readonly save = () => this.forms.saveCopy(this.form());
}
