/*
 * Shows six fixed product ranges as panels with pictures, words and a button that opens the
 * listing of that range. Names and wording are constants here, while the pictures come from the
 * category records of the home page service. The panels are computed from both, so words and
 * buttons are there at once and the pictures follow when the records arrive.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PictureComponent } from '../../../../ui/picture.component';
import { HomePage } from '../../home-page';

/**
 * Spread into each range below, so that a change of wording here reaches every panel of the kind.
 */
const customizable = { kicker: 'Customizable Products', button: 'ENQUIRY NOW' };
const standard = { kicker: 'Standard Products', button: 'Shop now' };

/**
 * The order is that of the page. Names must stay unique, because the template tracks the panels by
 * name, and each one must match a category record apart from its capitals.
 */
const ranges = [
  { name: 'Vacuum Forming', ...customizable },
  { name: 'PP Flute Board', ...customizable },
  { name: 'Foldable Crate', ...standard },
  { name: 'Pallet Set', ...standard },
  { name: 'Food Container', ...standard },
  { name: 'Agricultural Tray', ...standard },
];

/** The six ranges. Every button opens a listing, also one that speaks of an enquiry. */
@Component({
  selector: 'app-category-showcase',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <ul class="plain-list">
        @for (panel of panels(); track panel.name) {
          <li>
            <div class="pictures">
              @for (image of panel.images; track $index) {
                <app-picture alt="" [src]="image" [eager]="panel.first" />
              }
            </div>
            <div class="words">
              <p>{{ panel.kicker }}</p>
              <h2>{{ panel.name }}</h2>
              <button
                type="button"
                class="btn btn-primary"
                [attr.aria-label]="panel.button + ': ' + panel.name"
                (click)="page.openListing({ category: panel.category })"
              >
                {{ panel.button }}
              </button>
            </div>
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      gap: clamp(0.75rem, 2vw, 1.5rem);
      container-type: inline-size;
    }
    li {
      display: flex;
      overflow: hidden;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    li:nth-child(even) {
      flex-direction: row-reverse;
    }
    .pictures {
      display: flex;
      flex: 0 0 40%;
      min-width: 0;
      aspect-ratio: 1;
    }
    .words {
      display: flex;
      flex: 1;
      flex-direction: column;
      align-items: start;
      justify-content: center;
      min-width: 0;
      padding: 1rem clamp(0.875rem, 2.4vw, 2.5rem);
    }
    p {
      margin: 0;
      color: var(--shop-accent-text);
      font-size: clamp(0.8125rem, 1.2vw, 0.9375rem);
      font-weight: 600;
    }
    h2 {
      margin: 0.125rem 0 clamp(0.75rem, 1.6vw, 1.25rem);
      font-size: clamp(1.125rem, 2.2vw, 1.875rem);
    }
    .btn {
      min-height: 2.75rem;
      padding-inline: clamp(0.625rem, 1.6vw, 1.25rem);
      font-size: 0.875rem;
      white-space: nowrap;
    }
    /* very large letters */
    @container (max-width: 16rem) {
      li:nth-child(n) {
        flex-direction: column;
      }
      .pictures {
        flex: none;
      }
    }
    @media (min-width: 600.02px) {
      ul {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
      .btn {
        text-transform: uppercase;
      }
    }
  `,
})
export class CategoryShowcaseComponent {
  protected readonly page = inject(HomePage);

  protected readonly panels = computed(() =>
    ranges.map((range, position) => {
      // The comparison below is exact and expects capitals: Pallet Set is looked up as PALLET SET.
      // The button passes this same form to the listing.
      const category = range.name.toUpperCase();
      // Several records may bear one name, and each adds its picture, which is why this filters
      // instead of finding the first. Without records yet, or without a match, the list is empty.
      const records = this.page.allCategories()?.filter(({ name }) => name === category) ?? [];
      // Positions 0 and 1 load their pictures eagerly; they form the top row where the grid has
      // two columns.
      return { ...range, category, first: position < 2, images: records.map(({ image }) => image) };
    }),
  );
}
