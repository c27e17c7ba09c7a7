/*
 * Shows the product's pictures as a wrapping set of small buttons. A press sends the picture's
 * position to ProductMedia, whose `isActive` then marks the button. The width sets both the style
 * variable and the shape of the picture: 80 gives the ratio '80 / 100'.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductMedia } from '../../state/product-media';

/** All pictures of the product in small, for the galleries that have no strip. */
@Component({
  selector: 'app-thumbnails',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (asset of media.imageAssets(); track $index) {
      @if (asset.image_source) {
        <button
          type="button"
          class="thumbnail"
          [attr.aria-label]="'Picture ' + ($index + 1)"
          [attr.aria-current]="$index === media.isActive()"
          (click)="media.imagePreview($index)"
        >
          <app-picture [src]="asset.image_source" [ratio]="width() + ' / 100'" />
        </button>
      }
    }
  `,
  host: { '[style.--thumbnail-width.px]': 'width()' },
  styles: ':host { display: flex; flex-wrap: wrap; align-content: start; gap: 0.5rem; }',
  styleUrl: './thumbnail.scss',
})
export class ThumbnailsComponent {
  /** In pixels; they are 100 high. */
  readonly width = input.required<number>();

  /**
   * The template skips assets without an address but still counts them, so positions match those
   * in `imageAssets`. If the second of three is empty, the labels are 'Picture 1' and 'Picture 3'.
   */
  protected readonly media = inject(ProductMedia);
}
