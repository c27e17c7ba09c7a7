import { Injectable, afterRenderEffect, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';

const cartHasEnded = 'We keep a cart for one day. Yours had ended, so this is a new one.';

/** Tells a customer that the end of the browsing session has emptied the cart. */
@Injectable({ providedIn: 'root' })
export class EndedCart {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly router = inject(Router);

  constructor() {
    // after the render: a page that is being left would take the message with it, and so would the header before the first
    // page and on the way to the checkout, which has none
    afterRenderEffect(() => {
      const isOnPage = this.router.lastSuccessfulNavigation() && !this.router.currentNavigation();
      if (!this.app.cartHasEnded() || !isOnPage || !this.alerts.views().length) return;
      this.app.cartHasEnded.set(false);
      untracked(() => this.alerts.info(cartHasEnded, { keepAfterRouteChange: true }));
    });
  }
}
