import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '../../../../core/shop/store';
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
  private readonly player = viewChild(VideoPlayerComponent);
  protected readonly media = inject(ProductMedia);

  constructor() {
    // Yarrowin's play picture opens a dialog instead
    if (!inject(Store).is('Yarrowin'))
      this.media.ownVideoWanted.pipe(takeUntilDestroyed()).subscribe(() => this.player()?.focus());
  }
}
