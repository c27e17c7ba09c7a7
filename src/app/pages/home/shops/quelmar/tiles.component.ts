/*
 * Draws the collections of the shop's home texts as framed picture tiles in two columns. The tiles
 * differ in image and name only: pressing one calls openListing without an argument, so it makes
 * no difference which it was.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTileComponent } from '../../../../ui/tiles/picture-tile.component';
import { HomePage } from '../../home-page';

/** Two framed pictures; each opens the latest members. */
@Component({
  selector: 'app-quelmar-tiles',
  imports: [PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul class="plain-list">
        @for (tile of tiles; track tile) {
          <li>
            <app-picture-tile
              [image]="tile.image"
              [name]="tile.title"
              nameStands="none"
              ratio="2"
              [fills]="true"
              (pressed)="page.openListing()"
            />
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: clamp(0.75rem, 2vw, 1.5rem);
      padding-top: 1.25rem;
    }
    li {
      padding: clamp(0.25rem, 1vw, 0.625rem);
      border: 1px solid var(--shop-line);
      border-radius: 1rem;
    }
  `,
})
export class QuelmarTilesComponent {
  /**
   * Protected and not private, because the template calls it.
   */
  protected readonly page = inject(HomePage);
  /**
   * Each entry becomes a tile, so the texts decide the number: a third one would start a second
   * row at half width. Without collections the list stays empty.
   */
  protected readonly tiles = inject(Store).texts('home', { collections: [] }).collections;
}
