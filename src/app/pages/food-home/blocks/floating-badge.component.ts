import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';

/** The way to the products, at the right edge of the window. It stands below the banner's arrow and above "Go to top". */
@Component({
  selector: 'app-floating-badge',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<a routerLink="/product"><img width="32" height="32" alt="All products" [src]="picture" /></a>',
  styles: `
    a {
      position: fixed;
      z-index: 20;
      top: min(80%, 100% - 7rem);
      right: calc(env(safe-area-inset-right) + var(--scrollbar-room, 0px));
      display: grid;
      place-items: center;
      width: clamp(2.75rem, 5vw, 3.5rem);
      aspect-ratio: 1;
      translate: 0 -50%;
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
