/*
 * Lets the customer pick a category and shows its products in a strip with price and cart control.
 * The component keeps no choice of its own: the categories, the active name, the products, their
 * total and the waiting flag are all read from HomePage. A pressed button hands its whole category
 * to getFilterByProduct there, and the template follows when the values it reads change. The
 * button whose name equals the active one is marked as pressed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { GoodsPriceComponent } from '../../../../showcase/cards/goods-price.component';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { CartControlComponent } from '../../../../showcase/cart-control.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { HomePage } from '../../home-page';

/** Vegetables or fruits, and below them the goods of the one chosen, ready for the cart. */
@Component({
  selector: 'app-category-strip',
  imports: [CartControlComponent, GoodsPriceComponent, PictureComponent, ProductStripComponent, ProductTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Categories</h2>
      <div class="categories">
        @for (category of page.allCategoriespalvo(); track $index) {
          <button
            type="button"
            class="plain-button"
            [attr.aria-pressed]="category.name === page.active()"
            (click)="page.getFilterByProduct(category)"
          >
            <app-picture alt="" [src]="category.category_icon" />
            {{ category.name }}
          </button>
        }
      </div>
      @if (page.productsAwaited() || page.totalLength() > 0) {
        <app-product-strip label="Products of the category" [options]="strip" [products]="page.products()">
          <ng-template let-product>
            <app-product-tile [product]="product">
              <p class="price"><app-goods-price [goods]="product" /></p>
              <app-cart-control [product]="product" />
            </app-product-tile>
          </ng-template>
        </app-product-strip>
      } @else if (page.products()) {
        <h3 class="nothing">Sorry No Data Found</h3>
      }
    </section>
  `,
  styles: `
    .categories {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: 0.75rem;
      min-height: 2.75rem;
      margin-bottom: clamp(1.25rem, 2.5vw, 2rem);
    }
    button {
      min-width: 8rem;
      padding: 0.5rem 1.25rem;
      border-radius: 2rem;
      box-shadow: inset 0 0 0 1px var(--shop-line);
      font-weight: 600;
      text-align: center;
    }
    button:hover {
      color: var(--shop-accent-text);
    }
    button app-picture {
      display: none;
    }
    @media (max-width: 1099.98px) {
      button[aria-pressed='true'] {
        background: var(--shop-accent);
        box-shadow: none;
        color: var(--shop-on-accent);
      }
    }
    @media (min-width: 1100px) {
      .categories {
        min-height: 9.75rem;
      }
      button {
        border-radius: 0.75rem;
        box-shadow: none;
        font-size: 1.125rem;
      }
      button app-picture {
        display: block;
        width: 100px;
        margin: 0 auto 0.75rem;
        border-radius: 50%;
      }
      [aria-pressed='true'] {
        color: var(--shop-accent-text);
      }
      [aria-pressed='true'] app-picture {
        box-shadow:
          0 0 0 3px #fff,
          0 0 0 6px var(--shop-accent);
      }
    }
    app-product-strip {
      --carousel-arrow-top: 33%;
    }
    .nothing {
      margin: 0;
      padding: 4rem 1rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
      color: var(--shop-muted);
      font-size: 1.25rem;
      text-align: center;
    }
    app-cart-control {
      min-height: 2.75rem;
      white-space: nowrap;
    }
  `,
})
export class CategoryStripComponent {
  /**
   * The area below the buttons has three states. While products are awaited, or with a total above
   * 0, the strip shows. With a total of 0 and a list that has come, even an empty one, the sorry
   * line shows. With no list and no wait, nothing does. An empty array counts as true in the
   * template, which is what separates the last two.
   */
  protected readonly page = inject(HomePage);
  /**
   * The spread makes a copy, so the gap of 20 stays with this strip and the shared
   * ProductSliderConfig2 is left as it is. The gap has to come after the spread, or one from the
   * config would win.
   */
  protected readonly strip = { ...SliderOptions.ProductSliderConfig2, gap: 20 };
}
