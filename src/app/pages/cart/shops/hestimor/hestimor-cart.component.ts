/*
 * Draws the cart from state that it does not hold itself. `CartPage` gives the lines and their
 * changes, `CheckoutGate` the way to checkout, and neither is provided in the root or here, so an
 * injector above this component has to provide both.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { StepperComponent } from '../../../../ui/stepper.component';
import { cataloguePrice } from '../../catalogue-price';
import { LinePictureComponent } from '../../line-picture.component';
import { CartPage } from '../../state/cart-page';
import { CheckoutGate } from '../../state/checkout-gate';

/** Hestimor's cart: its lines beside a box of totals. It leads to checkout at any hour. */
@Component({
  selector: 'app-hestimor-cart',
  imports: [IconComponent, LinePictureComponent, MoneyPipe, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './hestimor-cart.component.html',
  styleUrl: './hestimor-cart.component.scss',
})
export class HestimorCartComponent {
  protected readonly gate = inject(CheckoutGate);
  protected readonly page = inject(CartPage);
  protected readonly payments = inject(Store).picture('assets/images/payments.png');
  /**
   * A template reaches only the members of its class, so the imported function is repeated as a
   * field.
   */
  protected readonly cataloguePrice = cataloguePrice;
}
