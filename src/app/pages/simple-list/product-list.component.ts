/*
 * Assembles the simple product list page from blocks that differ per shop: one set for the side,
 * one for the products. It provides ListedProducts and SimpleListPage itself, so the blocks inside
 * it inject the same two instances and talk to each other through them. Choices, page changes and
 * retries go to SimpleListPage, which loads through ListedProducts; the signals of ListedProducts
 * then drive the heading state, the pager and the "No results" picture. Both services live as long
 * as this component does, so a new visit starts with fresh ones.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { BlocksComponent } from '../../ui/blocks.component';
import { LoadFailureComponent } from '../../ui/load-failure.component';
import { PagerComponent } from '../../ui/pager.component';
import { PictureComponent } from '../../ui/picture.component';
import { ListHeadingComponent } from './blocks/list-heading.component';
import { ListedProducts } from './listed-products';
import type { SimpleListLayout } from './shops';
import { SimpleListPage } from './simple-list-page';

/**
 * The pager counts `pagedLength`, not `totalLength`: with 30 products loaded out of 99 it covers
 * 30. It is left out while `totalLength` is undefined or 0.
 */
@Component({
  selector: 'app-product-list',
  imports: [
    AlertsComponent,
    BlocksComponent,
    ListHeadingComponent,
    LoadFailureComponent,
    PagerComponent,
    PictureComponent,
  ],
  providers: [ListedProducts, SimpleListPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="side"><app-blocks [blocks]="blocks().side" /></div>
    <section>
      <app-alerts />
      <app-list-heading />
      <app-load-failure [failed]="listed.failed()" (retry)="page.reload()" />
      <div [class.leaving]="listed.loading()" [attr.aria-busy]="listed.loading()">
        <h2 class="visually-hidden">Products</h2>
        <app-blocks [blocks]="blocks().products" />
        @if (empty()) {
          <app-picture
            ratio="3 / 2"
            alt="No results"
            [src]="store.picture('CommonAsset/noresult.jpeg')"
            [placeholder]="store.is('Ostrevy') ? null : store.picture('assets/images/noresult.jpeg')"
          />
        }
      </div>
      @if (listed.totalLength()) {
        <app-pager
          id="pagination-controls"
          [total]="listed.pagedLength()"
          [pageSize]="listed.countPerPage"
          [page]="listed.currentPageInPagination()"
          (pageChange)="page.pageChange($event)"
        />
      }
    </section>
  `,
  host: { class: 'container' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 1rem clamp(1.5rem, 3vw, 3rem);
      padding-block: clamp(1rem, 3vw, 2rem);

      @media (min-width: 768px) {
        grid-template-columns: clamp(12rem, 21vw, 16rem) minmax(0, 1fr);
      }
    }
    .side {
      min-height: 3.5rem;
    }
    /* The footer stays out of the first screen while the products are loading. */
    section {
      min-height: 90vh;
    }
    .leaving {
      filter: grayscale(1);
      transition: filter 0.2s 0.2s;
    }
    app-picture {
      max-width: 15rem;
      margin: 3rem auto;
    }
  `,
})
export class ProductListComponent {
  /**
   * Filled from the route's resolved data, which uses the same key `blocks`; rename both together.
   */
  readonly blocks = input.required<SimpleListLayout>();

  protected readonly listed = inject(ListedProducts);
  /**
   * Injecting this is what starts the page: its constructor reads the URL and the history entry
   * and asks for the first products.
   */
  protected readonly page = inject(SimpleListPage);
  protected readonly store = inject(Store);

  /**
   * An undefined total means that no count is known yet, and must not show "No results". A total
   * of 0 does show it. Ostrevy is judged by `totalProductLength` instead, but still not before
   * `totalLength` is defined.
   */
  protected readonly empty = computed(() => {
    const total = this.listed.totalLength();
    return total !== undefined && (this.store.is('Ostrevy') ? this.listed.totalProductLength() : total) < 1;
  });
}
