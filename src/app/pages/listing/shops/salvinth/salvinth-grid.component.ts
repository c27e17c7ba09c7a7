/*
 * Hands the promoted grid a pack card for simple and variable products, leaving the rest of the
 * listing to that grid.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductRecord } from '../../../../core/records/records';
import { PromotedGridComponent } from '../../blocks/promoted-grid.component';
import { PackCardComponent } from './pack-card.component';

/** Packs of packaging, as they are or in several sizes. */
@Component({
  selector: 'app-salvinth-grid',
  imports: [PromotedGridComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: ` <app-promoted-grid [cardOf]="cardOf" /> `,
})
export class SalvinthGridComponent {
  /**
   * The type names must match exactly; for any other type the result is undefined, so no pack card
   * is named. Being a field, the function keeps the same reference between checks.
   */
  protected readonly cardOf = ({ product_type }: ProductRecord) =>
    product_type === 'Simple' || product_type === 'Variable' ? PackCardComponent : undefined;
}
