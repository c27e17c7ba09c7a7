import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LargePictureComponent } from '../../blocks/media/large-picture.component';

/** The cover, framed. */
@Component({
  selector: 'app-sorrelby-gallery',
  imports: [LargePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-large-picture />',
  styles: `
    :host {
      padding: clamp(0.75rem, 2vw, 1.5rem);
      border: 1px solid var(--shop-line);
      border-radius: 1rem;
    }
  `,
})
export class SorrelbyGalleryComponent {}
