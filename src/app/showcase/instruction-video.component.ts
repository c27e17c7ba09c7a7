import { ChangeDetectionStrategy, Component, ElementRef, input, model, viewChild } from '@angular/core';
import { FramedVideo } from '../core/navigation/video-players';
import { DialogComponent } from '../ui/dialog/dialog.component';

/** A video in its provider's player, in a dialog. Closing the dialog removes the player, and so ends the sound. */
@Component({
  selector: 'app-instruction-video',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Quendar Flour Instruction Video" width="50rem" closeOnBack [(open)]="open">
      <ng-template>
        @if (video(); as video) {
          <iframe
            #frame
            title="YouTube video player"
            allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
            allowfullscreen
            [src]="video.safeLink"
          ></iframe>
        }
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="open.set(false)">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  styles: `
    iframe {
      display: block;
      width: 100%;
      height: 325px;
      border: 0;
    }
  `,
})
export class InstructionVideoComponent {
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');
  readonly open = model(false);
  readonly video = input<FramedVideo>();

  stop(): void {
    const frame = this.frame()?.nativeElement;
    if (frame && this.open()) reloadFrame(frame);
  }
}

/** Another site's player takes no commands: it stops by being loaded again, here without a step in the history. */
export function reloadFrame(frame: HTMLIFrameElement): void {
  if (frame.src) frame.contentWindow?.location.replace(frame.src);
}
