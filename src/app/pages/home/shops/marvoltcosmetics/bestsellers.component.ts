/*
 * Sets the grid of featured products beside one captioned picture. The products come through the
 * embedded component, picture and caption from the shop's home texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { MarvoltFeaturedComponent } from './featured.component';

/**
 * The start alignment of the columns lets the sticky figure move: stretched to the height of the
 * row, it would have no room to slide.
 */
@Component({
  selector: 'app-marvolt-bestsellers',
  imports: [MarvoltFeaturedComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Bestsellers</h2>
      <div class="columns">
        <app-marvolt-featured />
        <figure>
          <app-picture fit="cover" [src]="texts.models?.[0]" alt="" />
          <figcaption>
            <h3>{{ texts.captionHeading }}</h3>
            {{ texts.caption }}
          </figcaption>
        </figure>
      </div>
    </section>
  `,
  styles: `
    .columns {
      display: grid;
      align-items: start;
      gap: clamp(1.25rem, 3vw, 2.5rem);
    }
    figure {
      margin: 0;
      overflow: hidden;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    figcaption {
      padding: clamp(1.25rem, 2.5vw, 2rem);
      text-align: center;
    }
    h3 {
      font-size: clamp(1.125rem, 2vw, 1.5rem);
    }
    @media (min-width: 600.02px) {
      .columns {
        grid-template-columns: 1fr 1fr;
      }
      /* It keeps the products company, however many there are. */
      figure {
        position: sticky;
        top: calc(var(--header-height) + 1rem);
      }
    }
  `,
})
export class MarvoltBestsellersComponent {
  /**
   * Only the first of the models is used here; the panels block takes those from index 1 on, so
   * the order of that list matters to both.
   */
  protected readonly texts = inject(Store).texts('home');
}
