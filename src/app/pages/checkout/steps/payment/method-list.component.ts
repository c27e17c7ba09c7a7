/*
 * Draws the payment methods as one group of radio buttons. The choice lives in the `PaymentStep`
 * provided by the surrounding component: a change is passed to it, and the checked button and the
 * highlighted label are derived from its `selected`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { labelOf } from './method-rules';
import { PaymentStep } from './payment-step';

/**
 * Methods are compared by identity, both for `track` and for the checked state. The selected
 * method therefore has to be the very object that is in the shown list; an equal copy would leave
 * every button unchecked.
 */
@Component({
  selector: 'app-payment-methods',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (store.is('Vindrakol')) {
      <p class="small mb-1 text-danger">
        *Extra Charges apply for Credit Card(1.85%),Debit Card(0.40%)and Net Banking(1.70%)
      </p>
      <p class="small text-success">No Charges apply for UPI and QR Code</p>
    }
    <div class="methods" role="radiogroup" aria-label="Payment method">
      @for (method of step.shown(); track method) {
        <label [class.chosen]="method === step.selected()">
          <input
            class="form-check-input"
            type="radio"
            name="paymentMethod"
            [checked]="method === step.selected()"
            (change)="step.changePaymentMethod(method)"
          />
          {{ labelOf(method, store.title) }}
        </label>
      }
    </div>
  `,
  styles: `
    .methods {
      display: grid;
      gap: 0.5rem;
    }
    label {
      display: flex;
      align-items: center;
      gap: min(0.75rem, 4vw);
      min-height: 3rem;
      padding: 0.5rem var(--side);
      border: 1px solid var(--shop-line);
      border-radius: 0.5rem;
      overflow-wrap: anywhere;
      cursor: pointer;
    }
    label:hover,
    .chosen {
      border-color: var(--shop-accent);
    }
    .chosen {
      background: var(--shop-accent-soft);
    }
    input {
      flex: none;
      margin: 0;
    }
  `,
})
export class MethodListComponent {
  protected readonly step = inject(PaymentStep);
  protected readonly store = inject(Store);
  /**
   * A field, because a template reaches members of its class and not imported functions. In
   * Dunmerrow it turns the title 'COD' into 'Place Order'; otherwise the title is shown as it is.
   */
  protected readonly labelOf = labelOf;
}
