import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../ui/markup.directive';
import { CartPage } from '../state/cart-page';

/**
 * The message is loaded after the lines below it, which must not move when it appears. So the message of the last visit
 * reserves its room, invisibly; if there is none, a single line does.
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
