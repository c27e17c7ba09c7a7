/*
 * Shows the shop's gallery pictures in a grid of three columns. The section's id and the heading's
 * tabindex belong to the jump from the menu, so both must survive a change of the markup.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';

/** The menu scrolls here by the id, and gives the heading the focus. */
@Component({
  selector: 'app-home-gallery',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section id="gallery_sec" name="gallery_sec" class="container section">
      <h2 class="section-heading text-center" tabindex="-1">Gallery</h2>
      <ul class="plain-list">
        @for (picture of pictures; track $index) {
          <li><app-whole-picture [src]="picture" [alt]="'Gallery picture ' + ($index + 1)" /></li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: clamp(0.5rem, 2vw, 1.5rem);
    }
    app-whole-picture {
      aspect-ratio: 4 / 3;
      border-radius: 0.75rem;
    }
  `,
})
export class GalleryComponent {
  /**
   * Order matters, since the alternative text counts from it: the picture at index 0 is read out
   * as Gallery picture 1.
   */
  protected readonly pictures = inject(Store).texts('home', { gallery: [] }).gallery;
}
