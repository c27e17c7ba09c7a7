import { DestroyRef, Injectable, inject } from '@angular/core';
import { Store } from '../shop/store';
import { LocalService } from '../storage/local.service';
import { firstSlideWindows } from './first-slide';

const ratioKey = (narrow: boolean) => (narrow ? 'narrowBannerRatio' : 'wideBannerRatio');

/**
 * Remembers where the home page's banner stands: at the next visit its first slide shows there before the app does.
 * The shop's settings know the height of the header, but not the customer's letters and today's promotion message.
 */
@Injectable({ providedIn: 'root' })
export class BannerPlace {
  private readonly storage = inject(LocalService);
  private readonly settings = inject(Store).settings.firstSlide;
  private passing = false;

  /** Width to height of the first slide until its picture has come: as at the last visit, or else as the settings say. */
  ratio(narrow: boolean): string | number | undefined {
    const { ratio, wideRatio = ratio } = this.settings ?? {};
    return Number(this.storage.get(ratioKey(narrow))) || (narrow ? ratio : wideRatio);
  }

  keepRatio(narrow: boolean, ratio: number): void {
    if (`${ratio}` !== this.storage.get(ratioKey(narrow))) this.storage.set(ratioKey(narrow), `${ratio}`);
  }

  /** The customer has closed the promotion message above the banner. It is back at the next visit. */
  messageClosed(): void {
    this.passing = true;
  }

  /** For use where `inject` is allowed. */
  follow(banner: HTMLElement): void {
    if (typeof ResizeObserver === 'undefined') return;
    // whatever moves the banner changes the height of the page
    const moves = new ResizeObserver(() => this.remember(banner));
    moves.observe(document.body);
    inject(DestroyRef).onDestroy(() => moves.disconnect());
  }

  private remember(banner: HTMLElement): void {
    const slide = banner.querySelector('.frame')?.getBoundingClientRect();
    if (!slide?.height || this.passing || !matchMedia(firstSlideWindows).matches) return;
    // `innerWidth` grows with a page that is too wide
    const page = banner.closest('app-root')?.getBoundingClientRect();
    const place = `${document.documentElement.clientWidth} ${Math.round(slide.top - (page?.top ?? 0))}`;
    if (place !== this.storage.get('bannerPlace')) this.storage.set('bannerPlace', place);
  }
}
