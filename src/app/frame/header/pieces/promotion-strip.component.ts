/*
 * Shows a message as HTML above the bar, with a button that hides it. The strip takes its room as
 * soon as a message is expected: until the current one arrives, the last known one is laid out
 * invisibly in its place. Presses anywhere in the strip bubble to one handler on the host, which
 * takes over the links in the message.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { BannerPlace } from '../../../core/navigation/banner-place';
import { linkTarget, openWebUrl } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { HeaderData } from '../header-data';

/** The shop's message above the bar, until the customer closes it. The header around it asks for the message. */
@Component({
  selector: 'app-promotion-strip',
  imports: [IconComponent],
  host: { '(click)': 'follow($event)' },
  template: `
    @if (data.promotionExpected() && !bannerHidden()) {
      <div id="banner" class="promotion" [class.awaited]="!data.promotionBanner()">
        @if (data.promotionBanner() ?? data.lastPromotion; as message) {
          <div class="header-promotion" [innerHTML]="message"></div>
          <button type="button" class="header-entry" aria-label="Close the promotion" (click)="hideBanner()">
            <app-icon name="close" />
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .promotion {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 0.5rem;
      min-height: 3rem;
      padding: 0.125rem 0.5rem 0.125rem 1rem;
      background: var(--shop-accent-soft);
      color: var(--shop-ink);
      line-height: 1.25;
      text-align: center;

      &.awaited > * {
        visibility: hidden;
      }

      > div {
        flex: 1 1 auto;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PromotionStripComponent {
  protected readonly data = inject(HeaderData);
  /**
   * Belongs to this instance, so a strip that is created anew starts with the flag unset.
   */
  protected readonly bannerHidden = signal(false);
  private readonly bannerPlace = inject(BannerPlace);

  /** `appMarkup` is too large for the first load, so links in the message are checked here, when they are pressed. */
  protected follow(press: Event): void {
    // The press may land on an element inside the link, such as bold text, so the nearest
    // enclosing anchor is looked up.
    const link = press.target instanceof Element ? press.target.closest('a') : undefined;
    const target = link && linkTarget(link.getAttribute('href') ?? '');
    // A press beside the links ends here, as does one on the close button, which bubbles to the
    // host as well.
    if (!target) return;
    press.preventDefault();
    // Every target but 'outside' becomes the address's hash, which changes without reloading the
    // page.
    if (target === 'outside') openWebUrl(link.href);
    else location.hash = target;
  }

  protected hideBanner(): void {
    this.bannerHidden.set(true);
    this.bannerPlace.messageClosed();
  }
}
