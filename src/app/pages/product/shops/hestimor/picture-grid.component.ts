/*
 * Lays the assets of the current product record out in a two-column grid, provided the record's
 * type is 'Variable'. Another type, or no record yet, gives the loop an empty list, so the host
 * stays blank. The first picture is marked eager.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** All pictures of a garment that comes in sizes, two in a row. */
@Component({
  selector: 'app-picture-grid',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (asset of assets(); track $index) {
      <app-picture [src]="asset.image_source" [alt]="asset.alt_text" [placeholder]="noPicture" [eager]="$first" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0.5rem;
    }
    app-picture {
      border-radius: 0.5rem;
    }
  `,
})
export class PictureGridComponent {
  private readonly record = inject(ProductDetailsPage).newProductDetails;

  protected readonly noPicture = inject(Store).config.noImageAvailable;
  /**
   * Reads the record inside the computed, so the list follows a change of product.
   */
  protected readonly assets = computed(() => (this.record()?.product_type === 'Variable' ? this.record()?.assets : []));
}
