import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe } from '../../../core/shop/money';
import { Store } from '../../../core/shop/store';
import { OrderSummaryOrderService } from '../../../order/totals/order-summary-order.service';

/** The total above a payment button, for screens that show the summary only below the steps. */
@Component({
  selector: 'app-total-due',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (total(); as total) {
      <p class="total"><span>Total</span> {{ total | money: 'grouped' }}</p>
    }
    @if (store.is('Vindrakol')) {
      <p class="mt-2 mb-0">Once order is placed, cannot be cancelled</p>
    }
  `,
  styles: `
    .total {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      column-gap: 1rem;
      margin: 1rem 0 0;
      padding-top: 1rem;
      border-top: 1px solid var(--shop-line);
      font-size: 1.125rem;
      font-weight: 700;
      font-variant-numeric: tabular-nums;
    }
    @media (min-width: 992px) {
      :host {
        display: none;
      }
    }
  `,
})
export class TotalDueComponent {
  private readonly holder = inject(OrderSummaryOrderService);

  /** Of an emptied cart the delivery charge alone would be left. */
  protected readonly total = computed(() => (this.holder.itemCount() ? this.holder.orderTotal() : undefined));
  protected readonly store = inject(Store);
}
