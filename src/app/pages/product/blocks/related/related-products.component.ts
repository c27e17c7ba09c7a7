/*
 * Shows the featured products below a heading, as a slider or as a grid. The shop's title picks a
 * strip once, and the window width then picks the slider options from it; where these are missing,
 * the grid is drawn. Both layouts use the same card template, whose extra content depends on
 * `shows`. Until the featured products are answered, the host keeps the height of a window.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AppService } from '../../../../core/requests/app.service';
import { OptionRecord, ProductRecord } from '../../../../core/records/records';
import { priceOf } from '../../../../core/shop/price';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Store } from '../../../../core/shop/store';
import { OpeningPricesPipe } from '../../../../showcase/cards/opening-prices.pipe';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { ProductTileComponent } from '../../../../showcase/cards/product-tile.component';
import { ProductStripComponent } from '../../../../showcase/product-strip.component';
import { IconName } from '../../../../ui/icon.component';
import { SliderOption, SliderOptions } from '../../../../ui/carousel/slider-options';
import { StarsComponent } from '../../../../ui/stars.component';
import { windowUpTo } from '../../../../ui/window-width';
import { FeaturedProducts } from '../../state/featured-products';

/**
 * What differs between shops: the heading, the layout by window width and the content of a card.
 */
interface Strip {
  readonly heading: string;
  /** Without options the cards stand in a grid. */
  readonly wide?: SliderOption;
  /**
   * Required, unlike `wide`, so a narrow window gets a slider in every shop.
   */
  readonly narrow: SliderOption;
  /** What a card shows beside picture and name. */
  readonly shows?: 'stars' | 'optionPrices' | 'skuAndPrices';
  /**
   * Button and icon are handed to the tile as they are, undefined where a shop sets none.
   */
  readonly button?: string;
  readonly icon?: IconName;
}

const { ProductSliderConfig, ProductSliderConfig6, ProductSliderConfig7 } = SliderOptions;

/**
 * Both widths share one set of options here, so crossing the width limit changes nothing. It is
 * also the base that some entries below spread and the fallback for shops without an entry.
 */
const usual: Strip = { heading: 'Related Products', wide: ProductSliderConfig, narrow: ProductSliderConfig };

/**
 * Keys after the spread win: Hestimor keeps the usual slider but replaces the heading.
 * SorrelbyStore sets no `wide` and so gets the grid in a wide window.
 */
const strips: Partial<Record<ShopTitle, Strip>> = {
  Harrowind: { ...usual, shows: 'stars', button: 'BUY NOW', icon: 'cart' },
  Hestimor: { ...usual, heading: 'Now Featuring' },
  Pelvandy: {
    heading: 'YOU MAY ALSO LIKE',
    wide: ProductSliderConfig7,
    narrow: ProductSliderConfig6,
    shows: 'optionPrices',
  },
  SorrelbyStore: { heading: 'Related Books', narrow: ProductSliderConfig6, shows: 'skuAndPrices', button: 'Purchase' },
};

/** The shop's featured products; a card opens its product in this page. */
@Component({
  selector: 'app-related-products',
  imports: [
    NgTemplateOutlet,
    OpeningPricesPipe,
    PriceRowComponent,
    ProductLinkDirective,
    ProductStripComponent,
    ProductTileComponent,
    StarsComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 class="section-heading">{{ strip.heading }}</h2>
    @if (options(); as options) {
      <app-product-strip arrows="below" [label]="strip.heading" [products]="products()" [options]="options">
        <ng-template let-product><ng-container *ngTemplateOutlet="card; context: { product }" /></ng-template>
      </app-product-strip>
    } @else {
      <ul class="card-grid">
        @for (product of products(); track product.id) {
          <li><ng-container *ngTemplateOutlet="card; context: { product }" /></li>
        }
      </ul>
    }

    <ng-template #card let-product="product">
      <app-product-tile [product]="product" [button]="strip.button" [icon]="strip.icon">
        @switch (strip.shows) {
          @case ('stars') {
            @if (product.reviews?.average; as average) {
              <app-stars [value]="average" />
            }
          }
          @case ('optionPrices') {
            @for (goods of defaultGoods(product); track $index) {
              @let raw = goods.pricing?.raw;
              <app-price-row form="decimals" [price]="raw?.price" [struck]="raw?.msrp" [struckFirst]="true" />
            }
          }
          @case ('skuAndPrices') {
            <a class="sku" tabindex="-1" [hidden]="!product.sku" [appProductLink]="product.id">{{ product.sku }}</a>
            @let raw = product | openingPrices;
            <app-price-row form="decimals" [price]="priceOf(raw)" [struck]="raw?.msrp" />
          }
        }
      </app-product-tile>
    </ng-template>
  `,
  host: { '[class.waiting]': '!featured.answered()' },
  styles: `
    /* what follows waits below the window, where the products that arrive do not push it */
    :host(.waiting) {
      min-height: 100vh;
    }
    .card-grid {
      --card-width: 12rem;
    }
    .sku {
      order: -1;
      min-height: 1.5rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
      text-decoration: none;
    }
  `,
})
export class RelatedProductsComponent {
  /**
   * Holds the ids in the cart. It is read while the cards are drawn, so a change of the cart
   * brings their prices up to date.
   */
  private readonly inCart = inject(AppService).productIdinCart;
  private readonly narrow = windowUpTo(600);

  protected readonly priceOf = priceOf;
  /**
   * Has to stay above `products`, which reads it while the fields are being set up.
   */
  protected readonly featured = inject(FeaturedProducts);
  protected readonly products = this.featured.recommededProducts;
  protected readonly strip = strips[inject(Store).title] ?? usual;
  /**
   * Undefined for a wide window without slider options, and the template takes that as the sign
   * for the grid.
   */
  protected readonly options = computed(() => (this.narrow() ? this.strip.narrow : this.strip.wide));

  /** The default option, while that is not in the cart; a product without options itself. */
  protected defaultGoods(product: ProductRecord): readonly (OptionRecord | ProductRecord)[] {
    const options = product.variant?.option_values ?? [];
    // A missing variant counts as an empty list too, and the product then brings its own price.
    if (!options.length) return [product];
    // With options 11 and 12, of which 11 is the default, a cart holding 12 still leaves 11 to be
    // priced. Once 11 is in the cart the list is empty and the card shows no price row; option 12
    // does not take its place.
    return options.filter(({ id, is_default }) => is_default && !this.inCart().some((line) => line === id));
  }
}
