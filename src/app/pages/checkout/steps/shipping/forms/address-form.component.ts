/*
 * Prepares what the address form's template needs to know about the shop and the address, and
 * leaves the values, checks and saving to the shared forms service. Most of it is settled when the
 * component is created; only the messages for the location follow a signal. The key handlers
 * restrict typing in the name and zipcode fields.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { isInIndia } from '../../../../../core/maps/postcode';
import { Store } from '../../../../../core/shop/store';
import { AddressEntryComponent } from '../../../../../ui/address-entry/address-entry.component';
import { AddressPartDirective } from '../../../../../ui/address-entry/address-part.directive';
import { namesPlace, takeOnly } from '../../../../../ui/form/take-only';
import { FieldComponent } from '../../../../../ui/form/field.component';
import { SubmitDirective } from '../../../../../ui/form/submit.directive';
import { IconComponent } from '../../../../../ui/icon.component';
import { AddressForms } from './address-forms';
import { ContactFieldsComponent } from './contact-fields.component';
import { messages } from './field-rules';

/** The form for a new address. For a saved one it replaces the address's card. */
@Component({
  selector: 'app-shipping-address-form',
  imports: [
    AddressEntryComponent,
    AddressPartDirective,
    ContactFieldsComponent,
    FieldComponent,
    IconComponent,
    ReactiveFormsModule,
    SubmitDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './address-form.component.html',
  styleUrl: './form.scss',
})
export class AddressFormComponent {
  private readonly store = inject(Store);

  protected readonly forms = inject(AddressForms);
  protected readonly messages = messages;
  /**
   * Read once, as are the three fields below, so `edited` must be set before this component is
   * created, and another address needs a new instance.
   */
  protected readonly editing = !!this.forms.address.edited();
  protected readonly plainCity = !this.editing && this.store.is('Yestrum');
  protected readonly gstNumber = this.forms.fixesGstNumber() ? 'fixed' : 'optional';
  protected readonly modes = this.store.is('Marvolt Cosmetics')
    ? [this.editing ? 'MANUALL ADDRESS' : 'MANUAL ADDRESS', 'position']
    : ['position', 'EDIT ADDRESS MANUALLY'];
  /**
   * For a `new` address, an empty location shows the text of `incorrect1` in place of the usual
   * `required` one.
   */
  protected readonly locationMessages = computed(() =>
    this.forms.open() === 'new' ? { ...messages.location, required: messages.location.incorrect1 } : messages.location,
  );

  protected readonly save = () => this.forms.saveAddress();

  protected takeName(event: KeyboardEvent): void {
    takeOnly(namesPlace, event);
  }

  /**
   * `\p{Nd}` takes the decimal digits of any script, not just 0 to 9. The country is read at each
   * key press, so the restriction follows a change of country.
   */
  protected takeZipcode(event: KeyboardEvent): void {
    // other countries have letters in their postcodes
    if (isInIndia(this.forms.address.shippingForm.controls.country.value)) takeOnly(/\p{Nd}/u, event);
  }
}
