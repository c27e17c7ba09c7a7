import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AcceptanceWindows } from '../../cart/hours/acceptance-windows';
import { cartUrl } from '../../cart/cart-url';
import { closedShop } from '../../cart/hours/closed-shop';
import { RepricingService } from '../../cart/promotions/repricing.service';
import { isOpen } from '../../cart/hours/time-windows';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { newestPage } from '../../core/navigation/newest-page';
import { AppService } from '../../core/requests/app.service';
import { Busy } from '../../core/requests/busy';
import { somethingBad } from '../../core/requests/failure.service';
import { Store } from '../../core/shop/store';
import { ApprovalService } from '../../customer/approval.service';

/** From the header into checkout, where the shop takes orders now. Else to the cart, which says why. */
@Injectable({ providedIn: 'root' })
export class CheckoutWay {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly approval = inject(ApprovalService);
  private readonly hours = inject(AcceptanceWindows);
  private readonly repricing = inject(RepricingService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  readonly attempt = new Busy();

  async goToCheckout(): Promise<void> {
    await this.attempt.run(async () => {
      const page = newestPage(this.router);
      const filled = this.app.totalCartItems() > 0;
      if (!(await this.approval.isApproved({ guest: 'ask_login', refused: 'alert_error' }))) return;
      const { windows } = await this.hours.load();
      // the customer may have opened another page or emptied the cart during the wait
      if (newestPage(this.router) !== page) return;
      if (filled && !this.app.totalCartItems()) return;
      if (!windows) return this.openCart(somethingBad);
      if (!isOpen(windows)) return this.openCart(closedShop, { shop: false });
      if (this.store.is('Dunmerrow') && windows.length)
        void this.repricing.repriceAll({ delivery: {}, notice: 'updateProducts' });
      await this.router.navigateByUrl('/checkout-new');
    });
  }

  /** The ordinary cart page reads from `state` that the shop is closed and says so itself, but only when it opens. */
  private async openCart(message: string, state?: { shop: false }): Promise<void> {
    const url = cartUrl(this.store);
    const isThere = this.router.url === url;
    const opened = isThere || (await this.router.navigateByUrl(url, { state }));
    const tellsItself = state && opened && !isThere && url === '/cart';
    if (!tellsItself) this.alerts.error(message, briefly);
  }
}
