/*
 * Pairs a headline and category tiles with photographs. A pressed tile opens the listing for its
 * name. In the markup the words come first, and from 600.02px on order: -1 puts the photographs to
 * their left. There a photograph takes 60% of its column and the second is pulled up over the
 * first by 12% of the column's width: in a 500px column they are 300px wide and overlap by 60px.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { HomePage } from '../../home-page';

/** Four categories under a headline, beside two photographs of the craft. */
@Component({
  selector: 'app-umbrel-showcase',
  imports: [PictureComponent, PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container">
      <div>
        <h2 class="section-heading">
          Showcasing India's <br class="mobile-only" />Mastery <br class="desktop-only" />in Leather
          <br class="mobile-only" />Exports With <br /><span class="text-primary">Pride & Skill</span>
        </h2>
        <app-picture-tiles [tiles]="tiles" [columns]="2" (pressed)="page.openListing({ category: $event.name })" />
      </div>
      <div class="craft">
        @for (photograph of texts.craft; track photograph) {
          <app-picture fit="cover" [class.desktop-only]="!$first" [src]="photograph.image" [alt]="photograph.alt" />
        }
      </div>
    </section>
  `,
  styles: `
    section {
      display: grid;
      align-items: center;
      gap: clamp(1.5rem, 6vw, 5rem);
      margin-top: clamp(1.5rem, 4vw, 3rem);
    }
    /* A name shows as the catalogue has it, with all its blanks. */
    app-picture-tiles {
      white-space: pre-wrap;
    }
    app-picture {
      border-radius: 0.75rem;
    }
    @media (max-width: 600px) {
      h2 {
        text-align: center;
      }
    }
    @media (min-width: 600.02px) {
      section {
        grid-template-columns: 1fr 1fr;
      }
      h2 {
        font-size: min(2.75vw, 2rem);
      }
      .craft {
        order: -1;
      }
      app-picture {
        width: 60%;
      }
      app-picture + app-picture {
        margin: -12% 0 0 auto;
        box-shadow: 0 0 0 0.5rem #fff;
      }
    }
    @media (min-width: 600.02px) and (min-device-width: 720px) and (max-device-width: 1280px) {
      section {
        gap: clamp(1.5rem, 4vw, 3rem);
      }
    }
  `,
})
export class UmbrelShowcaseComponent {
  protected readonly page = inject(HomePage);
  /**
   * The fallback covers categories because the field below filters them at once. The photographs
   * in craft have none; those after the first are marked desktop-only.
   */
  protected readonly texts = inject(Store).texts('home', { categories: [] });
  /**
   * Keeps the entries that have a name property, since the name is what a press hands to the
   * listing. Of { name, image } and { image } just the first becomes a tile. The test asks whether
   * the property exists, not whether it is filled.
   */
  protected readonly tiles = this.texts.categories.filter((tile) => 'name' in tile);
}
