/*
 * Hosts the address step: it provides the services that its cards and forms share, hands their
 * reports on as an output, and looks after the keyboard focus. As the services are provided here,
 * each instance of the step has its own selection and forms. An effect that runs after rendering
 * compares the open form with the one before, so the search for a focus target sees the new
 * elements.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { focusHolder, focusSuccessor } from '../../../../core/navigation/focus-successor';
import { SavedStepComponent } from '../../flow/saved-step.component';
import { AddressCardComponent } from './address-card.component';
import { AddressChoice } from './address-choice';
import { AddressFormComponent } from './forms/address-form.component';
import { AddressForms } from './forms/address-forms';
import { CopyFormComponent } from './forms/copy-form.component';
import { ShippingReports } from './shipping-reports';
import { ShippingStep } from './shipping-step';

@Component({
  selector: 'app-checkout-shipping',
  imports: [AddressCardComponent, AddressFormComponent, CopyFormComponent, SavedStepComponent],
  providers: [AddressChoice, AddressForms, ShippingReports, ShippingStep],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './checkout-shipping.component.html',
  styles: `
    .editor {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 0.75rem;
    }
    .links {
      display: flex;
      flex-wrap: wrap;
      column-gap: 1.5rem;
    }
    .links .btn {
      padding-inline: 0;
      font-size: 0.9375rem;
      text-align: start;
      text-decoration: none;
    }
    dl,
    dd:last-child {
      margin: 0;
    }
    dt {
      color: var(--shop-muted);
      font-size: 0.8125rem;
    }
    dd {
      min-height: 1.5em;
    }
  `,
})
export class CheckoutShippingComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly notify = outputFromObservable(inject(ShippingReports).events);

  protected readonly choice = inject(AddressChoice);
  protected readonly forms = inject(AddressForms);
  protected readonly step = inject(ShippingStep);

  constructor() {
    let before = this.forms.open();
    afterRenderEffect(() => {
      const open = this.forms.open();
      // Read only to be tracked: a switch from one edited address to another can leave `open()`
      // unchanged, and the effect would not run.
      this.forms.editAddressId();
      // No form now but `new` before means one has closed, so the focus moves; none now and none
      // before leaves it alone. The `first` form never takes it.
      if (open !== 'first' && (open || before)) this.moveFocus();
      before = open;
    });
  }

  /** Moves the focus into a form that has opened, or back to the list when it has closed. */
  private moveFocus(): void {
    const focused = focusHolder();
    // Focus held elsewhere on the page is not pulled away; `body` means that no element has it.
    if (focused !== document.body && !this.host.contains(focused)) return;
    const first = this.forms.zipcodeAsked() ? 'form [autocomplete="postal-code"]' : 'form :is(button, input)';
    // The order decides: the first selector with a match in the host wins, so the checked address
    // is reached only when no form matches.
    const places = [first, '[name="selectedAddress"]:checked', 'input, button'];
    const target = places.map((place) => this.host.querySelector<HTMLElement>(place)).find(Boolean);
    focusSuccessor(target, { preventScroll: true });
    target?.scrollIntoView({ block: 'center' });
  }
}
