import { DestroyRef, Injectable, afterNextRender, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AcceptanceWindows } from '../../../cart/hours/acceptance-windows';
import { CartService } from '../../../cart/cart.service';
import { closedShop } from '../../../cart/hours/closed-shop';
import { RepricingService } from '../../../cart/promotions/repricing.service';
import { TimeWindow, isOpen } from '../../../cart/hours/time-windows';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { handedOver } from '../../../core/navigation/handed-over';
import { newestPage } from '../../../core/navigation/newest-page';
import { Busy } from '../../../core/requests/busy';
import { somethingBad } from '../../../core/requests/failure.service';
import { Store } from '../../../core/shop/store';
import { ApprovalService } from '../../../customer/approval.service';

/** Leads from the cart page to checkout, within the opening hours that were loaded with the page. */
@Injectable()
export class CheckoutGate {
  private readonly alerts = inject(AlertService);
  private readonly approval = inject(ApprovalService);
  private readonly cart = inject(CartService);
  private readonly hours = inject(AcceptanceWindows);
  private readonly repricing = inject(RepricingService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly visit = inject(DestroyRef);

  /** A press that comes before the reply waits for it. */
  private readonly acceptanceTiming = this.getAcceptanceTimings();

  readonly attempt = new Busy();

  constructor() {
    const { shop } = handedOver();
    const storeClosed = shop === false || shop === 0;
    if (storeClosed) afterNextRender(() => this.alerts.error(closedShop, briefly));
  }

  async goToCheckout(): Promise<void> {
    await this.attempt.run(async () => {
      const page = newestPage(this.router);
      if (!(await this.approval.isApproved())) return;
      const windows = await this.acceptanceTiming;
      // during the wait another page may have been asked for, and the cart emptied, also in another tab
      if (this.visit.destroyed || newestPage(this.router) !== page || !this.cart.lines().length) return;
      if (!isOpen(windows)) {
        this.alerts.error(closedShop, briefly);
        return window.scrollTo({ top: 0, behavior: 'smooth' });
      }
      if (this.store.is('Dunmerrow') && !windows.length)
        void this.repricing.repriceAll({ delivery: {}, notice: 'updateProducts' });
      await this.openCheckout();
    });
  }

  /** Tests neither the opening hours nor the customer's approval. */
  openCheckout(): Promise<boolean> {
    return this.router.navigateByUrl('/checkout-new');
  }

  /** If the hours cannot be loaded, checkout is open. */
  private async getAcceptanceTimings(): Promise<readonly TimeWindow[]> {
    if (this.store.has('enquiryCart')) return [];
    const { windows, replied, message } = await this.hours.load();
    const keptQuiet = this.store.is('Harrowind') && replied && message;
    if (!windows && !keptQuiet && !this.visit.destroyed) this.alerts.error(message || somethingBad, briefly);
    return windows ?? [];
  }
}
