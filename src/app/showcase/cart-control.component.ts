import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input, model, output } from '@angular/core';
import { chosenGoods } from '../cart/variants/card-choice';
import { CartLines, QuantityIntent } from '../cart/cart-lines.service';
import { goesIntoCart, isOnEnquiry, isSoldOut } from '../cart/goes-into-cart';
import { CartLimit } from '../cart/quantities/cart-limit.service';
import { QuantityRule } from '../cart/quantities/quantity-rules';
import { homeQuantities } from '../cart/quantities/home-quantities';
import { sizeMenus, subItemsOf } from '../cart/sub-items/sub-items';
import { goodsWithId, isVariable } from '../cart/variants/variant-choice';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { Busy } from '../core/requests/busy';
import { CartItem, ProductRecord } from '../core/records/records';
import { priceOf } from '../core/shop/price';
import { Store } from '../core/shop/store';
import { KeepFocusDirective } from '../ui/focus/keep-focus.directive';
import { StepperComponent } from '../ui/stepper.component';
import { ProductLinkDirective } from './cards/product-link.directive';
import { SoldOutComponent } from './cards/sold-out.component';
import { SubItemStepperComponent } from './sub-items/sub-item-stepper.component';

/**
 * What a card offers for the cart: to add the product, to step each line that holds it, or to choose an option on the
 * product's page. Its content is the text of the add button.
 */
@Component({
  selector: 'app-cart-control',
  imports: [ProductLinkDirective, SoldOutComponent, StepperComponent, SubItemStepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (soldOut()) {
      <app-sold-out />
    } @else if (leadsToOptions()) {
      <a class="btn btn-outline-primary" [appProductLink]="product().id">
        Select Options<span class="visually-hidden">: {{ product().name }}</span>
      </a>
    } @else if (addable(); as goods) {
      <button type="button" class="btn btn-primary" (click)="add(goods)">
        <ng-content>Add to Cart</ng-content><span class="visually-hidden">: {{ product().name }}</span>
      </button>
    }
    @for (line of lines(); track line.product_id) {
      @let sizes = subItemsOf(line);
      @if (sizes.length > 1) {
        @for (size of sizes; track size.name) {
          <span class="size">{{ size.name }}</span>
          <app-sub-item-stepper [productId]="line.product_id" [item]="size" [typed]="false" />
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
    @container (max-width: 10rem) {
      a.btn {
        padding-inline: 0.25rem;
        font-size: 0.875rem;
      }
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
  /** What a product with options gets: the way to its page, or an add of its chosen option. */
  readonly variable = input<'page' | 'option'>('page');
  /** false: the goods get no add button, but keep the stepper of their line. */
  readonly addsNew = input(true);
  /**
   * For a page that keeps a list of its own of the products in the cart: any other product is offered for adding. An
   * add or a removal here brings the list up to date.
   */
  readonly cartData = model<readonly number[]>();
  /** The add button has worked: the goods have a line in the cart, a new one or the one that they had. */
  readonly added = output<ProductRecord>();

  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly cart = inject(CartLines);
  private readonly destroyed = inject(DestroyRef);
  private readonly limit = inject(CartLimit);
  private readonly store = inject(Store);
  protected readonly subItemsOf = subItemsOf;
  private readonly adding = new Busy();

  /** Goods that are sold on enquiry have no add button that this could stand for. */
  protected readonly soldOut = computed(() => {
    const product = this.product();
    return isSoldOut(product, this.store) && !isOnEnquiry(product, this.store) && !!priceOf(product.pricing?.raw);
  });
  protected readonly leadsToOptions = computed(
    () => this.variable() === 'page' && (isVariable(this.product()) || this.hasSizes()) && this.addsNew(),
  );
  /** Nobody can enquire about a pipe without its size, and only the product's page and the listing offer the sizes. */
  private readonly hasSizes = computed(() => this.store.has('subItems') && sizeMenus(this.product()).length > 0);

  protected readonly addable = computed(() => {
    if (!this.addsNew() || isOnEnquiry(this.product(), this.store)) return undefined;
    const goods = this.variable() === 'option' ? chosenGoods(this.product()) : this.product();
    return goods && goesIntoCart(goods, this.store) && !this.lines().some(({ product_id }) => product_id === goods.id)
      ? goods
      : undefined;
  });

  protected readonly lines = computed(() => {
    const { id, checkVariantInCart } = this.product();
    const ids = this.variable() === 'page' ? [id] : [id, checkVariantInCart];
    const known = this.cartData();
    return this.app.cartProducts
      .results()
      .filter(({ product_id }) => ids.includes(product_id) && (!known || known.includes(product_id)));
  });

  protected add(goods: ProductRecord): void {
    this.alerts.clear();
    void this.adding.run(async () => {
      const hadLine = !!this.cart.lineOf(goods.id) && !this.limit.isReached(this.app.cartProducts.results());
      if (!(await this.cart.add(goods, this.rule())) && !hadLine) return;
      this.recount();
      if (!this.destroyed.destroyed) this.added.emit(goods);
    });
  }

  protected step(line: CartItem, intent: QuantityIntent): void {
    const rule = { ...this.rule(), beside: goodsWithId(this.product(), line.product_id) };
    void this.cart.changeOrRemove(line, intent, rule).then((outcome) => outcome === 'removed' && this.recount());
  }

  private recount(): void {
    if (this.cartData() && !this.destroyed.destroyed) this.cartData.set(this.app.productIdinCart());
  }
}
