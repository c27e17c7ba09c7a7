/*
 * Puts an item count and a button for the side menu above the promoted grid, and tells that grid
 * which card to use for variable products. The count row disappears from 1100 px up, and the
 * button with it. An unknown total leaves the count out, while a known total of 0 still reads
 * "Items found - 0".
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { ProductRecord } from '../../../../core/records/records';
import { IconComponent } from '../../../../ui/icon.component';
import { PromotedGridComponent } from '../../blocks/promoted-grid.component';
import { ChildCardComponent } from '../../cards/child-card.component';
import { ListingPage } from '../../listing-page';

/** Fruit and vegetables by weight. Narrow windows get a way to the categories in the header's side menu. */
@Component({
  selector: 'app-palvestro-grid',
  imports: [IconComponent, PromotedGridComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="count">
      <p><b>Items found</b>{{ page.totalLength() === undefined ? '' : ' - ' + page.totalLength() }}</p>
      <button type="button" class="btn px-0" aria-haspopup="dialog" (click)="openNavpalvo()">
        Filters <app-icon name="filter" />
      </button>
    </div>
    <app-promoted-grid empty="picture" [cardOf]="cardOf" [narrow]="2" [clears]="false" />
  `,
  styles: `
    .count {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-bottom: 1rem;
    }
    p {
      margin: 0;
    }
    @media (min-width: 1100px) {
      .count {
        display: none;
      }
    }
  `,
})
export class PalvestroGridComponent {
  protected readonly page = inject(ListingPage);
  private readonly panels = inject(HeaderPanels);

  /**
   * An arrow function in a field keeps one reference for the grid's input across change detection.
   * Undefined means that this shop names no card of its own for the product.
   */
  protected readonly cardOf = ({ product_type }: ProductRecord) =>
    product_type === 'Variable' ? ChildCardComponent : undefined;

  protected openNavpalvo(): void {
    // The two other panels are closed before the side menu is opened.
    this.panels.close('myfruits', 'myvegetables');
    this.panels.open('mySidenav1');
  }
}
