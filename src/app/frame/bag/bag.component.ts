/*
 * Shows the cart's lines in a dialog and hands each tap on to the service that owns the matter,
 * keeping no state of its own. The lines come from a signal of `AppService`, the open state from
 * `HeaderPanels`. A tap on a stepper or on the remove button goes to `CartLines` with an intent;
 * the rows are drawn again once the signal has a new list. The two buttons below the rows close
 * the panel and then navigate. With an empty cart the dialog has its heading only, as rows and
 * buttons stand inside the same condition.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { CartLines, QuantityIntent } from '../../cart/cart-lines.service';
import { bagQuantities } from '../../cart/quantities/bag-quantities';
import { HeaderPanels } from '../../core/messages/header-panels';
import { AppService } from '../../core/requests/app.service';
import { subTotalOf } from '../../core/records/cart-sums';
import { CartItem } from '../../core/records/records';
import { amountText } from '../../core/shop/money';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { IconComponent } from '../../ui/icon.component';
import { PictureComponent } from '../../ui/picture.component';
import { RowFocusDirective } from '../../ui/focus/row-focus.directive';
import { StepperComponent } from '../../ui/stepper.component';

/** The cart as a dialog over the page. The header's badge opens it, and so may a page after an add. */
@Component({
  selector: 'app-bag',
  imports: [DialogComponent, IconComponent, PictureComponent, RowFocusDirective, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      id="bagModal"
      heading="YOUR BAG"
      width="32rem"
      closeOnBack
      [appRowFocus]="lines()"
      [open]="panels.isOpen('bag')"
      (openChange)="panels.close('bag')"
    >
      <ng-template>
        @if (lines().length) {
          <ul class="plain-list">
            @for (line of lines(); track line.product_id) {
              <li data-row tabindex="-1">
                <app-picture [src]="line.image_source" alt="" />
                <p class="card-name">{{ line.product_name }}</p>
                <button
                  type="button"
                  class="round-button remove"
                  [attr.aria-label]="'Remove ' + (line.product_name ?? '')"
                  (click)="change(line, 'remove')"
                >
                  <app-icon name="close" />
                </button>
                <app-stepper
                  [value]="line.quantity"
                  [label]="line.product_name ?? 'Quantity'"
                  (minus)="change(line, 'down')"
                  (plus)="change(line, 'up')"
                />
                <p class="price">{{ amountOf(line) }}</p>
              </li>
            }
          </ul>
          <div class="dialog-actions">
            <button type="button" class="btn btn-outline-primary" (click)="leaveFor('/cart')">view bag</button>
            <button type="button" class="btn btn-primary" (click)="leaveFor('/checkout-new')">
              Proceed to checkout
            </button>
          </div>
        }
      </ng-template>
    </app-dialog>
  `,
  styles: `
    li {
      display: grid;
      grid-template-columns: 50px 1fr auto auto;
      gap: 0.25rem 1rem;
      align-items: center;
    }
    li + li {
      margin-top: 1rem;
      padding-top: 1rem;
      border-top: 1px solid var(--shop-line);
    }
    app-picture {
      grid-row: span 2;
      align-self: start;
      border-radius: 0.375rem;
    }
    .card-name {
      grid-column: span 2;
      min-height: 0;
    }
    .remove {
      margin-right: -0.5rem;
      color: var(--shop-muted);
    }
    app-stepper {
      justify-self: start;
    }
    .price {
      grid-column: span 2;
      justify-content: end;
    }
    .btn {
      flex: 1 1 auto;
      min-height: 2.75rem;
    }
  `,
})
export class BagComponent {
  private readonly cart = inject(CartLines);
  /**
   * The signal itself and not a copy of its list, so a cart changed elsewhere shows here as well.
   * Rows are tracked by `product_id`: a row whose quantity alone has changed keeps its elements,
   * which calls for ids that are unique within the cart.
   */
  protected readonly lines = inject(AppService).cartProducts.results;
  /**
   * The template reads `isOpen('bag')` and answers each `openChange` with `close('bag')`, whatever
   * value comes with it. Opening is therefore left to other holders of this service.
   */
  protected readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);

  /**
   * The sum function takes a list of lines, so a list of one gives the amount of this row with the
   * same reckoning.
   */
  protected amountOf(line: CartItem): string {
    return amountText(subTotalOf([line]), 'grouped');
  }

  /**
   * Takes 'down', 'up' or 'remove' from the template and passes it on with the bag's own quantity
   * rules. Nothing is altered in `line` here, and the result is not awaited, so the row keeps its
   * old number until the signal changes.
   */
  protected change(line: CartItem, intent: QuantityIntent): void {
    void this.cart.changeQuantity(line, intent, bagQuantities);
  }

  /** Checkout opens at any hour from here. */
  protected leaveFor(url: '/cart' | '/checkout-new'): void {
    // The open state is kept in `HeaderPanels` and not in the route, so navigating does not clear
    // it by itself; without this call the bag could stay open over the next page.
    this.panels.close('bag');
    void this.router.navigateByUrl(url);
  }
}
