/*
 * Puts together the sold-out notice, the add button and a control for each cart line of the
 * product. The button needs two answers, the shop's rule in `offersAdd` and `forSale` of the
 * purchase state. The lines are drawn independently of it: a simple product gets a stepper,
 * another one a note with the quantity.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';
import { AddButtonComponent } from './add-button.component';
import { InCartNoteComponent } from './in-cart-note.component';
import { LineStepperComponent } from './line-stepper.component';
import { PurchaseBlockDirective } from './purchase-block.directive';

/** The add button and the stepper of shops without a row of their own. */
@Component({
  selector: 'app-product-row',
  imports: [AddButtonComponent, InCartNoteComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.soldOut()) {
      <app-sold-out />
    }
    @if (offersAdd() && purchase.forSale()) {
      <app-add-button />
    }
    @for (line of purchase.lines(); track line.product_id) {
      @if (purchase.simple()) {
        <app-line-stepper [line]="line" [typed]="store.is('Elstoven')" />
      } @else {
        <app-in-cart-note [line]="line" />
      }
    }
  `,
  styleUrl: './purchase-row.scss',
})
export class ProductRowComponent {
  private readonly page = inject(ProductDetailsPage);
  protected readonly purchase = inject(ProductPurchase);
  protected readonly store = inject(Store);

  /**
   * Elstoven is answered first and by another signal than the rest. The check for Kestrune can
   * take the button away but does not grant it: a product that passes still has to satisfy
   * `notYetAdded`.
   */
  protected readonly offersAdd = computed(() => {
    if (this.store.is('Elstoven')) return this.purchase.goodsNotAdded();
    // a product without a price has the enquiry button there, whatever its sizes cost
    if (this.store.is('Kestrune') && !this.purchase.sells(this.page.newProductDetails())) return false;
    return this.purchase.notYetAdded();
  });
}
