/*
 * Draws the `gutters` pictures from the shop's home settings in a grid of four equal columns.
 * Nothing is requested here: the list is read from the injected store's configuration.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { WholePictureComponent } from '../../../ui/whole-picture.component';

/** How high the pictures grow; in a narrow window they stay square. */
const heights: Partial<Record<ShopTitle, string>> = { Moribel: 'none', Gorvella: '240px' };

/** Pictures from edge to edge, four to a row. */
@Component({
  selector: 'app-picture-row',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (gutter of store.config.HOME_SETTINGS.gutters; track $index) {
      <app-whole-picture alt="" [src]="gutter.image" [style.max-height]="height" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      content-visibility: auto;
      contain-intrinsic-size: auto 25vw;
    }
    app-whole-picture {
      aspect-ratio: 1;
    }
  `,
})
export class PictureRowComponent {
  protected readonly store = inject(Store);
  /**
   * A title without an entry gets 350px. With Gorvella's 240px, a row 800px wide has columns of
   * 200px and square pictures, while at 1600px the columns are 400px wide and the pictures stop at
   * 240px high.
   */
  protected readonly height = heights[this.store.title] ?? '350px';
}
