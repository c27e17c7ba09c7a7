import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { PictureComponent } from '../../../ui/picture.component';

/** How high the pictures grow; in a narrow window they stay square. */
const heights: Partial<Record<ShopTitle, string>> = { Moribel: 'none', Gorvella: '240px' };

/** Pictures from edge to edge, four to a row. */
@Component({
  selector: 'app-picture-row',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (gutter of store.config.HOME_SETTINGS.gutters; track $index) {
      <app-picture fit="cover" alt="" [src]="gutter.image" [style.max-height]="height" />
    }
  `,
  styles: `
    :host {
      --picture-position: 50% 80%;
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      content-visibility: auto;
      contain-intrinsic-size: auto 25vw;
    }
  `,
})
export class PictureRowComponent {
  protected readonly store = inject(Store);
  protected readonly height = heights[this.store.title] ?? '350px';
}
