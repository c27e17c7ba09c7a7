import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';

/** A picture over which a light veil slides while the pointer rests on it. */
@Component({
  selector: 'app-tovrin-picture',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-whole-picture [src]="src()" [ratio]="ratio()" alt="" />',
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      border-radius: 0.75rem;
    }
    app-whole-picture {
      aspect-ratio: 1;
    }
    :host::after {
      content: '';
      position: absolute;
      inset: 0;
      translate: -101%;
      background: rgb(255 255 255 / 30%);
      transition: translate 0.5s;
    }
    @media (hover: hover) {
      :host(:hover)::after {
        translate: 0;
      }
    }
  `,
})
export class TovrinPictureComponent {
  readonly src = input.required<string>();
  /** Width to height until the picture has come with its own. Without it the frame is square. */
  readonly ratio = input<string>();
}
