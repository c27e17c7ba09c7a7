import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../ui/markup.directive';
import { CartPage } from '../state/cart-page';

/**
 * The message arrives when the lines below it can already be pressed. So the last known one, unseen, keeps its room for
 * the whole visit; where none is known, one line does.
 */
@Component({
  selector: 'app-promotion-banner',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.lastBanner !== '') {
      <div class="room" [appMarkup]="page.lastBanner ?? '&nbsp;'"></div>
    }
    @if (page.banner(); as banner) {
      <div [appMarkup]="banner"></div>
    }
  `,
  styles: `
    :host {
      display: grid;
    }
    div {
      grid-area: 1 / 1;
      min-width: 0;
      padding: 0.75rem 1rem;
      background: var(--shop-accent-soft);
      text-align: center;
    }
    .room {
      visibility: hidden;
    }
  `,
})
export class PromotionBannerComponent {
  protected readonly page = inject(CartPage);
}
