/*
 * Closes a home page with a horizontal rule whose space above depends on the shop. The shop's
 * title is read once, when the component is made, and settles both space and visibility.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';

/** Space above the line that closes the page. */
const spaces: Partial<Record<ShopTitle, string>> = {
  Dunmerrow: '1rem',
  Harrowind: '1rem',
  Yarrowin: '2rem',
  Trelmont: '4rem',
};

@Component({
  selector: 'app-separator',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<hr [style.margin-top]="space" [class.invisible]="invisible" />',
  styles: `
    hr {
      margin-bottom: 0;
      border-color: var(--shop-line);
      opacity: 1;
    }
    .invisible {
      border-color: transparent;
    }
  `,
})
export class SeparatorComponent {
  private readonly shop = inject(Store).title;
  /**
   * Yarrowin gets 2rem; a shop without an entry, such as Quelmar, gets 7rem.
   */
  protected readonly space = spaces[this.shop] ?? '7rem';
  /**
   * Only the border turns transparent, so Trelmont keeps its 4rem of space without a visible line.
   */
  protected readonly invisible = this.shop === 'Trelmont';
}
