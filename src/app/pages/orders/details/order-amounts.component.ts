import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { StoredOrder } from '../../../order/placed/stored-order';
import { AmountsTableComponent } from '../../../showcase/amounts-table.component';
import { amountRows } from './amount-rows';

@Component({
  selector: 'app-order-amounts',
  imports: [AmountsTableComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Order Summary</h2>
    <app-amounts-table [summary]="order().order_review?.order_summary ?? {}" [rows]="rows" />
  `,
  styleUrl: './_section.scss',
})
export class OrderAmountsComponent {
  readonly order = input.required<StoredOrder>();

  protected readonly rows = amountRows;
}
