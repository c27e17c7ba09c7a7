/*
 * Puts a short run of plants from the shop's home texts into a carousel below a heading. The
 * plants come from the settings and go one by one to the plant tile, while the carousel gets its
 * own variant of a shared slider preset.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { CarouselComponent } from '../../../../ui/carousel/carousel.component';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { WendalisHeadingComponent } from './heading.component';
import { PlantTileComponent } from './plant-tile.component';

/** The first six best sellers again. */
@Component({
  selector: 'app-hot-deals',
  imports: [CarouselComponent, PlantTileComponent, WendalisHeadingComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-wendalis-heading heading="HOT DEALS" line="Don't Miss Todays Deals" />
      <app-carousel class="astride" label="Hot deals" [options]="strip">
        @for (plant of plants; track plant) {
          <app-plant-tile [plant]="plant" />
        }
      </app-carousel>
    </section>
  `,
  styles: `
    app-carousel {
      --carousel-arrow-top: 33%;
    }
  `,
})
export class HotDealsComponent {
  /**
   * Fewer than six entries are shown as they are, and slice leaves the shared list itself
   * untouched.
   */
  protected readonly plants = inject(Store).texts('home', { fixedProducts: [] }).fixedProducts.slice(0, 6);
  /**
   * The spread makes a new object, so the shared preset stays unchanged for its other users. Since
   * items comes after the spread, this map replaces the preset's whole.
   */
  protected readonly strip = { ...SliderOptions.ProductSliderConfig8, items: { 0: 2, 601: 3 } };
}
