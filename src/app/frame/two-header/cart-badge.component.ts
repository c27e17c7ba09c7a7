/*
 * Links to the cart page and gives the item count twice, as a number on the icon and inside the
 * link's spoken label. The mini cart in the pop-up is created the first time the pop-up opens, its
 * code being fetched earlier while the browser is idle; after that it stays rendered and only the
 * open class changes. Clicking the link also closes the pop-up.
 */
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppService } from '../../core/app.service';
import { IconComponent, IconName } from '../../ui/icon.component';
import { MiniCartComponent } from '../mini-cart/mini-cart.component';
import { PopUpDirective } from './pop-up.directive';

/** The way to the cart with the number of things in it; resting on it shows them. */
@Component({
  selector: 'app-cart-badge',
  imports: [IconComponent, MiniCartComponent, PopUpDirective, RouterLink],
  template: `
    <div class="header-drop" appPopUp hover #cart="popUp">
      <a routerLink="/cart" class="header-entry" [attr.aria-label]="'Cart, ' + app.totalCartItems + ' items'" (click)="cart.close()">
        <span class="header-count-frame"><app-icon [name]="icon()" /><span class="header-count">{{ app.totalCartItems }}</span></span>
        @if (text()) {<span class="header-entry-text">{{ text() }}</span>}
      </a>
      <div class="header-pop-up header-mini-cart at-end" [class.open]="cart.isOpen()">
        @defer (when cart.isOpen(); prefetch on idle) {
          <app-mini-cart />
        }
      </div>
    </div>
  `,
})
export class CartBadgeComponent {
  protected readonly app = inject(AppService);
  readonly icon = input<IconName>('cart');
  /**
   * Without a text no label element is rendered, which leaves icon and count.
   */
  readonly text = input<string>();
}
