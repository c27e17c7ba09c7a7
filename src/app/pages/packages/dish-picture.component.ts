/*
 * Hands the first picture of a dish to the shared picture component, together with the store's
 * placeholder. Missing or empty `assets` give an undefined source instead of an error, so a dish
 * without pictures can still be passed in.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/** A dish's first picture, beside its name. */
@Component({
  selector: 'app-dish-picture',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<app-picture [src]="dish().assets?.[0]?.image_source" [placeholder]="noImage" [eager]="eager()" />`,
  styles: `
    :host {
      display: block;
      align-self: start;
      overflow: hidden;
      border-radius: 0.75rem;
    }
  `,
})
export class DishPictureComponent {
  readonly dish = input.required<ProductRecord>();
  readonly eager = input(false);

  protected readonly noImage = inject(Store).picture('assets/images/vendor/No_Image_old2.png');
}
