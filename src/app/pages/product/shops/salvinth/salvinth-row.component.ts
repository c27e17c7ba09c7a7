/*
 * Chooses which purchase controls to show, in two branches that exclude each other. A simple
 * product gets an add button, a stepper for each of its cart lines and a buy button; otherwise the
 * controls belong to the flagged pack. The sold-out notice is decided apart from both, so it can
 * stand beside a stepper.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/** Add or a typed quantity, and Buy Now: of the product or of its chosen pack. */
@Component({
  selector: 'app-salvinth-row',
  imports: [AddButtonComponent, AddOrStepComponent, BuyButtonComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.simple()) {
      @let offered = purchase.available() && purchase.forSale();
      @if (offered && purchase.notYetAdded()) {
        <app-add-button />
      }
      @for (line of purchase.lines(); track line.product_id) {
        <app-line-stepper [line]="line" [typed]="true" />
      }
      @let inCart = purchase.lines().length > 0;
      @if (inCart ? !purchase.outOfStock() : offered && purchase.plainAndNotAdded()) {
        <app-buy-button [inCart]="inCart" />
      }
    } @else if (choice.flagged(); as pack) {
      @if (purchase.available() || purchase.lineOf(pack.id)) {
        <app-add-or-step [variant]="pack" [typed]="true" />
      }
      @if (purchase.available() && purchase.sells(pack)) {
        <app-buy-button [variantId]="pack.id" />
      }
    }
    @if (purchase.outOfStock()) {
      <app-sold-out />
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class SalvinthRowComponent {
  /**
   * With no flagged pack, a product that is not simple gets neither an add nor a buy button.
   */
  protected readonly choice = inject(ProductChoice);
  /**
   * Once a line is in the cart, the buy button of a simple product depends on outOfStock() alone;
   * before that it needs available(), forSale() and plainAndNotAdded() together.
   */
  protected readonly purchase = inject(ProductPurchase);
}
