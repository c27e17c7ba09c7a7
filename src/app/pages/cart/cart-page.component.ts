import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Blocks } from '../../core/shop/shop-blocks';
import { BlocksComponent } from '../../ui/blocks.component';
import { RowFocusDirective } from '../../ui/focus/row-focus.directive';
import { CartEnquiry } from './state/cart-enquiry';
import { CartPage } from './state/cart-page';
import { CheckoutGate } from './state/checkout-gate';
import { RelatedProducts } from './state/related-products';

/** They are created with the page, also in a shop whose blocks do not inject them. */
const controllers = [CartPage, CheckoutGate, CartEnquiry, RelatedProducts];

/** The cart, in the layout of its shop. */
@Component({
  selector: 'app-cart-page',
  imports: [AlertsComponent, BlocksComponent, RowFocusDirective],
  providers: controllers,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <div class="pb-5" [appRowFocus]="page.lines()"><app-blocks [blocks]="blocks()" /></div>
  `,
})
export class CartPageComponent {
  readonly blocks = input.required<Blocks>();

  protected readonly page = inject(CartPage);

  constructor() {
    for (const controller of controllers) inject<unknown>(controller);
  }
}
