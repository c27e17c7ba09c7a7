/*
 * Shows the product's pictures one at a time in a carousel, on a host that carries the mobile-only
 * class. The assets come from the page's product record, and without them no carousel is created.
 * The first slide is marked eager.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { CarouselComponent } from '../../../../ui/carousel/carousel.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { SliderOption } from '../../../../ui/carousel/slider-options';
import { perProduct } from '../../state/per-product';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The garment's pictures on a phone. */
@Component({
  selector: 'app-picture-slides',
  imports: [CarouselComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (assets().length) {
      <app-carousel label="Pictures" [options]="options" [dotCount]="4" [(index)]="index">
        @for (asset of assets(); track $index) {
          <app-picture [src]="asset.image_source" [alt]="asset.alt_text" [placeholder]="noPicture" [eager]="$first" />
        }
      </app-carousel>
    }
  `,
  host: { class: 'mobile-only' },
  styles: 'app-carousel { margin-bottom: -1rem; }',
})
export class PictureSlidesComponent {
  private readonly page = inject(ProductDetailsPage);

  protected readonly noPicture = inject(Store).config.noImageAvailable;
  protected readonly options: SliderOption = { items: 1, gap: 0, speed: 300, arrows: false, dots: true };
  /**
   * The template asks for the length, so a missing record or missing assets must become an empty
   * array.
   */
  protected readonly assets = computed(() => this.page.newProductDetails()?.assets ?? []);
  /**
   * Bound both ways to the carousel, which writes the position back here, so it has to remain
   * writable.
   */
  protected readonly index = perProduct(0);
}
