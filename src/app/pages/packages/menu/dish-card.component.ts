/*
 * Shows one dish with its name, price and picture, and beneath the picture the one control that
 * fits its state. The checks run in a fixed order: a quantity in the cart gives the stepper, else
 * a sold-out dish gives the words, else a price gives the button, else nothing stands there.
 * Presses go to MenuCart, and the changed cart comes back through the computed quantity. The first
 * press goes through CheckPincode, but plus calls addToCart directly, so a dish already in the
 * cart is not held up by the pincode.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { hasPrice, isSoldOut } from '../../../cart/goes-into-cart';
import { isCustomisable } from '../../../cart/packages/package-choices';
import { textOf } from '../../../catalogue/words/description-text';
import { titleCase } from '../../../catalogue/words/title-case';
import { packagesIn } from '../../../core/records/cart-sums';
import { ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { GoodsPriceComponent } from '../../../showcase/cards/goods-price.component';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { StepperComponent } from '../../../ui/stepper.component';
import { DishPictureComponent } from '../dish-picture.component';
import { MenuCart } from './menu-cart';

/** A dish of the menu. Without a price it cannot be ordered, nor while it is sold out. */
@Component({
  selector: 'app-dish-card',
  imports: [DishPictureComponent, GoodsPriceComponent, StepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div>
      <h2>{{ name() }}</h2>
      <p class="price"><app-goods-price [goods]="dish()" /></p>
      @if (description()) {
        <p class="about">{{ description() }}</p>
      }
    </div>
    <div class="side">
      <app-dish-picture [dish]="dish()" [eager]="eager()" />
      @if (quantity()) {
        <app-stepper
          [value]="quantity()"
          [label]="name()"
          (minus)="cart.decreaseItem(dish())"
          (plus)="cart.addToCart(dish())"
        />
      } @else if (soldOut()) {
        <p class="stock text-danger">Out of Stock</p>
      } @else if (priced()) {
        <button
          type="button"
          class="btn btn-primary"
          [attr.aria-label]="'ADD ' + name()"
          (click)="cart.CheckPincode(dish())"
        >
          ADD
        </button>
      }
      @if (customisable()) {
        <small>customisable</small>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      /* very large letters leave the words no room beside the picture */
      flex-wrap: wrap;
      gap: 1rem;
      padding-block: 1.25rem;
      border-bottom: 1px solid var(--shop-line);
    }
    :host > :first-child {
      flex: 1 1 7rem;
      min-width: 0;
    }
    h2 {
      margin-bottom: 0.25rem;
      font-size: 1.125rem;
    }
    .about,
    small {
      color: var(--shop-muted);
    }
    .about {
      margin: 0.5rem 0 0;
      font-size: 0.9375rem;
    }
    .side {
      display: flex;
      flex: none;
      flex-direction: column;
      width: 8rem;
      text-align: center;
    }
    app-dish-picture {
      width: 100%;
    }
    .btn,
    app-stepper {
      height: 2.75rem;
      margin-top: 0.5rem;
    }
    .stock {
      margin: 0.5rem 0 0;
      font-weight: 600;
    }
    app-stepper {
      border-color: var(--shop-accent);
    }
  `,
})
export class DishCardComponent {
  readonly dish = input.required<ProductRecord>();
  readonly eager = input(false);

  /**
   * MenuCart is provided by the menu's component and not in root, so a card made outside it finds
   * no provider and fails.
   */
  protected readonly cart = inject(MenuCart);
  private readonly store = inject(Store);
  protected readonly name = computed(() => titleCase(this.dish().name));
  protected readonly description = computed(() => textOf(this.dish().description?.['short_desc']));
  protected readonly priced = computed(() => hasPrice(this.dish()));
  /**
   * Counts only while the quantity is 0: a dish with 2 in the cart that sells out keeps its
   * stepper, so the customer can still take it out.
   */
  protected readonly soldOut = computed(() => isSoldOut(this.dish(), this.store));
  /**
   * addToCart makes the same check to decide whether to ask for choices, but it asks for bundles
   * too.
   */
  protected readonly customisable = computed(() => isCustomisable(this.dish()));
  /**
   * linesOf matches by id alone, so a dish that stands in two lines with different choices gets
   * one number here. Zero is falsy in the template and brings back the button or the sold-out
   * words.
   */
  protected readonly quantity = computed(() => packagesIn(this.cart.linesOf(this.dish())));
}
