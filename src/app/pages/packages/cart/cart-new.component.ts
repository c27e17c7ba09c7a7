/*
 * Gives the cart template the package lines, the chooser and the page's own actions.
 * PackageCartPage is provided here, so dish names and acceptance times are loaded anew for each
 * instance, whereas PackageCart and PackageChooser come from outside the component and keep their
 * state independently of it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PackageCart } from '../../../cart/packages/package-cart';
import { identityOf } from '../../../cart/packages/package-lines';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { MoneyPipe } from '../../../core/shop/money';
import { Store } from '../../../core/shop/store';
import { RowFocusDirective } from '../../../ui/focus/row-focus.directive';
import { StepperComponent } from '../../../ui/stepper.component';
import { DishPictureComponent } from '../dish-picture.component';
import { PackageChooser } from '../package-chooser';
import { PackageCartPage } from './package-cart-page';

/** Quirrel's cart page. */
@Component({
  selector: 'app-cart-new',
  imports: [AlertsComponent, DishPictureComponent, MoneyPipe, RouterLink, RowFocusDirective, StepperComponent],
  providers: [PackageCartPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './cart-new.component.html',
  styleUrl: './cart-new.component.scss',
})
export class CartNewComponent {
  protected readonly cart = inject(PackageCart);
  protected readonly chooser = inject(PackageChooser);
  protected readonly page = inject(PackageCartPage);
  protected readonly empty = inject(Store).picture('assets/images/emptyart3.png');
  /**
   * A template reaches only members of its class, so the imported function is exposed as a field.
   */
  protected readonly identityOf = identityOf;
}
