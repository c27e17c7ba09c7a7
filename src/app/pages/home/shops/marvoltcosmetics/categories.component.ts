/*
 * Shows the shop's collections as picture tiles, and opens the listing of the category whose tile
 * is pressed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { HomePage } from '../../home-page';

@Component({
  selector: 'app-marvolt-categories',
  imports: [PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">OUR CATEGORIES</h2>
      <app-picture-tiles
        nameStands="none"
        [tiles]="tiles"
        [columns]="7"
        [narrowColumns]="2"
        (pressed)="page.openListing({ category: $event.name })"
      />
    </section>
  `,
  styles: `
    section {
      --tile-gap: clamp(0.5rem, 1.2vw, 1rem);
    }
  `,
})
export class MarvoltCategoriesComponent {
  protected readonly page = inject(HomePage);
  /**
   * The title becomes the tile's name: a collection titled Serums gives a tile named Serums, and
   * that name comes back in the pressed event as the category. Map is called without a check, so
   * collections has to be an array.
   */
  protected readonly tiles = inject(Store)
    .texts('home', { collections: [] })
    .collections.map(({ title, image }) => ({ name: title, image }));
}
