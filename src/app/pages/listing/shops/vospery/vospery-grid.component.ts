/*
 * Fills the promoted grid with child cards, chosen by product type.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { PromotedGridComponent } from '../../blocks/promoted-grid.component';
import { ChildCardComponent } from '../../cards/child-card.component';

/** Only products with sizes and colours are on sale here. */
@Component({
  selector: 'app-vospery-grid',
  imports: [PromotedGridComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-promoted-grid [cardOf]="cardOf" /> `,
})
export class VosperyGridComponent {
  /**
   * Returns the component class, not an instance. The comparison is exact, so "variable" or a
   * missing type gives undefined instead of a card.
   */
  protected readonly cardOf = ({ product_type }: ProductRecord) =>
    product_type === 'Variable' ? ChildCardComponent : undefined;
}
