/*
 * Shows the words "Powered by" and a logo whose file depends on the shop's title.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';

/** Names the maker of the shop's platform. */
@Component({
  selector: 'app-powered-by',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: 'Powered by <img loading="lazy" [src]="logo" width="112" height="26" alt="Plumwick" />',
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 0.625rem;
    }
    img {
      border-radius: 0.25rem;
      background: var(--maker-ground, none);
      box-shadow: 0 0 0 0.25rem var(--maker-ground, transparent);
    }
  `,
})
export class PoweredByComponent {
  private readonly store = inject(Store);
  /**
   * Chosen once, when the component is created. It reads `store`, so that field has to stay above
   * this one: field initialisers run from top to bottom.
   */
  protected readonly logo = this.store.picture(
    this.store.is('Pelvandy', 'Wendalis', 'SorrelbyStore')
      ? 'assets/images/plumwicklogo-removebg-preview.png'
      : 'assets/images/plumwicklogo.png',
  );
}
