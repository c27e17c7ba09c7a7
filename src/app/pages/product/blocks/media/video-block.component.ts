/*
 * Sets the product's name as a heading above the video player, and shows neither without a product
 * video. The player reads the same ProductMedia, so nothing is passed to it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductMedia } from '../../state/product-media';
import { VideoPlayerComponent } from './video-player.component';

@Component({
  selector: 'app-video-block',
  imports: [VideoPlayerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (media.productViewVideo()) {
      <h2>{{ media.name() }} - Video</h2>
      <app-video-player />
    }
  `,
  styles: 'h2 { margin-bottom: 0.75rem; font-size: 1.1rem; }',
})
export class VideoBlockComponent {
  protected readonly media = inject(ProductMedia);
}
