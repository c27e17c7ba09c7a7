/*
 * Ends the cart with its total and two ways on: back to shopping, or forward to checkout or an
 * enquiry. The shop's settings choose the wording, order and kind of the buttons once, when the
 * component is created. The cart's lines are read live: an empty cart hides the total and disables
 * the forward button, while the way back stays usable. Clicks are handed to the injected page,
 * enquiry and gate objects.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { MoneyPipe } from '../../../core/shop/money';
import { Store } from '../../../core/shop/store';
import { cartLayoutOf } from '../cart-layout';
import { CartEnquiry } from '../state/cart-enquiry';
import { CartPage } from '../state/cart-page';
import { CheckoutGate } from '../state/checkout-gate';

/** The total, and the buttons that lead on from the cart. */
@Component({
  selector: 'app-cart-foot',
  imports: [MoneyPipe, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let empty = !page.lines().length;
    @if (!empty && !enquires) {
      <div role="status" aria-atomic="true">
        <p>
          Total <b>{{ page.totalPrice() | money: 'grouped' : (layout.tightTotal ? '' : ' ') }}</b>
        </p>
      </div>
    }
    <div class="ways" [class.stacked]="layout.stacked" [class.empty]="empty">
      @for (way of ways; track way) {
        @if (way === 'continue' && layout.continuesToList) {
          <a class="btn btn-outline-primary" routerLink="/product">CONTINUE SHOPPING</a>
        } @else if (way === 'continue') {
          <button type="button" class="btn btn-outline-primary" (click)="page.productListing()">{{ goOn }}</button>
        } @else if (enquires) {
          <button type="button" class="btn btn-primary" [disabled]="empty" (click)="enquiry.submitEnquiry()">
            SUBMIT ENQUIRY
          </button>
        } @else {
          <button
            type="button"
            class="btn btn-primary"
            [disabled]="empty"
            [attr.aria-busy]="gate.attempt.running()"
            (click)="gate.goToCheckout()"
          >
            PROCEED TO CHECKOUT
          </button>
        }
      }
    </div>
  `,
  styles: `
    @use '../column' as *;

    :host {
      @include column;
      container-type: inline-size;
    }
    p {
      margin: 1.25rem 0 0;
      font-size: 1.125rem;
      text-align: end;
    }
    b {
      margin-left: 0.5rem;
      font-size: 1.375rem;
      font-variant-numeric: tabular-nums;
    }
    .ways {
      display: flex;
      justify-content: space-between;
      gap: 0.75rem;
      margin-top: 1.5rem;
    }
    .empty {
      justify-content: center;
    }
    .btn {
      flex: 0 1 17rem;
      min-height: 3rem;
      padding-inline: 0.5rem;
      line-height: 1.25;
    }
    .btn[aria-busy='true'] {
      opacity: 0.7;
      cursor: progress;
    }
    .stacked {
      flex-direction: column;
      max-width: 24rem;
      margin-inline: auto;

      .btn {
        flex: none;
      }
    }
    @media (max-width: 600px) {
      .ways:not(.stacked) .btn {
        font-size: 0.875rem;
      }
    }
    /* a phone with much larger letters */
    @container (max-width: 16rem) {
      .ways {
        flex-direction: column;
      }
      .btn {
        flex: none;
      }
    }
  `,
})
export class CartFootComponent {
  protected readonly enquiry = inject(CartEnquiry);
  /**
   * While `attempt` is running, the checkout button is marked busy but not disabled, so it keeps
   * the focus and further clicks still reach `goToCheckout`.
   */
  protected readonly gate = inject(CheckoutGate);
  protected readonly page = inject(CartPage);
  private readonly store = inject(Store);

  protected readonly layout = cartLayoutOf(this.store.title);
  /**
   * An enquiry shop shows no total, even with a full cart, and its forward button submits the
   * enquiry instead of going to checkout.
   */
  protected readonly enquires = this.store.has('enquiryCart');
  /**
   * The template draws the buttons in this order, so it is also the order for the keyboard. Any
   * truthy `stacked` puts them below each other, but only "proceed" moves the forward button to
   * the top.
   */
  protected readonly ways = this.layout.stacked === 'proceed' ? ['proceed', 'continue'] : ['continue', 'proceed'];
  /**
   * Used only by the button that calls `productListing`. Where the layout continues to the list, a
   * link with its own fixed label takes its place.
   */
  protected readonly goOn = this.store.is('Umbrel') ? 'CONTINUE ENQUIRY' : 'CONTINUE SHOPPING';
}
