/*
 * Shows a button for asking about the product and, when pressed, hands the loaded product to
 * ProductEnquiry, whose `wish` opens the form. `words` decides both whether the button stands and
 * what it says, since undefined hides it. The shop and the chosen variant both bear on the answer.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { goesIntoCart, isOnEnquiry } from '../../../../cart/goes-into-cart';
import { Store } from '../../../../core/shop/store';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { PurchaseBlockDirective } from '../purchase/purchase-block.directive';
import { ProductEnquiry } from './product-enquiry';

/** For goods that are asked about instead of bought: unpriced ones, courses, and what is made to order. */
@Component({
  selector: 'app-enquiry-button',
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let product = page.newProductDetails();
    @if (product && words(); as words) {
      <button
        type="button"
        class="btn btn-primary"
        aria-haspopup="dialog"
        [disabled]="waitsForChoice()"
        (click)="enquiry.submitEnquiry(product)"
      >
        {{ words }}
      </button>
    }
  `,
  styleUrls: ['../purchase/purchase-button.scss', '../purchase/purchase-row.scss'],
})
export class EnquiryButtonComponent {
  private readonly choice = inject(ProductChoice);
  private readonly store = inject(Store);
  protected readonly enquiry = inject(ProductEnquiry);
  protected readonly page = inject(ProductDetailsPage);

  protected readonly words = computed(() => {
    const product = this.page.newProductDetails();
    if (!product) return undefined;
    // Comes before the questions about the cart, so at Tovrin the button stands for every loaded
    // product.
    if (this.store.is('Tovrin')) return 'APPLY NOW';
    // Each shop but Kestrune gets its answer here; the lines below are for Kestrune alone.
    if (!this.store.is('Kestrune')) return isOnEnquiry(product, this.store) ? 'Submit Enquiry' : undefined;
    // Product and chosen variant must both go into the cart. Until one is chosen the product
    // stands in for it, so a later choice that does not go into the cart can bring the button up.
    const priced = [product, this.choice.sizeVariable() ?? product].every((each) => goesIntoCart(each, this.store));
    return priced ? undefined : 'Enquiry';
  });
  /**
   * Elsewhere the button is never disabled by a missing choice.
   */
  protected readonly waitsForChoice = computed(() => this.store.is('Kestrune') && this.choice.isDisabled());
}
