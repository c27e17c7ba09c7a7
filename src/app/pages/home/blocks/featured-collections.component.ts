import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ListingChoice } from '../../../catalogue/listing-opener';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { PictureTileComponent } from '../../../ui/tiles/picture-tile.component';
import { WholePictureComponent } from '../../../ui/whole-picture.component';
import { CollectionTile } from '../collection-tile';
import { HomePage } from '../home-page';

interface TileLayout {
  titles: 'above' | 'below' | 'none';
  /** What a press on a tile opens. */
  opens: keyof ListingChoice;
  /** Column classes of the first two tiles and of the others. */
  columns: readonly [string, string];
  /** Logos and categories stand on plain ground in the wide tiles too. */
  plain?: true;
  signs?: true;
}

const half = 'col-6';
const quarter = 'col-6 col-md-2 col-lg-3';
const usual: TileLayout = { titles: 'below', opens: 'brand', columns: [half, quarter] };

const layouts: Partial<Record<ShopTitle, TileLayout>> = {
  Zorvik: { titles: 'below', opens: 'category', columns: [half, 'col-12'] },
  Trombey: { titles: 'none', opens: 'brand', columns: [half, quarter], signs: true, plain: true },
  Vindrakol: { titles: 'above', opens: 'category', columns: [half, half], plain: true },
  Elstoven: { titles: 'above', opens: 'category', columns: ['col-6 col-md-5', 'col-6 col-md-5'] },
  Vospery: { titles: 'above', opens: 'category', columns: ['col-6 col-md-5', 'col-6 col-md-5'] },
};

/** The shop's collections as picture tiles. */
@Component({
  selector: 'app-featured-collections',
  imports: [WholePictureComponent, PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul
        class="row justify-content-center"
        [class.capitals]="layout.titles === 'below'"
        [class.capitalized]="vindrakol"
      >
        @for (tile of collections() ?? waiting; track $index) {
          @let column = layout.columns[$index < 2 ? 0 : 1];
          <li [class]="column" [class.sign]="layout.signs">
            <app-picture-tile
              [image]="tile.image"
              [name]="tile.title"
              [nameStands]="layout.titles"
              [whole]="vindrakol"
              [fills]="!layout.plain && column !== quarter"
              ratio="var(--tile-ratio)"
              (pressed)="open(tile)"
            />
            @if (tile.subtitle) {
              <p>{{ tile.subtitle }}</p>
            }
          </li>
          @if ($index === 3 && banner) {
            <li class="col-12 banner"><app-whole-picture ratio="20 / 7" [src]="banner" alt="" /></li>
          }
        }
      </ul>
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding-top: 1.25rem;
    }
    ul {
      --bs-gutter-x: clamp(0.75rem, 2vw, 1.5rem);
      --bs-gutter-y: clamp(0.75rem, 2vw, 1.5rem);
      margin-bottom: 0;
      padding: 0;
      list-style: none;
    }
    .capitals {
      text-transform: uppercase;
    }
    .capitalized {
      text-transform: capitalize;
    }
    li {
      --tile-ratio: 2;
      /* the pictures of a row stand level, also below names of several lines */
      display: flex;
      flex-direction: column;
      justify-content: end;
    }
    li:not(.sign) {
      --picture-background: var(--shop-surface);
    }
    .col-lg-3 {
      --tile-ratio: 1;
    }
    p {
      margin: 0.25rem 0 0;
      color: var(--shop-muted);
      text-align: center;
    }
    app-whole-picture {
      border-radius: 0.75rem;
    }
    .sign {
      --tile-ratio: 2;
    }
    @media (min-width: 600.02px) {
      li {
        --tile-ratio: 9 / 4;
      }
      .col-12 {
        --tile-ratio: 7 / 2;
      }
      .sign {
        --tile-ratio: 2;
      }
    }
    /* from here on the first two are wider than the others */
    @media (min-width: 768px) {
      .sign:not(.col-lg-3) {
        --tile-ratio: 4;
      }
    }
  `,
})
export class FeaturedCollectionsComponent {
  private readonly page = inject(HomePage);
  private readonly store = inject(Store);
  private readonly texts = this.store.texts('home', { collections: [], collectionsBanner: '' });

  protected readonly quarter = quarter;
  protected readonly vindrakol = this.store.is('Vindrakol');
  protected readonly layout = layouts[this.store.title] ?? usual;
  protected readonly banner = this.texts.collectionsBanner;
  /** Hold the room for categories on their way. */
  protected readonly waiting: CollectionTile[] = [{}, {}, {}, {}, {}, {}];

  /** Vindrakol's collections are its categories. */
  protected readonly collections = computed<readonly CollectionTile[] | undefined>(() =>
    this.vindrakol
      ? this.page.allCategories()?.map(({ name, image }) => ({ title: name, image }))
      : this.texts.collections,
  );

  protected open({ title }: CollectionTile): void {
    this.page.openListing({ [this.layout.opens]: title });
  }
}
