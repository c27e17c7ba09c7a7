/*
 * Plays one of the product's own videos and offers a button for each below it. A press goes to
 * ProductMedia, which supplies the new link through `productViewVideo1`, and the source of the one
 * video element follows. ProductMedia can also pause the player through `stopped`. The size
 * decides how much is loaded ahead and whether a poster is shown.
 */
import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductMedia } from '../../state/product-media';

/** Plays the chosen one of the product's own videos, above a thumbnail for each. */
@Component({
  selector: 'app-video-player',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <video
      #video
      controls
      playsinline
      [attr.aria-label]="media.name() + ' - Video'"
      [attr.preload]="large() ? 'metadata' : 'none'"
      [attr.poster]="large() ? null : poster"
      [attr.src]="source()"
    ></video>
    <div class="videos">
      @for (link of media.ownVideos(); track $index) {
        <button
          type="button"
          class="thumbnail"
          [attr.aria-label]="'Video ' + ($index + 1)"
          [attr.aria-current]="$index === media.isActive1()"
          (click)="media.productVideoPreview1($index)"
        >
          <app-picture fit="cover" [src]="playPicture" />
        </button>
      }
    </div>
  `,
  host: { '[class.large]': 'large()' },
  styles: `
    video {
      display: block;
      width: min(375px, 100%);
      aspect-ratio: 375 / 267;
      border-radius: 0.75rem;
      background: #000;
    }
    :host(.large) video {
      width: 100%;
      aspect-ratio: 640 / 267;
    }
    .videos {
      display: flex;
      gap: 0.5rem;
      margin: 0.375rem -0.375rem -0.375rem;
      padding: 0.375rem;
      overflow-x: auto;

      > * {
        flex: none;
      }
    }
  `,
  styleUrl: './thumbnail.scss',
})
export class VideoPlayerComponent {
  /** The large player waits on an early frame of its video; the small one loads nothing until it is started. */
  readonly large = input(false);

  private readonly store = inject(Store);
  /**
   * Undefined until the view has been built, so a call to stop that comes earlier must find
   * nothing to pause.
   */
  private readonly video = viewChild<ElementRef<HTMLVideoElement>>('video');
  protected readonly media = inject(ProductMedia);
  /**
   * For the small player alone. The large one gets null, which removes the attribute, so that the
   * poster does not cover the video's own frame.
   */
  protected readonly poster = this.store.picture('assets/images/video-poster.jpg');
  protected readonly playPicture = this.store.picture('assets/images/yarrowin/playimage.jpg');
  protected readonly source = computed(() => {
    const link = this.media.productViewVideo1();
    // The fragment asks the browser to begin half a second in: 'a.mp4' becomes 'a.mp4#t=0.5'. A
    // missing link stays as it is, so that no source is made of the fragment alone.
    return link && this.large() ? `${link}#t=0.5` : link;
  });

  constructor() {
    // Without an argument, `takeUntilDestroyed` works only in an injection context such as this
    // constructor. It ends the subscription with the component, so that `stopped` does not hold on
    // to a removed player.
    this.media.stopped.pipe(takeUntilDestroyed()).subscribe(() => this.video()?.nativeElement.pause());
  }
}
