/*
 * Lays the pictures from the home texts out in rows of three, in the order of the list. No ratio
 * is passed on, so the frames start out square.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { TovrinPictureComponent } from './picture.component';

@Component({
  selector: 'app-tovrin-gallery',
  imports: [TovrinPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container section">
      @for (picture of pictures; track $index) {
        <app-tovrin-picture [src]="picture" />
      }
    </div>
  `,
  styles: `
    div {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: clamp(0.5rem, 2vw, 1.5rem);
    }
  `,
})
export class TovrinGalleryComponent {
  /**
   * Tracked by index in the template, so the same address may appear twice. An empty list leaves
   * an empty grid.
   */
  protected readonly pictures = inject(Store).texts('home', { pictures: [] }).pictures;
}
