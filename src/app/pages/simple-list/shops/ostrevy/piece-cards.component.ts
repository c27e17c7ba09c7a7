/*
 * Shows the current cards of ListedProducts as a grid, with picture, variants, price, cart control
 * and dimensions. A picked variant is handed to `listed.showPrice`, and the price on the card is
 * worked out from the piece by `cardPrice`. The picture receives the active category name and the
 * piece's id as its query. The window width changes nothing here but the length of the dimension
 * labels and some styles.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { DimensionsComponent } from '../../../../showcase/cards/dimensions.component';
import { cardPrice } from '../../../../showcase/cards/option-price.component';
import { ProductPictureComponent } from '../../../../showcase/cards/product-picture.component';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { SharedVariantsComponent } from '../../../../showcase/variant-picker.component';
import { IconComponent } from '../../../../ui/icon.component';
import { ListedProducts } from '../../listed-products';
import { narrowWindow } from '../../narrow-window';
import { SimpleListPage } from '../../simple-list-page';
import { LivePriceDirective } from '../../../../showcase/cards/live-price.directive';

/**
 * Position and id together form the track key, so a piece that is listed twice still has two
 * distinct keys: id 7 at positions 0 and 3 gives "0:7" and "3:7". The price of the move is that a
 * piece at a new position gets a new card. The pictures of the first four cards are marked eager.
 * A missing price and a price of 0 both read "Out of Stock".
 */
@Component({
  selector: 'app-piece-cards',
  imports: [
    CartControlComponent,
    DimensionsComponent,
    IconComponent,
    LivePriceDirective,
    MoneyPipe,
    ProductPictureComponent,
    SharedVariantsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="card-grid">
      @for (piece of listed.cards(); track $index + ':' + piece.id) {
        @let price = cardPrice(piece);
        <article appLivePrice class="card">
          <app-product-picture
            missing="assets/images/ostrevy/no img.png"
            [product]="piece"
            [query]="{ url: page.active(), id: piece.id }"
            [tabStop]="true"
            [eager]="$index < 4"
          />
          <div class="card-body">
            <h3 class="card-name">{{ piece.name }}</h3>
            <app-shared-variants [product]="piece" (selectEmitter)="listed.showPrice($event)" />
            <div class="offer">
              <p class="price">{{ price ? (price | money: 'decimals') : ' Out of Stock ' }}</p>
              <app-cart-control variable="option" [product]="piece"><app-icon name="cart" /> ADD </app-cart-control>
              <app-dimensions [product]="piece" [labels]="labels()" />
            </div>
          </div>
        </article>
      }
    </div>
  `,
  styles: `
    :host {
      --card-width: 12.5rem;
    }
    app-shared-variants:empty {
      display: none;
    }
    .offer {
      display: grid;
      gap: 0.5rem;
    }
    /* Two lines, so that the buttons of a row stand level. */
    app-dimensions {
      align-content: start;
      min-height: 3.1em;
    }
    @media (max-width: 359.98px) {
      h3 {
        font-size: 0.875rem;
      }
    }
    @media (min-width: 768px) {
      h3 {
        text-align: center;
      }
      .price,
      app-dimensions {
        justify-content: center;
      }
    }
  `,
})
export class PieceCardsComponent {
  protected readonly listed = inject(ListedProducts);
  protected readonly page = inject(SimpleListPage);
  private readonly narrow = narrowWindow();

  /**
   * A template reaches members of its class, not imported functions, hence this field.
   */
  protected readonly cardPrice = cardPrice;
  /**
   * Both lists keep the order height, width, length, diameter; change them together. At 767px the
   * first label is "H-", at 768px "Height-", the same limit as in the styles above.
   */
  protected readonly labels = computed(() =>
    this.narrow() ? ['H-', 'W-', 'L-', 'D-'] : ['Height-', 'Width-', 'Length-', 'Diameter- '],
  );
}
