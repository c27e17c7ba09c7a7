import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { StoredOrder } from '../../../order/placed/stored-order';
import { AmountsTableComponent } from '../../../showcase/amounts-table.component';
import { amountRowsFor } from './amount-rows';

@Component({
  selector: 'app-order-amounts',
  imports: [AmountsTableComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Order Summary</h2>
    <app-amounts-table [summary]="order().order_review?.order_summary ?? {}" [rows]="rows()" />
  `,
  styleUrl: './_section.scss',
})
export class OrderAmountsComponent {
  readonly order = input.required<StoredOrder>();
  readonly screens = input.required<'wide' | 'narrow'>();

  protected readonly rows = computed(() => amountRowsFor(this.screens()));
}
