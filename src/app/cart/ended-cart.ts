import { Injectable, afterRenderEffect, computed, effect, inject, signal, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { LocalService } from '../core/storage/local.service';
import { PaymentHandOffService } from '../core/storage/payment-hand-off.service';

const cartHasEnded = 'We keep a cart for one day. Yours had ended, so this is a new one.';
/** By then it has been read, in milliseconds. */
const readMs = 4000;

/**
 * Tells a customer that the end of the browsing session has emptied the cart. The message goes with the page, or when the
 * customer changes the cart, unless that follows before anybody can have read it.
 */
@Injectable({ providedIn: 'root' })
export class EndedCart {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly router = inject(Router);

  constructor() {
    const stands = signal(false);
    const changedAt = inject(LocalService).watch('cartChangedAt');
    effect(() => {
      changedAt();
      if (!untracked(this.app.cartHasEnded)) stands.set(false);
    });
    // the one that shows it, which may go with its header
    const view = computed(() => this.alerts.views().at(0));
    // after the render: a page that is being left would take the message with it, and so would the header before the first
    // page and on the way to the checkout, which has none
    afterRenderEffect((onCleanup) => {
      const isOnPage = this.router.lastSuccessfulNavigation() && !this.router.currentNavigation();
      if (!this.app.cartHasEnded() || !isOnPage || !view() || this.isPaid()) return;
      stands.set(true);
      const dismissed = () => this.app.cartHasEnded.set(false);
      untracked(() => this.alerts.info(cartHasEnded, { stands, dismissed }));
      // a press such as Buy Now leads on at once, and the next page tells it anew
      const read = setTimeout(dismissed, readMs);
      onCleanup(() => clearTimeout(read));
    });
  }

  /** Or it may be: the phone app is still asking. Then its goods have not gone, they are on their way. */
  private isPaid(): boolean {
    return this.handOff.current()?.told === false || this.router.url.startsWith('/confirmation');
  }
}
