/*
 * Shows the categories as a grid of picture tiles below a banner. The page object provided here
 * holds the tiles and the failure state as signals, which the template reads, and a pressed tile
 * hands its name to the listing opener. If loading fails, the retry button runs the same request
 * again.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListingOpener } from '../../catalogue/listing-opener';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { LoadFailureComponent } from '../../ui/load-failure.component';
import { PictureTileComponent } from '../../ui/tiles/picture-tile.component';
import { PictureComponent } from '../../ui/picture.component';
import { CategoryTilesPage } from './category-tiles-page';

/**
 * The page object is provided by the component, so each visit starts with a new one. Tiles are
 * tracked by position, so two categories with the same name do not clash.
 */
@Component({
  selector: 'app-category-listings',
  imports: [AlertsComponent, LoadFailureComponent, PictureComponent, PictureTileComponent],
  providers: [CategoryTilesPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="visually-hidden">Categories</h1>
    <app-picture alt="" ratio="20 / 7" fit="cover" [src]="page.banner" [eager]="true" />
    <div class="container section">
      <app-load-failure what="The categories" [failed]="page.failed()" (retry)="page.getAllCategories()" />
      <ul class="card-grid text-uppercase">
        @for (tile of page.tiles(); track $index) {
          <li>
            <app-picture-tile
              nameStands="over"
              [image]="tile.image"
              [name]="tile.name"
              (pressed)="listing.openCategory(tile.name)"
            />
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    app-picture {
      --picture-position: 50% 70%;
      max-height: 24rem;
    }
    ul {
      --card-width: 12.5rem;
    }
    app-picture-tile {
      border-radius: 0.75rem;
      box-shadow: var(--shop-shadow);
    }
  `,
})
export default class CategoryListingsComponent {
  protected readonly listing = inject(ListingOpener);
  /**
   * Creating this object already sends the first request.
   */
  protected readonly page = inject(CategoryTilesPage);
}
