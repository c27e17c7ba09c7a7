/*
 * Draws shelves that differ in heading but share one computed list of books, cut from the new
 * arrivals of HomePage. Until these arrive, each shelf holds an empty block of fixed height,
 * taller on a phone where the books take more rows, so that the page shifts less when they come.
 * The buttons beside the headings share one handler, which closes a header panel and then opens
 * the listing.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { priceOf } from '../../../../core/shop/price';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { IconComponent } from '../../../../ui/icon.component';
import { HomePage } from '../../home-page';

/** Three shelves, all of the same new arrivals: five on each, four on a phone. */
@Component({
  selector: 'app-book-rows',
  imports: [IconComponent, OpeningPricesPipe, PriceRowComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (heading of headings; track heading) {
      <section class="container section">
        <header>
          <h2 class="section-heading">{{ heading }}</h2>
          <button
            type="button"
            class="plain-button"
            [attr.aria-label]="'See all: ' + heading"
            (click)="productsListsorrelby()"
          >
            See all <app-icon name="chevron-right" />
          </button>
        </header>
        @if (newArrivalSorrelby(); as books) {
          <ul class="plain-list">
            @for (book of books; track book) {
              <li [class.desktop-only]="$index === 4">
                <app-product-tile button="Purchase" [product]="book" [overline]="book.sku">
                  @let prices = book | openingPrices;
                  <app-price-row form="decimals" [price]="priceOf(prices)" [struck]="prices?.msrp" />
                </app-product-tile>
              </li>
            }
          </ul>
        } @else {
          <div class="waiting" aria-hidden="true"></div>
        }
      </section>
    }
  `,
  styles: `
    header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      margin-bottom: clamp(0.5rem, 1.5vw, 1rem);
    }
    h2 {
      margin: 0;
    }
    button {
      min-height: 2.75rem;
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    button:hover {
      text-decoration: underline;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(5, minmax(0, 1fr));
      gap: clamp(0.5rem, 1.5vw, 1.5rem);
    }
    .waiting {
      height: 26rem;
    }
    @media (max-width: 900px) {
      app-price-row {
        --price-size: 1rem;
      }
    }
    @media (max-width: 600px) {
      ul {
        grid-template-columns: repeat(auto-fill, minmax(max(50% - 1.5rem, 7rem), 1fr));
        gap: 0.75rem;
      }
      .waiting {
        height: 45rem;
      }
    }
  `,
})
export class BookRowsComponent {
  private readonly page = inject(HomePage);
  private readonly panels = inject(HeaderPanels);
  /**
   * Put in a field because the template cannot see imports. It gets the result of the
   * openingPrices pipe, the same object that supplies the struck msrp.
   */
  protected readonly priceOf = priceOf;
  /**
   * The headings are the track keys and, through the aria-label, tell the buttons apart for a
   * screen reader, so no two may be equal.
   */
  protected readonly headings = ['New Arrivals', 'English', 'Mathematics'];
  /**
   * With 8 arrivals this keeps indexes 0 to 4, and the template marks index 4 as desktop-only.
   * While there are no arrivals yet the result is undefined, which draws the waiting block; an
   * empty array counts as true and draws an empty list instead.
   */
  protected readonly newArrivalSorrelby = computed(() => this.page.newArrival()?.slice(0, 5));

  /**
   * Takes no heading, so each button leads to the same listing.
   */
  protected productsListsorrelby(): void {
    // The key must be the one under which the panel is known to HeaderPanels.
    this.panels.close('mySidenav');
    this.page.openListing();
  }
}
