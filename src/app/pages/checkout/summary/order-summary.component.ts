/*
 * Brings the sub-total, item count and totals of the order together in one record and hands it to
 * the amounts table with the rows of the current shop. Changes in the holder's signals pass
 * through the computed `data` into the table. An item count of 0 replaces the table with a text,
 * whatever charges are still priced.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { OrderSummaryOrderService } from '../../../order/totals/order-summary-order.service';
import { OrderSummaryService } from '../../../order/summary/order-summary.service';
import { AmountsTableComponent } from '../../../showcase/amounts-table.component';
import { MarkupDirective } from '../../../ui/markup.directive';
import { summaryData, summaryRows } from './summary-rows';

/** The amounts beside the steps. Creating it starts the pricing, so it must stay on the page for the whole checkout. */
@Component({
  selector: 'app-order-summary',
  imports: [AmountsTableComponent, MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.raised]': 'store.is("Moribel")' },
  template: `
    <section class="panel" aria-labelledby="order-summary-heading" [attr.aria-busy]="summary.busy()">
      <h2 id="order-summary-heading">ORDER SUMMARY</h2>
      @if (data().itemCount) {
        <app-amounts-table tellsChanges [summary]="data()" [rows]="rows" />
      } @else {
        <p class="mb-0">There is nothing in your cart.</p>
      }
    </section>
    @if (bannerMsg(); as message) {
      <div class="panel"><div class="banner" [appMarkup]="message"></div></div>
    }
    @if (store.is('Vindrakol')) {
      <div class="panel raised"><p class="banner notice">Once order is placed, cannot be cancelled</p></div>
    }
  `,
  styleUrl: './order-summary.component.scss',
})
export class OrderSummaryComponent {
  private readonly holder = inject(OrderSummaryOrderService);

  protected readonly store = inject(Store);
  protected readonly summary = inject(OrderSummaryService);
  /**
   * Chosen once, when the component is created; later changes of the amounts only affect which of
   * these rows apply. `store` has to be declared above, as field initializers run in order.
   */
  protected readonly rows = summaryRows(this.store.title);
  protected readonly data = computed(() =>
    summaryData(this.holder.subTotal(), this.holder.itemCount(), this.holder.totals()),
  );
  /**
   * Undefined without a discount or without its message, and then the banner's panel is left out
   * as well.
   */
  protected readonly bannerMsg = computed(() => this.holder.terms().discount?.displayMsg);

  constructor() {
    this.summary.start();
  }
}
