import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { goesIntoCart } from '../../../cart/goes-into-cart';
import { ProductRecord } from '../../../core/requests/records';
import { Store } from '../../../core/shop/store';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { ListCart } from '../list-cart';
import { ListingPage } from '../listing-page';
import { CardStepperComponent } from './card-stepper.component';

/** Puts a product into the cart, and steps its quantity from then on. A product with options opens its page instead. */
@Component({
  selector: 'app-cart-controls',
  imports: [CardStepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let lines = cart.linesOf(product().id);
    @if (onEnquiry()) {
      <button type="button" class="btn btn-outline-primary" (click)="page.productDetails(product().id)">
        View Details
      </button>
    } @else if (selects()) {
      <button type="button" class="btn btn-outline-primary" (click)="page.productDetails(product().id)">
        Select Options
      </button>
    } @else if (variable() || !lines.length) {
      <button type="button" class="btn btn-primary" (click)="cart.addToCart(product())">Add to Cart</button>
    }
    @for (line of lines; track line.product_id) {
      <app-card-stepper [line]="line" [label]="product().name" [typed]="typed()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
      min-height: 2.75rem;
    }
    .btn {
      min-height: 2.75rem;
      padding-inline: 0.5rem;
    }
    @media (max-width: 600px) {
      .btn {
        padding-inline: 0.25rem;
        font-size: 0.875rem;
      }
    }
  `,
})
export class CartControlsComponent {
  readonly product = input.required<ProductRecord>();
  /** The quantity is a field. */
  readonly typed = input(false);
  /** Products with options are put into the cart as they are. */
  readonly addsVariable = input(false);

  protected readonly cart = inject(ListCart);
  protected readonly page = inject(ListingPage);
  private readonly store = inject(Store);

  protected readonly variable = computed(() => {
    const { product_type, type } = this.product();
    return product_type === 'Variable' || (type === 'Variable' && !this.addsVariable());
  });
  protected readonly selects = computed(() => this.variable() && !this.addsVariable());

  /** The cart takes no goods without a price, so their card leads to their page. Options have prices of their own. */
  protected readonly onEnquiry = computed(() => {
    const { price, price_range } = this.product().pricing?.raw ?? {};
    if (this.selects()) return !price_range && price !== '' && Number(price) === 0;
    return !goesIntoCart(this.product(), this.store);
  });
}
