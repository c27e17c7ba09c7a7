import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { listOf } from '../../../../core/requests/shapes';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { Promotion, promotionLines, promotionShape, runningBanners } from './discounts';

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
  private readonly services = inject(ServiceRequests);
  private readonly promotionData = signal<readonly Promotion[]>([]);

  protected readonly lines = computed(() => promotionLines(this.promotionData()));
  protected readonly eligibleBannerMessage = computed(() =>
    runningBanners(this.page.newProductDetails()?.discounts_text ?? [], Date.now()),
  );

  constructor() {
    this.page.asked.pipe(takeUntilDestroyed()).subscribe(() => void this.getPromotionBanner());
    void this.getPromotionBanner();
  }

  private async getPromotionBanner(): Promise<void> {
    const answer = await this.services.ask(
      'PROMOTIONS_BANNER',
      { find: {} },
      { read: listOf(promotionShape), accept: 'confirmed', onFailure: 'quiet' },
    );
    if (answer.ok && answer.data.length) this.promotionData.set(answer.data);
  }
}
