/*
 * Shows a category's description above product cards, and lets simple products go into the bag
 * straight from the card. For each product the template first works out whether it is variable and
 * whether it is sold out, and those two answers decide between cart icon, sold-out badge and
 * option selector. A press on the cart icon runs through the list cart, after which the bag panel
 * may open. Names lead to the product page through the listing page service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CartLimit } from '../../../../cart/quantities/cart-limit.service';
import { CartService } from '../../../../cart/cart.service';
import { goesIntoCart } from '../../../../cart/goes-into-cart';
import { isVariable } from '../../../../cart/variants/variant-choice';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { ProductRecord } from '../../../../core/records/records';
import { priceOf } from '../../../../core/shop/price';
import { Store } from '../../../../core/shop/store';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CartIconComponent } from '../../cards/cart-icon.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { SelectOptionsComponent } from '../../cards/select-options.component';
import { ListCart } from '../../list-cart';
import { ListingPage } from '../../listing-page';

/** A category with its description. The cards do not follow the cart: the bag shows what is in it. */
@Component({
  selector: 'app-marvolt-grid',
  imports: [
    CardNameComponent,
    CardPictureComponent,
    CartIconComponent,
    GridHeadComponent,
    ListingShellComponent,
    OpeningPricesPipe,
    PriceRowComponent,
    SelectOptionsComponent,
    SoldOutComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [bare]="true" [perRow]="{ wide: 4, narrow: 2, upTo: 600 }">
      <app-grid-head [crumbsFirst]="true" [clears]="false" [heading]="page.category()">
        @if (page.category()) {
          <p class="description">{{ page.categoryDescription() }}</p>
        }
      </app-grid-head>
      <ng-template #cell let-product>
        <article class="card">
          <app-card-picture [product]="product" alt="" />
          @let variable = isVariable(product);
          @let soldOut = listCart.isSoldOut(product) && !!priceOf(product.pricing?.raw);
          @if (sells(product) && !variable && !soldOut) {
            <app-cart-icon [label]="'Add to bag: ' + (product.name ?? '')" (pressed)="addToCartMarvolt(product)" />
          } @else if (soldOut) {
            <app-sold-out />
          }
          <div class="card-body">
            <p class="categories">
              @for (entry of product.categories; track $index) {
                {{ entry.categories }}&nbsp;
              }
            </p>
            <app-card-name
              [product]="product"
              [opens]="true"
              [popsOver]="false"
              (pressed)="page.productDetails(product.id)"
            />
            <app-price-row [price]="priceOf(product | openingPrices)" />
            @if (variable && !soldOut) {
              <app-select-options [product]="product" />
            }
          </div>
        </article>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    :host {
      grid-column: 1 / -1;
    }
    .description {
      flex-basis: 100%;
      /* it comes with the products, and keeps its room until then */
      min-height: 1.5em;
      margin: 0;
    }
    /* on the picture, like the cart icon: below the price it made the whole row taller */
    app-sold-out {
      position: absolute;
      top: 0.5rem;
      right: 0.5rem;
      min-height: 2rem;
      padding-inline: 0.625rem;
      border-radius: 1rem;
      background: #fff;
    }
    .categories {
      margin: 0;
      overflow: hidden;
      color: var(--shop-muted);
      font-size: 0.8125rem;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    @media (max-width: 600px) {
      .description {
        min-height: 4.5em;
      }
    }
  `,
})
export class MarvoltGridComponent {
  /**
   * Read together with the limit after an add attempt, to tell a full cart from a product that
   * simply was in the bag before.
   */
  private readonly cart = inject(CartService);
  private readonly limit = inject(CartLimit);
  private readonly panels = inject(HeaderPanels);
  private readonly store = inject(Store);
  /**
   * Answers both the sold-out question in the template and the add and lookup steps of the
   * handler, so card and handler work from the same service.
   */
  protected readonly listCart = inject(ListCart);
  protected readonly page = inject(ListingPage);
  /**
   * Templates reach class members but not imported functions, so this one and the next are held as
   * fields. The template also uses the price as a condition: a product that counts as sold out but
   * has no price, or a price of 0, gets no sold-out badge.
   */
  protected readonly priceOf = priceOf;
  protected readonly isVariable = isVariable;

  /**
   * Decides, with the store at hand, whether the card may offer the cart icon. The template asks
   * for more than this: a variable product gets the option selector in its place, and a sold-out
   * one gets the badge, even when this returns true.
   */
  protected sells(product: ProductRecord): boolean {
    return goesIntoCart(product, this.store);
  }

  /** The bag opens for a product that was in it already too, but not over the refusal of a full cart. */
  protected async addToCartMarvolt(product: ProductRecord): Promise<void> {
    // Waiting matters here: the lines and the limit below must be read after the attempt has
    // finished, or they would describe the cart as it was before the press.
    const added = await this.listCart.addToCart(product);
    // True when at least one cart line belongs to this product, whether this press put it there or
    // an earlier one did.
    const held = this.listCart.linesOf(product.id).length > 0;
    // A successful add opens the bag at once, even if it has just filled the cart. After an
    // unsuccessful one, a product with one line in a cart below its limit still opens it; the same
    // product in a cart at its limit does not, and neither does a product with no line.
    if (added || (held && !this.limit.isReached(this.cart.lines()))) this.panels.open('bag');
  }
}
