/*
 * Lists the loaded dishes with name, rating, price, stock note, description and picture. The rows
 * are computed from the products signal of ListedProducts, so a new load replaces them. A dish
 * with the stock status 'Available' gets the cart control; another status reads as out of stock,
 * and a missing one shows no note at all. The control's cartData is bound both ways to the signal
 * in ListedProducts, so the rows share one list of what is in the cart.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { descriptionText } from '../../../catalogue/words/description-text';
import { GoodsPriceComponent } from '../../../showcase/cards/goods-price.component';
import { ProductLinkDirective } from '../../../showcase/cards/product-link.directive';
import { ProductPictureComponent } from '../../../showcase/cards/product-picture.component';
import { CartControlComponent } from '../../../showcase/cart-control.component';
import { IconComponent } from '../../../ui/icon.component';
import { RatingComponent } from '../../../ui/rating.component';
import { ListedProducts } from '../listed-products';

/** The dishes as on a menu card, all of them on one page. */
@Component({
  selector: 'app-menu-rows',
  imports: [
    CartControlComponent,
    GoodsPriceComponent,
    IconComponent,
    ProductLinkDirective,
    ProductPictureComponent,
    RatingComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (row of rows(); track $index + ':' + row.dish.id) {
      @let dish = row.dish;
      @let available = dish.stock_status === 'Available';
      <article>
        <div class="words">
          <h3>
            <a [appProductLink]="dish.id">{{ dish.name }}</a><span class="veg-img-prt"></span>
          </h3>
          <app-rating
            [average]="dish.reviews?.average"
            [count]="dish.reviews?.total_reviews ?? 0"
            [reviewsOf]="dish.id"
          />
          <p class="price">
            <app-goods-price [goods]="dish" />
            @if (available) {
              <small class="text-success"><app-icon name="check" /> In Stock</small>
            } @else if (dish.stock_status) {
              <small class="text-danger"><app-icon name="close" /> Out Of Stock</small>
            }
          </p>
        </div>
        <p class="about">{{ row.description }}</p>
        <div class="order">
          <app-product-picture [product]="dish" [eager]="$index < 3" />
          @if (available) {
            <app-cart-control [product]="dish" [(cartData)]="listed.cartData">ADD</app-cart-control>
          }
        </div>
      </article>
    }
  `,
  styleUrl: './menu-rows.component.scss',
})
export class MenuRowsComponent {
  /**
   * Has to be the instance that the load fills: a separate one would have its own products and
   * cart ids.
   */
  protected readonly listed = inject(ListedProducts);
  /**
   * Takes products() and not cards(), so nothing is cut by page or filtered by product type.
   * Pairing each dish with its description here means the text is worked out when the products
   * change, not at each check of the template.
   */
  protected readonly rows = computed(() =>
    this.listed.products().map((dish) => ({ dish, description: descriptionText(dish) })),
  );
}
