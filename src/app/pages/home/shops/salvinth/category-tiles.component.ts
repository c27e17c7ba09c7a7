/*
 * Shows the shop's collections as picture tiles in three columns; a pressed tile opens the listing
 * for the category of its name.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { HomePage } from '../../home-page';

@Component({
  selector: 'app-salvinth-tiles',
  imports: [PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <app-picture-tiles [tiles]="tiles" [columns]="3" (pressed)="page.openListing({ category: $event.name })" />
    </div>
  `,
  styles: `
    div {
      padding-top: clamp(1.25rem, 3vw, 2.5rem);
    }
  `,
})
export class SalvinthTilesComponent {
  protected readonly page = inject(HomePage);
  /**
   * The title becomes the name, and that name is what the template passes on as the category.
   * Changing a title in the texts therefore also changes the category asked for.
   */
  protected readonly tiles = inject(Store)
    .texts('home', { collections: [] })
    .collections.map(({ title, image }) => ({ name: title, image }));
}
