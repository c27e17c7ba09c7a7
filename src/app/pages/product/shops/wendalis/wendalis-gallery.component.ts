/*
 * Stacks the large picture above its thumbnails in a grid, passing the thumbnails a width of 90
 * and leaving the rest to the two blocks.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LargePictureComponent } from '../../blocks/media/large-picture.component';
import { ThumbnailsComponent } from '../../blocks/media/thumbnails.component';

@Component({
  selector: 'app-wendalis-gallery',
  imports: [LargePictureComponent, ThumbnailsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-large-picture /><app-thumbnails [width]="90" />',
  styles: ':host { display: grid; gap: 0.75rem; }',
})
export class WendalisGalleryComponent {}
