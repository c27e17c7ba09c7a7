/*
 * Puts a round cart button on the card with a bubble that lists the cart lines of the product's
 * sizes, with name, quantity and cost. The same list colours the button, so the colour and the
 * bubble agree. With no lines the bubble asks for a size instead.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AppService } from '../../../../core/requests/app.service';
import { ProductRecord } from '../../../../core/records/records';
import { MoneyPipe } from '../../../../core/shop/money';
import { IconComponent } from '../../../../ui/icon.component';
import { PopoverDirective } from '../../cards/popover.directive';

/** A cart icon that tells which sizes of a product are in the cart. */
@Component({
  selector: 'app-sizes-in-cart',
  imports: [IconComponent, MoneyPipe, PopoverDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      type="button"
      class="round-button"
      [class.holds]="lines().length"
      [attr.aria-label]="'In the cart: ' + (product().name ?? product().id)"
      [attr.aria-describedby]="bubbleId()"
      [appPopover]="bubble"
    >
      <app-icon name="cart" />
    </button>
    <div #bubble popover="manual" role="tooltip" hidden [id]="bubbleId()">
      @for (line of lines(); track line.product_id) {
        <p>
          {{ line.product_name }} <b>{{ line.quantity }} ⤬ {{ line.cost | money: 'grouped' }}</b>
        </p>
      } @empty {
        Select Size
      }
    </div>
  `,
  styleUrl: '../../cards/popover.scss',
  styles: `
    button {
      font-size: 1.375rem;
    }
    .holds {
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
    }
    p {
      margin: 0.25rem 0;
    }
    b {
      display: block;
    }
  `,
})
export class SizesInCartComponent {
  readonly product = input.required<ProductRecord>();

  private readonly app = inject(AppService);

  /**
   * Ties the button's description to its bubble. The product id keeps the ids of different cards
   * apart, as they share one page.
   */
  protected readonly bubbleId = computed(() => `sizes-in-cart-${this.product().id}`);
  /**
   * A size is its own product in the cart, so the match is on its parent. For product 40, lines
   * with the parents 40, 52 and 40 give two entries; a line without a parent is passed over.
   */
  protected readonly lines = computed(() =>
    this.app.cartProducts.results().filter((line) => line.product?.parent?.id === this.product().id),
  );
}
