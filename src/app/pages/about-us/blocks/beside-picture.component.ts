/*
 * Lays a picture and projected content side by side from just above 600px, and stacked below that.
 * The inputs only switch host classes or pass straight to the picture, so the layout itself is
 * left to the styles.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { PictureComponent } from '../../../ui/picture.component';

/** A picture beside a text; on a narrow screen, above it. */
@Component({
  selector: 'app-beside-picture',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-picture fit="cover" [ratio]="portrait() ? '1' : '4 / 3'" [src]="image()" [eager]="eager()" />
    <div><ng-content /></div>
  `,
  host: { class: 'section', '[class.portrait]': 'portrait()', '[class.right]': 'right()' },
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.5rem clamp(2rem, 5vw, 4rem);
    }
    app-picture {
      flex: none;
      max-width: 28rem;
      border-radius: 1rem;
    }
    :host(.portrait) app-picture {
      max-width: 14rem;
    }
    @media (min-width: 600.02px) {
      :host {
        flex-direction: row;
        align-items: center;
      }
      :host(.right) {
        flex-direction: row-reverse;
      }
      app-picture {
        width: 40%;
      }
      div {
        flex: 1;
      }
    }
  `,
})
export class BesidePictureComponent {
  readonly image = input.required<string>();
  /**
   * Makes the picture square and caps it at 14rem instead of 28rem. The transform lets a bare
   * `portrait` attribute count as true.
   */
  readonly portrait = input(false, { transform: booleanAttribute });
  /** The picture stands at the right. */
  readonly right = input(false, { transform: booleanAttribute });
  /**
   * Passed on to the picture unchanged; callers set it for the picture that comes first.
   */
  readonly eager = input(false, { transform: booleanAttribute });
}
