import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTileComponent } from '../../../../ui/picture-tile.component';
import { HomePage } from '../../home-page';

@Component({
  selector: 'app-salvinth-tiles',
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
              [whole]="true"
              ratio="4 / 3"
              (pressed)="page.openListing({ category: tile.title })"
            />
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: clamp(0.75rem, 2vw, 1.5rem);
      padding-top: clamp(1.25rem, 3vw, 2.5rem);
    }
  `,
})
export class SalvinthTilesComponent {
  protected readonly page = inject(HomePage);
  protected readonly tiles = inject(Store).texts('home', { collections: [] }).collections;
}
