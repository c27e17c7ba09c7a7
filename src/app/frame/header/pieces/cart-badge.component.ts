/*
 * Shows the number of things in the cart and offers one of three ways to them. A store with 'bag'
 * opens that panel in a wide window; otherwise there is a link to the cart page with a pop-up, or,
 * when `linked` is false, a button that opens the pop-up. All three draw the same `face` template,
 * so icon, count and text do not differ between them. The mini cart exists only while the pop-up
 * is open, and a message takes its place if its code cannot be loaded.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { cartUrl } from '../../../cart/cart-url';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { AppService } from '../../../core/requests/app.service';
import { Store } from '../../../core/shop/store';
import { IconComponent, IconName } from '../../../ui/icon.component';
import { MissingPartComponent } from '../../../ui/missing-part.component';
import { windowUpTo } from '../../../ui/window-width';
import { MiniCartComponent } from '../../mini-cart/mini-cart.component';
import { PopUpDirective } from '../../pop-up.directive';

/** The way to the cart with the number of things in it; resting on it shows them. Wide headers with a bag open that. */
@Component({
  selector: 'app-cart-badge',
  imports: [IconComponent, MiniCartComponent, MissingPartComponent, NgTemplateOutlet, PopUpDirective, RouterLink],
  template: `
    <ng-template #face>
      @if (text()) {
        <span class="header-entry-text">{{ text() }}</span>&ngsp;
      }
      <span class="frame"
        ><app-icon [name]="icon()" /><span class="count">{{ app.totalCartItems() }}</span></span
      >
    </ng-template>
    @if (hasBag && !narrow()) {
      <button
        type="button"
        class="header-entry"
        aria-haspopup="dialog"
        [attr.aria-label]="label()"
        (click)="panels.open('bag')"
      >
        <ng-container [ngTemplateOutlet]="face" />
      </button>
    } @else {
      <div class="header-drop" appPopUp hover #cart="popUp">
        @if (linked()) {
          <a [routerLink]="page" class="header-entry" [attr.aria-label]="label()" (click)="cart.close()">
            <ng-container [ngTemplateOutlet]="face" />
          </a>
        } @else {
          <button
            type="button"
            class="header-entry"
            [attr.aria-label]="label()"
            [attr.aria-expanded]="cart.isOpen()"
            (click)="cart.open()"
          >
            <ng-container [ngTemplateOutlet]="face" />
          </button>
        }
        <div class="header-pop-up mini-cart at-end" [class.open]="cart.isOpen()">
          @defer (when cart.isOpen(); prefetch on idle) {
            @if (cart.isOpen()) {
              <app-mini-cart />
            }
          } @error {
            <app-missing-part>Your cart could not be loaded.</app-missing-part>
          }
        </div>
      </div>
    }
  `,
  styles: `
    /* Drawn first, read last: what is seen, "Cart 2", is then part of what a screen reader says. */
    .frame {
      position: relative;
      display: inline-flex;
      order: -1;
      margin-right: var(--header-count-room, 0.5rem);
    }
    .count {
      position: absolute;
      top: -0.5rem;
      right: -0.625rem;
      min-width: 1.25rem;
      padding: 0 0.3rem;
      border-radius: 1rem;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 0.75rem;
      font-weight: 700;
      line-height: 1.25rem;
      text-align: center;
    }
    .mini-cart {
      width: 22rem;
      max-height: min(370px, 100dvh - 6rem);
    }
    @media (max-width: 600px) {
      a + .mini-cart {
        display: none;
      }
      /* it takes the width of the bar */
      .header-drop {
        position: static;
      }
      .mini-cart {
        inset-inline: 0.5rem;
        width: auto;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CartBadgeComponent {
  /**
   * `totalCartItems` feeds both the count on the icon and `label`, so what is seen and what is
   * read out agree.
   */
  protected readonly app = inject(AppService);
  /**
   * Worked out once, when the component is created; it is a plain value and does not follow later
   * changes.
   */
  protected readonly page = cartUrl(inject(Store));
  /**
   * Needed for the bag alone. The pop-up keeps its own open state in the directive behind `#cart`.
   */
  protected readonly panels = inject(HeaderPanels);
  /**
   * Read once at creation, whereas the template calls `narrow()` anew whenever it is checked.
   */
  protected readonly hasBag = inject(Store).has('bag');
  /**
   * Just under 1100, so that a window of exactly 1100 pixels counts as wide while a fractional
   * width such as 1099.5 is still narrow.
   */
  protected readonly narrow = windowUpTo(1099.98);
  /**
   * As the `aria-label` it replaces the button's or link's content for a screen reader: with 2
   * things in the cart it says "Cart, 2 items".
   */
  protected readonly label = computed(() => `Cart, ${this.app.totalCartItems()} items`);
  /**
   * Changes the picture only. Whether a press opens the bag depends on `hasBag` and the window's
   * width, so 'bag' can also be drawn over a plain link.
   */
  readonly icon = input<IconName>('cart');
  /**
   * Left out or empty, only the icon and the count are drawn; the accessible name stays the same.
   */
  readonly text = input<string>();
  /** false: a press shows the mini cart, which is then the way to the cart on phones too. */
  readonly linked = input(true);
}
