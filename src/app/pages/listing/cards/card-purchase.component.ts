import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input, output } from '@angular/core';
import { goesIntoCart } from '../../../cart/goes-into-cart';
import { isVariable } from '../../../cart/variants/variant-choice';
import { OptionRecord, ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { SoldOutComponent } from '../../../showcase/cards/sold-out.component';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { ListCart } from '../list-cart';
import { CardStepperComponent } from './card-stepper.component';
import { SelectOptionsComponent } from './select-options.component';

/**
 * The add button of a product or of one of its variants, and the stepper of its line from then on. Its content is the
 * text of the button. Goods without a price get no button. A product with options is not sold without one of them.
 */
@Component({
  selector: 'app-card-purchase',
  imports: [CardStepperComponent, SelectOptionsComponent, SoldOutComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (line of cart.linesOf(goods().id); track line.product_id) {
      <app-card-stepper [line]="line" [goods]="goods()" [typed]="typed()" [options]="!!variant()" />
    } @empty {
      @if (addable() && sells() && cart.isSoldOut(product())) {
        <app-sold-out />
      } @else if (addable() && sells() && lacksOption()) {
        <app-select-options [product]="product()" />
      } @else if (addable() && sells()) {
        <button type="button" class="btn btn-primary" [attr.aria-busy]="cart.isAdding(goods().id)" (click)="add()">
          <ng-content>Add to Cart</ng-content><span class="visually-hidden">: {{ product().name }}</span>
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      min-height: 2.75rem;
    }
    .btn {
      min-height: 2.75rem;
      padding-inline: 0.5rem;
    }
    @container (max-width: 13rem) {
      .btn {
        padding-inline: 0.25rem;
        font-size: 0.875rem;
      }
    }
  `,
})
export class CardPurchaseComponent {
  readonly product = input.required<ProductRecord>();
  /** The option, colour or type that is sold in place of the product. */
  readonly variant = input<OptionRecord>();
  /** The quantity is a field. */
  readonly typed = input(false);
  /** false: a line that is there can be stepped, but none be added. */
  readonly addable = input(true);
  readonly added = output();

  protected readonly cart = inject(ListCart);
  private readonly life = inject(DestroyRef);
  private readonly store = inject(Store);

  protected readonly goods = computed(() => this.variant() ?? this.product());
  protected readonly lacksOption = computed(() => !this.variant() && isVariable(this.product()));
  /** One priced option is enough to choose among them. */
  private readonly offered = computed(() => {
    const options = this.lacksOption() ? this.product().variant?.option_values : undefined;
    return options?.length ? options : [this.product()];
  });
  protected readonly sells = computed(() => {
    const variant = this.variant();
    if (!variant) return this.offered().some((goods) => goesIntoCart(goods, this.store));
    return variant.id !== undefined && goesIntoCart(variant, this.store);
  });

  protected async add(): Promise<void> {
    const variant = this.variant();
    const added = await (variant?.id === undefined
      ? this.cart.addToCart(this.product())
      : this.cart.addVariant(variant.id, variant));
    if (added && !this.life.destroyed) this.added.emit();
  }
}
