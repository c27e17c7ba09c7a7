/*
 * Shows the order's lines and takes the customer on to the next step or to the payment. While
 * `step.editorderData()` holds, the template has the lines, the extras of certain shops and a form
 * for instructions; otherwise it shows the saved details. Submitting the form runs `goOn`. Coupon,
 * LineChanges, Offers and OrderDetails are provided here, so the child components can share the
 * same instances, which live as long as this component.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { Store } from '../../../../core/shop/store';
import { Coupon } from '../../../../order/coupons/coupon';
import { SubmitDirective } from '../../../../ui/form/submit.directive';
import { TotalDueComponent } from '../../summary/total-due.component';
import { CouponRowComponent } from './coupon-row.component';
import { LineChanges } from './line-changes';
import { LineTableComponent } from './line-table.component';
import { Offers } from './offers';
import { OrderDetails } from './order-details';
import { SalvinthTotalsComponent } from './salvinth-totals.component';
import { SavedDetailsComponent } from './saved-details.component';
import { TextCardComponent } from './text-card.component';

/** The step in which the customer reviews the order. */
@Component({
  selector: 'app-checkout-orderdetails',
  imports: [
    CouponRowComponent,
    LineTableComponent,
    ReactiveFormsModule,
    SalvinthTotalsComponent,
    SavedDetailsComponent,
    SubmitDirective,
    TextCardComponent,
    TotalDueComponent,
  ],
  providers: [Coupon, LineChanges, Offers, OrderDetails],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (step.editorderData()) {
      @if (step.itemCount()) {
        <app-line-table />
        @if (store.is('Vospery')) {
          <app-coupon-row />
        } @else if (store.is('Salvinth')) {
          <app-salvinth-totals />
        }
      }
      <form [formGroup]="step.form" [appSubmit]="goOn">
        <app-text-card
          heading="+ Add Delivery Instructions"
          label="Please write your delivery instructions"
          tooLong="Delivery Instructions should not have more than 1000 charachters"
          [control]="step.form.controls.orderInstructions"
        />
        @if (step.showOrderComments()) {
          <app-text-card
            heading="+ Add Order Notes & Summary"
            label="Please write notes of your order"
            tooLong="Delivery Note should not have more than 1000 charachters"
            [rows]="6"
            [control]="step.form.controls.orderNotes"
          />
        }
        @if (paysHere) {
          <app-total-due />
        }
        <button type="submit" class="btn btn-primary">{{ paysHere ? 'PAY NOW' : 'CONTINUE' }}</button>
      </form>
    } @else {
      <app-saved-details />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    form {
      margin-top: 1rem;
    }
    button {
      display: block;
      min-width: min(11rem, 100%);
      margin-top: 1.25rem;
    }
    @media (max-width: 600px) {
      button {
        width: 100%;
      }
    }
  `,
})
export class CheckoutOrderdetailsComponent {
  protected readonly step = inject(OrderDetails);
  protected readonly store = inject(Store);

  /**
   * Whatever `step.reports` emits leaves the component as its output, for example the 'emptyCart'
   * that LineChanges sends when no line is left. It reads `step`, so it has to be declared below
   * it.
   */
  readonly notify = outputFromObservable(this.step.reports);

  /**
   * Decides the total above the button, the button's text and what submitting does, so these three
   * have to keep using the same value.
   */
  protected readonly paysHere = this.store.is('Pelvandy');
  /**
   * An arrow function, because the template hands it to `appSubmit` as a value and `this` must
   * still be the component when it is called. It returns the result of the step's method to its
   * caller.
   */
  protected readonly goOn = () => (this.paysHere ? this.step.processPayment() : this.step.saveOrderDetails());

  constructor() {
    // created in every shop, because it also removes what a coupon of an earlier checkout has left on the lines
    inject(Coupon);
    // The step does not wait for the offers: a constructor can't await, and `void` marks the
    // promise as left alone on purpose.
    void inject(Offers).getAllOffer();
  }
}
