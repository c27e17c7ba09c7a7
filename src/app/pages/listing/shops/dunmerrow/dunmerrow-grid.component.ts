/*
 * Chooses a card for each product by its type: Variable gets the size card, Simple the
 * made-to-order card. The cards then do their own work with the product they are given.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { windowUpTo } from '../../../../ui/window-width';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { MadeToOrderCardComponent } from './made-to-order-card.component';
import { SizeCardComponent } from './size-card.component';

/**
 * The switch has no default, so a product of another type leaves its cell empty.
 */
@Component({
  selector: 'app-dunmerrow-grid',
  imports: [GridHeadComponent, ListingShellComponent, MadeToOrderCardComponent, SizeCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [perRow]="{ wide: 3, narrow: 1, upTo: 768 }">
      <app-grid-head [clears]="!narrow()" />
      <ng-template #cell let-product>
        @switch (product.product_type) {
          @case ('Variable') {
            <app-size-card [product]="product" />
          }
          @case ('Simple') {
            <app-made-to-order-card [product]="product" />
          }
        }
      </ng-template>
    </app-listing-shell>
  `,
})
export class DunmerrowGridComponent {
  /**
   * Must keep the same 768 as upTo in the template, so that columns and head change together.
   */
  protected readonly narrow = windowUpTo(768);
}
