/*
 * Shows four read-only rows, of which the weight comes from the delivery charge service and the
 * shipping charge and total from the order summary. It adds nothing up itself, so the amounts
 * agree with the other places that show the same summary. The additional discount is a constant 0
 * and is not read from the order.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe, amountText } from '../../../../core/shop/money';
import { DeliveryChargeService } from '../../../../order/delivery/delivery-charge.service';
import { OrderSummaryOrderService } from '../../../../order/totals/order-summary-order.service';

/** Salvinth repeats weight, delivery charge and total under its lines. */
@Component({
  selector: 'app-salvinth-totals',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl>
      <div>
        <dt>Additional Discount</dt>
        <dd>{{ 0 | money: 'plain' : ' ' }}</dd>
      </div>
      <div>
        <dt>Chargable Shipping Weight</dt>
        <dd>({{ chargableWeight() }}g)</dd>
      </div>
      <div>
        <dt>Total Shipping Charge</dt>
        <dd>{{ summary()?.shipping_cost | money: 'plain' : ' ' }}</dd>
      </div>
      <div>
        <dt>Total Payable Amount</dt>
        <dd>{{ summary()?.order_total_amount | money: 'plain' : ' ' }}</dd>
      </div>
    </dl>
  `,
  styleUrl: './figures.scss',
  styles: `
    :host {
      display: block;
      max-width: 24rem;
      margin: 0.75rem 0 0 auto;
    }
  `,
})
export class SalvinthTotalsComponent {
  private readonly weight = inject(DeliveryChargeService).weight;

  /**
   * It may still be `undefined`; the template then hands `undefined` to the pipe for both amounts.
   */
  protected readonly summary = inject(OrderSummaryOrderService).orderSummary;
  /**
   * Just the number: the template adds the brackets and the unit.
   */
  protected readonly chargableWeight = computed(() => amountText(this.weight(), 'grouped'));
}
