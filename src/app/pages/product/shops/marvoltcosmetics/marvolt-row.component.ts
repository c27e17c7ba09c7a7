/*
 * Decides which purchase controls stand in the row, from the state in ProductPurchase. Before the
 * product is in the cart it can offer adding and buying; afterwards each cart line gets a stepper
 * for a simple product or a note for others. The buy button has a separate condition for each of
 * the two situations.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { InCartNoteComponent } from '../../blocks/purchase/in-cart-note.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';
import { ProductPurchase } from '../../state/product-purchase';

/** Add or step, and Buy Now. */
@Component({
  selector: 'app-marvolt-row',
  imports: [AddButtonComponent, BuyButtonComponent, InCartNoteComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.soldOut()) {
      <app-sold-out />
    }
    @if (purchase.notYetAdded() && purchase.forSale()) {
      <app-add-button />
    }
    @for (line of purchase.lines(); track line.product_id) {
      @if (purchase.simple()) {
        <app-line-stepper [line]="line" />
      } @else {
        <app-in-cart-note [line]="line" />
      }
    }
    @let inCart = purchase.lines().length > 0;
    @if (inCart ? !purchase.soldOut() : purchase.plainAndNotAdded() && purchase.forSale()) {
      <app-buy-button [inCart]="inCart" [disabled]="choice.isDisabled()" />
    }
  `,
  // Without variants the page's own divider stands right above.
  host: { '[class.ruled]': 'facts.showSize()' },
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class MarvoltRowComponent {
  /**
   * Needed just for the buy button, which stays visible but disabled while the choice is not valid
   * for buying.
   */
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
  /**
   * With no lines, Buy Now needs plainAndNotAdded() and forSale(). With one line or more it needs
   * only that the product is not sold out, and the button is told that the goods are in the cart.
   */
  protected readonly purchase = inject(ProductPurchase);
}
