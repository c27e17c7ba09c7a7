/*
 * Shows the home page's categories as picture tiles under a headline; a pressed tile opens the
 * listing for its category. The column count is a style variable that the media rules change, and
 * the tile width follows from it. With 4 columns and a 10px gap in 370px, a tile gets (370 + 10) /
 * 4 - 10 = 85px, and four tiles with three gaps fill the 370px again.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PictureTileComponent } from '../../../../ui/tiles/picture-tile.component';
import { HomePage } from '../../home-page';

/** One row of all categories. */
@Component({
  selector: 'app-umbrel-categories',
  imports: [PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center desktop-only">
        Discover and Embrace the vast choice<br />of India's Leather and Non Leather Manufacture.
      </h2>
      <h2 class="section-heading text-center mobile-only">
        Discover and Embrace the<br />vast choice of India's<br />Leather and Non Leather Manufacture.
      </h2>
      <ul class="plain-list">
        @for (category of page.allCategories() ?? waiting; track $index) {
          <li>
            <app-picture-tile
              [image]="category.image"
              [name]="category.name"
              (pressed)="page.openListing({ category: category.name })"
            />
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    .section {
      margin-block: clamp(1.5rem, 3vw, 2.5rem) 0;
    }
    ul {
      /* The names come with the reply, and the long ones must not push down what follows. */
      --name-lines: 3;
      --columns: 3;
      --gap: 0.625rem;
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: 0.75rem var(--gap);
    }
    li {
      /* a hair less, so that rounding never breaks the row */
      width: calc((100% + var(--gap)) / var(--columns) - var(--gap) - 0.05px);
    }
    /* in letters: large ones need the room */
    @media (max-width: 18em) {
      ul {
        --columns: 2;
      }
    }
    /* on smaller phones four would break long names within a word */
    @media (min-width: 430px) {
      ul {
        --columns: 4;
      }
    }
    @media (min-width: 900px) {
      ul {
        --columns: 8;
        --gap: clamp(0.5rem, 1.5vw, 1.25rem);
        padding-inline: 4%;
      }
    }
  `,
})
export class UmbrelCategoriesComponent {
  /**
   * Its allCategories() has no value until the reply is in, and the template then falls back to
   * eight blank tiles, one full row at the widest layout. Tracking by index lets those tiles be
   * reused for the real categories. An empty reply is not replaced by blanks.
   */
  protected readonly page = inject(HomePage);
  /** Hold the room for the categories on their way. */
  protected readonly waiting: { image?: string; name?: string }[] = Array.from({ length: 8 }, () => ({}));
}
