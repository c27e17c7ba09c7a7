/*
 * Lists the offers and lets the customer apply a coupon code. The state of the coupon is kept in
 * Coupon and not here: the form hands over the typed code, and the template reads back whether it
 * is applied, refused or no longer applied. A change that starts elsewhere, such as a new quantity
 * in LineChanges, can therefore show here too.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Coupon } from '../../../../order/coupons/coupon';
import { FieldComponent } from '../../../../ui/form/field.component';
import { SubmitDirective } from '../../../../ui/form/submit.directive';
import { TypedDirective } from '../../../../ui/form/typed.directive';
import { Offers } from './offers';

/** Vospery's offers and its coupon box. */
@Component({
  selector: 'app-coupon-row',
  imports: [FieldComponent, ReactiveFormsModule, SubmitDirective, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="offers">
      <h3>Offers Available</h3>
      @for (offer of offers(); track $index) {
        <p>- {{ offer }}</p>
      }
    </div>
    <!-- read-only instead of disabled, because a control that is disabled loses the focus -->
    @let applied = coupon.appliedCoupon();
    <form [formGroup]="couponForm" [appSubmit]="apply">
      <app-field label="Have Coupon?" [required]="false" [messages]="messages">
        <div class="entry" role="group" [attr.aria-disabled]="applied">
          <input
            class="form-control"
            appTyped="code"
            formControlName="coupon_code"
            placeholder="Coupon code"
            autocomplete="off"
            autocapitalize="characters"
            spellcheck="false"
            [readOnly]="applied"
            (input)="keyPress()"
          />
          <button type="submit" class="btn btn-outline-primary" [class.disabled]="applied">Apply</button>
        </div>
      </app-field>
      <div aria-live="polite" aria-atomic="true">
        @if (applied) {
          <p class="applied">Coupon Applied Successfully.</p>
        } @else if (coupon.errorCoupon()) {
          <p class="refused">Your are not eligible for the Coupon Offer.</p>
          @if (coupon.unpaidOrder(); as number) {
            <p>
              Your unpaid order {{ number }} has this coupon. It counts again for the same goods, quantities and prices.
            </p>
          }
        } @else if (coupon.former(); as code) {
          <p>Your coupon {{ code }} is no longer applied. Press Apply to use it again.</p>
        }
      </div>
    </form>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(16rem, 100%), 1fr));
      align-items: start;
      gap: 1rem 2rem;
      margin-top: 1rem;
    }
    h3 {
      margin-bottom: 0.5rem;
      font-size: 1rem;
    }
    p {
      margin: 0 0 0.25rem;
      font-size: 0.9375rem;
    }
    .offers p {
      color: var(--shop-muted);
    }
    form app-field {
      margin-bottom: 0.375rem;
    }
    .entry {
      display: flex;
      gap: 0.5rem;
    }
    input:read-only {
      background: var(--shop-surface);
    }
    .applied {
      color: #146c43;
      font-weight: 600;
    }
    .refused {
      color: #8f1d14;
    }
  `,
})
export class CouponRowComponent {
  protected readonly coupon = inject(Coupon);
  protected readonly offers = inject(Offers).offersAvailable;

  /**
   * Starts with the current code of Coupon or else with the former one, so that pressing Apply is
   * enough to use it again. With neither, the field is empty and `required` applies. A code of 20
   * characters passes, one of 21 does not.
   */
  protected readonly couponForm = inject(NonNullableFormBuilder).group({
    coupon_code: [this.coupon.code() ?? this.coupon.former() ?? '', [Validators.required, Validators.maxLength(20)]],
  });
  /**
   * The keys are the names under which Angular's validators report their errors. Another validator
   * needs its text under its own key.
   */
  protected readonly messages = {
    required: 'Please Enter Coupon Code',
    maxlength: "Coupon Code can't be more than 20 characters long.",
  };

  protected readonly apply = async () => {
    // An applied coupon makes the input read-only and the button only look disabled, so the form
    // can still be submitted. This keeps that from sending the code again.
    if (this.coupon.appliedCoupon()) return;
    // Taken before the request, so that the code which was sent is still known afterwards. If AB12
    // is sent and AB123 stands in the field when it is accepted, the field returns to AB12.
    const { coupon_code } = this.couponForm.getRawValue();
    await this.coupon.applyCoupon(coupon_code);
    // The outcome is read from Coupon's state, not from a returned value. After a refusal the
    // field keeps what was typed, so it can be corrected.
    if (!this.coupon.appliedCoupon()) return;
    // the customer may have typed more during the request
    this.couponForm.setValue({ coupon_code });
  };

  /**
   * A refusal stays visible while the customer corrects the code and goes once the form's value is
   * empty. The template can then show the hint about a former coupon in its place.
   */
  protected keyPress(): void {
    if (!this.couponForm.value.coupon_code) this.coupon.errorCoupon.set(false);
  }
}
