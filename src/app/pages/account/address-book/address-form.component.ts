/*
 * Puts the fields of one address on the page and tells the parent when a save has succeeded. The
 * values are not kept here: AddressForm is provided by CustomerAddressComponent, so this component
 * works on the same instance that was opened there.
 */
import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { pointIn } from '../../../core/maps/point';
import { AddressEntryComponent } from '../../../ui/address-entry/address-entry.component';
import { AddressPartDirective } from '../../../ui/address-entry/address-part.directive';
import { namesPlace, takeOnly } from '../../../ui/form/take-only';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';
import { IconComponent } from '../../../ui/icon.component';
import { AddressForm } from './address-form';
import { addressRules } from './address-rules';
import { ShippingAddressService } from './shipping-address.service';

@Component({
  selector: 'app-address-form',
  imports: [
    AddressEntryComponent,
    AddressPartDirective,
    FieldComponent,
    IconComponent,
    ReactiveFormsModule,
    SubmitDirective,
    TypedDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './address-form.component.html',
  styles: `
    h2 {
      margin: 0;
      font-size: 1.375rem;
    }
    .actions .btn {
      flex: 0 1 9rem;
    }
  `,
})
export class AddressFormComponent {
  readonly saved = output();
  readonly cancelled = output();

  protected readonly form = inject(AddressForm);
  protected readonly rules = addressRules;
  /**
   * Read once, when the form is created; a later change in storage does not reach it.
   */
  protected readonly outlet = pointIn(inject(ShippingAddressService).getOutLetData());

  /**
   * An arrow property, so that it keeps its `this` when handed on as a plain function. After
   * invalid input, a failed save or typing during the save nothing is emitted.
   */
  protected readonly save = async () => {
    if (await this.form.saveAddress()) this.saved.emit();
  };

  protected takeName(event: KeyboardEvent): void {
    takeOnly(namesPlace, event);
  }
}
