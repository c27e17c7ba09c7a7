import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../ui/markup.directive';
import { CartPage } from '../state/cart-page';

@Component({
  selector: 'app-promotion-banner',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.banner(); as banner) {
      <div [appMarkup]="banner"></div>
    }
  `,
  styles: `
    div {
      padding: 0.75rem 1rem;
      background: var(--shop-accent-soft);
      text-align: center;
    }
  `,
})
export class PromotionBannerComponent {
  protected readonly page = inject(CartPage);
}
