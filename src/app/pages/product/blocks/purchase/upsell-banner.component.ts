/*
 * Shows the shop's upsell message while the product or the chosen variant is still to be added.
 * `offered` follows the purchase state and the choice, and the message comes from the discount
 * texts of the product. Empty messages are dropped before the last one is taken, so 'A', 'B' and
 * an empty text give 'B'; without a message no banner is drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';
import { PurchaseBlockDirective } from './purchase-block.directive';

/** What the customer would gain by adding the product. */
@Component({
  selector: 'app-upsell-banner',
  imports: [MarkupDirective],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (offered() && upsellBannerMessage(); as message) {
      <div [appMarkup]="message"></div>
    }
  `,
  styles: `
    div {
      padding: 0.625rem 0.875rem;
      border-radius: 0.5rem;
      background: var(--shop-accent-soft);
    }
  `,
})
export class UpsellBannerComponent {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);
  private readonly purchase = inject(ProductPurchase);
  private readonly store = inject(Store);

  protected readonly offered = computed(() => {
    // Goods that need no size end here, so the choice below is not consulted for them.
    if (this.purchase.plainAndNotAdded()) return this.store.is('Salvinth');
    // some shops sell a variant without its being confirmed
    const { option, child } = this.choice.chosen() ?? {};
    // The child is looked up ahead of its option, as it is the narrower choice: with option 5 and
    // child 51 the line of 51 counts.
    return this.purchase.sizeNotAdded() && !this.purchase.lineOf((child ?? option)?.id);
  });
  /** The last one counts, whatever its dates. */
  protected readonly upsellBannerMessage = computed(() =>
    this.page
      .newProductDetails()
      ?.discounts_text?.map((text) => text.upsell_banner_message)
      .filter(Boolean)
      .at(-1),
  );
}
