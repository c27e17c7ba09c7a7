/*
 * Tells the customer that the cart is empty and offers the way to the home page. The dialog has no
 * open state of its own: it is bound in both directions to the cartEmptied signal of CheckoutPage,
 * so the page opens it and the button closes it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { DialogComponent } from '../../../ui/dialog/dialog.component';
import { CheckoutPage } from '../checkout-page';

/**
 * Dismissal and the close button are both switched off, which leaves the button in the template as
 * the way out.
 */
@Component({
  selector: 'app-empty-cart-dialog',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      heading="Oops! your Cart is empty!"
      text="empty-cart"
      width="28rem"
      [dismissible]="false"
      [closeButton]="false"
      [(open)]="page.cartEmptied"
    >
      <ng-template>
        <div class="text-center">
          <img alt="" width="240" height="160" [src]="picture" />
          <p id="empty-cart">Looks like you have removed all selected <br class="desktop-only" />items from cart.</p>
          <button type="button" class="btn btn-primary w-100" (click)="backtoHome()">GO BACK TO HOME</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
})
export class EmptyCartDialogComponent {
  private readonly router = inject(Router);

  protected readonly page = inject(CheckoutPage);
  protected readonly picture = inject(Store).picture('assets/images/vendor/emptyCart.svg');

  protected backtoHome(): void {
    // Closes the dialog through the two-way binding before the navigation begins, so the page's
    // signal does not stay set.
    this.page.cartEmptied.set(false);
    void this.router.navigateByUrl('/');
  }
}
