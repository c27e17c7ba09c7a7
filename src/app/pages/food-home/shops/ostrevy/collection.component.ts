/*
 * Shows the loaded categories as tiles and below them two panels of words and pictures. Both wait
 * for the page's `allCategories`: until it is set, a hidden tile holds the room and no panel is
 * drawn. A failed load sets an empty list, which is truthy, so the panels still appear.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ListingOpener } from '../../../../catalogue/listing-opener';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { TextAndPictureComponent } from '../../blocks/text-and-picture.component';
import { FoodHomePage } from '../../food-home-page';

/**
 * Headings and buttons are fixed here, while text and picture come from the shop's texts by
 * position: the second panel takes `words.at(1)`. A change of order here needs the same change
 * there. Where the texts have no entry, the panel keeps its heading and button and goes without
 * the rest.
 */
const panels = [
  { heading: 'Ostrevy Handicrafts', button: 'LEARN MORE' },
  { heading: 'Our general product and design philosophy', button: 'KNOW MORE' },
];

/** A tile for each category, and what the workshop says of its craft. */
@Component({
  selector: 'app-collection',
  imports: [PictureTilesComponent, RouterLink, TextAndPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Our Collection</h2>
      <app-picture-tiles
        [class.waiting]="!page.allCategories()"
        [tiles]="tiles()"
        [columns]="4"
        [narrowColumns]="3"
        (pressed)="getProductByFilter_ostrevy($event.name)"
      />
    </section>
    <!-- an owner may have several rows of categories, which would push away what stands below -->
    @for (panel of page.allCategories() ? panels : []; track $index) {
      @let own = words.at($index);
      <app-text-and-picture [heading]="panel.heading" [text]="own?.text" [image]="own?.image" [pictureFirst]="$odd">
        <a class="btn btn-outline-primary" routerLink="/about-us">{{ panel.button }}</a>
      </app-text-and-picture>
    }
  `,
  styles: `
    .waiting {
      min-height: 100vh;
      visibility: hidden;
    }
  `,
})
export class CollectionComponent {
  private readonly listing = inject(ListingOpener);
  protected readonly page = inject(FoodHomePage);
  private readonly store = inject(Store);

  protected readonly panels = panels;
  protected readonly words = this.store.texts('home', { panels: [] }).panels;
  /** A nameless tile holds the room of the first row. */
  protected readonly tiles = computed(
    () =>
      this.page.allCategories()?.map(({ name, image }) => ({
        name,
        image: image || this.store.picture('assets/images/ostrevy/no img.png'),
      })) ?? [{ name: '', image: '' }],
  );

  /**
   * The placeholder tile has an empty name, but it is hidden by `visibility` while the categories
   * load and takes no clicks, so that name is not searched for.
   */
  protected getProductByFilter_ostrevy(name: string): void {
    void this.listing.openSearch(name, 'Category', '/product');
  }
}
