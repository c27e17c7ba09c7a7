import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CartLines, QuantityIntent } from '../cart/cart-lines.service';
import { goesIntoCart } from '../cart/goes-into-cart';
import { QuantityRule } from '../cart/quantities/quantity-rules';
import { homeQuantities } from '../cart/quantities/home-quantities';
import { subItemsOf } from '../cart/sub-items/sub-items';
import { SubItemsService } from '../cart/sub-items/sub-items.service';
import { AppService } from '../core/requests/app.service';
import { Busy } from '../core/requests/busy';
import { CartItem, ProductRecord } from '../core/requests/records';
import { Store } from '../core/shop/store';
import { KeepFocusDirective } from '../ui/keep-focus.directive';
import { StepperComponent } from '../ui/stepper.component';
import { ProductLinkDirective } from './cards/product-link.directive';

/**
 * What a card offers for the cart: to add the product, to step each line that holds it, or to choose an option on the
 * product's page.
 */
@Component({
  selector: 'app-cart-control',
  imports: [ProductLinkDirective, StepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let held = lines();
    @if (variable()) {
      <a class="btn btn-outline-primary" [appProductLink]="product().id"> Select Options </a>
    } @else if (addable() && !held.length) {
      <button type="button" class="btn btn-primary" (click)="add()">Add to Cart</button>
    }
    @for (line of held; track line.product_id) {
      @let sizes = subItemsOf(line);
      @if (sizes.length > 1) {
        @for (size of sizes; track size.name) {
          <span class="size">{{ size.name }}</span>
          <app-stepper
            [value]="size.count"
            [label]="size.name"
            (minus)="subItems.change(line, size.name, 'down')"
            (plus)="subItems.change(line, size.name, 'up')"
          />
        }
      } @else {
        <app-stepper
          [value]="sizes[0]?.count ?? line.quantity"
          [label]="line.product_name ?? 'Quantity'"
          (minus)="step(line, 'down')"
          (plus)="step(line, 'up')"
        />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
    }
    .btn {
      min-height: 2.75rem;
      padding-inline: 0.5rem;
    }
    app-stepper {
      justify-content: space-between;
    }
    .size {
      margin-bottom: -0.25rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
  `,
})
export class CartControlComponent {
  readonly product = input.required<ProductRecord>();
  readonly rule = input<QuantityRule>(homeQuantities);

  private readonly app = inject(AppService);
  private readonly cart = inject(CartLines);
  private readonly store = inject(Store);
  protected readonly subItems = inject(SubItemsService);
  protected readonly subItemsOf = subItemsOf;
  private readonly adding = new Busy();

  protected readonly variable = computed(() => {
    const { product_type, type } = this.product();
    return product_type === 'Variable' || type === 'Variable';
  });

  protected readonly addable = computed(() => goesIntoCart(this.product(), this.store));

  protected readonly lines = computed(() => {
    const { id, checkVariantInCart } = this.product();
    return this.app.cartProducts
      .results()
      .filter(({ product_id }) => product_id === id || product_id === checkVariantInCart);
  });

  protected add(): void {
    void this.adding.run(() => this.cart.add(this.product(), this.rule()));
  }

  protected step(line: CartItem, intent: QuantityIntent): void {
    void this.cart.changeQuantity(line, intent, this.rule());
  }
}
