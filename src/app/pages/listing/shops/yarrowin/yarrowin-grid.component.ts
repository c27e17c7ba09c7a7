/*
 * Lists products as cards with promotions, picture, price and stars, below a heading that contains
 * the sort control. Nothing is bought or chosen on a card: the name and the button both ask
 * ListingPage to open the product's page. The shell repeats the cell template for the products it
 * is given. Each button also carries the product's name as hidden text, since the buttons would
 * otherwise all sound the same to a screen reader.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { GoodsPriceComponent } from '../../../../showcase/cards/goods-price.component';
import { StarsComponent } from '../../../../ui/stars.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { SortComponent } from '../../blocks/sort.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { ListingPage } from '../../listing-page';

/** Gifts are made on their own page, so the cards only lead there. */
@Component({
  selector: 'app-yarrowin-grid',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CardPromotionsComponent,
    GoodsPriceComponent,
    GridHeadComponent,
    ListingShellComponent,
    SortComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 3, narrow: 2, upTo: 768 }">
      <app-grid-head crumb="Shop" [clears]="false"><app-sort /></app-grid-head>
      <ng-template #cell let-product>
        <div class="cell">
          <app-card-promotions [product]="product" />
          <article class="card">
            <app-card-picture [product]="product" broken="assets/images/gorvella/NoImage.png" />
            <div class="card-body">
              <app-card-name [product]="product" [opens]="true" (pressed)="page.productDetails(product.id)" />
              <p class="price"><app-goods-price [goods]="product" /></p>
              <app-stars [value]="product.reviews?.average" [whole]="true" />
              <button type="button" class="btn btn-primary" (click)="page.productDetails(product.id)">
                GO TO DETAILS<span class="visually-hidden">: {{ product.name }}</span>
              </button>
            </div>
          </article>
        </div>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    .cell {
      position: relative;
      height: 100%;
    }
    @media (max-width: 767.98px) {
      .btn {
        padding-inline: 0.25rem;
        font-size: 0.875rem;
      }
    }
  `,
})
export class YarrowinGridComponent {
  /**
   * Protected for the template, which calls productDetails with the id of the card's product. The
   * product there comes from an ng-template variable without a declared type, so the compiler does
   * not check its property names; a renamed field has to be followed up in the template by hand.
   */
  protected readonly page = inject(ListingPage);
}
