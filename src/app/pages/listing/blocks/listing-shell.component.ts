import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, inject } from '@angular/core';
import { ProductRecord } from '../../../core/requests/records';
import { Store } from '../../../core/shop/store';
import { PagerComponent } from '../../../ui/pager.component';
import { ListingPage } from '../listing-page';
import { LoadFailureComponent } from './load-failure.component';

/**
 * What every layout has in common: a head, one card for each product, the pages, and what shows when there is nothing.
 * The layout gives its head and, as a template, its card.
 */
@Component({
  selector: 'app-listing-shell',
  imports: [LoadFailureComponent, NgTemplateOutlet, PagerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ng-content />
    <app-load-failure />
    @let total = page.totalLength();
    @if (total === undefined) {
      @if (page.loading()) {
        <div class="card-grid" aria-hidden="true">
          @for (place of places; track place) {
            <div class="card waiting">
              <div class="picture"></div>
              <div class="card-body"><i></i><i></i><i></i></div>
            </div>
          }
        </div>
      }
    } @else if (total > 0) {
      <ul class="card-grid" [class.leaving]="page.loading()" [attr.aria-busy]="page.loading()">
        @for (product of page.filterItemsOfType(); track product.id) {
          <li><ng-container *ngTemplateOutlet="card(); context: { $implicit: product }" /></li>
        }
      </ul>
      <app-pager
        [total]="total"
        [pageSize]="page.countPerPage"
        [page]="page.currentPageInPagination()"
        (pageChange)="page.pageChange($event)"
      />
    } @else {
      <figure [class.leaving]="page.loading()">
        <img [src]="noResult" width="240" height="160" alt="No results" />
        <figcaption>
          <p>Nothing matches this choice.</p>
          <button type="button" class="btn btn-outline-primary" (click)="page.showEverything()">
            See all products
          </button>
        </figcaption>
      </figure>
    }
  `,
  styleUrl: './listing-shell.component.scss',
})
export class ListingShellComponent {
  protected readonly page = inject(ListingPage);
  protected readonly noResult = inject(Store).picture('CommonAsset/noresult.jpeg');
  protected readonly card = contentChild.required<TemplateRef<{ $implicit: ProductRecord }>>(TemplateRef);
  /** A whole page of them: going back finds the place where the customer left the list. */
  protected readonly places = Array.from({ length: this.page.countPerPage }, (_, place) => place);
}
