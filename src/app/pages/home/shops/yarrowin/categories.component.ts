/*
 * Shows the shop's categories as a grid of picture tiles, with a fixed tile at the end that opens
 * the listing without a category. The home page service supplies the categories and opens the
 * listing. Until it has categories, blank entries fill the grid, so the last tile does not jump
 * when the real ones arrive.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { titleCase } from '../../../../catalogue/words/title-case';
import { PictureTileComponent } from '../../../../ui/tiles/picture-tile.component';
import { HomePage } from '../../home-page';

/** One tile a category, and a last one for all of them. */
@Component({
  selector: 'app-yarrowin-categories',
  imports: [PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Our Categories</h2>
      <ul class="card-grid">
        @for (category of page.allCategories() ?? waiting; track $index) {
          <li>
            <app-picture-tile
              [image]="category.image"
              [name]="titleCase(category.name)"
              [whole]="true"
              (pressed)="page.openListing({ category: category.name })"
            />
          </li>
        }
        <li>
          <app-picture-tile [image]="picture" name="All Categories" [whole]="true" (pressed)="page.openListing()" />
        </li>
      </ul>
    </section>
  `,
  styles: `
    .section {
      margin-block: clamp(1.5rem, 3vw, 2.5rem);
    }
    .card-grid {
      --card-width: 12rem;
    }
    /* Small tiles, so that the first products show without a search for them. */
    @media (max-width: 600px) {
      .card-grid {
        /* The names come with the reply, and a long one must not push down the next row. */
        --name-lines: 3;
        /* four, or three where four would break long names within a word */
        grid-template-columns: repeat(auto-fill, minmax(max(5.75rem, 25% - 0.5rem), 1fr));
        gap: 0.75rem 0.625rem;
      }
    }
  `,
})
export class YarrowinCategoriesComponent {
  protected readonly page = inject(HomePage);
  /**
   * A template reaches only members of its class, so the imported function needs this field.
   */
  protected readonly titleCase = titleCase;
  /**
   * The fallback object keeps the read of image from failing for a shop without this entry.
   */
  protected readonly picture = inject(Store).texts('home', { allCategories: { image: '' } }).allCategories.image;
  /** Hold the room for the categories on their way. */
  protected readonly waiting: { image?: string; name?: string }[] = Array.from({ length: 9 }, () => ({}));
}
