/*
 * Shows category tiles from the shop's own texts, not from the categories that the page loads, and
 * opens a search when one is pressed. A press hands back the tile's name, which may be exchanged
 * for another term first.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListingOpener } from '../../../../catalogue/listing-opener';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';

/** The tiles that open another category than the one that they are named after. */
const terms: Partial<Record<string, string>> = {
  'Snacks And Biscuits': 'Potato Chips',
  Rice: 'Basmati',
  Soups: 'Chicken',
  Pasta: 'Penne',
};

@Component({
  selector: 'app-top-categories',
  imports: [PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center mb-1">{{ texts.welcome }}</h2>
      <p>Shop from Top Categories</p>
      <app-picture-tiles [tiles]="tiles" [columns]="7" [narrowColumns]="4" (pressed)="categoryListing($event.name)" />
    </section>
  `,
  styles: `
    p {
      margin-bottom: 1.5rem;
      color: var(--shop-muted);
      text-align: center;
    }
  `,
})
export class TopCategoriesComponent {
  private readonly listing = inject(ListingOpener);
  protected readonly texts = inject(Store).texts('home', { categories: [] });
  /**
   * An entry carries its words as `label` or as `name`; both end up as `name`, which is what a
   * press reports. This field must stay below `texts`, since fields are set in order.
   */
  protected readonly tiles = this.texts.categories.map((tile) => ({
    image: tile.image,
    name: 'label' in tile ? tile.label : tile.name,
  }));

  protected categoryListing(label: string): void {
    // 'Rice' searches for 'Basmati', while a label without an entry is searched for as it stands.
    // The match is exact, so 'rice' would stay 'rice'.
    void this.listing.openSearch(terms[label] ?? label, 'Category');
  }
}
