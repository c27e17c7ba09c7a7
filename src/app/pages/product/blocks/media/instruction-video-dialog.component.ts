/*
 * Places the instruction video's player on the page and ties its open state to ProductMedia, so
 * that either side can open or close it. Clicks that bubble up to the host stop the player.
 */
import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { InstructionVideoComponent } from '../../../../showcase/instruction-video.component';
import { ProductMedia } from '../../state/product-media';

/** The chosen video at its player. A press around the player stops it. */
@Component({
  selector: 'app-instruction-video-dialog',
  imports: [InstructionVideoComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-instruction-video
      [video]="withPlayer ? media.mainViewVideo() : undefined"
      [(open)]="media.instructionVideoOpen"
    />
  `,
  host: { '(click)': 'player().stop()' },
  styles: `
    :host {
      position: absolute;
    }
  `,
})
export class InstructionVideoDialogComponent {
  /**
   * May be required because the player stands outside any condition in the template.
   */
  protected readonly player = viewChild.required(InstructionVideoComponent);
  protected readonly media = inject(ProductMedia);
  /**
   * At these three shops the player gets no video, though its open state stays bound.
   */
  protected readonly withPlayer = !inject(Store).is('Harrowind', 'Ostrevy', 'Wendalis');
}
