import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { PictureComponent } from '../../../../ui/picture.component';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';

/** A picture over which a light veil slides while the pointer rests on it. */
@Component({
  selector: 'app-tovrin-picture',
  imports: [PictureComponent, WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (whole()) {
      <app-whole-picture [src]="src()" [ratio]="ratio()" alt="" />
    } @else {
      <app-picture fit="cover" [src]="src()" [ratio]="ratio()" alt="" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      border-radius: 0.75rem;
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
  readonly ratio = input('1');
  /** It may have words near its edges. */
  readonly whole = input(false, { transform: booleanAttribute });
}
