import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { isPlaced } from '../../order/placed/stored-order';
import { OutcomeComponent } from './outcome.component';
import { ReturnedOrder } from './returned-order';

/**
 * After a payment that failed. It clears nothing, so the same order can be tried again. An order that is placed after all
 * has its confirmation.
 */
@Component({
  selector: 'app-order-cancellation',
  imports: [OutcomeComponent, RouterLink],
  providers: [ReturnedOrder],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (failed()) {
      <app-outcome heading="Oops! Payment Failed" [failed]="true">
        @if (reason(); as reason) {
          <p class="reason" role="alert">{{ reason }}</p>
        }
        <p class="mb-1">
          Payment for
          @if (returned.order()?.order_number; as number) {
            Order Number <b>{{ number }}</b>
          } @else {
            your order
          }
          could not be processed.
        </p>
        <p>Please try again.</p>
      </app-outcome>
      <div class="ways">
        <a class="btn btn-outline-primary" routerLink="/">Back to Home</a>
        <a class="btn btn-primary" routerLink="/checkout-new">Try Again</a>
      </div>
    } @else {
      <p class="waiting" aria-live="polite">Loading…</p>
    }
  `,
  styles: `
    :host {
      display: block;
      max-width: 32rem;
      margin-inline: auto;
      padding: 0 min(1rem, 5vw) 3rem;
    }
    .waiting {
      padding-top: 3rem;
      text-align: center;
    }
    .reason {
      padding: 0.75rem 1rem;
      border: 1px solid #efb9b5;
      border-radius: 0.5rem;
      background: #fde7e7;
      color: #8f1d14;
    }
    .ways {
      display: flex;
      flex-wrap: wrap;
      gap: 0.75rem;
    }
    .ways .btn {
      flex: 1 1 min-content;
    }
  `,
})
export class OrderCancellationComponent {
  private readonly app = inject(AppService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly router = inject(Router);
  protected readonly returned = inject(ReturnedOrder);

  /**
   * The id of this order if it is placed after all. Where a gateway uses up an order's id, the second try was another
   * order: once that has emptied the cart, nothing is left to pay.
   */
  private readonly placed = computed(() => {
    if (isPlaced(this.returned.order() ?? {})) return this.returned.id();
    const newest = this.app.totalCartItems() ? undefined : this.handOff.current()?.orderId;
    return newest && this.records.confirmedOrders().includes(newest) ? newest : undefined;
  });
  /** For an order that has left from here. Others could be anybody's words under the shop's name. */
  protected readonly reason = computed(() => this.records.knowsOrder(this.returned.id()) && this.returned.reason());
  /** Nothing is said before it is known. */
  protected readonly failed = computed(() => !this.returned.loading() && !this.placed());

  constructor() {
    effect(() => {
      const id = this.returned.loading() ? undefined : this.placed();
      if (id) untracked(() => this.confirm(id));
    });
    this.returned.watchWhile(this.failed);
  }

  private confirm(id: number): void {
    void this.router.navigate(['/confirmation'], { queryParams: { id, customer_id: '' }, replaceUrl: true });
  }
}
