/*
 * Hands the promoted grid a function that answers with the grocery card, whatever the product.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PromotedGridComponent } from '../../blocks/promoted-grid.component';
import { GroceryCardComponent } from './grocery-card.component';

/** One card for every kind of product. */
@Component({
  selector: 'app-vindrakol-grid',
  imports: [PromotedGridComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-promoted-grid [cardOf]="cardOf" /> `,
})
export class VindrakolGridComponent {
  /**
   * Kept as a field so that the grid's input gets the same function at every check.
   */
  protected readonly cardOf = () => GroceryCardComponent;
}
