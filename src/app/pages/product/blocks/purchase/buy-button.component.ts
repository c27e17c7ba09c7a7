import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { IconComponent } from '../../../../ui/icon.component';
import { ProductPurchase } from '../../state/product-purchase';

/** Leads to the checkout, with the product or the variant of the given id in the cart. */
@Component({
  selector: 'app-buy-button',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      type="button"
      class="btn"
      [class]="inCart() ? 'btn-primary' : 'btn-outline-primary'"
      [disabled]="disabled()"
      [attr.aria-busy]="purchase.buying().running()"
      (click)="buy()"
    >
      {{ label() }} <app-icon name="bag" />
    </button>
  `,
  styleUrl: './purchase-button.scss',
})
export class BuyButtonComponent {
  readonly variantId = input<number>();
  readonly label = input('Buy Now');
  readonly disabled = input(false);
  /** The button stands beside a line. */
  readonly inCart = input(false);

  protected readonly purchase = inject(ProductPurchase);

  protected buy(): void {
    // an earlier press still waits for the price, while its line is in the cart already
    if (this.purchase.buying().running()) return;
    void (this.inCart() ? this.purchase.buyLine() : this.purchase.buyNow(this.variantId()));
  }
}
