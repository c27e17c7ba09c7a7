/*
 * Draws a card with picture, name, price per ream and a purchase control with a typed quantity.
 * The price row appears only while the price service allows it, but the purchase control stays
 * either way. Adding depends on the stock status, which must match one of two texts exactly; a
 * missing status becomes an empty text and matches neither.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { priceOf } from '../../../../core/shop/price';
import { IconComponent } from '../../../../ui/icon.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPurchaseComponent } from '../../cards/card-purchase.component';
import { ListPrices } from '../../cards/list-prices';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ListingPage } from '../../listing-page';

/** Paper by the ream, with a quantity to type. */
@Component({
  selector: 'app-harrowind-grid',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPurchaseComponent,
    GridHeadComponent,
    IconComponent,
    ListingShellComponent,
    OpeningPricesPipe,
    PriceRowComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 4, narrow: 1, upTo: 768 }">
      <app-grid-head [clears]="false" />
      <ng-template #cell let-product>
        <article class="card">
          <app-card-picture [product]="product" broken="assets/images/gorvella/NoImage.png" />
          <div class="card-body">
            <app-card-name
              [product]="product"
              [opens]="true"
              [popsOver]="false"
              (pressed)="page.productDetails(product.id)"
            />
            @if (prices.showsPrice()) {
              <app-price-row [price]="priceOf(product | openingPrices)"><small>(per Ream)</small></app-price-row>
            }
            <app-card-purchase
              [product]="product"
              [typed]="true"
              [addable]="['Available', 'Out of Stock'].includes(product.stock_status ?? '')"
            >
              <app-icon name="cart" /> Add to Cart
            </app-card-purchase>
          </div>
        </article>
      </ng-template>
    </app-listing-shell>
  `,
  styleUrl: '../../cards/row-when-narrow.scss',
  styles: `
    :host {
      grid-column: 1 / -1;
    }
    small {
      margin-left: -0.375rem;
      font-size: 1em;
      font-weight: 400;
    }
    @media (min-width: 768.02px) {
      small {
        font-size: 0.75rem;
      }
    }
  `,
})
export class HarrowindGridComponent {
  /**
   * Pressing a name calls productDetails here with the product's id. The picture gets no such
   * handler in this template.
   */
  protected readonly page = inject(ListingPage);
  /**
   * A template reaches only members of its class, so the imported function needs this field. It
   * receives what the openingPrices pipe makes of the product, not the product itself.
   */
  protected readonly priceOf = priceOf;
  /**
   * Asked once for each card, though the answer takes no product and so holds for the whole list.
   */
  protected readonly prices = inject(ListPrices);
}
