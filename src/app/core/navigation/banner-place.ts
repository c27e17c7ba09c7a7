import { DestroyRef, Injectable, inject } from '@angular/core';
import { LocalService } from '../storage/local.service';
import { firstSlideWindows } from './first-slide';

/**
 * Remembers where the home page's banner stands: at the next visit its first slide shows there before the app does.
 * The shop's settings know the height of the header, but not the customer's letters and today's promotion message.
 */
@Injectable({ providedIn: 'root' })
export class BannerPlace {
  private readonly storage = inject(LocalService);
  private passing = false;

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
    const place = `${document.documentElement.clientWidth} ${Math.round(slide.top + scrollY)}`;
    if (place !== this.storage.get('bannerPlace')) this.storage.set('bannerPlace', place);
  }
}
