/*
 * Shows each book with its stock number, name and opening prices, and a button that leads to the
 * book's own page. The heading is fixed text and does not follow the category. The opening prices
 * are worked out once per card and then feed both the price and the struck list price, so the two
 * come from the same record. From 600.02 px up a name is cut after two lines, and the title
 * attribute keeps the full text within reach; a missing name becomes an empty title rather than
 * the word "undefined".
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { priceOf } from '../../../../core/shop/price';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListingPage } from '../../listing-page';

/** School books by their stock number; they are bought on their own page. */
@Component({
  selector: 'app-book-grid',
  imports: [CardPictureComponent, GridHeadComponent, ListingShellComponent, OpeningPricesPipe, PriceRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell>
      <app-grid-head heading="SorrelbyStore" crumb="" />
      <ng-template #cell let-book>
        <article class="card">
          <app-card-picture
            [product]="book"
            missing="assets/images/gorvella/NoImage.png"
            broken="assets/images/gorvella/NoImage.png"
          />
          <div class="card-body">
            <b>{{ book.sku }}</b>
            <p class="name" [title]="book.name ?? ''">{{ book.name }}</p>
            @let prices = book | openingPrices;
            <app-price-row [price]="priceOf(prices)" [struck]="prices?.msrp" />
            <button type="button" class="btn btn-primary" (click)="page.productDetails(book.id)">
              Purchase<span class="visually-hidden">: {{ book.name }}</span>
            </button>
          </div>
        </article>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    b {
      color: var(--shop-muted);
      font-size: 0.8125rem;
    }
    .name {
      margin: 0 0 auto;
      font-weight: 600;
      line-height: 1.35;
      overflow-wrap: anywhere;

      @media (max-width: 359.98px) {
        font-size: 0.875rem;
      }
      @media (min-width: 600.02px) {
        display: -webkit-box;
        overflow: hidden;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 2;
      }
    }
    .card-body .btn:last-child {
      margin-top: 0;
    }
  `,
})
export class BookGridComponent {
  /**
   * The "Purchase" button calls its product details with the book's id and does not touch a cart.
   */
  protected readonly page = inject(ListingPage);
  /**
   * Held as a field because the template cannot call an imported function directly.
   */
  protected readonly priceOf = priceOf;
}
