/*
 * Shows the subcategories of one brand's category as picture tiles that open the listing for the
 * pressed one. The brand comes from the home texts and the categories from the home page, which
 * may not have them yet. Until then grids() is undefined, and the template lays out invisible
 * placeholder tiles in the same markup, so that the page below does not jump.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { titleCase } from '../../../../catalogue/words/title-case';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { HomePage } from '../../home-page';

/** The ranges of the pipe maker whose goods the shop carries. */
@Component({
  selector: 'app-pipe-brand',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">{{ texts.pipeBrand.toUpperCase() }}</h2>
      @for (tiles of grids() ?? waiting; track $index) {
        <ul class="plain-list" [class.invisible]="!grids()">
          @for (tile of tiles; track $index) {
            <li>
              <button type="button" class="plain-button" (click)="page.openListing({ category: tile.category })">
                <app-picture alt="" [src]="tile.image" /><span>{{ tile.caption }}</span>
              </button>
            </li>
          }
        </ul>
      }
    </section>
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      margin: -0.375rem;
    }
    li {
      width: 16.66%;
      padding: 0.375rem;
    }
    ul + ul {
      margin-top: 1.5rem;
    }
    button {
      display: flex;
      flex-direction: column;
      width: 100%;
      height: 100%;
      overflow: hidden;
      border-radius: 0.75rem;
      box-shadow: 0 0 0 1px var(--shop-line);
      transition: box-shadow 0.2s;
    }
    button:hover {
      box-shadow: var(--shop-shadow);
    }
    span {
      display: grid;
      flex: 1;
      place-items: center;
      width: 100%;
      /* Captions of one or two lines take the same room. */
      min-height: calc(2.5em + 0.75rem);
      padding: 0.375rem 0.25rem;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: clamp(0.8125rem, 1.3vw, 1rem);
      font-weight: 600;
      line-height: 1.25;
      text-align: center;
    }
    @media (max-width: 600px) {
      li {
        width: 50%;
      }
    }
  `,
})
export class PipeBrandComponent {
  protected readonly page = inject(HomePage);
  /**
   * The fallback is a string because the heading calls toUpperCase on it. The same texts may also
   * hold the picture for the closing tile.
   */
  protected readonly texts = inject(Store).texts('home', { pipeBrand: '' });
  /** Hold the room for the tiles on their way. */
  protected readonly waiting = [Array.from({ length: 7 }, () => ({ category: '', caption: '', image: undefined }))];

  /**
   * While allCategories() yields nothing, the optional chain stops and the result is undefined,
   * which means "waiting". Once the categories are there it is an array, empty if no name matches,
   * and then the heading stands alone. The match is exact: brand "X" needs a category named "X
   * Pipes and Fittings". A match gives one grid of its subcategories plus a closing "All
   * Categories" tile, so six subcategories fill seven tiles, as many as the placeholders. The
   * listing gets the name unchanged; titleCase touches just the caption.
   */
  protected readonly grids = computed(() =>
    this.page
      .allCategories()
      ?.filter(({ name }) => name === `${this.texts.pipeBrand} Pipes and Fittings`)
      .map(({ subcategories = [] }) => [
        ...subcategories.map(({ name, category_icon }) => ({
          category: name,
          caption: titleCase(name),
          image: category_icon,
        })),
        { category: '', caption: 'All Categories', image: this.texts.allCategories?.image },
      ]),
  );
}
