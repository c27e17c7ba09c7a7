/*
 * Chooses what a card offers for buying, from the product, the shop's rules and the lines already
 * in the cart. The first case that fits wins: a link to the product's page, sold out, the choice
 * of options, then the add button. The steppers stand outside that chain, so a line in the cart
 * can still be stepped when the product is sold out or has options. Once `linesOf` finds a line,
 * the add button gives way to its stepper.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { goesIntoCart } from '../../../cart/goes-into-cart';
import { isVariable } from '../../../cart/variants/variant-choice';
import { ProductRecord } from '../../../core/records/records';
import { priceOf } from '../../../core/shop/price';
import { Store } from '../../../core/shop/store';
import { SoldOutComponent } from '../../../showcase/cards/sold-out.component';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { ListCart } from '../list-cart';
import { ListingPage } from '../listing-page';
import { CardStepperComponent } from './card-stepper.component';
import { SelectOptionsComponent } from './select-options.component';

/** Puts a product into the cart, and steps its quantity from then on. A product with options opens its page instead. */
@Component({
  selector: 'app-cart-controls',
  imports: [CardStepperComponent, SelectOptionsComponent, SoldOutComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let lines = cart.linesOf(product().id);
    @if (onEnquiry()) {
      <button type="button" class="btn btn-outline-primary" (click)="page.productDetails(product().id)">
        View Details<span class="visually-hidden">: {{ product().name }}</span>
      </button>
    } @else if (cart.isSoldOut(product())) {
      <app-sold-out />
    } @else if (variable()) {
      <app-select-options [product]="product()" />
    } @else if (!lines.length) {
      <button type="button" class="btn btn-primary" (click)="cart.addToCart(product())">
        Add to Cart<span class="visually-hidden">: {{ product().name }}</span>
      </button>
    }
    @for (line of lines; track line.product_id) {
      <app-card-stepper [line]="line" [goods]="product()" [label]="product().name" [typed]="typed()" />
    }
  `,
  styleUrl: './card-button.scss',
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
      min-height: 2.75rem;
    }
  `,
})
export class CartControlsComponent {
  readonly product = input.required<ProductRecord>();
  /** The quantity is a field. */
  readonly typed = input(false);

  protected readonly cart = inject(ListCart);
  protected readonly page = inject(ListingPage);
  private readonly store = inject(Store);

  /**
   * Needed in two places: it picks the rule for the price in `onEnquiry`, and in the template it
   * keeps a product with options from reaching the add button.
   */
  protected readonly variable = computed(() => isVariable(this.product()));

  /** The cart takes no goods without a price, so their card leads to their page. Options have prices of their own. */
  protected readonly onEnquiry = computed(() => {
    // May be undefined, which is why the price is read with `?.` below.
    const raw = this.product().pricing?.raw;
    // Only an explicit zero sends a product with options to its page. If `priceOf` finds no price,
    // a `price` of 0 or '0' gives true, while a missing one becomes NaN, which does not equal 0,
    // so the card goes on to the sold-out test and the options.
    if (this.variable()) return !priceOf(raw) && raw?.price !== '' && Number(raw?.price) === 0;
    // Without options, the same test that governs entry into the cart decides, so the add button
    // is not offered for goods that `goesIntoCart` turns down.
    return !goesIntoCart(this.product(), this.store);
  });
}
