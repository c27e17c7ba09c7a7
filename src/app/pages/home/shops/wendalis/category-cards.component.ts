/*
 * Shows a card for each of two fixed categories, with a picture behind its name and a button that
 * opens the listing for it. The names are written in the code, while the pictures come from the
 * home texts and are matched by position.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/**
 * The picture is positioned absolutely to fill the card, so the caption needs position: relative
 * to be painted above it. Clipping trims the picture to the rounded corners without making the
 * card a scroll container, which would let it ignore the height of its content.
 */
@Component({
  selector: 'app-plant-categories',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      @for (category of categories; track category) {
        <div class="category">
          <app-whole-picture alt="" [src]="pictures[$index]" />
          <div class="caption on-picture">
            <h2>{{ category }}</h2>
            <p>Only On Our Store</p>
            <button
              type="button"
              class="btn btn-primary"
              [attr.aria-label]="'EXPLORE ALL: ' + category"
              (click)="page.openListing({ category })"
            >
              EXPLORE ALL
            </button>
          </div>
        </div>
      }
    </section>
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    .category {
      position: relative;
      display: grid;
      place-items: center start;
      /* it grows with larger letters, which "hidden" would prevent */
      aspect-ratio: 8 / 5;
      overflow: clip;
      padding: 0.75rem 6%;
      border-radius: 0.75rem;
    }
    app-whole-picture {
      position: absolute;
      inset: 0;
      height: 100%;
    }
    .caption {
      position: relative;
    }
    h2 {
      margin: 0;
      font-size: clamp(1.375rem, 2.6vw, 2.125rem);
    }
    p {
      margin: 0.125rem 0 clamp(0.625rem, 1.5vw, 1.25rem);
    }
    .btn {
      min-height: 2.75rem;
      font-size: 0.875rem;
    }
    @media (min-width: 600.02px) {
      section {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }
  `,
})
export class CategoryCardsComponent {
  protected readonly page = inject(HomePage);
  /**
   * The first picture belongs to "Plants", the second to "Indoor Plants".
   */
  protected readonly pictures = inject(Store).texts('home', { cards: [] }).cards;
  /**
   * Each name serves as heading, button label, tracking key and listing category, so it has to be
   * unique and spelt as the listing expects it.
   */
  protected readonly categories = ['Plants', 'Indoor Plants'];
}
