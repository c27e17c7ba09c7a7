import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { VideoPlayerComponent } from '../../blocks/media/video-player.component';
import { perProduct } from '../../state/per-product';
import { ProductMedia } from '../../state/product-media';

/** The product's own videos, behind the play picture of the gallery. */
@Component({
  selector: 'app-product-video-dialog',
  imports: [DialogComponent, VideoPlayerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog width="42.5rem" closeOnBack [heading]="media.name() + ' - Video'" [(open)]="open">
      <ng-template>
        @if (media.productViewVideo()) {
          <app-video-player [large]="true" />
        }
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="open.set(false)">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  host: { '(click)': 'stop($event)' },
  styles: ':host { position: absolute; }',
})
export class ProductVideoDialogComponent {
  protected readonly media = inject(ProductMedia);
  protected readonly open = perProduct(false);

  constructor() {
    this.media.ownVideoWanted.pipe(takeUntilDestroyed()).subscribe(() => {
      this.media.closeVideo();
      this.open.set(true);
    });
  }

  /** A press on the video itself is for its own controls. */
  protected stop({ target }: Event): void {
    if (!(target instanceof HTMLVideoElement)) this.media.closeVideo();
  }
}
