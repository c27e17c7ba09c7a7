/*
 * Shows the collections from the shop's settings as picture tiles, four to a row or two on narrow
 * screens. A press calls openListing without a choice, which goes through the page's guest gate
 * before the listing opens.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { HomePage } from '../../home-page';

/** Where the seals work. Every picture opens the whole catalogue. */
@Component({
  selector: 'app-seal-applications',
  imports: [PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Our Seals Applications</h2>
      <app-picture-tiles
        nameStands="none"
        [tiles]="tiles"
        [columns]="4"
        [narrowColumns]="2"
        (pressed)="page.openListing()"
      />
    </section>
  `,
})
export class ApplicationsComponent {
  protected readonly page = inject(HomePage);
  private readonly featuredDristafelProductsCollection = inject(Store).texts('home', { collections: [] }).collections;
  /**
   * An empty title counts as missing, since || is used: both give "All products". Without
   * collections the list is empty and no tiles are passed.
   */
  protected readonly tiles = this.featuredDristafelProductsCollection.map(({ image, title }) => ({
    image,
    name: title || 'All products',
  }));
}
