/*
 * Draws the photographs of the shop's home texts as a grid of links, each entry giving the product
 * to open, the image and the alternative text. The fifth entry, index 4, gets the class large,
 * which puts it at row 1, column 3 and two rows by two columns in size, so the first four fill the
 * left half beside it. Up to 600 px there are two columns, and the large one spans both in its
 * natural place.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { PictureComponent } from '../../../../ui/picture.component';
import { PelvandyHeadingComponent } from './heading.component';

/** Four small photographs and a large one, each of a fixed product. */
@Component({
  selector: 'app-pelvandy-photographs',
  imports: [PelvandyHeadingComponent, PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-pelvandy-heading text="FEATURED PRODUCTS" />
      <div class="photographs">
        @for (photograph of photographs; track photograph) {
          <a [appProductLink]="photograph.product" [class.large]="$index === 4">
            <app-picture fit="cover" [src]="photograph.image" [alt]="photograph.name" />
          </a>
        }
      </div>
    </section>
  `,
  styles: `
    .photographs {
      display: grid;
      grid-template-columns: repeat(4, 1fr);
      gap: clamp(0.75rem, 2vw, 1.5rem);
      padding-bottom: clamp(2rem, 5vw, 4rem);
      border-bottom: 3px dotted var(--shop-accent);
    }
    a {
      overflow: hidden;
      border-radius: 1rem;
    }
    .large {
      grid-area: 1 / 3 / span 2 / span 2;
    }
    app-picture {
      transition: scale 0.3s;
    }
    a:hover app-picture {
      scale: 1.04;
    }
    @media (max-width: 600px) {
      .photographs {
        grid-template-columns: 1fr 1fr;
      }
      .large {
        grid-area: auto / span 2;
      }
    }
  `,
})
export class PelvandyPhotographsComponent {
  /**
   * The empty list is the fallback: the heading and the dotted border still appear, without links.
   * A sixth entry would start a third row at normal size, as only index 4 is enlarged.
   */
  protected readonly photographs = inject(Store).texts('home', { photographs: [] }).photographs;
}
