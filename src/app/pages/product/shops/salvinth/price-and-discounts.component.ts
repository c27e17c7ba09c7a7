/*
 * Draws the price box with a tax note and, inside it, the discounts on offer. These come from two
 * sources: banner markup taken from the product record's own discounts_text, and text lines built
 * from the promotions held in the shared ShopPromotions service. When the page's asked stream
 * emits, the promotions are requested, and the answer reaches the template through the
 * promotionData signal and the computed lines.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '../../../../core/shop/store';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { promotionLines, runningBanners } from './discounts';
import { ShopPromotions } from './shop-promotions';

/** The price of a pack, and the discounts that are to be had on it. */
@Component({
  selector: 'app-price-and-discounts',
  imports: [MarkupDirective, PriceBoxComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box>
      <p class="note">(taxes extra)</p>
      <section offers>
        <h2>Available Discounts</h2>
        @for (banner of eligibleBannerMessage(); track $index) {
          <div [appMarkup]="banner"></div>
        }
        <ul class="plain-list">
          @for (line of lines(); track $index) {
            <li>{{ line }}</li>
          }
        </ul>
      </section>
    </app-price-box>
  `,
  styles: `
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
    .note {
      margin: -0.375rem 0 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    section {
      padding: 1rem;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
  `,
})
export class PriceAndDiscountsComponent {
  private readonly page = inject(ProductDetailsPage);
  private readonly promotions = inject(ShopPromotions);
  private readonly currency = inject(Store).currency;

  protected readonly lines = computed(() => promotionLines(this.promotions.promotionData(), this.currency));
  /**
   * Date.now() is no signal, so the time is read when the product record changes and not as the
   * clock moves on.
   */
  protected readonly eligibleBannerMessage = computed(() =>
    runningBanners(this.page.newProductDetails()?.discounts_text ?? [], Date.now()),
  );

  constructor() {
    // takeUntilDestroyed() without an argument needs an injection context, which is why the
    // subscription is made in the constructor.
    this.page.asked.pipe(takeUntilDestroyed()).subscribe(() => void this.promotions.getPromotionBanner());
  }
}
