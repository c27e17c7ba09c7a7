/*
 * Draws the top of the cart in one of two states, chosen by whether the cart page has lines. With
 * lines it shows a count and a button that hands the clearing to `CartPage`; without them, an icon
 * and a fixed sentence. It keeps no state of its own: template and count read the shared lines, so
 * the head follows when they change.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AppService } from '../../../core/requests/app.service';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { CartPage } from '../state/cart-page';

/** How much is in the cart. */
@Component({
  selector: 'app-cart-head',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let filled = page.lines().length;
    <div [class]="filled ? 'filled' : 'empty'">
      @if (!filled) {
        <app-icon name="cart" />
      }
      <h2 tabindex="-1">{{ filled ? count() + ' item(s) in your cart.' : 'Your cart is empty.' }}</h2>
      @if (filled) {
        <button type="button" class="btn btn-outline-secondary" (click)="page.ClearCart()">Clear Cart</button>
      }
    </div>
  `,
  styles: `
    @use '../column' as *;

    :host {
      @include column;
    }
    div {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 1rem;
    }
    h2 {
      margin: 0;
      font-size: clamp(1rem, 3vw, 1.125rem);
    }
    .filled {
      flex-wrap: wrap;
      padding-block: clamp(1rem, 3vw, 2rem) 1rem;
      border-bottom: 1px solid var(--shop-line);
    }
    .filled h2 {
      flex: 1 1 8rem;
    }
    .empty {
      flex-direction: column;
      padding-block: 3rem 0.5rem;

      h2 {
        font-size: 1.375rem;
      }
    }
    app-icon {
      color: var(--shop-muted);
      font-size: 3.5rem;
    }
    .btn {
      flex: none;
    }
  `,
})
export class CartHeadComponent {
  private readonly app = inject(AppService);
  protected readonly page = inject(CartPage);
  private readonly hasSubItems = inject(Store).has('subItems');

  /**
   * Two lines with quantities 4 and 2 give "2 item(s)" here, not 6, unless the shop has
   * `subItems`: then `AppService` supplies the number, which need not equal the number of rows.
   */
  protected readonly count = computed(() => (this.hasSubItems ? this.app.totalCartItems() : this.page.lines().length));
}
