import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, inject, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { gradually } from '../../../ui/gradually';
import { PagerComponent } from '../../../ui/pager.component';
import { ListingPage } from '../listing-page';
import { EmptyState, EmptyStateComponent } from './empty-state.component';
import { LoadFailureComponent } from '../../../ui/load-failure.component';

/** How many cards stand in a row: `narrow` in windows of at most `upTo` pixels, `wide` in the others. */
export interface CardsPerRow {
  wide: number;
  narrow: number;
  upTo: 600 | 639 | 768 | 991;
}

/**
 * What every layout has in common: a head, one card for each product, the pages, and what shows when there is nothing.
 * The layout gives its head and, as the template `#cell`, its card. A template that draws nothing leaves no empty cell.
 */
@Component({
  selector: 'app-listing-shell',
  imports: [EmptyStateComponent, LoadFailureComponent, NgTemplateOutlet, PagerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ng-content />
    <app-load-failure [failed]="page.failed()" (retry)="page.retry()" />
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
        @for (product of drawn(); track product.id) {
          <li><ng-container *ngTemplateOutlet="card(); context: { $implicit: product, index: $index }" /></li>
        }
      </ul>
      @if (!bare() && drawn() === page.filterItemsOfType()) {
        <app-pager
          [total]="total"
          [pageSize]="page.countPerPage"
          [page]="page.currentPageInPagination()"
          (pageChange)="page.pageChange($event)"
        />
      }
    } @else if (!bare()) {
      <app-empty-state [class.leaving]="page.loading()" [kind]="empty()" />
    }
  `,
  host: {
    '[attr.data-up-to]': 'perRow()?.upTo',
    '[style.--wide]': 'perRow()?.wide',
    '[style.--narrow]': 'perRow()?.narrow',
  },
  styleUrl: './listing-shell.component.scss',
})
export class ListingShellComponent {
  /** Without it, as many as fit. */
  readonly perRow = input<CardsPerRow>();
  readonly empty = input<EmptyState>('picture');
  /** The first page of cards and nothing else: neither pages nor an empty state. */
  readonly bare = input(false);

  protected readonly page = inject(ListingPage);
  protected readonly drawn = gradually(this.page.filterItemsOfType, () => 4, 4);
  /** Found by its name: every `@if` in the head or in the card is a template too. */
  protected readonly card = contentChild.required<TemplateRef<{ $implicit: ProductRecord; index: number }>>('cell');
  /** Placeholders for a whole page of cards, so that Back can scroll to where the customer left the list. */
  protected readonly places = Array.from({ length: this.page.countPerPage }, (_, place) => place);
}
