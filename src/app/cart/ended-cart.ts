import { Injectable, afterRenderEffect, computed, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';

const cartHasEnded = 'We keep a cart for one day. Yours had ended, so this is a new one.';
/** By then it has been read, in milliseconds. */
const readMs = 4000;

/** Tells a customer that the end of the browsing session has emptied the cart. */
@Injectable({ providedIn: 'root' })
export class EndedCart {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly router = inject(Router);

  constructor() {
    // the one that shows it, which may go with its header
    const view = computed(() => this.alerts.views().at(0));
    // after the render: a page that is being left would take the message with it, and so would the header before the first
    // page and on the way to the checkout, which has none
    afterRenderEffect((onCleanup) => {
      const isOnPage = this.router.lastSuccessfulNavigation() && !this.router.currentNavigation();
      if (!this.app.cartHasEnded() || !isOnPage || !view()) return;
      untracked(() => this.alerts.info(cartHasEnded, { keepAfterRouteChange: true }));
      // a press such as Buy Now leads on at once, and the next page tells it anew
      const read = setTimeout(() => this.app.cartHasEnded.set(false), readMs);
      onCleanup(() => clearTimeout(read));
    });
  }
}
