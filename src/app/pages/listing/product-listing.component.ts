import { ChangeDetectionStrategy, Component, Type, computed, inject, input } from '@angular/core';
import { ProductListingService } from '../../core/messages/event-buses';
import { foundText } from '../../showcase/found-text';
import { BlocksComponent } from '../../ui/blocks.component';
import { ProductFilter } from './filter/product-filter';
import { ListCart } from './list-cart';
import { ListChoice } from './list-choice';
import { ListingPage } from './listing-page';

/** The catalogue page of every shop: choices on the left, products on the right; on a phone one below the other. */
@Component({
  selector: 'app-product-listing',
  imports: [BlocksComponent],
  providers: [ListingPage, ProductFilter, ListCart, ListChoice, ProductListingService],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="visually-hidden" aria-live="polite" aria-atomic="true">{{ found() }}</p>
    <div class="container"><app-blocks [blocks]="blocks()" /></div>
  `,
  styles: `
    :host {
      display: block;
    }
    .container {
      display: grid;
      grid-template-columns: minmax(12rem, 1fr) minmax(0, 4fr);
      align-items: start;
      gap: 1.25rem clamp(1.5rem, 3vw, 3rem);
      margin-block: 1.5rem 3rem;
    }
    @media (max-width: 600px) {
      .container {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class ProductListingComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();

  private readonly page = inject(ListingPage);

  /** For those who do not see the list change. It falls silent meanwhile, so that the same number is told again. */
  protected readonly found = computed(() => {
    const total = this.page.totalLength();
    if (total === undefined || this.page.loading() || this.page.failed()) return '';
    return foundText(total, this.page.currentPageInPagination(), Math.ceil(total / this.page.countPerPage));
  });
}
