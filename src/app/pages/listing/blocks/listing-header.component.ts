import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { ProductFilterComponent } from '../filter/product-filter.component';
import { ListingPage } from '../listing-page';

/** How many products there are, and the choices that narrow them. What is put in takes the place of the usual choices. */
@Component({
  selector: 'app-listing-header',
  imports: [ProductFilterComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (counts) {
      <p [class.wide-only]="countsAboveGrid">
        <b>{{ found }}</b>{{ page.totalLength() === undefined ? '' : ' - ' + page.totalLength() }}
      </p>
    }
    <ng-content><app-product-filter /></ng-content>
  `,
  styles: `
    :host {
      display: block;
    }
    p {
      margin-bottom: 0.75rem;
      font-variant-numeric: tabular-nums;
    }
    @media (max-width: 1099.98px) {
      .wide-only {
        display: none;
      }
    }
  `,
})
export class ListingHeaderComponent {
  private readonly store = inject(Store);
  protected readonly page = inject(ListingPage);

  /** In narrow windows the count stands above the products. */
  protected readonly countsAboveGrid = this.store.is('Palvestro');
  protected readonly counts = !this.store.is('SorrelbyStore', 'Pelvandy');
  protected readonly found = this.store.has('memberDirectory') ? 'Companies found' : 'Items found';
}
