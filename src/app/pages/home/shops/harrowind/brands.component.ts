/*
 * Shows the shop's paper brands, each with a picture, name and text from its settings. Up to
 * 37.5em the brands stack, and in each the picture and name share a row in the ratio 2 to 3 with
 * the text below across both columns. Above that they stand three to a row, so seven brands fill
 * rows of three, three and one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

@Component({
  selector: 'app-harrowind-brands',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">Fine Copy Papers</h2>
      <ul class="plain-list">
        @for (brand of brands; track brand) {
          <li>
            <app-picture [src]="brand.image" alt="" [eager]="$first" />
            <h3>{{ brand.name }}</h3>
            <p>{{ brand.text }}</p>
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      gap: clamp(1.5rem, 2.7vw, 2.25rem);
      text-align: center;
    }
    app-picture {
      border-radius: 0.75rem;
    }
    h3 {
      margin-block: 1rem 0.5rem;
      color: var(--shop-accent-text);
      font-size: 1.25rem;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
    }
    /* on a phone the name stands beside its picture */
    @media (max-width: 37.5em) {
      li {
        display: grid;
        grid-template-columns: 2fr 3fr;
        align-items: center;
        gap: 0.75rem 1rem;
        text-align: left;
      }
      h3 {
        margin: 0;
      }
      p {
        grid-column: 1 / -1;
      }
    }
    @media (min-width: 37.501em) {
      ul {
        grid-template-columns: repeat(3, 1fr);
      }
    }
  `,
})
export class HarrowindBrandsComponent {
  /**
   * With no brands in the settings the heading stands above an empty list. Only the first picture
   * is marked eager.
   */
  protected readonly brands = inject(Store).texts('home', { brands: [] }).brands;
}
