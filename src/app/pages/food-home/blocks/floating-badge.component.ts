import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';

/**
 * The way to the products, at the right edge of the window. It stands below the banner's arrow and above "Go to top", and
 * like that button it leaves the footer alone, so that the two keep their distance at the end of the page.
 */
@Component({
  selector: 'app-floating-badge',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<a routerLink="/product"><img width="32" height="32" alt="All products" [src]="picture" /></a>',
  styles: `
    :host {
      --above-end: 4.5rem;
      position: sticky;
      bottom: calc(max(20vh, env(safe-area-inset-bottom) + 7rem) - 1.5rem - var(--above-end));
      z-index: 20;
      display: block;
      height: 0;
    }
    a {
      position: absolute;
      right: 0;
      bottom: var(--above-end);
      display: grid;
      place-items: center;
      width: clamp(2.75rem, 5vw, 3.5rem);
      aspect-ratio: 1;
      border: 2px solid var(--shop-accent);
      border-right: 0;
      border-radius: 50% 0 0 50%;
      background: #fff;
      box-shadow: var(--shop-shadow);
    }
  `,
})
export class FloatingBadgeComponent {
  private readonly store = inject(Store);
  protected readonly picture = this.store.picture(
    this.store.is('Gorvella', 'Ostrevy', 'Belquist')
      ? 'assets/images/badge-goods.svg'
      : 'assets/images/badge-offers.svg',
  );
}
