/*
 * Offers the sort orders in a select box and passes the chosen one to ListingPage. The order in
 * force is kept there and not here: the option to mark is worked out from `page.sort()`, so a
 * change made elsewhere shows here too.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { ListingPage, SortChoice } from '../listing-page';

/** How the products are sorted, where the shop offers a choice. */
@Component({
  selector: 'app-sort',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <label>
      <span [class.visually-hidden]="labelInOption">SORT BY</span>
      <select class="form-select" (change)="page.selectSort($any($event.target).value)">
        @for (choice of choices; track choice.value) {
          <option [value]="choice.value" [selected]="choice.value === page.sort()">{{ choice.name }}</option>
        }
      </select>
    </label>
  `,
  styles: `
    :host {
      display: block;
      max-width: 100%;
    }
    label {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      white-space: nowrap;
    }
    select {
      width: auto;
      min-width: 0;
    }
  `,
})
export class SortComponent {
  protected readonly page = inject(ListingPage);
  /**
   * Must stand above `choices`, whose first name reads it while the fields are being initialised.
   * When true, the label is left to screen readers and the option carries the wording instead.
   */
  protected readonly labelInOption = inject(Store).is('Yarrowin');
  /**
   * Only `name` is shown; `value` is what goes to `selectSort` and is compared with the current
   * order. The template passes it through `$any`, so the SortChoice type here is what keeps the
   * values valid.
   */
  protected readonly choices: { value: SortChoice; name: string }[] = [
    { value: 'Recommended', name: this.labelInOption ? 'sortby:Recommended' : 'Recommended' },
    { value: 'Low to High', name: 'Price: Low to High' },
    { value: 'High to Low', name: 'Price: High to Low' },
  ];
}
