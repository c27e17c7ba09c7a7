import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { CustomerOrders } from '../../order/placed/customer-orders';
import { PagerComponent } from '../../ui/pager.component';
import { NothingYetComponent } from './nothing-yet.component';

/** A page of the customer's orders above its pager. The content is the table, styled by `_table.scss`. */
@Component({
  selector: 'app-order-pages',
  imports: [NothingYetComponent, PagerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let list = orders();
    <div [class.paged]="list.total_count() > list.countPerPage">
      @if (list.data()?.length) {
        <ng-content />
      } @else {
        <app-nothing-yet [loading]="!list.data()" [failed]="list.failed()" (retry)="list.load()" />
      }
    </div>
    @if (list.total_count() || (worded() && list.data())) {
      <app-pager
        id="pagination-controls"
        [worded]="worded()"
        [total]="list.total_count()"
        [pageSize]="list.countPerPage"
        [page]="list.page()"
        (pageChange)="list.load($event)"
      />
    }
  `,
  styles: `
    @use 'table';

    // the pager stays under the finger, however many rows a page has
    .paged {
      display: grid;
      min-height: table.$head + 5 * table.$row + 0.125rem;
    }
    app-pager {
      width: fit-content;
      margin: 1rem 0 0 auto;
    }
  `,
})
export class OrderPagesComponent {
  readonly orders = input.required<CustomerOrders>();
  /** The pager has words in place of arrows, and shows under an empty list too. */
  readonly worded = input(false);
}
