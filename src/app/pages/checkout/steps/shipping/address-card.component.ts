/*
 * Draws one saved address as a radio card and passes every action on to services shared with the
 * other cards. Choosing the radio goes through the forms service, and the card then follows the
 * selection signal, which switches on the host class, the edit button and the lower part. There
 * the customer confirms the delivery and, if the step allows a billing address, can untick the box
 * to pick one of the other saved addresses. A single template draws the address lines in both
 * places.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { SavedAddress } from '../../../../customer/addresses/customer-address';
import { AddressChoice } from './address-choice';
import { AddressForms } from './forms/address-forms';
import { ShippingStep } from './shipping-step';

/** A saved address. When selected, it can be edited and confirmed, and offers the choice of a billing address. */
@Component({
  selector: 'app-address-card',
  imports: [NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.selected]': 'selected()' },
  template: `
    <div class="head">
      <label>
        <input
          class="form-check-input"
          type="radio"
          name="selectedAddress"
          [checked]="selected()"
          (change)="forms.setSelectedAddress(address())"
        />
        <ng-container *ngTemplateOutlet="lines; context: { $implicit: address() }" />
      </label>
      @if (selected()) {
        <button type="button" class="btn btn-link" (click)="forms.editCustomerAddress(address())">EDIT</button>
      }
    </div>
    @if (selected()) {
      <div class="below">
        <div role="alert">
          @if (choice.is_exist_deliverable()) {
            <p>Sorry, We can't deliver to your Location</p>
          }
        </div>
        <button type="button" class="btn btn-primary" (click)="step.deliverHere()">DELIVER HERE</button>
        @if (step.billingAddressEnable()) {
          <label class="mt-2">
            <input
              #same
              class="form-check-input"
              type="checkbox"
              [checked]="choice.sameAsShipping()"
              (change)="choice.showBillingAddress(same.checked)"
            />
            Billing Address is same as Shipping Address
          </label>
          @if (!choice.sameAsShipping() && choice.otherAddresses().length) {
            <div role="radiogroup" aria-label="Billing address">
              @for (other of choice.otherAddresses(); track other.id) {
                <label>
                  <input
                    class="form-check-input"
                    type="radio"
                    name="selectedBillingAddress"
                    [checked]="other === choice.selectedBillingAddress()"
                    (change)="choice.setSelectedBillingAddress(other)"
                  />
                  <ng-container *ngTemplateOutlet="lines; context: { $implicit: other }" />
                </label>
              }
            </div>
          }
        }
      </div>
    }
    <ng-template #lines let-one>
      <span
        ><b>{{ one.first_name }} - {{ one.phone_number }}</b
        >&ngsp;{{ one.entire_location }}</span
      >
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    :host(.selected) {
      border-color: var(--shop-accent);
      box-shadow: 0 0 0 1px var(--shop-accent);
    }
    .head {
      display: flex;
      flex-wrap: wrap;
      align-items: start;
      justify-content: end;
    }
    .head label {
      flex-basis: 10rem;
    }
    /* below its button, if large letters leave no room for a phone number beside it */
    label:has(span) {
      flex-wrap: wrap;
    }
    span {
      flex: 1 1 min-content;
      min-width: 0;
    }
    .head .btn {
      margin: 0.375rem 0.25rem 0 -1rem;
    }
    label {
      display: flex;
      flex: 1;
      gap: min(0.75rem, 4vw);
      padding: 1rem var(--side);
      overflow-wrap: break-word;
      cursor: pointer;
    }
    b {
      display: block;
    }
    .below {
      padding: 0 var(--side) 1rem;
    }
    @container step-card (min-width: 16rem) {
      .below {
        padding-left: 3rem;
      }
    }
    .below label {
      padding: 0.625rem 0;
    }
    [role='radiogroup'] label {
      border-top: 1px solid var(--shop-line);
    }
    p {
      color: #8f1d14;
    }
  `,
})
export class AddressCardComponent {
  /**
   * Must be the very object held in `customerAddresses()`, since `selected` compares by identity:
   * a copy with the same id would leave the card unselected.
   */
  readonly address = input.required<SavedAddress>();

  /**
   * Unticking the box calls `showBillingAddress(false)`, which also clears an earlier billing
   * pick, so no radio is checked at first. With a single saved address the group stays hidden,
   * because `otherAddresses()` leaves out the selected one.
   */
  protected readonly choice = inject(AddressChoice);
  protected readonly forms = inject(AddressForms);
  /**
   * `deliverHere()` is given no address. The button is drawn in the selected card alone, so moving
   * it out of that block would let a card confirm an address other than its own.
   */
  protected readonly step = inject(ShippingStep);
  /**
   * The selection is stored as an id and looked up in the current list, so a record that replaces
   * an edited one stays selected once it arrives in `address`.
   */
  protected readonly selected = computed(() => this.choice.selectedAddress() === this.address());
}
