/*
 * Draws the cart as one component over shared state: `CartPage` for the lines and their changes,
 * `CheckoutGate` for the way to checkout. Both have to be provided by an injector above.
 * `BelowRelatedDirective` is a host directive, so it comes with the component wherever that is
 * placed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { StepperComponent } from '../../../../ui/stepper.component';
import { BelowRelatedDirective } from '../../below-related.directive';
import { cataloguePrice } from '../../catalogue-price';
import { LinePictureComponent } from '../../line-picture.component';
import { CartPage } from '../../state/cart-page';
import { CheckoutGate } from '../../state/checkout-gate';

/** The cart of Marvolt Cosmetics: a table, whose rows become lists of labels and values on a phone. */
@Component({
  selector: 'app-marvolt-cart',
  imports: [LinePictureComponent, MoneyPipe, ProductLinkDirective, StepperComponent],
  hostDirectives: [BelowRelatedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './marvolt-cart.component.html',
  styleUrl: './marvolt-cart.component.scss',
})
export class MarvoltCartComponent {
  protected readonly gate = inject(CheckoutGate);
  protected readonly page = inject(CartPage);
  /**
   * Repeated as a field because the template cannot see imports.
   */
  protected readonly cataloguePrice = cataloguePrice;
}
