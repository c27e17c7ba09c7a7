import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { InstructionVideoComponent, reloadFrame } from '../../showcase/instruction-video.component';
import { PreparationVideos } from './preparation-videos';

/** The chosen preparation video. When it is closed, nothing on the page plays on. */
@Component({
  selector: 'app-video-dialog',
  imports: [InstructionVideoComponent],
  template: '<app-instruction-video [video]="video()" [open]="!!video()" (openChange)="closeVideo()" />',
  styles: ':host { position: absolute; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VideoDialogComponent {
  protected readonly video = inject(PreparationVideos).gorvellaVideo;

  protected closeVideo(): void {
    this.video.set(undefined);
    // the dialog's own frame goes with it
    document.querySelectorAll<HTMLIFrameElement>('iframe:not(app-video-dialog *)').forEach(reloadFrame);
    document.querySelectorAll('video').forEach((video) => video.pause());
  }
}
