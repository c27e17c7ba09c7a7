/*
 * Shows the purchase controls for a simple product or for the chosen type, preceded by a sold-out
 * notice with a reminder button when stock is out. The choice is made in another block and reaches
 * this one through the shared ProductChoice. Until showtype() is true, a product with sizes shows
 * a prompt to select one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AlertService, briefly } from '../../../../core/messages/alert.service';
import { GuestGateService } from '../../../../customer/guest-gate.service';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductFacts } from '../../state/product-facts';
import { ProductPurchase } from '../../state/product-purchase';

/** Sells a plain product or the chosen type of a size, and offers a reminder for what is out of stock. */
@Component({
  selector: 'app-wendalis-row',
  imports: [AddButtonComponent, AddOrStepComponent, BuyButtonComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.outOfStock()) {
      <app-sold-out />
      <button type="button" class="btn btn-outline-primary" (click)="remindLater()">Remind when Available</button>
    }
    @if (facts.showSize() && !choice.showtype()) {
      <p class="note">Select Size to continue</p>
    }
    @if (purchase.simple()) {
      @let offered = purchase.available() && purchase.forSale();
      @if (offered && purchase.notYetAdded()) {
        <app-add-button />
      }
      @for (line of purchase.lines(); track line.product_id) {
        <app-line-stepper [line]="line" />
      }
      @if (offered && purchase.plainAndNotAdded()) {
        <app-buy-button />
      }
    } @else if (choice.showtype() && choice.chosen()?.child; as type) {
      @if (purchase.available() || purchase.lineOf(type.id)) {
        <app-add-or-step [variant]="type" />
      }
      @if (purchase.available() && purchase.sells(type)) {
        <app-buy-button [variantId]="type.id" />
      }
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class WendalisRowComponent {
  private readonly alerts = inject(AlertService);
  private readonly gate = inject(GuestGateService);
  /**
   * chosen() is not enough to offer a type, since it may hold a value before a size is pressed;
   * showtype() is tested first, and the && then yields the child itself as type.
   */
  protected readonly choice = inject(ProductChoice);
  protected readonly facts = inject(ProductFacts);
  /**
   * A type already in the cart keeps its stepper through lineOf() even when the product is no
   * longer available, while buying needs both available() and sells(type).
   */
  protected readonly purchase = inject(ProductPurchase);

  /**
   * Runs from the reminder button, which is there only while purchase.outOfStock() holds.
   */
  protected remindLater(): void {
    // The gate comes first: if it refuses, the method ends here and neither the message nor the
    // scroll follows.
    if (!this.gate.mayPass({ shops: ['Wendalis'], queryParams: { forLogin: '' }, notice: false })) return;
    this.alerts.success('Remainder Initiated. You will receive notification once the product is available', briefly);
    window.scrollTo({ top: 0, behavior: 'smooth' });
  }
}
