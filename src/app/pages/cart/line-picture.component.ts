/*
 * Shows the image of the cart line that the parent passes in, through the shared picture
 * component. The source is derived from the line and follows it when another is passed, while the
 * placeholder is asked from the store once.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CartItem } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/** The picture of a cart line. Its `alt` is empty because the name stands beside it. */
@Component({
  selector: 'app-line-picture',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-picture alt="" [src]="source()" [placeholder]="placeholder" />',
  styles: `
    :host {
      display: block;
      overflow: hidden;
      border: 1px solid var(--shop-line);
      border-radius: 0.5rem;
    }
  `,
})
export class LinePictureComponent {
  readonly line = input.required<CartItem>();

  private readonly store = inject(Store);
  protected readonly placeholder = this.store.picture('assets/images/No_Image_old.png');
  /**
   * The line is read inside `computed` because a required input has no value yet while the fields
   * are initialised.
   */
  protected readonly source = computed(() => {
    const { image_source } = this.line();
    return image_source === '' ? this.store.config.noImageAvailable : image_source;
  });
}
