/*
 * Draws a row of round pictures, each with a title under it, from two parallel lists in the shop's
 * home texts. The loop runs over the points, and each point takes the picture at its own index, so
 * both lists must keep the same order. Empty lists are passed along with the request, so that the
 * loop has something to run over.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

/** What the nursery has. The tiles lead nowhere. */
@Component({
  selector: 'app-plant-features',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul class="plain-list">
        @for (point of texts.points; track point) {
          <li><app-picture alt="" [eager]="true" [src]="texts.features[$index]" />{{ point.title }}</li>
        }
      </ul>
    </div>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(6, 1fr);
      gap: 1.25rem 0.75rem;
      padding-top: 1rem;
      font-weight: 600;
      text-align: center;
    }
    app-picture {
      width: min(80%, 8rem);
      margin: 0 auto 0.5rem;
      border-radius: 50%;
    }
    @media (max-width: 767.98px) {
      ul {
        font-size: 0.875rem;
      }
    }
    @media (max-width: 600px) {
      ul {
        grid-template-columns: repeat(3, 1fr);
      }
    }
    /* a phone with much larger letters */
    @container (max-width: 17rem) {
      ul {
        grid-template-columns: 1fr;
      }
    }
  `,
})
export class FeaturesComponent {
  /**
   * Read once when the component is created. Moving a point without moving its picture pairs the
   * third title, say, with the wrong third image.
   */
  protected readonly texts = inject(Store).texts('home', { features: [], points: [] });
}
