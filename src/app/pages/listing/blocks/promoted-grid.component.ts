import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { CardPromotionsComponent } from '../cards/card-promotions.component';
import { EmptyState } from './empty-state.component';
import { GridHeadComponent } from './grid-head.component';
import { ListingShellComponent } from './listing-shell.component';

/** The grid of the shops whose card depends on the kind of product. A product without a card keeps its promotion lines. */
@Component({
  selector: 'app-promoted-grid',
  imports: [CardPromotionsComponent, GridHeadComponent, ListingShellComponent, NgComponentOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 3, narrow: narrow(), upTo: 768 }" [empty]="empty()">
      <app-grid-head [clears]="clears()" [last]="last()" />
      <ng-template #cell let-product>
        @if (cardOf()(product); as card) {
          <ng-container *ngComponentOutlet="card; inputs: { product }" />
        } @else if (isPromoted(product)) {
          <app-card-promotions [product]="product" [floats]="false" />
        }
      </ng-template>
    </app-listing-shell>
  `,
})
export class PromotedGridComponent {
  /** Gives the component that draws a product; it has the input `product`. */
  readonly cardOf = input.required<(product: ProductRecord) => Type<unknown> | undefined>();
  /** Cards in a row of a narrow window. */
  readonly narrow = input(1);
  readonly empty = input<EmptyState>('notice');
  /** "Products" in the breadcrumb takes back every choice. */
  readonly clears = input(true);
  /** A further step of the breadcrumb. */
  readonly last = input<string>();

  protected isPromoted({ discounts_text }: ProductRecord): boolean {
    return !!discounts_text?.some((text) => text.product_card_view_promotion);
  }
}
