import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { ProductFilterComponent } from '../filter/product-filter.component';
import { ListingPage } from '../listing-page';

/** How many products there are, and the choices that narrow them. */
@Component({
  selector: 'app-listing-header',
  imports: [IconComponent, ProductFilterComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (crumbs) {
      <nav aria-label="Breadcrumb">
        <a routerLink="/"><app-icon name="home" /> Home</a>
        @if (page.category()) {
          <span>{{ page.category() }}</span>
        }
      </nav>
    } @else if (counts) {
      <p role="status" [class.wide-only]="countsAboveGrid">
        <b>{{ found }}</b>{{ page.totalLength() === undefined ? '' : ' - ' + page.totalLength() }}
      </p>
    }
    @if (hasPanel) {
      <app-product-filter />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    nav {
      display: flex;
      gap: 1rem;
      margin-bottom: 1rem;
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

  protected readonly crumbs = this.store.is('Tovrin');
  /** In narrow windows the count stands above the products. */
  protected readonly countsAboveGrid = this.store.is('Palvestro');
  protected readonly counts = !this.store.is('SorrelbyStore');
  /** A directory of companies has nothing to filter by. */
  private readonly companies = this.store.has('memberDirectory');
  protected readonly found = this.companies ? 'Companies found' : 'Items found';
  protected readonly hasPanel = !this.companies;
}
