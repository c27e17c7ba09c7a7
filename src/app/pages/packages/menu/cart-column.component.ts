/*
 * Lists the package cart beside the menu, with a stepper for each line and links to the cart page
 * and checkout. The rows are drawn from the cart's `lines` signal, so they follow changes made
 * elsewhere. Minus acts on the cart directly, while plus goes through MenuCart. Rows and the empty
 * heading have a tabindex of -1, so that script can focus them although the Tab key skips them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PackageCart } from '../../../cart/packages/package-cart';
import { identityOf } from '../../../cart/packages/package-lines';
import { titleCase } from '../../../catalogue/words/title-case';
import { packagesSubTotal } from '../../../core/records/cart-sums';
import { MoneyPipe } from '../../../core/shop/money';
import { Store } from '../../../core/shop/store';
import { RowFocusDirective } from '../../../ui/focus/row-focus.directive';
import { StepperComponent } from '../../../ui/stepper.component';
import { PackageChooser } from '../package-chooser';
import { MenuCart } from './menu-cart';

/** The cart beside the menu. Its link to checkout tests neither the opening hours nor the sign-in. */
@Component({
  selector: 'app-cart-column',
  imports: [MoneyPipe, RouterLink, RowFocusDirective, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <aside aria-label="Cart" [appRowFocus]="cart.lines()">
      @if (cart.lines().length) {
        <h2>Cart Items</h2>
        <ul class="plain-list">
          @for (line of cart.lines(); track identityOf(line)) {
            @let name = titleCase(line.name);
            <li data-row tabindex="-1">
              <div class="name">
                {{ name }}
                @if (line.customized) {
                  <button type="button" class="btn btn-link" (click)="chooser.customizeItem(line)">
                    customize &gt;
                  </button>
                }
              </div>
              <app-stepper
                [value]="line.package_quantity"
                [label]="name"
                (minus)="cart.decrease(line)"
                (plus)="menu.addToCart(line.product)"
              />
              <p class="price">{{ amountOf([line]) | money }}</p>
            </li>
          }
        </ul>
        <div class="ways">
          <a class="btn btn-outline-primary" routerLink="/cart-new">VIEW CART</a>
          (or)
          <a class="btn btn-primary" routerLink="/checkout-new">PROCEED TO CHECKOUT</a>
        </div>
      } @else {
        <h2 class="empty" tabindex="-1"><img alt="Your cart is empty" width="210" height="140" [src]="empty" /></h2>
      }
    </aside>
  `,
  styles: `
    aside {
      padding: 1rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    h2 {
      margin: 0;
      font-size: 1.25rem;
    }
    .empty {
      text-align: center;
    }
    li {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0.375rem;
      padding-block: 0.75rem;
      border-bottom: 1px solid var(--shop-line);
    }
    .name {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 0.5rem;
      width: 100%;
      font-weight: 600;
    }
    .btn-link {
      flex: none;
      padding-inline: 0;
      font-size: 0.875rem;
    }
    .ways {
      display: grid;
      gap: 0.25rem;
      margin-top: 1rem;
      color: var(--shop-muted);
      text-align: center;
    }
    .ways .btn {
      padding-inline: 0.5rem;
    }
    @media (min-width: 680px) {
      :host {
        position: sticky;
        top: calc(var(--header-height) + 1rem);
        max-height: calc(100vh - var(--header-height) - env(safe-area-inset-bottom) - 2rem);
        overflow-y: auto;
      }
    }
  `,
})
export class CartColumnComponent {
  protected readonly cart = inject(PackageCart);
  /**
   * Offered for lines marked `customized`. It receives the whole line, not just the product,
   * because the choices belong to the line.
   */
  protected readonly chooser = inject(PackageChooser);
  /**
   * Plus passes the line's product without its choices, so what happens to those is decided in
   * MenuCart, not here. Minus needs the exact line and therefore bypasses it.
   */
  protected readonly menu = inject(MenuCart);
  protected readonly empty = inject(Store).picture('assets/images/emptycart1.png');
  /**
   * Takes a list of lines, so the template wraps a single one as `[line]` to get the amount of
   * that row.
   */
  protected readonly amountOf = packagesSubTotal;
  /**
   * Serves as the `track` key. A line object replaced by another with the same identity keeps its
   * DOM row, and with it the focus on the stepper. Two lines in the list must therefore not share
   * an identity.
   */
  protected readonly identityOf = identityOf;
  /**
   * Applied once per row; the result is both the visible name and the stepper's label, which keeps
   * the two alike.
   */
  protected readonly titleCase = titleCase;
}
