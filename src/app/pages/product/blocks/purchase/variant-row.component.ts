/*
 * Finds the variant that the current choice stands for and offers it with an add button or a
 * stepper. `variant` comes first: when it yields something, the plain row is not considered. When
 * it yields nothing, `sellsPlain` decides whether the general product row takes its place. How the
 * variant is found differs by shop, and so do the label of the button and whether a quantity can
 * be typed.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { isOnEnquiry } from '../../../../cart/goes-into-cart';
import { Store } from '../../../../core/shop/store';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';
import { AddOrStepComponent } from './add-or-step.component';
import { ProductRowComponent } from './product-row.component';
import { PurchaseBlockDirective } from './purchase-block.directive';

/** Sells what the drop-downs above it have chosen; goods without options as they are, unless the shop makes them to order. */
@Component({
  selector: 'app-variant-row',
  imports: [AddOrStepComponent, ProductRowComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (variant(); as variant) {
      @if (purchase.soldOut()) {
        <app-sold-out />
      }
      @if (purchase.offers(variant)) {
        <app-add-or-step
          [variant]="variant"
          [label]="store.is('Dristafel') ? 'ADD TO CART' : undefined"
          [typed]="store.is('Dristafel', 'Dunmerrow')"
        />
      }
    } @else if (sellsPlain()) {
      <app-product-row />
    }
  `,
  styleUrl: './purchase-row.scss',
})
export class VariantRowComponent {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);
  protected readonly purchase = inject(ProductPurchase);
  protected readonly store = inject(Store);

  /**
   * Sold-out goods pass as well, because the product row is what tells that they are sold out. The
   * enquiry check asks about simple products of this shop in general, not about this one.
   */
  protected readonly sellsPlain = computed(
    () =>
      this.purchase.simple() &&
      !isOnEnquiry({ product_type: 'Simple' }, this.store) &&
      (this.purchase.soldOut() || this.purchase.offers(this.purchase.goods())),
  );
  protected readonly variant = computed(() => {
    // The flagged option is taken whether or not a choice has been made.
    if (this.store.is('Dristafel')) return this.choice.flagged();
    const product = this.page.product();
    const chosen = this.choice.chosen();
    // the colour that is marked among the swatches and priced above
    if (this.store.is('Vospery')) return chosen?.marked[0];
    if (product?.product_type !== 'Variable') return undefined;
    // In Yestrum an option is sold by itself when the product has no `variant_child`. Otherwise a
    // child has to be chosen, and an option alone yields undefined.
    return this.store.is('Yestrum') && !product?.variant?.variant_child ? chosen?.option : chosen?.child;
  });
}
