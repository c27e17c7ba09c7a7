/*
 * Lets a customer enter a PIN code and see whether the product can be delivered there. The form
 * writes the typed text into the signal of the injected DeliveryCheck and calls its check on
 * submit; faults, spinner, result and estimated day are then read back from that same object. This
 * component keeps no state of the check itself, so whatever else changes that object shows here
 * too.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { DeliveryCheck } from '../../state/delivery-check';
import { ProductFacts } from '../../state/product-facts';

/**
 * The submit event is stopped first, because the browser would otherwise send the form and reload
 * the page. The box for the result stays in the page even while it is empty: screen readers
 * announce changes inside a live region that already exists, and may miss one that appears
 * together with its text. The estimated day is nested in the available case, so it can't stand
 * beside a refusal.
 */
@Component({
  selector: 'app-delivery-check',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (shown) {
      <h2>{{ plain ? 'CHECK DELIVERY' : 'DELIVERY OPTIONS' }} <app-icon name="truck" /></h2>
      @let faults = check.faults();
      <form (submit)="$event.preventDefault(); check.checkServiceAvailablity()">
        <label class="form-label" for="zipcode" [class.visually-hidden]="plain">PIN code</label>
        <div class="line">
          <input
            #field
            id="zipcode"
            class="form-control"
            type="text"
            inputmode="numeric"
            autocomplete="postal-code"
            aria-describedby="zipcode-faults"
            [class.is-invalid]="faults.length"
            [attr.aria-invalid]="faults.length > 0"
            [attr.placeholder]="plain ? 'Enter PIN code' : null"
            [value]="check.detailForm.zipcode()"
            (input)="check.detailForm.zipcode.set(field.value)"
          />
          <button type="submit" class="btn" [class]="plain ? 'btn-outline-secondary' : 'btn-primary'">
            Check
            @if (check.showSpinner()) {
              <span class="spinner-border spinner-border-sm" aria-hidden="true"></span>
            }
          </button>
        </div>
      </form>
      <div id="zipcode-faults">
        @for (fault of faults; track fault) {
          <p class="no">Invalid Pincode</p>
        }
      </div>
      <div aria-live="polite" aria-atomic="true" [attr.aria-busy]="check.showSpinner()">
        @if (check.notAvailableLocation()) {
          <p class="no">We are currently not delivering at this location</p>
        }
        @if (check.availableLocation()) {
          <p class="yes"><app-icon name="check" /> Delivery available</p>
          @if (check.estdDelivery(); as day) {
            <p class="day">
              Get it by <b>{{ day }}</b>
            </p>
          }
        }
      </div>
    }
  `,
  styles: `
    h2 {
      margin-bottom: 0.625rem;
      font-size: 1.1rem;
    }
    h2 app-icon {
      margin-left: 0.25rem;
      scale: 1.2;
    }
    .line {
      display: flex;
      flex-wrap: wrap;
      gap: 0.5rem;
    }
    input {
      width: 50%;
      min-width: 10rem;
    }
    button {
      min-width: 7rem;
    }
    .btn-outline-secondary {
      --bs-btn-bg: var(--shop-surface);
    }
    p {
      margin: 0.5rem 0 0;
    }
    .no {
      color: #8f1d14;
    }
    .yes {
      color: #17663a;
      font-weight: 600;
    }
    .day {
      margin: 0;
    }
  `,
})
export class DeliveryCheckComponent {
  protected readonly check = inject(DeliveryCheck);
  /**
   * Read once on creation and found by position, so the order of the groups matters here. If it is
   * falsy, neither heading nor form is drawn.
   */
  protected readonly shown = inject(ProductFacts).groups[2].showondetailpage;
  /**
   * Picks the quieter variant: other heading, outlined button, and a placeholder in place of the
   * visible label. The label stays in the page for screen readers.
   */
  protected readonly plain = inject(Store).is('Wendalis');
}
