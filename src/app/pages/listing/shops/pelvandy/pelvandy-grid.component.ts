/*
 * Shows preview cards with the price and the struck list price of the chosen variant, under a
 * heading that changes with the window width. Narrow windows get the category line as a
 * description; wider ones get it as the heading, with the sort control beside it. The cell
 * template asks for the chosen variant of each product and falls back to the product itself when
 * there is no option.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { chosenVariant } from '../../../../cart/variants/variant-choice';
import { PriceRowComponent } from '../../../../showcase/cards/price-row.component';
import { windowUpTo } from '../../../../ui/window-width';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { SortComponent } from '../../blocks/sort.component';
import { PreviewCardComponent } from '../../cards/preview-card.component';
import { ListingPage } from '../../listing-page';

/** Clothes are bought by size on their own page; a card shows the prices of the size that opens there. */
@Component({
  selector: 'app-pelvandy-grid',
  imports: [GridHeadComponent, ListingShellComponent, PreviewCardComponent, PriceRowComponent, SortComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 3, narrow: 2, upTo: 639 }">
      @if (narrow()) {
        <app-grid-head [description]="categoryLine()" />
      } @else {
        <app-grid-head [heading]="categoryLine()" crumb=""><app-sort /></app-grid-head>
      }
      <ng-template #cell let-product>
        <app-preview-card [product]="product">
          @let prices = (chosenVariant(product).option ?? product).pricing?.raw;
          <app-price-row form="decimals" [price]="prices?.price" [struck]="prices?.msrp" [struckFirst]="true" />
        </app-preview-card>
      </ng-template>
    </app-listing-shell>
  `,
  styles: '@media (min-width: 768.02px) { :host { --pager-place: end; } }',
})
export class PelvandyGridComponent {
  private readonly page = inject(ListingPage);
  protected readonly chosenVariant = chosenVariant;
  /**
   * Must stay in step with the 768.02px media query in the styles, so that heading and pager place
   * switch together. It is separate from the 639 limit for cards per row.
   */
  protected readonly narrow = windowUpTo(768);
  /**
   * An empty or absent category gives "DRESSES FOR All".
   */
  protected readonly categoryLine = computed(() => `DRESSES FOR ${this.page.category() || 'All'}`);
}
