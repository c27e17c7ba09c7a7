/*
 * Shows the product's own video in a dialog whose open state lives in ProductMedia, so other parts
 * of the page can open it through the same signal. The player is drawn only while there is a video
 * to view. Clicks that bubble up to the host close the video, except those on the video itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { VideoPlayerComponent } from '../../blocks/media/video-player.component';
import { ProductMedia } from '../../state/product-media';

/** The product's own videos, behind the play picture of the gallery. */
@Component({
  selector: 'app-product-video-dialog',
  imports: [DialogComponent, VideoPlayerComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog width="42.5rem" closeOnBack [heading]="media.name() + ' - Video'" [(open)]="media.ownVideoOpen">
      <ng-template>
        @if (media.productViewVideo()) {
          <app-video-player [large]="true" />
        }
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="media.ownVideoOpen.set(false)">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  host: { '(click)': 'stop($event)' },
  styles: ':host { position: absolute; }',
})
export class ProductVideoDialogComponent {
  protected readonly media = inject(ProductMedia);

  /** A press on the video itself is for its own controls. */
  protected stop({ target }: Event): void {
    // The target is the innermost element pressed, and a video's native controls report the video
    // element, so pausing or seeking closes nothing.
    if (!(target instanceof HTMLVideoElement)) this.media.closeVideo();
  }
}
