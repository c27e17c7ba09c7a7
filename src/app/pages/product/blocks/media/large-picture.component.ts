/*
 * Shows each large picture from ProductMedia under a zoom lens, with a placeholder at hand. The
 * gallery's row of settings decides which lens applies, and whether it does.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ProductMedia } from '../../state/product-media';
import { ZoomComponent } from '../../../../ui/zoom.component';

/** The picture that the customer has chosen, under the shop's lens. */
@Component({
  selector: 'app-large-picture',
  imports: [ZoomComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (picture of media.largePictures(); track $index) {
      <app-zoom [src]="picture" [alt]="media.name()" [placeholder]="media.imageNotFound" [lens]="lens()" />
    }
  `,
  styles: ':host { display: grid; gap: 1rem; }',
})
export class LargePictureComponent {
  protected readonly media = inject(ProductMedia);
  /**
   * With `lensOnPreviewOnly`, there is no lens until `image_preview()` holds; other rows get
   * theirs at once.
   */
  protected readonly lens = computed(() => {
    const { lens, lensOnPreviewOnly } = this.media.row();
    return lensOnPreviewOnly && !this.media.image_preview() ? undefined : lens;
  });
}
