/*
 * Spreads pictures over a grid that fits as many equal columns as the width allows. A parent can
 * set `--narrowest` to change the minimum column width, which is 7rem otherwise.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NamedPicture } from '../../../core/shop/text-pictures';
import { PictureComponent } from '../../../ui/picture.component';

/** Logos, certificates or photographs in equal frames. */
@Component({
  selector: 'app-picture-row',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (picture of pictures(); track $index) {
      <app-picture [ratio]="ratio()" [src]="picture.image" [alt]="picture.name" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(var(--narrowest, 7rem), 1fr));
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    app-picture {
      border-radius: 0.75rem;
    }
  `,
})
export class PictureRowComponent {
  /**
   * May stay undefined, in which case the row has no frames.
   */
  readonly pictures = input<readonly NamedPicture[]>();
  readonly ratio = input('1');
}
