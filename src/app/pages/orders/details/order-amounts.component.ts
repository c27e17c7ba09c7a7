/*
 * Shows the cost summary of a stored order by handing its amounts and a fixed set of row
 * definitions to the shared amounts table.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { StoredOrder, amountsOf } from '../../../order/placed/stored-order';
import { AmountsTableComponent } from '../../../showcase/amounts-table.component';
import { amountRows } from './amount-rows';

@Component({
  selector: 'app-order-amounts',
  imports: [AmountsTableComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Order Summary</h2>
    <app-amounts-table [summary]="amounts()" [rows]="rows" />
  `,
  styleUrl: './_section.scss',
})
export class OrderAmountsComponent {
  private readonly store = inject(Store);

  readonly order = input.required<StoredOrder>();

  /**
   * The amounts depend on the shop's title as well as the order. Where amountsOf has none, the
   * table gets an empty object.
   */
  protected readonly amounts = computed(() => amountsOf(this.order(), this.store.title) ?? {});
  protected readonly rows = amountRows;
}
