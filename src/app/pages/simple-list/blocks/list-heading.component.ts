/*
 * Builds the heading of the list from the page's choice and the number of products, and repeats
 * both as a sentence in a visually hidden live region. The number comes from ListedProducts and
 * stays undefined while no total is set, so the template shows none until then. The live text is
 * empty during a load and after a failure, and is filled again when a load succeeds.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { foundText } from '../../../showcase/found-text';
import { PictureComponent } from '../../../ui/picture.component';
import { ListedProducts } from '../listed-products';
import { SimpleListPage } from '../simple-list-page';

/** The category or the searched word, the sub-category and the count. */
@Component({
  selector: 'app-list-heading',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let choice = page.choice();
    @if (store.is('Moribel')) {
      <app-picture
        alt=""
        fit="cover"
        [class.invisible]="!choice.icon && count() === undefined"
        [src]="choice.icon"
        [placeholder]="store.picture('CommonAsset/starter.jpg')"
      />
    }
    <div>
      <h1>
        @if (choice.name) {
          {{ choice.name }}
        } @else {
          <span class="visually-hidden">Products</span>
        }
        @if (countsInHeading && count() !== undefined) {
          <small>- {{ count() }} Items</small>
        }
      </h1>
      <p>
        @if (choice.subCategory) {
          <strong>{{ choice.subCategory }}</strong>
        }
        @if (!countsInHeading && count() !== undefined) {
          <span>{{ count() }} ITEMS</span>
        }
      </p>
    </div>
    <div class="visually-hidden" aria-live="polite" aria-atomic="true">{{ found() }}</div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 1rem;
      margin-bottom: 1rem;
    }
    app-picture {
      flex: none;
      width: 3.75rem;
      border-radius: 50%;
    }
    h1 {
      min-height: 1.2em;
      margin: 0;
      font-size: clamp(1.5rem, 1.25rem + 1vw, 2rem);
      overflow-wrap: anywhere;
    }
    small {
      color: var(--shop-muted);
      font-size: 1rem;
      font-weight: 400;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 0.75rem;
      min-height: 1.55em;
      margin: 0;
    }
    span {
      color: var(--shop-muted);
    }
  `,
})
export class ListHeadingComponent {
  protected readonly page = inject(SimpleListPage);
  protected readonly store = inject(Store);
  private readonly listed = inject(ListedProducts);

  /**
   * Ostrevy gets '- 12 Items' inside the h1; the other shops get '12 ITEMS' in the paragraph,
   * beside the sub-category.
   */
  protected readonly countsInHeading = this.store.is('Ostrevy');
  protected readonly count = computed(() => {
    const total = this.listed.totalLength();
    // Moribel shows the total of the service, the others the loaded products without variations.
    // With a total of 30 and 28 such products, Moribel shows 30 and the others 28. An unset total
    // is passed on as undefined for all shops; otherwise the length of the empty list would show
    // as 0 before a reply.
    return total === undefined || this.store.is('Moribel') ? total : this.listed.totalProductLength();
  });
  /** For those who do not see the list change. It falls silent meanwhile, so that the same number is told again. */
  protected readonly found = computed(() => {
    const count = this.count();
    if (count === undefined || this.listed.loading() || this.listed.failed()) return '';
    const { name, subCategory } = this.page.choice();
    // 50 products at 24 a page give 3 pages, and an empty list gives 0.
    const pages = Math.ceil(this.listed.pagedLength() / this.listed.countPerPage);
    const found = foundText(count, this.listed.currentPageInPagination(), pages);
    // The sub-category, being narrower, takes the place of the name. Empty parts are dropped, so a
    // list without either name is announced without a leading colon.
    return [subCategory || name, found].filter(Boolean).join(': ');
  });
}
