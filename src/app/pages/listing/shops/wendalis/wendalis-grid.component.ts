/*
 * Puts the filter, the heading and the product cards on one page and arranges them by window
 * width. Up to 768 pixels they are stacked; above that the heading spans the first row, and the
 * filter and the listing fall into the two columns below it. Between 600 and 768 pixels the filter
 * is hidden by style alone, so the component lives on.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { firstVariant } from '../../../../cart/variants/variant-choice';
import { windowUpTo } from '../../../../ui/window-width';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { PreviewCardComponent } from '../../cards/preview-card.component';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { ProductFilterComponent } from '../../filter/product-filter.component';

/** The plants, with the filter panel above them on a phone and beside them on a wide screen; between the two, without. */
@Component({
  selector: 'app-wendalis-grid',
  imports: [GridHeadComponent, ListingShellComponent, PreviewCardComponent, PriceRowComponent, ProductFilterComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-product-filter />
    <app-grid-head [crumb]="narrow() ? 'Products' : ''" />
    <app-listing-shell [perRow]="{ wide: 4, narrow: 2, upTo: 639 }">
      <ng-template #cell let-product>
        <app-preview-card [product]="product">
          @let prices = firstVariant(product).pricing?.raw;
          <app-price-row form="decimals" [price]="prices?.price" [struck]="prices?.msrp" />
        </app-preview-card>
      </ng-template>
    </app-listing-shell>
  `,
  styles: `
    :host {
      display: block;
      grid-column: 1 / -1;
    }
    app-grid-head {
      --heading-rule: block;
    }
    app-product-filter {
      margin-bottom: 1.25rem;
    }
    @media (min-width: 600.02px) and (max-width: 768px) {
      app-product-filter {
        display: none;
      }
    }
    @media (min-width: 768.02px) {
      :host {
        --pager-place: end;
        display: grid;
        grid-template-columns: minmax(11rem, 1fr) minmax(0, 4fr);
        column-gap: clamp(1.5rem, 3vw, 3rem);
      }
      app-grid-head {
        grid-area: 1 / 1 / 2 / -1;
      }
    }
  `,
})
export class WendalisGridComponent {
  /**
   * Must agree with the 768 pixels in the styles: the heading gets its "Products" crumb just where
   * the layout is stacked. At 700 pixels, for instance, the crumb shows and the filter does not.
   */
  protected readonly narrow = windowUpTo(768);
  /**
   * Called in the template for each product, to price the card. Its result is read without a null
   * check, so it has to return an object for every product.
   */
  protected readonly firstVariant = firstVariant;
}
