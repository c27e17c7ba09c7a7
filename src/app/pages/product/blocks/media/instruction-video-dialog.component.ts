import { ChangeDetectionStrategy, Component, ElementRef, inject, viewChild } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { DialogComponent } from '../../../../ui/dialog/dialog.component';
import { ProductMedia } from '../../state/product-media';

/** The chosen video at its player. The frame goes with the dialog, and its sound with it. */
@Component({
  selector: 'app-instruction-video-dialog',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      heading="Quendar Flour Instruction Video"
      width="50rem"
      closeOnBack
      [(open)]="media.instructionVideoOpen"
    >
      <ng-template>
        @if (withPlayer && media.mainViewVideo(); as video) {
          <iframe
            #frame
            title="YouTube video player"
            allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
            allowfullscreen
            [src]="video.safeLink"
          ></iframe>
        }
        <div class="dialog-actions">
          <button type="button" class="btn btn-primary" (click)="media.instructionVideoOpen.set(false)">Close</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  host: { '(click)': 'stop()' },
  styles: `
    :host {
      position: absolute;
    }
    iframe {
      display: block;
      width: 100%;
      height: 325px;
      border: 0;
    }
  `,
})
export class InstructionVideoDialogComponent {
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');
  protected readonly media = inject(ProductMedia);
  protected readonly withPlayer = !inject(Store).is('Harrowind', 'Ostrevy', 'Wendalis');

  /** Another site's player takes no commands: it stops by being loaded again. */
  protected stop(): void {
    const frame = this.frame()?.nativeElement;
    if (this.media.instructionVideoOpen()) frame?.contentWindow?.location.replace(frame.src);
  }
}
